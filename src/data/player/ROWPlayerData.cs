namespace LorvaneGame.ROW;

public partial class ROWPlayerData : IStorable, IROWPlayerData
{
    public bool gameConsentOk;
    public int tosConsentVersion;
    public float secondsToDecision;
    public long timestamp;
    public PendingROWConsent? pendingClientROWConsent;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void ProcessPendingROWConsent(IROWNetworkLayer network, Action? saveCallback)
    {
        if (pendingClientROWConsent is not { } pending)
            return;
        network.ProcessROWPostRequest(pending, result =>
        {
            if (result != Result.SUCCESS)
                return;
            (gameConsentOk, tosConsentVersion) = (pending.GameConsent, pending.TermsAndPrivacyVersionAccepted);
            (secondsToDecision, timestamp) = (pending.SecondsToDecision, pending.Timestamp);
            // The player may have decided anew while the answer was under way.
            if (pendingClientROWConsent == pending)
                pendingClientROWConsent = null;
            saveCallback?.Invoke();
        });
    }
}

public class PendingROWConsent
{
    public bool GameConsent;
    public int TermsAndPrivacyVersionAccepted;
    public float SecondsToDecision;
    public long Timestamp;
}
