/// <summary>Take another name.</summary>
public sealed class GoalChangeNameData : GoalTimedData
{
    public override Type GetSyncDataType() => typeof(GoalChangeNameSyncData);

    /// <summary>Nobody is asked to pay for a quest.</summary>
    public override bool ActivationCriteriaMet() =>
        base.ActivationCriteriaMet() && LorvaneGlobals.Inst?.nameChangeCfg?.NextFor(PlayerData.GetPlayerData()) is { cost: 0 };

    public static void ReportProgress()
    {
        // One call adds 1 to each running record of this kind whose goal accepts it. The rule
        // about cost is applied when the quest is activated, and this method doesn't look at the
        // cost again.
        if (GoalReport.IsAvailable)
            GoalReport.Add<GoalChangeNameData, GoalChangeNameSyncData>(1);
    }
}

public sealed class GoalChangeNameSyncData : GoalTimedSyncData
{
    public override Type GetStaticDataType() => typeof(GoalChangeNameData);
}
