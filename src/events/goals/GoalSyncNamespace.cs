/// <summary>The player's goals.</summary>
public interface IGoalSyncNamespace
{
    event Action<string> OnSpecialEventGoalActivated;

    bool HasActiveSpecialEventGoal(GoalSearchParams search);

    /// <summary>
    /// Null when no goal fits the search, so check the result before using it.
    /// </summary>
    GoalSpecialEventData? GetFirstActiveSpecialEventGoal(GoalSearchParams search);

    bool HasScavengerHuntSpecialEventGoal();

    GoalSpecialEventData? GetScavengerHuntSpecialEventGoal();

    GoalSpecialEventData? GetActiveScavengerHuntSpecialEventGoal();

    void ReportProgress(GoalSpecialEventData.ProgressType type, int amount, string? extra);
}

public interface IGoalTimedSyncData
{
    TimeSpan GetRemainingTime();

    TimeSpan GetRemainingTimeFromEndTime();

    bool IsRewarded { get; }

    bool IsActive();
}

public abstract partial class GoalSyncBaseData : SyncClassBaseData
{
    public SyncBoolData isRewarded = new();
}

[NotBuilt]
public partial class GoalSpecialEventSyncData : GoalSyncBaseData;

[NotBuilt]
public partial class GoalSyncNamespace : SyncDataPlayerNamespace, IGoalSyncNamespace
{
    /// <summary>
    /// Filled by reference through Loaded; read Inst rather than this field, which may still be
    /// null.
    /// </summary>
    private static GoalSyncNamespace? inst;

    public event Action<string>? OnSpecialEventGoalActivated;

    public static GoalSyncNamespace Inst => Loaded(ref inst);

    /// <summary>
    /// Null for every id, so a caller has to cope with there being no goal.
    /// </summary>
    public GoalSyncBaseData? GetGoalForId(string id) => null;

    public void GoalChecks()
    {
    }

    /// <summary>
    /// Agrees with GetFirstActiveSpecialEventGoal, which returns null: a caller that asks here
    /// first does not go on to use a missing goal.
    /// </summary>
    public bool HasActiveSpecialEventGoal(GoalSearchParams search) => false;

    public GoalSpecialEventData? GetFirstActiveSpecialEventGoal(GoalSearchParams search) => null;

    /// <summary>
    /// Likewise agrees with the two scavenger hunt getters below, which both return null.
    /// </summary>
    public bool HasScavengerHuntSpecialEventGoal() => false;

    public GoalSpecialEventData? GetScavengerHuntSpecialEventGoal() => null;

    public GoalSpecialEventData? GetActiveScavengerHuntSpecialEventGoal() => null;

    /// <summary>
    /// Reads none of its arguments and changes nothing, so it can be called whether or not a goal
    /// is active.
    /// </summary>
    public void ReportProgress(GoalSpecialEventData.ProgressType type, int amount, string? extra)
    {
    }
}
