/// <summary>
/// Accepts progress for a goal task and discards it; no total is kept.
/// </summary>
[NotBuilt]
public class PCBasicProgressSyncData
{
    public static void ReportProgress(PCGoalTaskType taskType, int delta)
    {
    }
}
