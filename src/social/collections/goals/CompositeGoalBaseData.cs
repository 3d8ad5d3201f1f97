/// <summary>Counts which of several other goals are complete: so far a collection is.</summary>
public class CompositeGoalBaseData : GoalStateBased
{
    public string[] goalIds = [];

    public override Type GetSyncDataType() => typeof(CompositeGoalSyncData);

    /// <summary>A collection's own goal is its gift.</summary>
    public override bool ShouldShowInCollection() => CollectionDataDB.Inst?.GetCollectionDataById(id) is not { hasGift: false };

    public override void UpdateProgress(bool shouldFlush)
    {
        var done = goalIds.Count(member => CollectionSyncNamespace.Inst.GetOrCreateSyncData(member, shouldFlush)?.IsComplete() == true);
        if (CollectionSyncNamespace.Inst.GetOrCreateSyncData(id, shouldFlush) is { } record && record.Current != done)
            record.AddProgress(done - record.Current, shouldFlush);
    }
}

public class CompositeGoalSyncData : CollectionGoalSyncData
{
    public override int Target => (GetGoalBaseData() as CompositeGoalBaseData)?.goalIds.Length ?? 0;

    public override Type GetStaticDataType() => typeof(CompositeGoalBaseData);

    /// <summary>The gift announces itself on its page.</summary>
    public override bool IsShownInPopUp() => true;
}
