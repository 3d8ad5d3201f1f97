namespace LorvaneGame.GDPR;

public interface IGDPRPlayerData
{
    void ProcessPendingGDPRConsent(IGDPRNetworkLayer network, Action? saveCallback);
}

public class GDPRPlayerData : IStorable, IGDPRPlayerData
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
