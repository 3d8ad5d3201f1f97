namespace LorvaneGame.GDPR;

public interface IGDPRPlayerData : ITOSPlayerData
{
    bool IsInEU { get; set; }

    bool GameConsentOK { get; }

    bool AdsConsentOK { get; }

    /// <summary>As far as the backend knows it.</summary>
    bool HasConsentedToAds { get; }

    void SetPendingGDPRConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, bool gameConsent, bool adsConsent, float seconds,
        long timestamp, Action? saveCallback);

    void ProcessPendingGDPRConsent(IGDPRNetworkLayer network, Action? saveCallback);
}

public class GDPRPlayerData : IStorable, IGDPRPlayerData
{
    public PendingGDPRConsent? pendingClientGDPRConsent;
    public bool ageGateOk;
    public int tosConsentVersion = -1;
    public bool gameConsentOk;
    public bool adsConsentOk;
    public float secondsToDecision;
    public long timestamp;

    /// <summary>Found out anew in each run.</summary>
    public bool IsInEU { get; set; }

    public bool AgeGatePrivacyPolicyTOSOK => pendingClientGDPRConsent?.AgeGate ?? ageGateOk;

    /// <summary>Terms that were refused have no version.</summary>
    public int TosConsentVersion => AgeGatePrivacyPolicyTOSOK ? pendingClientGDPRConsent?.TermsAndPrivacyVersionAccepted ?? tosConsentVersion : -1;

    public long Timestamp => pendingClientGDPRConsent?.Timestamp ?? timestamp;

    public bool GameConsentOK => pendingClientGDPRConsent?.GameConsent ?? gameConsentOk;

    public bool AdsConsentOK => pendingClientGDPRConsent?.AdsConsent ?? adsConsentOk;

    public bool HasConsentedToAds => adsConsentOk;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void SetPendingGDPRConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, bool gameConsent, bool adsConsent, float seconds,
        long timestamp, Action? saveCallback)
    {
        pendingClientGDPRConsent = new PendingGDPRConsent
        {
            AgeGate = ageGatePrivacyPolicyTOS,
            TermsAndPrivacyVersionAccepted = termsAndPrivacyVersionAccepted,
            GameConsent = gameConsent,
            AdsConsent = adsConsent,
            SecondsToDecision = seconds,
            Timestamp = timestamp,
        };
        saveCallback?.Invoke();
    }

    public void SetPendingTOSConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, long timestamp, Action? saveCallback) =>
        SetPendingGDPRConsent(ageGatePrivacyPolicyTOS, termsAndPrivacyVersionAccepted, GameConsentOK, AdsConsentOK,
            secondsToDecision > 0 ? secondsToDecision : (float)Clock.RealTime, timestamp, saveCallback);

    /// <summary>Where the player lives stays.</summary>
    public GDPRPlayerData Cleared() => new() { IsInEU = IsInEU };

    public void ProcessPendingGDPRConsent(IGDPRNetworkLayer network, Action? saveCallback)
    {
        if (pendingClientGDPRConsent is not { } pending)
            return;
        network.ProcessGDPRPostRequest(pending, result =>
        {
            if (result != Result.SUCCESS)
                return;
            (ageGateOk, gameConsentOk, adsConsentOk) = (pending.AgeGate, pending.GameConsent, pending.AdsConsent);
            (tosConsentVersion, secondsToDecision, timestamp) = (pending.TermsAndPrivacyVersionAccepted, pending.SecondsToDecision, pending.Timestamp);
            // The player may have decided anew while the answer was under way.
            if (pendingClientGDPRConsent == pending)
                pendingClientGDPRConsent = null;
            saveCallback?.Invoke();
        });
    }
}

/// <summary>A consent that the backend has not confirmed yet.</summary>
public class PendingGDPRConsent
{
    public bool AgeGate;
    public int TermsAndPrivacyVersionAccepted;
    public bool GameConsent;
    public bool AdsConsent;
    public float SecondsToDecision;
    public long Timestamp;
}
