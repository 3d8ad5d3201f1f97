public interface IGoalTimedData : IGoalDataExclusive;

/// <summary>A quest that runs out. Without a limit it would do so at once.</summary>
public abstract class GoalTimedData : GoalDataExclusive, IGoalTimedData
{
    public int timeLimitHours;
    public int timeLimitMinutes;
    public long coolDownInMinutes;

    public override bool IncrementCriteriaMet(GoalSyncBaseData? goalSD) =>
        base.IncrementCriteriaMet(goalSD) && goalSD is GoalTimedSyncData timed && !timed.IsExpired();
}

/// <summary>A quest for one level, which is chosen when the quest is.</summary>
public abstract class GoalLevelBased : GoalTimedData
{
    public abstract void AssignLevelData();
}
