/// <summary>How far the player is with every portrait of the album.</summary>
public class CollectionSyncNamespace : SyncDataPlayerNamespace
{
    private static CollectionSyncNamespace? inst;

    /// <summary>By the ids of the goals.</summary>
    public SyncDictData collectionGoals = new();

    /// <summary>
    /// The set-up lambda hooks the login report onto the instance it's given, so the report of 1 is
    /// repeated each time that instance raises the event.
    /// </summary>
    public static CollectionSyncNamespace Inst =>
        Loaded(ref inst, static made => made.onSyncServerDataComplete += static () => PCBasicProgressSyncData.ReportProgress(PCGoalTaskType.LOGIN_FACEBOOK, 1));

    /// <summary>
    /// Never creates a record. A record whose GetGoalBaseData gives null counts as absent, which
    /// also keeps it out of GetAllGoals.
    /// </summary>
    public CollectionGoalSyncData? GetValidSyncDataByKey(string? key) =>
        key != null && collectionGoals.TryGetValue(key, out var found) && found is CollectionGoalSyncData record && record.GetGoalBaseData() != null ? record : null;

    /// <summary>A goal that now counts in another way begins anew. Null for a goal that nobody knows.</summary>
    public CollectionGoalSyncData? GetOrCreateSyncData(string goalId, bool shouldFlush)
    {
        if (CollectionDataDB.Inst?.GetGoalById(goalId) is not { } goal)
            return null;
        // The record is kept only if its class is exactly the one the goal names; a subclass
        // doesn't pass. Otherwise Create overwrites it under the same key and its progress is
        // gone.
        return collectionGoals.TryGetValue(goalId, out var found) && found is CollectionGoalSyncData record && record.Id == goalId && record.GetType() == goal.GetSyncDataType()
            ? record : Create(goal, shouldFlush);
    }

    public void UpdateAllStateBasedGoals()
    {
        foreach (var goal in CollectionDataDB.Inst?.GetStateBasedGoals() ?? [])
            goal.UpdateProgress(false);
    }

    public List<CollectionGoalSyncData> GetAllGoals() => [.. collectionGoals.Keys.Select(GetValidSyncDataByKey).OfType<CollectionGoalSyncData>()];

    public List<CollectionGoalSyncData> GetReadyToPopUpGoals() => GetAllGoals().FindAll(static goal => goal.IsComplete() && !goal.IsShownInPopUp());

    public void DebugResetAllGoalProgress()
    {
        foreach (var goal in GetAllGoals())
            goal._DEBUG_FXN_RESET_GOAL();
        Flush(null);
    }

    private CollectionGoalSyncData Create(CollectionGoalBaseData goal, bool shouldFlush)
    {
        // The type named by the goal needs a public parameterless constructor and must derive from
        // CollectionGoalSyncData, or this line throws.
        var record = (CollectionGoalSyncData)Activator.CreateInstance(goal.GetSyncDataType())!;
        record.Initialize(goal);
        collectionGoals[goal.id] = record;
        // With shouldFlush false, flushing the new record is left to the caller.
        if (shouldFlush)
            Flush(null);
        return record;
    }
}
