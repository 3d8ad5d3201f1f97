/*
 * Lets a payload into LiveOpsData only if its signature verifies, whether it has just arrived or
 * comes from storage. Both ways run as sequences: they gather what they need on the main thread,
 * decode on a background thread and return to set the server version. A new payload is then handed
 * to Save, while a stored one that fails is cleared away. Subclasses decide how to save, read and
 * clear.
 */
using System.Collections;
using System.Globalization;

namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Checks payloads and keeps them in order; where they are stored is up to the classes below.</summary>
public abstract class VerifiedLiveOpsCache(ILiveOpsConfiguration config, IPlayerPrefsService playerPrefsService, ICustomLogger logger,
    IUpdateMgrService updateMgrService) : ILiveOpsCache
{
    protected const string SAVE_KEY = "LiveOps3SaveData";
    protected const string SAVE_SIG_KEY = "LiveOps3SaveSig";
    protected const string SAVE_VER_KEY = "LiveOps3SaveVer";
    protected const string SAVE_MODE_KEY = "LiveOps3SaveMode";

    /// <summary>
    /// Zero means not known, and makes ServerVersion look into the preferences again.
    /// </summary>
    private long _serverVersion;
    private CoroutineHandle? cachingDataCoroutineHandle;

    public Dictionary<string, object?>? LiveOpsData { get; private set; }

    public long ServerVersion
    {
        get
        {
            if (_serverVersion == 0)
                _serverVersion = ParseServerVersionFromAppAndServerVersion(playerPrefsService.GetString(SAVE_VER_KEY));
            return _serverVersion;
        }
    }

    protected IPlayerPrefsService Preferences => playerPrefsService;

    protected ICustomLogger Logger => logger;

    /// <summary>
    /// The version stays, so the number can still be asked for after the payload is let go. A later
    /// load reads the payload from storage again.
    /// </summary>
    public void ReleaseLiveOpsData() => LiveOpsData = null;

    /// <summary>
    /// The former handle is passed as an argument, before the assignment replaces it. Inside the
    /// sequence the field could already hold the sequence's own handle, and it would wait for
    /// itself.
    /// </summary>
    public CoroutineHandle CacheNewLiveOpsData(CompressedString json, string? sig, Action success) =>
        cachingDataCoroutineHandle = updateMgrService.StartSequence(DoCacheNewLiveOpsData(json, sig, success, cachingDataCoroutineHandle), SequenceType.RealTime);

    public CoroutineHandle LoadOldLiveopsFromCache() => updateMgrService.StartSequence(DoLoadOldLiveopsFromCache(), SequenceType.RealTime);

    public void ClearAllCachedData()
    {
        ClearLiveOpsPersistantCache();
        _serverVersion = 0;
        LiveOpsData = null;
    }

    protected abstract void ClearLiveOpsPersistantCache();

    /// <summary>Tells of a success once everything is stored.</summary>
    protected abstract IEnumerator Save(string json, string sig, Action saved);

    /// <summary>First in a save: what failed half-way leaves nothing behind.</summary>
    protected RunAfterCurrentCoroutine ClearIfThisFails() => new(failure =>
    {
        if (failure != null)
            ClearLiveOpsPersistantCache();
    });

    /// <summary>Prepares on the main thread how a job thread will read the stored payload.</summary>
    protected abstract Func<string?> PrepareReading();

    /// <summary>Beside a payload stands its number, and the app that stored it: another one asks for everything again.</summary>
    protected string MakeAppAndServerVersionFromServerVersion(long version) =>
        string.Create(CultureInfo.InvariantCulture, $"{config.CurrentAppVersion}:{version}");

    /// <summary>
    /// With "a" as the current app version, "a:17" gives 17, while "b:17" and "a:x" give 0.
    /// </summary>
    private long ParseServerVersionFromAppAndServerVersion(string text) =>
        text.StartsWith($"{config.CurrentAppVersion}:", StringComparison.Ordinal)
        && long.TryParse(text.AsSpan(text.IndexOf(':') + 1), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var version)
            ? version
            : 0;

    private IEnumerator DoCacheNewLiveOpsData(CompressedString json, string? sig, Action success, CoroutineHandle? previous)
    {
        // Saves run one after the other, so an older payload can't be stored over a newer one.
        if (previous != null)
            yield return previous;
        var publicKey = config.PublicKeyXml;
        yield return new SwitchToBackgroundThread();
        var text = json.ToString();
        LiveOpsData = Decode(() => text, sig, publicKey);
        yield return new SwitchToMainThread();
        SetServerVersionFromLiveops();
        // A payload that fails is not saved and success is not called. The version is 0 by now, so
        // ServerVersion falls back to the stored number.
        if (LiveOpsData == null)
            yield break;
        var isSaved = false;
        // The signature can't be null here, since Decode gives data only for one that isn't empty.
        // A save that ends without calling back leaves isSaved false.
        yield return Save(text, sig!, () => isSaved = true);
        if (isSaved)
            success();
    }

    private IEnumerator DoLoadOldLiveopsFromCache()
    {
        // A payload being cached goes first; if it ends up in memory, the stored one is not read.
        while (cachingDataCoroutineHandle is { IsDone: false })
            yield return null;
        if (LiveOpsData != null)
            yield break;
        var signature = playerPrefsService.GetString(SAVE_SIG_KEY);
        var publicKey = config.PublicKeyXml;
        var read = PrepareReading();
        yield return new SwitchToBackgroundThread();
        LiveOpsData = Decode(read, signature, publicKey);
        yield return new SwitchToMainThread();
        SetServerVersionFromLiveops();
        if (LiveOpsData == null)
            ClearAllCachedData();
    }

    /// <summary>
    /// Reading is passed in as a function so that its failures are caught here along with those of
    /// the check. Without a signature it isn't called.
    /// </summary>
    private static Dictionary<string, object?>? Decode(Func<string?> read, string? signature, string publicKey)
    {
        try
        {
            return !string.IsNullOrEmpty(signature) && read() is { Length: > 0 } json
                ? Signature.Verify<Dictionary<string, object?>?>(json, signature, null, publicKey)
                : null;
        }
        catch (Exception exception)
        {
            HOKU.Error("The live configuration cannot be read", HOKU.Topic.LIVEOPS, exception);
            return null;
        }
    }

    private void SetServerVersionFromLiveops()
    {
        object? version = null;
        LiveOpsData?.TryGetValue("version", out version);
        // ConvertToType replaces the boxed value with a long, which the cast needs. No payload, no
        // version or one that can't be converted gives 0.
        _serverVersion = version != null && CastUtils.ConvertToType(ref version, typeof(long)) ? (long)version! : 0;
    }
}
