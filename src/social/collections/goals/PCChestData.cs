/// <summary>Counts opened chests, wherever the player got them.</summary>
public class PCChestData : CollectionGoalBaseData
{
    public GiftBoxType[] chests = [];

    public override Type GetSyncDataType() => typeof(PCChestSyncData);
}

public class PCChestSyncData : CollectionGoalSyncData
{
    public static void ReportOpened(GiftBoxType chest)
    {
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCChestData>().Where(goal => goal.chests.Contains(chest)))
            (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) as PCChestSyncData)?.AddProgress(1, true);
    }

    public override Type GetStaticDataType() => typeof(PCChestData);
}
