/// <summary>Win levels for the first time.</summary>
public sealed class GoalCompleteGamesData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalCompleteGamesSyncData);

    public static void ReportProgress()
    {
        // Nothing here checks that the win was a first one: the caller decides which wins count,
        // and each call adds 1.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalCompleteGamesData, GoalCompleteGamesSyncData>(1);
    }
}

public sealed class GoalCompleteGamesSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalCompleteGamesData);
}
