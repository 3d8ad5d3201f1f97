/// <summary>Counts every game, won or lost.</summary>
public class PCDummyGoalData : CollectionGoalBaseData
{
    public override Type GetSyncDataType() => typeof(PCDummyGoalSyncData);
}

public class PCDummyGoalSyncData : CollectionGoalSyncData
{
    public static void ReportProgress()
    {
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCDummyGoalData>())
            (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) as PCDummyGoalSyncData)?.AddProgress(1, true);
    }

    public override Type GetStaticDataType() => typeof(PCDummyGoalData);
}
