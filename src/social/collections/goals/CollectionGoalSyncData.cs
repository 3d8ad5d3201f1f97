/// <summary>How far the player is with a portrait.</summary>
public abstract class CollectionGoalSyncData : SyncClassBaseData
{
    public SyncPrimitiveData<string> id = new();
    public SyncIntData current = new();
    public SyncBoolData isComplete = new();
    public SyncBoolData isShownInPopUp = new();
    public SyncBoolData isViewedOnPage = new();

    /// <summary>
    /// Raised by AddProgress alone; when IsComplete finds the target reached and sets the flag,
    /// nobody is told. Being static, it holds on to its subscribers until they leave.
    /// </summary>
    public static event Action? OnGoalComplete;

    public string? Id => id.Data;

    public int Current => current.Data;

    public virtual int Target => GetGoalBaseData()?.target ?? 0;

    public virtual string StatusText => $"{Current}/{Target}";

    /// <summary>
    /// Without a positive target there is nothing to divide by, so the goal counts as full. The
    /// cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
    /// </summary>
    public virtual float PercentComplete => Target < 1 ? 1 : (float)Current / Target;

    public virtual void Initialize(CollectionGoalBaseData goalData)
    {
        id.Data = goalData.id;
        // Adding its own negative brings the count to 0, as in 7 - 7.
        current.ApplyDelta(-current.Data);
    }

    public abstract Type GetStaticDataType();

    public CollectionGoalBaseData? GetGoalBaseData()
    {
        var goal = CollectionDataDB.Inst?.GetGoalById(Id);
        if (goal == null)
            HOKU.Warn("Can't find static data for goal id!", HOKU.Topic.NONE);
        return goal;
    }

    /// <summary>A portrait that the player has stays his, and counts no more.</summary>
    public virtual void AddProgress(int progressDelta, bool flush)
    {
        // Progress is dropped once the goal is complete, so the event isn't raised a second time
        // for it.
        if (CollectionDataDB.Inst is not { PORTRAIT_COLLECTION_ENABLED: true } || isComplete.Enabled)
            return;
        // The count isn't capped: 9 plus 3 with a target of 10 gives 12.
        current.ApplyDelta(progressDelta);
        var isDone = Current >= Target;
        if (isDone)
        {
            // Set before the event, so that subscribers already find the goal complete.
            isComplete.Enabled = true;
            OnGoalComplete?.Invoke();
        }
        UIAnalyticHelper.SendLegacyUIEvent("portrait", isDone ? "complete" : "progress", Id, value_int: Current, value_int2: Target);
        if (flush)
            CollectionSyncNamespace.Inst.Flush(null);
    }

    public bool IsComplete()
    {
        // Asking can also change the record, and the flag then stays: won at 10, the goal remains
        // complete even if its target later becomes 20.
        if (Current >= Target)
            isComplete.Enabled = true;
        return isComplete.Enabled;
    }

    public virtual bool IsShownInPopUp() => isShownInPopUp.Enabled;

    public bool IsViewedOnPage() => isViewedOnPage.Enabled;

    public void MarkAsShownInPopUp()
    {
        isShownInPopUp.Enabled = true;
        UIAnalyticHelper.SendLegacyUIEvent("portrait", "portrait_unlock_show", Id);
    }

    public void MarkAsViewedOnPage() => isViewedOnPage.Enabled = true;

    public void _DEBUG_FXN_RESET_GOAL()
    {
        // Count and flags go back together. With the count left at the target, the next IsComplete
        // would set the flag again.
        current.ApplyDelta(-current.Data);
        foreach (var flag in new[] { isComplete, isShownInPopUp, isViewedOnPage })
            flag._FORCE_CHANGE_VALUE(false);
    }
}
