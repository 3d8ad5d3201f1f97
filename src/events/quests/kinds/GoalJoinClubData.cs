/// <summary>Find a club. Founding one counts too.</summary>
public sealed class GoalJoinClubData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalJoinClubSyncData);

    public override bool ActivationCriteriaMet()
    {
        // A minLevel that is too low is only logged and doesn't block the quest. Without a
        // ClubsCfg the comparison is false and nothing is logged.
        if (minLevel < ClubsCfg.Inst?.LevelRequiredToHaveClubFeature)
            HOKU.Warn("Min Level requirement for Join Club quest is less than the min level for Clubs feature.", HOKU.Topic.NONE);
        // A cached club id means the player already has a club.
        return string.IsNullOrEmpty(ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall()) && base.ActivationCriteriaMet();
    }

    public static void ReportProgress() => GoalReport.Add<GoalJoinClubData, GoalJoinClubSyncData>(1);
}

public sealed class GoalJoinClubSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalJoinClubData);
}
