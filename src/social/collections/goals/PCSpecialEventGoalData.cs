/// <summary>A portrait for a quest of the same id, which runs for a while.</summary>
public class PCSpecialEventGoalData : GoalStateBased
{
    private const string ComingSoon = "2017_comingSoon";

    public override string DescriptionText => Quest is { } quest ? Describe(quest.startDay, quest.target) : base.DescriptionText;

    private GoalSpecialEventData? Quest => GoalDataDB.Inst?.GetGoalById(id) as GoalSpecialEventData;

    public override Type GetSyncDataType() => typeof(PCSpecialEventGoalSyncData);

    public bool ShouldShowProgressBar() => Quest?.IsInTimeWindow() == true;

    public override bool ShouldShowInCollection() => id == ComingSoon || Quest?.IsPastStart() == true;

    public override void UpdateProgress(bool shouldFlush)
    {
        if (GoalSyncNamespace.Inst.GetGoalForId(id) is GoalSpecialEventSyncData quest && quest.IsComplete())
            RaiseTo(1, shouldFlush);
    }
}

public class PCSpecialEventGoalSyncData : CollectionGoalSyncData
{
    public override string StatusText => Quest is { } quest ? $"{quest.Current}/{quest.Target}" : base.StatusText;

    public override float PercentComplete => Quest is { Target: > 0 } quest ? (float)quest.Current / quest.Target : base.PercentComplete;

    private GoalSyncBaseData? Quest => GoalSyncNamespace.Inst.GetGoalForId(Id);

    public override Type GetStaticDataType() => typeof(PCSpecialEventGoalData);
}
