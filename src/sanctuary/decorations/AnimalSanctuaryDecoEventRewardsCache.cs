/// <summary>
/// Looks through the events that run for decorations among their rewards. Of several events that award the same one, the last kind counts.
/// </summary>
public sealed class AnimalSanctuaryDecoEventRewardsCache(IBetUpService betUp, IDadideZevuzConfigWrapper dadideZevuz,
    IEventHubFeatureConfig eventHubFeatureConfig, IRewardCfgDB rewardCfg, IDIPSCfg dipsCfg,
    IGoalDataDB goalDataDb, IAnimalSanctuaryUtils sanctuaryUtils, ICustomLogger logger) : IAnimalSanctuaryDecoEventRewardsCache
{
    // What reports call these events.
    private const string BETUP_V2_NAME = "Rov Orazadu";
    private const string DADIDEZEVUZ_NAME = "Dadide Zevuz";
    private const string DOZODUVEZ_NAME = "Dozod-u-Vez";

    /// <summary>What players call them.</summary>
    private static readonly Dictionary<string, string> Titles = new()
    {
        [BETUP_V2_NAME] = "betupv2_title", [DADIDEZEVUZ_NAME] = "dadideZevuz_title", [DOZODUVEZ_NAME] = "event_coconuts_title",
    };

    /// <summary>
    /// Keyed by decoration id, with one event for each; a later entry replaces an earlier one.
    /// </summary>
    private readonly Dictionary<string, IAnimalSanctuaryDecoEventData> _cachedDecoRewardEventData = [];

    /// <summary>The text to translate for the player.</summary>
    public static string TitleOf(string? eventName) => Titles.GetValueOrDefault(eventName ?? "", eventName ?? "");

    /// <summary>
    /// Rebuilds the whole cache. The order of the scans is a rule, not a matter of taste: if the
    /// first and the last both find decoration "a", the entry of the last remains, so moving a line
    /// can change the event that players are shown.
    /// </summary>
    public void CacheEventDataWithAnimalSanctuaryDecoRewards()
    {
        _cachedDecoRewardEventData.Clear();
        Try(TryCacheBetupV2RewardDecos);
        Try(TryCacheDadideZevuzRewardDecos);
        Try(TryCacheDozodUVezRewardDecos);
        Try(TryCacheSequentialEventsRewardDecos);
        Try(TryCachePyxRewardDecos);
    }

    /// <summary>
    /// Returns null for a null id or a decoration no scan found. Entries aren't checked against the
    /// clock here, so an event that has ended stays until the next rebuild.
    /// </summary>
    public IAnimalSanctuaryDecoEventData? GetDecoEventDataForDecoId(string? decoId) =>
        decoId == null ? null : _cachedDecoRewardEventData.GetValueOrDefault(decoId);

    /// <summary>What one kind of events spoils, the others don't feel.</summary>
    private void Try(Action scan)
    {
        try
        {
            // Entries that a scan stored before it threw stay in the cache, and the next scan runs
            // as usual.
            scan();
        }
        catch (Exception exception)
        {
            logger.ErrorLog($"AnimalSanctuaryDecoEventController.{scan.Method.Name}() - exception thrown", exception);
        }
    }

    /// <summary>Only its ride through the sanctuary has prizes for animals.</summary>
    private void TryCacheBetupV2RewardDecos()
    {
        // All three must hold: the ride exists, its calendar has a current event, and that event
        // has the sanctuary theme.
        if (betUp.GetBetUpV2() is not { } ride || ride.GetCurEventFromCalendar() is not { } active || ride.GetTheme(active) != BetupTheme.AnimalSanctuary)
            return;
        // The last argument marks the event as the sanctuary's own, which later selects the banner
        // colour. The other scans leave it at false.
        foreach (var prize in ride.GetAnimalRewardsCfg(active.Id))
            Remember(prize.rewardId, BETUP_V2_NAME, active.EndTimeUTC, true);
    }

    private void TryCacheDadideZevuzRewardDecos()
    {
        if (!dadideZevuz.IsFeatureEnabledAndHasEligibleEvent() || dadideZevuz.GetActiveEventConfig() is not { } active)
            return;
        // A missing reward list counts as an empty one.
        foreach (var reward in dadideZevuz.GetRewardDataForCurrentEvent() ?? [])
            Remember(reward?.rewardId_1 ?? "", DADIDEZEVUZ_NAME, active.EndTimeUTC);
    }

    private void TryCacheDozodUVezRewardDecos()
    {
        if (!eventHubFeatureConfig.IsDozodUVezEventEnabled())
            return;
        foreach (var config in eventHubFeatureConfig.GetDozodUVezEventOptInConfigs().Where(IsEligible))
        {
            if (config.GetAllStreakNodeRewards() is not { Length: > 0 } rewards)
                return;
            foreach (var reward in rewards)
                Remember(reward, DOZODUVEZ_NAME, config.EndTimeUTC);
        }
    }

    private void TryCacheSequentialEventsRewardDecos()
    {
        // Introductory events are left out here, while the scan below takes all events. A config
        // without goals adds nothing.
        foreach (var config in eventHubFeatureConfig.GetSequentialEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents).Where(IsEligible))
            foreach (var goal in eventHubFeatureConfig.GetSequentialEventConfigForId(config.Id)?.Goals ?? [])
                RememberQuest(goal, config);
    }

    private void TryCachePyxRewardDecos()
    {
        foreach (var config in eventHubFeatureConfig.GetPickYourEventConfigs(EventConfigFilter.AllEvents).Where(IsEligible))
            foreach (var quest in eventHubFeatureConfig.GetPYREventQuestsConfigForId(config.Id))
                RememberQuest(quest.QuestId, config);
    }

    /// <summary>
    /// Shared by the three scans that go through opt-in configs, so they judge eligibility alike.
    /// </summary>
    private static bool IsEligible(IOptInConfig config) => config.IsElibigle(DipsEligibilityMode.TheoreticalIgnoreCustomCode);

    /// <summary>
    /// Goes from quest to goal to reward: a goal with reward id "17" is looked up as "rw_17". An
    /// unknown quest is skipped. The name is the title of the invitation campaign, or null without
    /// a campaign, which TitleOf turns into an empty text.
    /// </summary>
    private void RememberQuest(string questId, IOptInConfig config)
    {
        if (goalDataDb.GetGoalById(questId) is { } goal)
            Remember("rw_" + goal.rewardId, dipsCfg.GetCampaignByID(config.InvitationCampaignId)?.Title, config.EndTimeUTC);
    }

    /// <summary>
    /// Gate for all scans, which can pass any reward they meet. Only a reward that exists, is a
    /// sanctuary decoration and has a subtype that yields a model with a non-empty id is stored;
    /// the rest are dropped silently.
    /// </summary>
    private void Remember(string rewardId, string? eventName, DateTime end, bool isSanctuaryEvent = false)
    {
        if (rewardCfg.GetSingleReward(rewardId) is { } reward && reward.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO
            && sanctuaryUtils.CreateDecoModelFromString(reward.GetSubType()) is { DecoId.Length: > 0 } deco)
            _cachedDecoRewardEventData[deco.DecoId] = new AnimalSanctuaryDecoEventData(eventName, end, isSanctuaryEvent);
    }
}
