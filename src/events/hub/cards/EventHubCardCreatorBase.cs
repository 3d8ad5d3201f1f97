/*
 * Turns the state of the events into card entries, one method for each kind of event, from which
 * the derived creators put together their hub. Most methods pass their configurations to one of a
 * few shared helpers: offers are filtered by eligibility, joined events are matched to the
 * player's quests by goal id, and simple cards hang on a single condition. An empty list means no
 * card, so results can be joined without null checks. The list methods do not ask whether the hub
 * may show event cards at all; a derived creator must check ShouldShowEventCards first.
 */
using static EventHubCardType;

public interface IEventHubCardCreator
{
    /// <summary>The cards that there should be now, unsorted.</summary>
    /// <param name="progressScreenParams">Only from the screen behind a level.</param>
    List<CardCreationEntry> GetAllCardCreationEntries(bool getManualOptInEntries, bool getNonEventEntries,
        GameStateEventHubProgressScreenParams? progressScreenParams);

    /// <summary>
    /// Can be asked on its own. It looks only at whether the multiplier event is active, not at
    /// whether the hub shows event cards.
    /// </summary>
    List<CardCreationEntry> GetMultiplierEventEntries();
}

/// <summary>What the creators look at.</summary>
public sealed record EventHubCardSources(IIslandCardShowCheck IslandCardShowCheck, IQuestDisplaySnapshotManager Quests, IEventHubFeatureConfig Config,
    IMultiplierEventConfig Multiplier, IZuvsTreasure ZuvsTreasure, IStarRewardsConfig StarRewards, IStarBonusStatsSyncData StarBonus,
    IGoalSyncNamespace Goals, IGameStateMachine GameStateMachine, ILorvaneLoadPlayfield LoadPlayfield, ILorvaneApp App,
    IDozodUVezEventSyncService Dozoduvez, IEndOfWorldLeaderboardManager EndOfWorldLeaderboard, IEndOfWorldLeaderboardTeaserCheck EndOfWorldTeaser,
    IBingoSyncDataService Bingo, IBingoV2SyncDataService BingoV2, IPowerStreakEventSyncService PowerStreak, IChainedEventsSyncService Chained);

/// <summary>Lists the cards of each kind of event.</summary>
public abstract partial class EventHubCardCreatorBase(EventHubCardSources sources)
{
    protected readonly EventHubCardSources _sources = sources;

    protected IEventHubFeatureConfig Config => _sources.Config;

    /// <summary>Right behind the level that opened the hub there is nothing yet.</summary>
    protected bool ShouldShowEventCards() => Config.IsEnabled()
        && (_sources.GameStateMachine.GetState() != GameStateMachine.State.EventHubProgressScreen
            || _sources.LoadPlayfield.PreviousUnlockedLevel >= Config.GetUnlockLevel());

    /// <summary>
    /// Shows what can be joined; an event that has been joined gets its card from the matching
    /// progress method instead.
    /// </summary>
    protected List<CardCreationEntry> GetPickYourEventEntries(EventConfigFilter filter) => Offers(Config.GetPickYourEventConfigs(filter), PickYourEvent_OptIn);

    protected List<CardCreationEntry> GetRankedEventOptInEntries() => Offers(Config.GetRankedEventOptInConfigs(), RankedEvent_OptIn);

    protected List<CardCreationEntry> GetSeqentialEventOptInEntries(EventConfigFilter filter) =>
        Offers(Config.GetSequentialEventOptInConfigs(filter), SequentialEvent_OptIn, static config => config.LayoutKey);

    /// <summary>
    /// The scavenger hunt face needs a target in the special event data. A quest without such data
    /// compares null with true and falls back to the simple card.
    /// </summary>
    protected List<CardCreationEntry> GetEventQuestEntries(EventConfigFilter filter) => Running(Config.GetEventQuestConfigs(filter),
        static (quest, config) => CardCreationEntry.CreateEntryForInProgressEvent(quest, config,
            quest.GetSpecialEventGoalData()?.HasScavengerHuntTarget() == true ? ScavengerHuntV2_Progress : SimpleQuest_Progress));

    /// <summary>
    /// An expired quest keeps its card as long as the player has scored: with 0 points it goes at
    /// once, with 12 it stays until it is rewarded or past its maximum expiration.
    /// </summary>
    protected List<CardCreationEntry> GetRankedEventProgressEntries() => Running(Config.GetRankedEventQuestConfigs(), static (quest, config) =>
        quest.isRewarded || quest.isPastMaxExpiration || quest is { isExpired: true, current: 0 }
            ? null
            : CardCreationEntry.CreateEntryForInProgressRankedEvent(quest, config));

    /// <summary>
    /// A quest is one step of a sequence, so the sequence is looked up by the quest's id and
    /// supplies the priority and layout. A step that belongs to no known sequence gives no card,
    /// and neither does one already rewarded.
    /// </summary>
    protected List<CardCreationEntry> GetSequentialEventProgressEntries(EventConfigFilter filter) =>
        Running(Config.GetSequentialEventQuestConfigs(filter), (quest, config) =>
            !quest.isRewarded && Config.FindSequentialEventConfigContainingGoalId(config.QuestId) is { } steps
                ? CardCreationEntry.CreateEntryForInProgressSequentialEvent(quest, steps, config, steps.LayoutKey)
                : null);

