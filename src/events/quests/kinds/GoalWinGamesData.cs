/// <summary>
/// Adds 1 for each reported win, first to the player's running records, then to the club's quest if
/// its goal is of this kind.
/// </summary>
public sealed class GoalWinGamesData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalWinGamesSyncData);

    public static void ReportProgress()
    {
        if (!GoalReport.IsAvailable)
            return;
        GoalReport.Add<GoalWinGamesData, GoalWinGamesSyncData>(1);
        GoalReport.AddToClub<GoalWinGamesData>(1);
    }
}

public sealed class GoalWinGamesSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalWinGamesData);
}
