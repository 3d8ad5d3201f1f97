namespace LorvaneGame.CCPA;

public interface ICCPAPlayerData : ITOSPlayerData
{
    bool IsInUS { get; set; }

    /// <summary>As far as the backend knows it; nothing while the player hasn't answered.</summary>
    bool? IsCaResident { get; }

    void SetPendingCCPAConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, bool? caResident, float seconds, long timestamp,
        Action? saveCallback);

    void ProcessPendingCCPAConsent(ICCPANetworkLayer network, Action? saveCallback);
}

public class CCPAPlayerData : IStorable, ICCPAPlayerData
{
    public PendingCCPAConsent? pendingClientCCPAConsent;
    public bool ageGatePrivacyPolicyTOSOk;
    public bool? isCaResident;
    public int tosConsentVersion = -1;
    public float secondsToDecision;
    public long timestamp;

    /// <summary>Found out anew in each run.</summary>
    public bool IsInUS { get; set; }

    public bool AgeGatePrivacyPolicyTOSOK => pendingClientCCPAConsent?.AgeGatePrivacyPolicyTOS ?? ageGatePrivacyPolicyTOSOk;

    public int TosConsentVersion => pendingClientCCPAConsent?.TermsAndPrivacyVersionAccepted ?? tosConsentVersion;

    public long Timestamp => pendingClientCCPAConsent?.Timestamp ?? timestamp;

    public bool? IsCaResident => isCaResident;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public void SetPendingCCPAConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, bool? caResident, float seconds, long timestamp,
        Action? saveCallback)
    {
        pendingClientCCPAConsent = new PendingCCPAConsent
        {
            AgeGatePrivacyPolicyTOS = ageGatePrivacyPolicyTOS,
            TermsAndPrivacyVersionAccepted = termsAndPrivacyVersionAccepted,
            IsCaResident = caResident,
            SecondsToDecision = seconds,
            Timestamp = timestamp,
        };
        saveCallback?.Invoke();
    }

    public void SetPendingTOSConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, long timestamp, Action? saveCallback) =>
        SetPendingCCPAConsent(ageGatePrivacyPolicyTOS, termsAndPrivacyVersionAccepted,
            pendingClientCCPAConsent is { } pending ? pending.IsCaResident : isCaResident,
            secondsToDecision > 0 ? secondsToDecision : (float)Clock.RealTime, timestamp, saveCallback);

    /// <summary>Where the player lives stays.</summary>
    public CCPAPlayerData Cleared() => new() { IsInUS = IsInUS };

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
