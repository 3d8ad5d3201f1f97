/// <summary>Counts what a player is to his club.</summary>
public class PCClubData : CollectionGoalBaseData
{
    public PCGoalTaskType taskType;

    public override Type GetSyncDataType() => typeof(PCClubSyncData);
}

public class PCClubSyncData : CollectionGoalSyncData
{
    /// <summary>Of some things the game tells how many there are by now, of others how many have come.</summary>
    public static void ReportProgress(PCGoalTaskType taskType, int amount)
    {
        var isTotal = taskType is PCGoalTaskType.CLUB_LEADER or PCGoalTaskType.LIFETIME_CONTRIBUTION;
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCClubData>().Where(goal => goal.taskType == taskType))
            if (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) is PCClubSyncData record && amount > (isTotal ? record.Current : 0))
                record.AddProgress(isTotal ? amount - record.Current : amount, true);
    }

    public override Type GetStaticDataType() => typeof(PCClubData);
}
