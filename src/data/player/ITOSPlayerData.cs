/// <summary>What each law's record says about the terms. A decision that the backend doesn't know yet counts already.</summary>
public interface ITOSPlayerData
{
    bool AgeGatePrivacyPolicyTOSOK { get; }

    /// <summary>−1 for none.</summary>
    int TosConsentVersion { get; }

    long Timestamp { get; }

    /// <summary>Takes over a decision about the terms, and leaves all other answers as they are.</summary>
    void SetPendingTOSConsent(bool ageGatePrivacyPolicyTOS, int termsAndPrivacyVersionAccepted, long timestamp, Action? saveCallback);
}
