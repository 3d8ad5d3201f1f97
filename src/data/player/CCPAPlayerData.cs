namespace LorvaneGame.CCPA;

public class CCPAPlayerData : IStorable
{
    public PendingCCPAConsent? pendingClientCCPAConsent;
    public bool ageGatePrivacyPolicyTOSOk;
    public bool? isCaResident;
    public int tosConsentVersion;
    public float secondsToDecision;
    public long timestamp;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}

public class PendingCCPAConsent
{
    public bool AgeGatePrivacyPolicyTOS;
    public int TermsAndPrivacyVersionAccepted;
    public bool? IsCaResident;
    public float SecondsToDecision;
    public long Timestamp;
}
