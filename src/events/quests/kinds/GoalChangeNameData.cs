/// <summary>Take another name.</summary>
public sealed class GoalChangeNameData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalChangeNameSyncData);

    public static void ReportProgress()
    {
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalChangeNameData, GoalChangeNameSyncData>(1);
    }
}

public sealed class GoalChangeNameSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalChangeNameData);
}
