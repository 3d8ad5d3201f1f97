[NotBuilt]
public partial class PCBasicProgressSyncData
{
    /// <summary>
    /// The body is empty, so calling it changes nothing, whatever the type or amount.
    /// </summary>
    public static void ReportProgress(PCGoalTaskType type, int amount)
    {
    }
}

[NotBuilt]
public partial class PCConditionalGoalSyncData
{
    public static void ReportProgress(PCGoalTaskType type, int value, int amount)
    {
    }
}

[NotBuilt]
public partial class PCDaysInARowSyncData
{
    public static void ReportProgress(PCGoalTaskType type)
    {
    }
}

[NotBuilt]
public partial class PCDummyGoalSyncData
{
    public static void ReportProgress()
    {
    }
}

[NotBuilt]
public partial class PCCompleteLevelsData
{
    public static void CheckProgress()
    {
    }
}

[NotBuilt]
public partial class CollectionSyncNamespace : SyncDataPlayerNamespace
{
    private static CollectionSyncNamespace? inst;

    public static CollectionSyncNamespace Inst => Loaded(ref inst);

    /// <summary>
    /// Gives null for every id and ignores shouldFlush, so callers must cope with null, as
    /// CollectionData does with its ?. calls.
    /// </summary>
    public GoalSyncBaseData? GetOrCreateSyncData(string goalId, bool shouldFlush) => null;
}
