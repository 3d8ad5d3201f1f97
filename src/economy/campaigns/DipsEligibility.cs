/// <summary>Whether a campaign may open now, and in which form.</summary>
public enum DipsEligibility
{
    Eligible = 0,
    EligibleForActivationMaxed = 1,
    EligibleForCooldownActive = 2,
    NotEligible = 3,
    NotDownloaded = 4,
}

/// <summary>On whose behalf eligibility is asked: a trigger, the inbox, or somebody who only wants to know whether it could ever be.</summary>
public enum DipsEligibilityMode
{
    Normal = 0,
    Inbox = 1,
    Theoretical = 2,
    TheoreticalNoCustomCode = 3,
    TheoreticalIgnoreCustomCode = 4,
}

public interface IDipsEligibilityCheck
{
    DipsEligibility CheckEligible(IDIPSCampaign campaign, string customCampaignId, DipsEligibilityMode mode, bool allowLogging,
        DIPSTriggerType triggerType, bool areEventOptinDips);
}
