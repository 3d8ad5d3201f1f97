namespace LorvaneGame.ROW;

public class ROWPlayerData : IStorable
{
    public bool gameConsentOk;
    public int tosConsentVersion;
    public float secondsToDecision;
    public long timestamp;
    public PendingROWConsent? pendingClientROWConsent;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}

public class PendingROWConsent
{
    public bool GameConsent;
    public int TermsAndPrivacyVersionAccepted;
    public float SecondsToDecision;
    public long Timestamp;
}
