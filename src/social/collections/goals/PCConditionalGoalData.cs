/// <summary>Counts games that were especially fast, or had an especially long streak.</summary>
public class PCConditionalGoalData : CollectionGoalBaseData
{
    public int threshold;
    public PCGoalTaskType taskType;

    public override string DescriptionText => Describe(threshold);

    public override Type GetSyncDataType() => typeof(PCConditionalGoalSyncData);

    public bool IsMetBy(int condition) => taskType switch
    {
        PCGoalTaskType.WIN_GAME_TIME_LIMIT => condition <= threshold,
        PCGoalTaskType.CARD_STREAK => condition >= threshold,
        _ => false,
    };
}

public class PCConditionalGoalSyncData : CollectionGoalSyncData
{
    public static void ReportProgress(PCGoalTaskType taskType, int condition, int delta)
    {
        foreach (var goal in CollectionDataDB.GetGoalsOfType<PCConditionalGoalData>().Where(goal => goal.taskType == taskType))
            if (CollectionSyncNamespace.Inst.GetOrCreateSyncData(goal.id, true) is PCConditionalGoalSyncData record && goal.IsMetBy(condition))
                record.AddProgress(delta, true);
    }

    public override Type GetStaticDataType() => typeof(PCConditionalGoalData);
}
