namespace LorvaneGame.GDPR;

public class GDPRPlayerData : IStorable
{
    public PendingGDPRConsent? pendingClientGDPRConsent;
    public bool ageGateOk;
    public int tosConsentVersion;
    public bool gameConsentOk;
    public bool adsConsentOk;
    public float secondsToDecision;
    public long timestamp;

    /// <summary>Found out anew in each run.</summary>
    public bool IsInEU { get; set; }

    public IStorable Clone() => (IStorable)MemberwiseClone();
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
