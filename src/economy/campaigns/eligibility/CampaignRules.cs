// What a campaign says about itself: whether it is on, when, and for whom by its own condition.

public sealed class ActiveCampaignEligibilityRule(IDIPSCfg dips) : DipsEligibilityRuleBase
{
    /// <summary>
    /// DIPSCfgWrapper answers false without a config, so in that case each campaign already stops
    /// at this rule.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) =>
        Pass(dips.IsActiveCampaign(question.Campaign.CampaignId), "InactiveCampaign", out failReason);
}

public sealed class CustomCampaignEligibilityRule : DipsEligibilityRuleBase
{
    /// <summary>
    /// An empty custom id asks for nothing and passes. Otherwise the ids must match exactly, letter
    /// case included: "Sale" doesn't let "sale" through.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        string.IsNullOrEmpty(question.CustomCampaignId) || question.CustomCampaignId == question.Campaign.CampaignId, "NonMatchingCustomCampaign", out failReason);
}

public sealed class ValidDatesDipsEligibilityRule(ITimeUtils timeUtils, ICurrentTimeService currentTime) : DipsEligibilityRuleBase
{
    /// <summary>A date that can't be read lies before all others, so such an end keeps the campaign out.</summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        currentTime.Now >= Read(question.Campaign.ValidFrom, DateTime.MinValue) && currentTime.Now <= Read(question.Campaign.ValidTo, DateTime.MaxValue),
        "InvalidSchedule", out failReason);

    /// <summary>
    /// An empty text gives the open end passed in, so a campaign with neither date is valid at any
    /// time. Texts are read as Pacific time, and both ends belong to the span: a campaign is still
    /// valid at the very moment of ValidTo.
    /// </summary>
    private DateTime Read(string text, DateTime whenEmpty) =>
        string.IsNullOrEmpty(text) ? whenEmpty : timeUtils.GetDateTimeFromString(text, TimeUtils.DefaultTimeZone.Pacific);
}

public sealed class CustomCodeDipsEligibilityRule : DipsEligibilityRuleBase
{
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) =>
        Pass(CustomEligibilityCodePasses(question.Campaign, question.Mode), "FailedCustomCodeCheck", out failReason);

    private static bool CustomEligibilityCodePasses(IDIPSCampaign campaign, DipsEligibilityMode mode)
    {
        // A campaign without code has nothing to fail. TheoreticalIgnoreCustomCode passes without
        // running the code.
        if (!campaign.HasCustomEligibilityCode || mode == DipsEligibilityMode.TheoreticalIgnoreCustomCode)
            return true;
        // Here a campaign that has code is kept out unasked, so the code doesn't run in this mode
        // either.
        if (mode == DipsEligibilityMode.TheoreticalNoCustomCode)
            return false;
        try
        {
            // Plain Theoretical does get here and runs the code. Only a clear false fails: a
            // missing function gives null, and null != false is true, so the campaign passes.
            return campaign.CustomEligibilityCodeFunc?.Invoke() != false;
        }
        catch (Exception exception)
        {
            HOKU.Error("CustomEligibilityPasses - returning false", HOKU.Topic.DIPS, exception);
            // Caught here and not left to the base class, so the reason given stays
            // "FailedCustomCodeCheck" instead of "Exception".
            return false;
        }
    }
}

public sealed class DipsFilterEligibilityRule(IDipsFilter filter) : DipsEligibilityRuleBase
{
    /// <summary>
    /// ShouldCheck has to come first: ShouldFilterOutDips has no limits of days or levels and would
    /// go on filtering for old players.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        !filter.ShouldCheck() || !filter.ShouldFilterOutDips(question.Campaign.CampaignId, question.AreEventOptinDips), "FilteredOutFromOnboarding", out failReason);
}
