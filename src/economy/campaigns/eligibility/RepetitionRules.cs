// How often a campaign may come, alone and with its group.

/// <summary>What the player has seen of a campaign. One that he never met passes.</summary>
public abstract class MetCampaignRule(IDIPSCampaignPlayerData playerData) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Settles the cases that need no history, then hands the rest to Judge. A derived rule says
    /// through Hides whether it counts in the inbox, and through Judge what its limit is.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason)
    {
        // Needed because the passing branch doesn't call Judge, which would otherwise set the
        // reason.
        failReason = "";
        return question.Ignores(Hides(question.Campaign)) || playerData.TryGetIDIPSCampaignInstanceDataById(question.Campaign.CampaignId) is not { } instance
            ? DipsEligibility.Eligible
            : Judge(question, instance, out failReason);
    }

    /// <summary>Whether the inbox hides the campaign for this reason as well.</summary>
    protected abstract bool Hides(IDIPSCampaign campaign);

    /// <summary>
    /// Called only with an instance that exists and in a mode where the rule counts, so it needs no
    /// check for either.
    /// </summary>
    protected abstract DipsEligibility Judge(in DipsQuestion question, IDIPSCampaignInstanceData instance, out string failReason);

    /// <summary>A campaign may have another pop-up for those who have had enough of the first.</summary>
    protected static DipsEligibility PassOrMaxed(bool passes, IDIPSCampaign campaign, string reason, out string failReason) => Answer(
        passes ? DipsEligibility.Eligible
        : string.IsNullOrEmpty(campaign.ActivationMaxedPopupId) ? DipsEligibility.NotEligible
        : DipsEligibility.EligibleForActivationMaxed, reason, out failReason);
}

public sealed class CampaignCooldownDipsEligibilityRule(IDIPSCampaignPlayerData playerData) : MetCampaignRule(playerData)
{
    protected override bool Hides(IDIPSCampaign campaign) => campaign.HideOnCooldown;

    /// <summary>
    /// Zero or less means that the cooldown is over. A DEEPLINK_QUEST gets an answer of its own
    /// instead of a refusal, with an empty reason. As it isn't Eligible, DipsEligibilityCheck
    /// returns it at once and asks no later rule.
    /// </summary>
    protected override DipsEligibility Judge(in DipsQuestion question, IDIPSCampaignInstanceData instance, out string failReason) => Answer(
        instance.GetCampaignCooldown() <= 0 ? DipsEligibility.Eligible
        : question.TriggerType == DIPSTriggerType.DEEPLINK_QUEST ? DipsEligibility.EligibleForCooldownActive
        : DipsEligibility.NotEligible, "CooldownActive", out failReason);
}

public sealed class MaxActivationsDipsEligibilityRule(IDIPSCampaignPlayerData playerData) : MetCampaignRule(playerData)
{
    protected override bool Hides(IDIPSCampaign campaign) => campaign.HideOnMaxImpressions;

    /// <summary>
    /// A cap of 0 or less is no cap. With 3, the player passes after 0, 1 or 2 activations. At 3 he
    /// gets EligibleForActivationMaxed if the campaign names a pop-up for that, else NotEligible.
    /// </summary>
    protected override DipsEligibility Judge(in DipsQuestion question, IDIPSCampaignInstanceData instance, out string failReason) => PassOrMaxed(
        question.Campaign.MaxNumActivations <= 0 || instance.GetNumActivations() < question.Campaign.MaxNumActivations, question.Campaign,
        "ReachedMaxActivationCap", out failReason);
}

public sealed class DailyActivationCapDipsEligibilityRule(IDIPSCampaignPlayerData playerData) : MetCampaignRule(playerData)
{
    protected override bool Hides(IDIPSCampaign campaign) => campaign.HideOnDailyCap;

    /// <summary>
    /// Uses Pass, not PassOrMaxed: reaching the daily cap is a plain refusal even when the campaign
    /// has a second pop-up.
    /// </summary>
    protected override DipsEligibility Judge(in DipsQuestion question, IDIPSCampaignInstanceData instance, out string failReason) => Pass(
        question.Campaign.DailyActivationCap <= 0 || !instance.HasReachedDailyCap(question.Campaign.DailyActivationCap), "ReachedDailyActivationCap", out failReason);
}

public sealed class MaxButtonClickDipsEligibilityRule(IDIPSCampaignPlayerData playerData) : MetCampaignRule(playerData)
{
    /// <summary>
    /// Always hidden, so the inbox is no way round this cap; a theoretical question still skips it.
    /// </summary>
    protected override bool Hides(IDIPSCampaign campaign) => true;

    /// <summary>
    /// Like the cap on activations, but counted in clicks: with a MaxButtonClicks of 1, the first
    /// click is enough to reach it. The second pop-up, if named, takes over here too.
    /// </summary>
    protected override DipsEligibility Judge(in DipsQuestion question, IDIPSCampaignInstanceData instance, out string failReason) => PassOrMaxed(
        question.Campaign.MaxButtonClicks < 1 || instance.GetNumButtonClicks() < question.Campaign.MaxButtonClicks, question.Campaign, "MaxedOutButtonClicks",
        out failReason);
}

/// <summary>
/// The group rules don't build on MetCampaignRule. They count in the inbox as well, and for
/// campaigns that the player never met, since others of the group may have used up the share.
/// </summary>
public sealed class GroupCooldownDipsEligibilityRule(IDIPSGroupCampaignCfg groups, IDIPSCampaignPlayerData playerData) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Any campaign id noted for the group's cooldown blocks, whichever member it belongs to. Null
    /// or empty means that no cooldown runs.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.IsTheoretical || !groups.IsCampaignPartOfGroupCooldown(question.Campaign)
            || string.IsNullOrEmpty(playerData.GetActiveGroupCooldownCampaign(question.Campaign.CampaignGroup)), "GroupCooldownActive", out failReason);
}

public sealed class GroupLifetimeImpressionDipsEligibilityRule(IDIPSGroupCampaignCfg groups, IDIPSCampaignPlayerData playerData) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Membership is asked first: a campaign may name a group and still not take part in its
    /// lifetime limit, and then the group's count doesn't matter.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.IsTheoretical || !groups.IsCampaignPartOfGroupLifetimeImpressions(question.Campaign)
            || !playerData.HasCampaignGroupMaxedLifetimeImpression(question.Campaign.CampaignGroup), "GroupLifetimeImpressionsMaxed", out failReason);
}

public sealed class GroupDailyImpressionDipsEligibilityRule(IDIPSGroupCampaignCfg groups, IDIPSCampaignPlayerData playerData) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Taking part in the daily limit is asked separately from the cooldown and the lifetime limit,
    /// so a campaign can be bound by one and free of the others.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.IsTheoretical || !groups.IsCampaignPartOfGroupDailyImpressions(question.Campaign)
            || !playerData.HasCampaignGroupMaxedDailyImpression(question.Campaign.CampaignGroup), "GroupDailyImpressionsMaxed", out failReason);
}
