/// <summary>
/// Lets callers find a quest by goal id and read its completion and timing, where both lookups may
/// give null.
/// </summary>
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
