/// <summary>A task in several steps is done with its last one. One that follows another waits for it.</summary>
public sealed class ChainedSequentialEventProgressionService(IGoalSyncNamespace goals, IChainedEventsSyncService sync) : IChainedSequentialEventProgressionService
{
    /// <summary>
    /// Only a timed record that says inactive ends the event before its window does. If the last
    /// goal has no record yet, or the config names no last goal, the comparison with false lets the
    /// window decide alone.
    /// </summary>
    public bool IsEventInProgress(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => HasTurn(prerequisiteEventConfig)
        && eventConfig.IsInTimeWindow() && (LastGoal(eventConfig) is not { } last || goals.GetGoalTimedSyncDataForId(last)?.IsActive() != false);

    /// <summary>
    /// Only the last goal is asked, not the steps before it nor the time window. A goal that isn't
    /// found counts as not complete.
    /// </summary>
    public bool IsEventCompleted(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) =>
        HasTurn(prerequisiteEventConfig) && goals.GetGoalForId(LastGoal(eventConfig))?.IsComplete() == true;

    public bool IsEventFailed(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig)
    {
        // Without a predecessor the event fails once its time is below zero and the last goal
        // isn't complete; at exactly 0 seconds it hasn't failed yet.
        if (prerequisiteEventConfig is not { } before)
            return !IsEventCompleted(eventConfig, null) && eventConfig.GetRemainingTimeInTotalSeconds() < 0;
        // A predecessor that is still running or was not started isn't done either, so without
        // this check the next line would call the event failed too early.
        if (IsEventInProgress(before, null) || sync.GetEventStateDataForChainedEventId(before.Id) is null or { eventState: EventState.NOT_STARTED })
            return false;
        // A predecessor that ended undone fails this event at once, even with time left. If it is
        // done, the event's own time decides: with 10 seconds left it hasn't failed, at -1 with
        // the last goal open it has.
        return !IsDone(before) || !IsEventCompleted(eventConfig, before) && eventConfig.GetRemainingTimeInTotalSeconds() < 0;
    }

    private static string? LastGoal(IOptInConfig config) => (config as ISequentialEventHubConfig)?.GetFinalGoalId();

    /// <summary>
    /// The predecessor has to be both over and done, so one that is complete but whose last goal is
    /// still active holds this event back. The inner calls pass null, so only one link back is
    /// looked at.
    /// </summary>
    private bool HasTurn(IOptInConfig? before) => before == null || !IsEventInProgress(before, null) && IsDone(before);

    private bool IsDone(IOptInConfig before) => !IsEventFailed(before, null) && IsEventCompleted(before, null);
}

/// <summary>A task of which the player chose one.</summary>
public sealed class ChainedScavengerEventProgressionService(IGoalSyncNamespace goals) : IChainedScavengerEventProgressionService
{
    /// <summary>
    /// Empty until CheckAndSetCurrentGoalId finds a goal, and until then the event can't be
    /// completed.
    /// </summary>
    public string GoalId { get; private set; } = "";

    public List<IEventQuestHubConfig> QuestConfigs { get; private set; } = [];

    public void CheckAndSetCurrentGoalId(List<IEventQuestHubConfig> questConfigs)
    {
        // The last match in the list wins: if A and B of the quests A, B and C have goals, B is
        // taken. Without a match the earlier GoalId is kept.
        if (questConfigs.FindLast(quest => goals.GetGoalForId(quest.QuestId) != null) is { } chosen)
            GoalId = chosen.QuestId;
    }

    /// <summary>
    /// Doesn't choose a goal; IsEventCompleted needs both this list and the id from
    /// CheckAndSetCurrentGoalId. The list itself is kept, so later changes to it by the caller show
    /// here.
    /// </summary>
    public void SetCurrentGoalQuests(List<IEventQuestHubConfig> questConfigs) => QuestConfigs = questConfigs;

