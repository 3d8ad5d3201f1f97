/*
 * Keeps the player's id and his linked identifiers in one encrypted entry of the permanent
 * storage, which is loaded when the service is created and written back by Save. An empty id means
 * that the backend hasn't named a player yet, and an empty list means a guest.
 * CachePlayerHashedUUID takes the backend's word on who plays; if that is somebody else than
 * before, it drops the identifiers and calls RestartAsOther. While the cache is marked as
 * IsSaveOfAnother, it ignores such answers.
 */
using System.Text.Json;

/// <summary>Knows which account this installation plays for, and by which services its player signs in.</summary>
public sealed partial class AuthenticationService : ILorvaneAuthenticationService
{
    private const string STORAGEKEY = "authenticationservice.linkedIdentifiers";

    private const string FacebookIdentifierType = "facebookId";

    private static readonly Dictionary<string, string> AnalyticNames = new()
    {
        [FacebookIdentifierType] = "Facebook",
        ["appleSignInId"] = "Apple",
        ["brontalId"] = "Brontal",
    };

    private readonly IIntegratedNetwork server;
    private readonly IGenericDialogManager dialogs;
    private readonly ITextWrapper texts;
    private CachedIdentifiers cache = Load();

    public AuthenticationService(IIntegratedNetwork server, IGenericDialogManager dialogs, ITextWrapper texts) =>
        (this.server, this.dialogs, this.texts) = (server, dialogs, texts);

    private static IFacebookService Facebook => Services.Of<IFacebookService>();

    public string HashedUUID => cache.HashedUUID;

    /// <summary>
    /// This is the live list, not a copy. A login to another save or a reset replaces the cache, so
    /// a reference kept from before would go stale.
    /// </summary>
    public IReadOnlyList<LinkedIdentifier> LinkedIdentifiers => cache.LinkedIdentifiers;

    public bool IsGuest() => cache.LinkedIdentifiers.Count == 0;

    /// <summary>
    /// Sorted, so the order of linking doesn't show: "facebookId" and then "brontalId" give
    /// "Brontal,Facebook". A type without an entry in AnalyticNames appears as it is.
    /// </summary>
    public string GetAnalyticLoginTypes() => IsGuest() ? "guest"
        : string.Join(',', cache.LinkedIdentifiers.Select(static one => AnalyticNames.GetValueOrDefault(one.IdentifierType, one.IdentifierType)).Order());

    /// <summary>Only saves of the oldest versions were found by it.</summary>
    public bool TryGetLegacyFacebookId(out string? id)
    {
        // Once the backend has given an id, this stays null even if a Facebook identifier is
        // linked.
        id = HashedUUID == "" ? cache.LinkedIdentifiers.Find(static one => one.IdentifierType == FacebookIdentifierType)?.IdentifierValue : null;
        return id != null;
    }

    public void CachePlayerHashedUUID(string hashedUUID, bool isSwitchedUser)
    {
        Validation.CheckString(hashedUUID, nameof(hashedUUID));
        // What the backend still answers is about the one who goes.
        if (cache.IsSaveOfAnother)
            return;
        // A switched user counts as a change even with the same id, since "" differs from it.
        // Otherwise "a" after "a" does nothing, "a" after "" is stored with the identifiers kept
        // and no restart, and "b" after "a" clears them and restarts.
        var former = isSwitchedUser ? "" : HashedUUID;
        if (former == hashedUUID)
            return;
        cache.HashedUUID = hashedUUID;
        if (former != "" || isSwitchedUser)
            cache.LinkedIdentifiers.Clear();
        Save();
        if (former != "" || isSwitchedUser)
            RestartAsOther();
    }

    /// <summary>The maker's accounts need no login at each start.</summary>
    public void PerformAutoLogin()
    {
        // Without a linked Facebook identifier its session is ended, so that it doesn't outlast
        // the link.
        if (!cache.LinkedIdentifiers.Exists(static one => one.IdentifierType == FacebookIdentifierType))
            Facebook.LogOut();
        else if (Facebook.IsInitialized)
            Facebook.LoginWithFacebook(null);
        SendLinkedAccounts();
    }

    public void Reset()
    {
        // Read first, because the next call empties the id. Where no player was known there is
        // nothing to leave, and no restart is needed.
        var wasKnown = HashedUUID != "";
        ResetWithoutRestart();
        if (wasKnown)
            RestartAsOther();
    }

    public void ResetWithoutRestart()
    {
        cache = new CachedIdentifiers();
        Save();
        Facebook.LogOut();
    }

    private static CachedIdentifiers Load()
    {
        try
        {
            // A missing or empty entry gives an empty cache, and so does a stored JSON null.
            return PermanentStorage.Get(STORAGEKEY) is { Length: > 0 } stored
                ? JsonSerializer.Deserialize<CachedIdentifiers>(CryptoUtility.Decrypt(stored, StorageSettings.Inst.deviceBackupKey)) ?? new CachedIdentifiers()
                : new CachedIdentifiers();
        }
        catch (Exception exception)
        {
            // The backend tells again who plays.
            Log.Exception(exception);
            return new CachedIdentifiers();
        }
    }

    private void Remember(string identifierType, string identifierValue)
    {
        // Keeps one entry for each type: a second login of the same type replaces the value
        // instead of adding to the list.
        if (cache.LinkedIdentifiers.Find(one => one.IdentifierType == identifierType) is { } known)
            known.IdentifierValue = identifierValue;
        else
            cache.LinkedIdentifiers.Add(new LinkedIdentifier { IdentifierType = identifierType, IdentifierValue = identifierValue });
        Save();
    }

    /// <summary>
    /// Writes the whole cache at once, so the id, the identifiers and the mark can't get out of
    /// step in the storage.
    /// </summary>
    private void Save() => PermanentStorage.Store(STORAGEKEY, CryptoUtility.Encrypt(JsonSerializer.Serialize(cache), StorageSettings.Inst.deviceBackupKey));

    private sealed class CachedIdentifiers
    {
        public string HashedUUID { get; set; } = "";

        public List<LinkedIdentifier> LinkedIdentifiers { get; set; } = [];

        /// <summary>What lies on this device is that of the player before, until the game has restarted.</summary>
        public bool IsSaveOfAnother { get; set; }
    }
}
