// What a campaign wants of the player: coins, levels, segments, his club.

public sealed class ValidCoinsDipsEligibilityRule(IPlayerData playerData) : DipsEligibilityRuleBase
{
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason)
    {
        var (coins, campaign) = (playerData.GetCoins(), question.Campaign);
        // Both ends belong to the range, and a MaxCoins of 0 means no upper end. With 1000 and 0,
        // a player with 1000 coins passes and one with 999 doesn't.
        return Pass(coins >= campaign.MinCoins && (campaign.MaxCoins == 0 || coins <= campaign.MaxCoins), "FailedCoinAmount", out failReason);
    }
}

public sealed class ValidLevelDipsEligibilityRule(ILorvaneApp app) : DipsEligibilityRuleBase
{
    /// <summary>
    /// All conditions must hold. A null list is read as empty, and TrueForAll is true for an empty
    /// one, so a campaign without conditions passes.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        Array.TrueForAll(question.Campaign.LevelTriggerConditions ?? [], Holds), "FailedLevelCondition", out failReason);

    /// <summary>
    /// The level is that of the condition's own track, so two conditions may look at two tracks. A
    /// maxLevel of 0 leaves the top open.
    /// </summary>
    private bool Holds(DIPSLevelTriggerCondition condition) => app.GetUnlockedLevel(condition.trackId) is var level
        && level >= condition.minLevel && (condition.maxLevel == 0 || level <= condition.maxLevel);
}

public sealed class ValidSegmentDipsEligibilityRule(ISegmentDB segments) : DipsEligibilityRuleBase
{
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason)
    {
        var campaign = question.Campaign;
        // Two separate demands, and an empty one asks for nothing. A player with no value for the
        // segment type is in no segment: he fails a wanted segment but passes an excluded one.
        return Pass((string.IsNullOrEmpty(campaign.SegmentValue) || IsIn(campaign.SegmentType, campaign.SegmentValue))
            && (string.IsNullOrEmpty(campaign.SegmentValueExclude) || !IsIn(campaign.SegmentTypeExclude, campaign.SegmentValueExclude)), "FailedSegment", out failReason);
    }

    /// <summary>
    /// The wanted text is a comma list, trimmed and without empty parts: " gold, Silver,," gives
    /// gold and Silver, and a player with "silver" matches. The player's own value is compared
    /// whole.
    /// </summary>
    private bool IsIn(string type, string wanted) => segments.GetSegmentValueByType(type) is { Length: > 0 } value
        && wanted.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Contains(value, StringComparer.OrdinalIgnoreCase);
}

public sealed class VolcanoStateDipsEligibilityRule(IClubsOperationManager clubs) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Null asks for nothing. Any other text first needs perks that are already known, else the
    /// campaign fails; with them, an unknown word passes. Ignited and erupted can both be true, so
    /// "active" leaves out a volcano that has erupted.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.Campaign.VolcanoState is not { } wanted || clubs.GetCurrentPerkWithoutNetworkCall() is { } perks && wanted switch
        {
            "erupted" => perks.IsVolcanoErupted(),
            "active" => perks.IsVolcanoIgnited && !perks.IsVolcanoErupted(),
            "inactive" => !perks.IsVolcanoIgnited,
            _ => true,
        }, "FailedVolcanoState", out failReason);
}

/// <summary>Perks are counted from 1.</summary>
public sealed class PerksRequiredDipsEligibilityRule(IClubsOperationManager clubs) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Number 1 is index 0. A number outside the list, such as 0 or 6 of 5 perks, finds nothing and
    /// counts as not complete. Without known perks the campaign fails, but one with no numbers
    /// passes before the club is asked.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.Campaign.PerksRequired is not { Length: > 0 } wanted || clubs.GetCurrentPerkWithoutNetworkCall()?.PerksInfo is { } perks
            && Array.TrueForAll(wanted, number => perks.ElementAtOrDefault(number - 1)?.IsComplete == true), "FailedPerksState", out failReason);
}

public sealed class LapsedPayingDaysEligibilityRule(ILorvaneIAPSync purchases) : DipsEligibilityRuleBase
{
    /// <summary>
    /// Below 1 the campaign asks for nothing. With 30, any transaction within the last 30 days
    /// keeps it out.
    /// </summary>
    protected override DipsEligibility GetEligibilityInternal(in DipsQuestion question, out string failReason) => Pass(
        question.IsTheoretical || question.Campaign.LapsedPayingDays < 1 || !purchases.HasTransactionWithinNDays(question.Campaign.LapsedPayingDays),
        "Already made purchase within the last lapsed paying days amount.", out failReason);
}
