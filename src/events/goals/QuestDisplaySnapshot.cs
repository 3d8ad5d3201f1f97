public interface IQuestDisplaySnapshot
{
    bool isComplete { get; }

    IGoalTimedSyncData? GetTimedGoalData();
}

[GameService]
public interface IQuestDisplaySnapshotManager
{
    IQuestDisplaySnapshot? GetSnapshotForGoalId(string goalId, bool errorIfCantFindSnapshot);
}

[NotBuilt]
public partial class ProgressMeterController : Component
{
    public void SetProgressAndText(int current, int target, bool capCurrentToMax = true, string? overrideText = null)
    {
    }
}
