namespace Brontal;

/// <summary>
/// Whether other companies may have the player's data. Each player here has his own say. The maker's own service knows it too, but the player's last word
/// here wins for a while.
/// </summary>
public sealed class DataSharingConsentProvider : ConsentProvider
{
    public const double RefreshPeriodInSeconds = 300;

    private readonly IMirandelPlayerPrefs prefs;
    private readonly PrivacyBackendApi privacyBackend;
    private string? player;
    private double lastConsentGrantedChangeTime = double.MinValue;

    public DataSharingConsentProvider(IMirandelPlayerPrefs prefs, PrivacyBackendApi privacyBackend, UserIdProvider userId)
        : base(PlayerConsentData.DataSharing, "DataSharing", PlayerConsentStatus.Granted, prefs)
    {
        (this.prefs, this.privacyBackend, player) = (prefs, privacyBackend, userId.UserId);
        userId.OnUserIdChanged += ChangePlayer;
    }

    /// <summary>The player has decided, here; also when he decided the same as before.</summary>
    public event Action<bool>? OnConsentGrantedChangedLocally;

    public bool AutoRefreshEnabled { get; set; } = true;

    private bool HasJustDecided => Clock.Time - lastConsentGrantedChangeTime <= RefreshPeriodInSeconds;

    public override void SetGranted(bool isGranted)
    {
        lastConsentGrantedChangeTime = Clock.Time;
        OnConsentGrantedChangedLocally?.Invoke(isGranted);
        base.SetGranted(isGranted);
    }

    public void TryTriggerRefresh()
    {
        if (HasJustDecided)
            return;
        var asked = player;
        privacyBackend.RefreshDataSharingConsent(isGranted =>
        {
            // He may have decided here or left while the answer was under way.
            if (player == asked && !HasJustDecided)
                TryNotifyConsentValue(isGranted);
        });
    }

    public void OverrideDataSharingConsentUrl(string url)
    {
        if (string.IsNullOrEmpty(url))
            throw new ArgumentException("Invalid Data Sharing Consent URL.");
        privacyBackend.DataSharingConsentUrl = url;
    }

    private static string NoteOf(string player) => $"Mirandel.PlayerProfile.DataSharingConsent.{player}";

    /// <summary>What was said in this run while nobody was known is the word of whoever is known next. Else his own from earlier holds.</summary>
    private void ChangePlayer(string? next)
    {
        if (player != null)
            prefs.SetInt(NoteOf(player), (int)Status);
        player = next;
        if (next == null)
        {
            lastConsentGrantedChangeTime = double.MinValue;
            TryNotifyConsentValue(true);
        }
        else if (lastConsentGrantedChangeTime == double.MinValue)
        {
            TryNotifyConsentValue(prefs.GetInt(NoteOf(next), (int)Status) == (int)PlayerConsentStatus.Granted);
        }
    }
}
