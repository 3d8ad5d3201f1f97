/// <summary>Take another portrait.</summary>
public sealed class GoalChangePortraitData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalChangePortraitSyncData);

    public static void ReportProgress()
    {
        // Each call counts as one change. While quest progress is unavailable the change is
        // dropped, not stored for later.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalChangePortraitData, GoalChangePortraitSyncData>(1);
    }
}

public sealed class GoalChangePortraitSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalChangePortraitData);
}
