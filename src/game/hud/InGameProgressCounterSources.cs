/*
 * Decides which goal the counter follows and translates the goal's progress type into a counter
 * type. The sources derived from InGameProgressCounterSource differ in FindGoal alone; the base
 * class lets the goal check reject the find and remembers the result. ShouldShowProgressCounter
 * must therefore run before the type and id are read. The source for a club's season has no goal
 * and looks at the kind of game instead.
 */
using static GoalSpecialEventData;

/// <summary>A quest that counts during a game.</summary>
public abstract class InGameProgressCounterSource(IInGameProgressCounterGoalEligibleCheck goalCheck) : IInGameProgressCounterSource
{
    /// <summary>
    /// A progress type that is missing here becomes None, so the manager shows no counter for it. A
    /// new kind needs an entry here and a case in IsGoalEligible.
    /// </summary>
    private static readonly Dictionary<ProgressType, InGameProgressCounterType> ProgressTypeMapping = new()
    {
        [ProgressType.CLEAR_ACE] = InGameProgressCounterType.Ace, [ProgressType.CLEAR_JACK] = InGameProgressCounterType.Jack,
        [ProgressType.CLEAR_KING] = InGameProgressCounterType.King, [ProgressType.CLEAR_QUEEN] = InGameProgressCounterType.Queen,
        [ProgressType.COLLECT_CLUBS] = InGameProgressCounterType.Clubs, [ProgressType.COLLECT_HEARTS] = InGameProgressCounterType.Hearts,
        [ProgressType.COLLECT_SPADES] = InGameProgressCounterType.Spades, [ProgressType.COLLECT_DIAMONDS] = InGameProgressCounterType.Diamonds,
        [ProgressType.COLLECT_SCAVENGER] = InGameProgressCounterType.ScavengerV2, [ProgressType.SURPLUS_STOCK_CARDS] = InGameProgressCounterType.SurplusStock,
        [ProgressType.COLLECT_TRIBUTES] = InGameProgressCounterType.Tributes,
    };

    /// <summary>
    /// The result of the latest ShouldShowProgressCounter, kept so that type and id speak of the
    /// same goal.
    /// </summary>
    private IGoalSpecialEventData? goal;

    public bool ShouldShowProgressCounter()
    {
        // Searched afresh on each call, so a goal from an earlier level does not linger.
        goal = FindGoal();
        // A rejected goal is forgotten, which makes the type None and the id empty.
        if (goal != null && !goalCheck.IsGoalEligible(goal))
            goal = null;
        return goal != null;
    }

    /// <summary>
    /// Before the first ShouldShowProgressCounter this is None.
    /// </summary>
    public InGameProgressCounterType GetProgressCounterType() => goal == null ? InGameProgressCounterType.None : ProgressTypeMapping.GetValueOrDefault(goal.GetProgressType());

    public string GetGoalId() => goal?.GetId() ?? "";

    /// <summary>
    /// Null means that there is nothing to count; eligibility need not be tested here, as the base
    /// class does it.
    /// </summary>
    protected abstract IGoalSpecialEventData? FindGoal();
}

/// <summary>The quest that the player follows from level to level.</summary>
public sealed class InGameProgressCounterEventSource(IProgressionRide ride, IInGameProgressCounterGoalEligibleCheck goalCheck) : InGameProgressCounterSource(goalCheck)
{
    /// <summary>
    /// Does not look at UseNonEventSources, because this is the goal being followed.
    /// </summary>
    protected override IGoalSpecialEventData? FindGoal() => ride.IsOnRide() ? ride.CurrentRideGoalData() : null;
}

public sealed class InGameProgressCounterBasicGoalSource(IGameModeManager gameModes, IGoalSyncNamespace goals, IInGameProgressCounterGoalEligibleCheck goalCheck)
    : InGameProgressCounterSource(goalCheck)
{
    /// <summary>
    /// Used for both the question and the fetch below, so that they agree on which goals qualify.
    /// </summary>
    private static readonly GoalSearchParams Wanted = new() { IncludeChained = false, IncludeScavengerHunt = false, IncludeCompleted = false };

    /// <summary>
    /// Conditions run from left to right, and the goals are searched only if the switch is on and
    /// the kind of game counts towards events.
    /// </summary>
    protected override IGoalSpecialEventData? FindGoal() => InGameProgressCounterManager.UseNonEventSources && gameModes.IsGameTypeEligibleForEventProgress()
        && goals.HasActiveSpecialEventGoal(Wanted) ? goals.GetFirstActiveSpecialEventGoal(Wanted) : null;
}

public sealed class InGameProgressCounterScavengerHuntSource(
    IGameModeManager gameModes, IGoalSyncNamespace goals, IEventLevelService eventLevels, ILorvaneApp lorvaneApp, IInGameProgressCounterGoalEligibleCheck goalCheck)
    : InGameProgressCounterSource(goalCheck), IInGameProgressCounterScavengerHuntSource
{
    /// <summary>Another quest may run beside the hunt.</summary>
    protected override IGoalSpecialEventData? FindGoal() => InGameProgressCounterManager.UseNonEventSources && gameModes.IsGameTypeEligibleForEventProgress()
        && eventLevels.IsLevelEligibleForEventProgress(lorvaneApp.GetCurrentTrackAndLevel()) ? goals.GetScavengerHuntSpecialEventGoal() : null;
}

/// <summary>Counts the points of a club's season, which are no quest.</summary>
public sealed class InGameProgressCounterClubSeasonalEventSource(ILorvaneApp lorvaneApp) : IInGameProgressCounterSource
{
    /// <summary>
    /// Depends on the running game alone, so unlike the other sources it stores nothing and its
    /// answers need no order.
    /// </summary>
    public bool ShouldShowProgressCounter() => lorvaneApp.ActiveGameType == LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent;

    public InGameProgressCounterType GetProgressCounterType() => InGameProgressCounterType.ClubSeasonalEvent;

    /// <summary>
    /// There is no goal to name.
    /// </summary>
    public string GetGoalId() => "";
}

public sealed class InGameProgressCounterGoalEligibleCheck(
    IQuestDisplaySnapshotManager snapshots, ILorvaneApp lorvaneApp, IEventLevelService eventLevels) : IInGameProgressCounterGoalEligibleCheck
{
    public bool IsGoalEligible(IGoalSpecialEventData goalData)
    {
        // Refuses a goal without a snapshot as well as one that is complete; only a snapshot that
        // says unfinished passes.
        if (snapshots.GetSnapshotForGoalId(goalData.GetId(), true) is not { isComplete: false })
            return false;
        var level = lorvaneApp.GetCurrentTrackAndLevel();
        // Face cards, suits and surplus cards count on any level. Tributes and hunt objects need a
        // level that offers them, and kinds not listed are refused.
        return goalData.GetProgressType() switch
        {
            ProgressType.COLLECT_HEARTS or ProgressType.COLLECT_CLUBS or ProgressType.COLLECT_DIAMONDS or ProgressType.COLLECT_SPADES or ProgressType.CLEAR_ACE
                or ProgressType.CLEAR_KING or ProgressType.CLEAR_QUEEN or ProgressType.CLEAR_JACK or ProgressType.SURPLUS_STOCK_CARDS => true,
            ProgressType.COLLECT_TRIBUTES => ClubPerkTributeManager.Inst.LevelContainTributes(level.trackId, level.level),
            ProgressType.COLLECT_SCAVENGER => eventLevels.IsLevelEligibleForEventProgress(level),
            _ => false,
        };
    }
}
