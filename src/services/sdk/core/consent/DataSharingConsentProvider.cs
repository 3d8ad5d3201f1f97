namespace Brontal;

/// <summary>Whether other companies may have the player's data. The maker's own service knows it too, but the player's last word here wins for a while.</summary>
public sealed class DataSharingConsentProvider(IMirandelPlayerPrefs prefs, PrivacyBackendApi privacyBackend)
    : ConsentProvider(PlayerConsentData.DataSharing, "DataSharing", PlayerConsentStatus.Granted, prefs)
{
    public const double RefreshPeriodInSeconds = 300;

    private double lastConsentGrantedChangeTime = double.MinValue;

    /// <summary>The player has decided, here; also when he decided the same as before.</summary>
    public event Action<bool>? OnConsentGrantedChangedLocally;

    public bool AutoRefreshEnabled { get; set; } = true;

    public override void SetGranted(bool isGranted)
    {
        lastConsentGrantedChangeTime = Clock.Time;
        OnConsentGrantedChangedLocally?.Invoke(isGranted);
        base.SetGranted(isGranted);
    }

    public void TryTriggerRefresh()
    {
        if (Clock.Time - lastConsentGrantedChangeTime > RefreshPeriodInSeconds)
            privacyBackend.RefreshDataSharingConsent(TryNotifyConsentValue);
    }

    public void OverrideDataSharingConsentUrl(string url)
    {
        if (string.IsNullOrEmpty(url))
            throw new ArgumentException("Invalid Data Sharing Consent URL.");
        privacyBackend.DataSharingConsentUrl = url;
    }
}
