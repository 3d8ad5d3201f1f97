/*
 * Answers questions about streak mania by joining the configured tables with the player's synced
 * state. The synced event id finds the active event, whose list of reward ids leads to prizes and
 * targets, one per tier. IsFeatureEnabledAndHasEligibleEvent is the one query that writes: it may
 * reset the synced state and start a new event, so call it where that is wanted. Without an active
 * event the others fall back to null, zero, -1 or a default time.
 */
using System.Globalization;

public interface IDadideZevuzConfigWrapper : IPredictableFeature
{
    /// <summary>Begins a new event if there is one for the player.</summary>
    bool IsFeatureEnabledAndHasEligibleEvent();

    bool IsFeatureFlagEnabled();

    DadideZevuzEventConfig? GetActiveEventConfig();

    bool IsEligibleStartEndDate(string startTimeStr, string endTimeStr);

    PlayfieldData? TryGetDadideZevuzPF(int level);

    int DadideZevuzPfsCount();

    DadideZevuzRewardData?[]? GetRewardDataForCurrentEvent();

    DadideZevuzBonusRewardData? GetBonusRewardDataForConfigId(string rewardConfigId);

    DadideZevuzEventConfig? GetEventConfigFor(string eventId);

    int[]? GetTargetPointsForEachRewardTier();

    int GetTargetPointsForRewardTierNo(int rewardTier);

    int GetTotalRewardTiers();

    int GetCurrentEventEntryCost();

    string? GetEventTimeRemainingInStr();

    int GetCurrentTierLevelTimer();
}

