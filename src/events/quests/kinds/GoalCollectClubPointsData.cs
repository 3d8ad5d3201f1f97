/// <summary>Earn points for the club.</summary>
public sealed class GoalCollectClubPointsData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalCollectClubPointsSyncData);

    public static void ReportProgress(int pointsCollected)
    {
        // AddToClub doesn't check the amount itself, so zero and negative points have to be
        // stopped here.
        if (pointsCollected < 1 || !GoalReport.IsAvailable)
            return;
        GoalReport.Add<GoalCollectClubPointsData, GoalCollectClubPointsSyncData>(pointsCollected);
        // The club gets the full amount, even where the player's record took only what was left to
        // its target.
        GoalReport.AddToClub<GoalCollectClubPointsData>(pointsCollected);
    }
}

public sealed class GoalCollectClubPointsSyncData : GoalAmountSyncData
{
    public override Type GetStaticDataType() => typeof(GoalCollectClubPointsData);
}
