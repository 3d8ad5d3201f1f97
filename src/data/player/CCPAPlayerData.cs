namespace LorvaneGame.CCPA;

public interface ICCPAPlayerData
{
    void ProcessPendingCCPAConsent(ICCPANetworkLayer network, Action? saveCallback);
}

public class CCPAPlayerData : IStorable, ICCPAPlayerData
{
    public PendingCCPAConsent? pendingClientCCPAConsent;
    public bool ageGatePrivacyPolicyTOSOk;
    public bool? isCaResident;
    public int tosConsentVersion;
    public float secondsToDecision;
    public long timestamp;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void ProcessPendingCCPAConsent(ICCPANetworkLayer network, Action? saveCallback)
    {
        if (pendingClientCCPAConsent is not { } pending)
            return;
        network.ProcessCCPAPostRequest(pending, result =>
        {
            if (result != Result.SUCCESS)
                return;
            (ageGatePrivacyPolicyTOSOk, isCaResident) = (pending.AgeGatePrivacyPolicyTOS, pending.IsCaResident);
            (tosConsentVersion, secondsToDecision, timestamp) = (pending.TermsAndPrivacyVersionAccepted, pending.SecondsToDecision, pending.Timestamp);
            // The player may have decided anew while the answer was under way.
            if (pendingClientCCPAConsent == pending)
                pendingClientCCPAConsent = null;
            saveCallback?.Invoke();
        });
    }
}

public class PendingCCPAConsent
{
    public bool AgeGatePrivacyPolicyTOS;
    public int TermsAndPrivacyVersionAccepted;
    public bool? IsCaResident;
    public float SecondsToDecision;
    public long Timestamp;
}