public sealed class DadideZevuzConfigWrapper(ILorvaneApp lorvaneApp, ICurrentTimeService currTimeService, ITimeUtils timeUtils, IDadideZevuzSyncData syncData)
    : LiveOpsScriptableObjectConfigWrapper<IDadideZevuzConfigSO>, IDadideZevuzConfigWrapper
{
    private const int DEFAULT_LEVEL_TIMER_IN_SECONDS = 75;
    private const int MainTrack = 0;
    /// <summary>
    /// Stands for "no target found" and must not be taken for points.
    /// </summary>
    private const int None = -1;

    /// <summary>Where the number begins in a table's name.</summary>
    private const int pfSubstringIdx = 15;

    private const string ERROR_NO_CONFIG = " DadideZevuzConfig => GetCurrentEventRewardData => No event config found on liveOps ";
    private const string ERROR_NO_REWARDS = " DadideZevuzConfig => GetCurrentEventRewardData => reward data list is empty on liveOps ";
    private const string ERROR_REWARD_INDEX = " DadideZevuzConfig => GetCurrentEventRewardData => invalid reward tier index ";
    private const string ERROR_REWARD_INDEX_FOT_FOUND = " DadideZevuzConfig => GetCurrentEventRewardData => no reward data found for reward tier ";
    private const string BONUS_REWARD_CONFIG_NOT_FOUND = " DadideZevuzConfig => GetBonusRewardDataForConfigId => could not find bonus reward data for ";
    private const string EVENT_CONFIG_NOT_FOUND = "DadideZevuzConfig => GetEventConfigFor => could not find event config for ";

    /// <summary>
    /// Null when there are no globals; Events and Rewards are then empty, and lookups find nothing
    /// instead of failing.
    /// </summary>
    protected override IDadideZevuzConfigSO? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.dadideZevuzCfg;

    private DadideZevuzEventConfig[] Events => GlobalConfigObject?.DadideZevuzEventConfig ?? [];

    private DadideZevuzRewardsConfig[] Rewards => GlobalConfigObject?.DadideZevuzRewardsConfig ?? [];

    public bool IsFeatureEnabledAndHasEligibleEvent()
    {
        if (!IsFeatureFlagEnabled())
            return false;
        // A running event wins over a new one, and the dates are not compared here.
        if (GetActiveEventConfig() != null)
            return true;
        // The first fit in the configured order is taken, so that order decides between
        // overlapping events. One that was activated before is passed over, even if its time is
        // not up.
        var next = Array.Find(Events, one => lorvaneApp.GetUnlockedLevel(MainTrack) >= one.minLevelReq
            && IsEligibleStartEndDate(one.startTimeStr, one.endTimeStr) && !syncData.IsEventAlreadyActivatedBefore(one.eventId));
        if (next == null)
            return false;
        // The reset must come first; after the next call it could wipe the event just begun.
        syncData.ResetEventData();
        syncData.InitializeNewEventAndAddToActivatedList(next.eventId, next.endTimeStr);
        return true;
    }

    public bool IsFeatureFlagEnabled() => GlobalConfigObject?.IsFeatureEnabled == true;

    /// <summary>Null also for an event so long ago that nobody tells of it any more.</summary>
    public DadideZevuzEventConfig? GetActiveEventConfig() =>
        syncData.GetCurrentActiveEvent() is { } active ? Array.Find(Events, one => one.eventId == active) : null;

    /// <summary>
    /// The start belongs to the span and the end does not: from 10:00 to 12:00, 10:00 sharp is in
    /// and 12:00 sharp is out. Two events that meet at an instant thus never both fit.
    /// </summary>
    public bool IsEligibleStartEndDate(string startTimeStr, string endTimeStr)
    {
        var now = currTimeService.Now;
        return timeUtils.GetDateTimeFromString(startTimeStr) <= now && now < timeUtils.GetDateTimeFromString(endTimeStr);
    }

    /// <summary>
    /// Names of 15 characters or fewer are skipped, as are those whose rest is not a number. The
    /// rest is compared as a number, so "07" matches level 7.
    /// </summary>
    public PlayfieldData? TryGetDadideZevuzPF(int level) => Array.Find(GlobalConfigObject?.DadideZevuzPfs ?? [], one =>
        one.Name.Length > pfSubstringIdx && int.TryParse(one.Name[pfSubstringIdx..], CultureInfo.InvariantCulture, out var number) && number == level);

    public int DadideZevuzPfsCount() => GlobalConfigObject?.DadideZevuzPfs.Length ?? 0;

    /// <summary>
    /// Keeps one place per tier, in order, and an id without a reward entry leaves null there. The
    /// whole result is null when there are no tiers.
    /// </summary>
    public DadideZevuzRewardData?[]? GetRewardDataForCurrentEvent() =>
        GetCurrentEventRewardData()?.Select(id => Array.FindLast(Rewards, one => one.rewardConfigId == id)?.ToData()).ToArray();

    /// <summary>
    /// Looks only at entries marked as bonus; an ordinary reward with the same id counts as not
    /// found and is logged.
    /// </summary>
    public DadideZevuzBonusRewardData? GetBonusRewardDataForConfigId(string rewardConfigId)
    {
        var found = Array.Find(Rewards, one => one.isBonusReward && one.rewardConfigId == rewardConfigId);
        if (found == null)
            Complain(BONUS_REWARD_CONFIG_NOT_FOUND, rewardConfigId);
        return found?.ToBonusData();
    }

    public DadideZevuzEventConfig? GetEventConfigFor(string eventId)
    {
        var found = Array.Find(Events, one => one.eventId == eventId);
        if (found == null)
            Complain(EVENT_CONFIG_NOT_FOUND, eventId);
        return found;
    }

    /// <summary>
    /// An unknown id yields 0 so that positions still match the tiers: targets of 10 and 30 around
    /// an unknown one give 10, 0, 30.
    /// </summary>
    public int[]? GetTargetPointsForEachRewardTier() =>
        GetCurrentEventRewardData()?.Select(id => Array.FindLast(Rewards, one => one.rewardConfigId == id)?.targetPoints ?? 0).ToArray();

    /// <summary>
    /// Tiers count from zero, and callers must not pass a negative one while an event has tiers.
    /// With 3 tiers, 2 is the last valid index, and 3 logs an error and gives -1.
    /// </summary>
    public int GetTargetPointsForRewardTierNo(int rewardTier)
    {
        if (GetCurrentEventRewardData() is not { } tiers)
            return None;
        if (rewardTier >= tiers.Length)
            Complain(ERROR_REWARD_INDEX, null);
        else if (Array.Find(Rewards, one => one.rewardConfigId == tiers[rewardTier]) is { } found)
            return found.targetPoints;
        else
            Complain(ERROR_REWARD_INDEX_FOT_FOUND, $"{rewardTier}");
        return None;
    }

    /// <summary>
    /// Zero comes with a logged error, since the lookup complains when there is no event or no
    /// tier.
    /// </summary>
    public int GetTotalRewardTiers() => GetCurrentEventRewardData()?.Length ?? 0;

    public int GetCurrentEventEntryCost() => GetActiveEventConfig()?.entryCostPerLevel ?? 0;

    /// <summary>
    /// Gives the configured end time as text, not a span; the caller has to work out what remains.
    /// </summary>
    public string? GetEventTimeRemainingInStr() => GetActiveEventConfig()?.endTimeStr;

    /// <summary>
    /// The default also serves tiers beyond the list: with timers 60 and 50, tier 1 gets 50 and
    /// tier 2 gets 75.
    /// </summary>
    public int GetCurrentTierLevelTimer() =>
        GetActiveEventConfig()?.levelTimerDataInSeconds is { } timers && syncData.GetCurrentRewardTier() is var tier && tier < timers.Length
            ? timers[tier] : DEFAULT_LEVEL_TIMER_IN_SECONDS;

    /// <summary>
    /// Does not consult the synced state, so an event the player has already had still counts.
    /// Without a leeway, no extra levels are granted.
    /// </summary>
    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => IsFeatureFlagEnabled() && Events.Any(one =>
        PredictableFeatureUtils.CheckLevel(one.minLevelReq, leeway?.Levels ?? 0, MainTrack) && PredictableFeatureUtils.CheckTime(one.StartTimeUTC, one.EndTimeUTC, leeway));

    private static void Complain(string what, string? detail) => HOKU.Error(what, HOKU.Topic.STREAK_MANIA, detail);

    /// <summary>
    /// A result that is not null has at least one tier. Both reasons for null are logged here, so
    /// callers need not log them again.
    /// </summary>
    private string[]? GetCurrentEventRewardData()
    {
        if (GetActiveEventConfig() is not { } active)
            Complain(ERROR_NO_CONFIG, null);
        else if (active.rewardsData is { Length: > 0 } tiers)
            return tiers;
        else
            Complain(ERROR_NO_REWARDS, null);
        return null;
    }
}
