/// <summary>Play games, whatever comes of them.</summary>
public sealed class GoalPlayGamesData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalPlayGamesSyncData);

    /// <summary>
    /// Takes no result, so won and lost games count alike. The player's records come first, then
    /// the club's quest if its goal is of this kind.
    /// </summary>
    public static void ReportProgress()
    {
        if (!GoalReport.IsAvailable)
            return;
        GoalReport.Add<GoalPlayGamesData, GoalPlayGamesSyncData>(1);
        GoalReport.AddToClub<GoalPlayGamesData>(1);
    }
}

public sealed class GoalPlayGamesSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalPlayGamesData);
}
