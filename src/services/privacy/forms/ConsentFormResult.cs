public enum ConsentResult
{
    Approved,
    Rejected,
}

/// <summary>The player's answer.</summary>
public class ConsentFormResult
{
    public ConsentResult Consent;
    public bool AgeGatePrivacyPolicyTOSOK;

    /// <summary>In ticks.</summary>
    public long Timestamp;

    /// <summary>All of it is recorded already.</summary>
    public bool SkipSubmitForm;
}

public sealed class CCPAConsentFormResult : ConsentFormResult
{
    public bool? IsCaResident;
}

public sealed class GDPRConsentFormResult : ConsentFormResult
{
    public bool GameConsentOk;
    public bool AdsConsentOk;
}
