/// <summary>Asks one rule after the other; the first that doesn't pass decides.</summary>
public sealed class DipsEligibilityCheck(IReadOnlyList<IDipsEligibilityRule> eligibilityRules) : IDipsEligibilityCheck
{
    public DipsEligibility CheckEligible(IDIPSCampaign campaign, string customCampaignId, DipsEligibilityMode mode, bool allowLogging,
        DIPSTriggerType triggerType, bool areEventOptinDips)
    {
        foreach (var rule in eligibilityRules)
        {
            var answer = rule.GetEligibility(campaign, customCampaignId, mode, allowLogging, triggerType, out _, areEventOptinDips);
            if (answer != DipsEligibility.Eligible)
                return answer;
        }
        return DipsEligibility.Eligible;
    }
}

public interface IDipsEligibilityRule
{
    /// <param name="failReason">For whoever wants to know why not.</param>
    /// <param name="areEventOptinDips">The campaign invites to an event of the hub.</param>
    DipsEligibility GetEligibility(IDIPSCampaign campaign, string customCampaignId, DipsEligibilityMode mode, bool allowLogging,
        DIPSTriggerType triggerType, out string failReason, bool areEventOptinDips);
}

/// <summary>One thing that a campaign asks for. What can't be found out doesn't pass.</summary>
public abstract class DipsEligibilityRuleBase : IDipsEligibilityRule
{
    public virtual DipsEligibility GetEligibility(IDIPSCampaign campaign, string customCampaignId, DipsEligibilityMode mode, bool allowLogging,
        DIPSTriggerType triggerType, out string failReason, bool areEventOptinDips)
    {
        try
        {
            return GetEligibilityInternal(new DipsQuestion(campaign, customCampaignId, mode, allowLogging, triggerType, areEventOptinDips), out failReason);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in dips eligibility rule", HOKU.Topic.DIPS, exception, GetType().Name);
            failReason = "Exception";
            return DipsEligibility.NotEligible;
        }
    }

    protected abstract DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason);

    protected static DipsEligibility Pass(bool passes, string reason, out string failReason) =>
        Answer(passes ? DipsEligibility.Eligible : DipsEligibility.NotEligible, reason, out failReason);

    protected static DipsEligibility Answer(DipsEligibility answer, string reason, out string failReason)
    {
        failReason = answer == DipsEligibility.NotEligible ? reason : "";
        return answer;
    }
}

/// <summary>For whom and when a campaign is asked about.</summary>
public readonly record struct DipsQuestion(IDIPSCampaign Campaign, string CustomCampaignId, DipsEligibilityMode Mode, bool AllowLogging,
    DIPSTriggerType TriggerType, bool AreEventOptinDips)
{
    /// <summary>Whether the campaign could ever show; what the player has done doesn't count.</summary>
    public bool IsTheoretical => Mode is DipsEligibilityMode.Theoretical or DipsEligibilityMode.TheoreticalNoCustomCode;

    /// <summary>The inbox keeps old news unless the campaign hides it.</summary>
    public bool Ignores(bool hides) => IsTheoretical || Mode == DipsEligibilityMode.Inbox && !hides;
}