    /// <summary>
    /// The window alone decides, so this stays true after the task is done; ask IsEventCompleted
    /// for that.
    /// </summary>
    public bool IsEventInProgress(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => eventConfig.IsInTimeWindow();

    /// <summary>
    /// The chosen id has to be among the current quests, so one left over from an earlier list
    /// doesn't complete a later event. The eventConfig isn't looked at.
    /// </summary>
    public bool IsEventCompleted(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) =>
        GoalId != "" && QuestConfigs.Exists(quest => quest.QuestId == GoalId) && goals.GetGoalForId(GoalId)?.IsComplete() == true;

    public bool IsEventFailed(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) =>
        !IsEventCompleted(eventConfig, null) && eventConfig.GetRemainingTimeInTotalSeconds() < 0;
}

/// <summary>An event with a record of its own, such as a bingo.</summary>
public sealed class ChainedEventsProgressionSyncBase(IChainedSyncService sync) : IChainedEventsProgressionSyncBase
{
    /// <summary>
    /// For the current event only its expiry counts. Another one is in progress if it was neither
    /// triggered nor completed and its window is open.
    /// </summary>
    public bool IsEventInProgress(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => sync.GetCurrentEventId == eventConfig.Id
        ? !sync.HasCurrentEventExpired()
        : !sync.IsEventAlreadyTriggered(eventConfig.Id) && !sync.IsEventPartOfCompletedList(eventConfig.Id) && eventConfig.IsInTimeWindow();

    public bool IsEventCompleted(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) =>
        sync.IsEventAlreadyTriggered(eventConfig.Id) && sync.IsEventPartOfCompletedList(eventConfig.Id);

    /// <summary>
    /// A triggered event that isn't in the completed list counts as failed whatever time is left;
    /// one that was not triggered fails only when its time is below zero.
    /// </summary>
    public bool IsEventFailed(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => !sync.IsEventPartOfCompletedList(eventConfig.Id)
        && (sync.IsEventAlreadyTriggered(eventConfig.Id) || eventConfig.GetRemainingTimeInTotalSeconds() < 0);
}

/// <summary>The day on which the dog's treasures count.</summary>
public sealed class ChainedZuvEventProgressionService(IGoalSyncNamespace goals, IEventHubFeatureConfig hubConfig) : IChainedZuvEventProgressionService
{
    /// <summary>
    /// A record for the quest is the sign of having opted in; a null config, or that of another
    /// event, gives false.
    /// </summary>
    public bool IsChainedZuvEventOptedIn(string eventId, IOptInConfig? eventConfig) => eventConfig?.Id == eventId && RecordOf(eventId) != null;

    public bool IsEventInProgress(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => eventConfig.IsInTimeWindow();

    public bool IsEventCompleted(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) => RecordOf(eventConfig.Id)?.IsComplete() == true;

    /// <summary>
    /// Fails at exactly 0 seconds already, unlike the sequential and scavenger events, which wait
    /// until the time is below zero.
    /// </summary>
    public bool IsEventFailed(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig) =>
        eventConfig.GetRemainingTimeInTotalSeconds() <= 0 && !IsEventCompleted(eventConfig, null);

    /// <summary>
    /// Goals are kept under the quest's id, not the event's, so the hub config has to translate it
    /// first.
    /// </summary>
    private GoalSyncBaseData? RecordOf(string eventId) => goals.GetGoalForId(hubConfig.GetCatchZuvQuestConfigForId(eventId)?.QuestId);
}

/// <summary>The day of the star event, for those who no longer dig.</summary>
public sealed class ChainedStarBonusEventProgressionService(IStarBonusStatsSyncData stars, IStarRewardsConfig rewards, IStarRewardsSpecialEventConfig eventConfig,
    ICurrentTimeService clock) : IChainedStarBonusEventProgressionService
{
    private IStarBonusBashEventSyncData Record => stars.BashEventSyncData;

    public bool IsEventInProgress(string chainedEventId, IChainedEventV2Config currEventConfig) => rewards.IsSpecialEventActive()
        && rewards.GetCurrentStarReward(false)?.StarRewardType == StarRewardsVisualType.SPECIAL_EVENT && IsOwn(chainedEventId) && !IsOver(currEventConfig);

    /// <summary>
    /// The stored state IN_PROGRESS is accepted too, so that full or consumed chests still count
    /// once the star event itself is over. The record has to belong to this event either way.
    /// </summary>
    public bool IsEventCompleted(string chainedEventId, EventState currEventState, IChainedEventV2Config currEventConfig) =>
        (IsEventInProgress(chainedEventId, currEventConfig) || currEventState == EventState.IN_PROGRESS && IsOwn(chainedEventId))
        && (Record.ChestCount >= StarBonusBashEventSyncData.NUM_CHESTS_REQUIRED || Record.ConsumedEventChests > 0);

    /// <summary>
    /// Once the time is over, only the stored state can still make the event completed: IN_PROGRESS
    /// with an own record and enough chests isn't a failure, while the same chests with another
    /// state are.
    /// </summary>
    public bool IsEventFailed(string chainedEventId, EventState currEventState, IChainedEventV2Config currEventConfig) => IsOver(currEventConfig)
        && !IsEventInProgress(chainedEventId, currEventConfig) && !IsEventCompleted(chainedEventId, currEventState, currEventConfig);

    /// <summary>
    /// A record without an event id belongs to none, so two empty ids don't match.
    /// </summary>
    private bool IsOwn(string chainedEventId) => Record.EventId != "" && Record.EventId == chainedEventId;

    /// <summary>
    /// The end date of the special event goes before the chain's own time, and the moment of the
    /// end already counts as over.
    /// </summary>
    private bool IsOver(IChainedEventV2Config chain) => eventConfig.HasEventEndDate() ? clock.Now >= eventConfig.GetEventEndDate() : chain.HasPassedEventTimeForStarBonus();
}