    protected List<CardCreationEntry> GetEndOfWorldLeaderboardEntries() => One(_sources.EndOfWorldLeaderboard.HasEvent(),
        () => CardCreationEntry.CreateEntryForInProgressEndOfWorldLeaderboardEvent(Config.GetEndOfWorldLeaderboardCardPriority()));

    /// <summary>
    /// Uses the same priority as the leaderboard card itself, so the teaser takes a place of equal
    /// importance.
    /// </summary>
    protected List<CardCreationEntry> GetEndOfWorldLeaderboardTeaserEntries() => One(_sources.EndOfWorldTeaser.CanShowTeaser(),
        () => CardCreationEntry.CreateEntryForEndOfWorldLeaderboardTeaser(Config.GetEndOfWorldLeaderboardCardPriority()));

    public List<CardCreationEntry> GetMultiplierEventEntries() => One(_sources.Multiplier.IsEventActive(),
        () => CardCreationEntry.CreateEntryForMultiplierEvent(_sources.Multiplier, Config.GetMultiplierEventCardPriority()));

    protected List<CardCreationEntry> GetLuckyZuvEntries() => One(_sources.ZuvsTreasure.IsZuvDoubleRewardEligible(null),
        () => CardCreationEntry.CreateEntryForLuckyZuv(Config.GetLuckyZuvCardPriority()));

    /// <summary>
    /// The configuration's presence is checked first; the unlock goal is looked up only after that.
    /// </summary>
    protected List<CardCreationEntry> GetCardBackSelectorEntries() => One(Config.HasCardBackSelectorConfig() && ShouldAddCardBackSelector(),
        () => CardCreationEntry.CreateEntryForCardBackSelector(Config.GetCardBackSelectorCardPriority()));

    protected List<CardCreationEntry> GetStarBonusEntries(GameStateEventHubProgressScreenParams? exit)
    {
        var stars = _sources.StarRewards;
        // Leaves the card out right after the first win of the level just before the stars unlock:
        // with an unlock level of 20 this applies when level 19 was played. Without exit
        // parameters the pattern fails and the check is passed over.
        if (exit is { trackIdForIslandToShow: 0, firstTimeWin: true } && stars.UnlockLevel == exit.lastPlayedLevel + 1)
            return [];
        // The last pattern also rejects a missing reward, so the reward is not null from here on.
        if (!stars.IsFeatureEnabledAndReadyToUse() || !stars.IsSpecialEventActive()
            || stars.GetCurrentStarReward(false) is not { StarRewardType: StarRewardsVisualType.SPECIAL_EVENT } reward)
            return [];
        // The two versions count different things. Version 2 measures chests against a fixed 4,
        // the others gold stars against the target of the current reward.
        var (current, target) = reward.EventCardVersion == EventCardVersion.Version_2
            ? (_sources.StarBonus.BashEventSyncData.ChestCount, 4)
            : (_sources.StarBonus.GoldStarCount, reward.TargetStarCount);
        return [CardCreationEntry.CreateEntryForStarBonus(Config.GetStarBonusCardPriority(), current, target, reward.EventCardVersion)];
    }

    /// <summary>
    /// Keeps the order of the configurations. Without a layoutKey function the entry's key stays
    /// null.
    /// </summary>
    private static List<CardCreationEntry> Offers<T>(List<T> configs, EventHubCardType type, Func<T, string>? layoutKey = null) where T : IOptInConfig =>
    [
        .. configs.Where(static config => config.IsElibigle(DipsEligibilityMode.Theoretical))
            .Select(config => CardCreationEntry.CreateEntryForOptInEvent(config, type, layoutKey?.Invoke(config))),
    ];

    /// <summary>
    /// Takes a function instead of an entry, so that priorities and other values are read only when
    /// the card is really there.
    /// </summary>
    private static List<CardCreationEntry> One(bool isThere, Func<CardCreationEntry> make) => isThere ? [make()] : [];

    /// <summary>
    /// A selector without a required goal is open at once. Otherwise the goal must be found and
    /// complete; an unknown goal compares null with true and keeps the card away.
    /// </summary>
    private bool ShouldAddCardBackSelector() => Config.GetCardBackSelectorConfig() is { } selector
        && (!selector.HasRequiredGoalToUnlock() || _sources.Goals.GetGoalForId(selector.RequiredGoalToUnlock)?.IsComplete() == true);

    /// <summary>The quests of events that the player has joined, each once.</summary>
    private List<CardCreationEntry> Running<T>(List<T> configs, Func<IQuestDisplaySnapshot, T, CardCreationEntry?> make) where T : IEventQuestHubConfig
    {
        var entries = new List<CardCreationEntry>();
        // Spares asking for the quest snapshots when no configuration could match them.
        if (configs.Count == 0)
            return entries;
        // The result follows the order of the quests. When a second configuration gives an entry
        // for the same goal id, the first entry stays and the second is only logged. A null from
        // make is skipped before that test, so it neither blocks a later match nor causes an
        // error.
        foreach (var quest in _sources.Quests.GetAllSpecialEventSnapshots(false))
            foreach (var config in configs.Where(config => config.QuestId == quest.goalId))
                if (make(quest, config) is not { } entry)
                    continue;
                else if (entries.Exists(other => other.GoalId == quest.goalId))
                    HOKU.Error("Goal slots are linked", HOKU.Topic.EVENT_HUB, quest.goalId);
                else
                    entries.Add(entry);
        return entries;
    }
}
