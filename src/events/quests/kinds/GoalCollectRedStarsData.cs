/// <summary>Earn red stars for the league.</summary>
public sealed class GoalCollectRedStarsData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalCollectRedStarsSyncData);

    /// <summary>
    /// Without player data for the current leaderboard event the quest can't start.
    /// </summary>
    public override bool ActivationCriteriaMet() =>
        base.ActivationCriteriaMet() && LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() != null;

    public static void ReportProgress(int numRedStarsCollected)
    {
        if (!GoalReport.IsAvailable)
            return;
        GoalReport.Add<GoalCollectRedStarsData, GoalCollectRedStarsSyncData>(numRedStarsCollected);
        GoalReport.AddToClub<GoalCollectRedStarsData>(numRedStarsCollected);
    }
}

/// <summary>
/// Cuts each amount to what is left: at 18 of 20, a report of 5 adds 2. The club's quest is told
/// the uncut number.
/// </summary>
public sealed class GoalCollectRedStarsSyncData : GoalAmountSyncData
{
    public override Type GetStaticDataType() => typeof(GoalCollectRedStarsData);
}
