namespace LorvaneGame.ROW;

/// <summary>What the player has agreed to: as the backend knows it, and what it has still to be told.</summary>
public interface IROWPlayerData : ITOSPlayerData
{
    void SetPendingROWConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, float seconds, long timestamp, Action? saveCallback);

    /// <summary>Posts a decision that the backend doesn't know yet; once it does, the decision counts as settled and the record is saved.</summary>
    void ProcessPendingROWConsent(IROWNetworkLayer network, Action? saveCallback);
}

public partial class ROWPlayerData : IStorable, IROWPlayerData
{
    public bool gameConsentOk;
    public int tosConsentVersion = -1;
    public float secondsToDecision;
    public long timestamp;
    public PendingROWConsent? pendingClientROWConsent;

    public bool AgeGatePrivacyPolicyTOSOK => pendingClientROWConsent?.GameConsent ?? gameConsentOk;

    public int TosConsentVersion => pendingClientROWConsent?.TermsAndPrivacyVersionAccepted ?? tosConsentVersion;

    public long Timestamp => pendingClientROWConsent?.Timestamp ?? timestamp;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void SetPendingROWConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, float seconds, long timestamp, Action? saveCallback)
    {
        pendingClientROWConsent = new PendingROWConsent
        {
            GameConsent = ageGatePrivacyPolicyTOS,
            TermsAndPrivacyVersionAccepted = termsAndPrivacyVersionAccepted,
            SecondsToDecision = seconds,
            Timestamp = timestamp,
        };
        saveCallback?.Invoke();
    }

    public void SetPendingTOSConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, long timestamp, Action? saveCallback) =>
        SetPendingROWConsent(ageGatePrivacyPolicyTOS, termsAndPrivacyVersionAccepted,
            secondsToDecision > 0 ? secondsToDecision : (float)Clock.RealTime, timestamp, saveCallback);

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
