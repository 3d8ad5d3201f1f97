public interface IGoalSyncBaseData
{
    bool IsComplete();

    void Deactivate();

    int Current { get; }

    int Target { get; }

    string Id { get; }
}

/// <summary>How far the player is with one quest. A record is kept for good and begins anew each time the quest is offered.</summary>
public abstract partial class GoalSyncBaseData : SyncClassBaseData, IComparable, IGoalSyncBaseData
{
    private const int NoReward = -1;

    /// <summary>A quest whose reward was taken counts as complete, whatever its numbers say.</summary>
    public static bool IsCompleteHotfix = true;

    public SyncPrimitiveData<string> id = new();
    public SyncPrimitiveData<string> guid = new();
    public SyncIntData current = new();
    public SyncPrimitiveData<bool> isRewarded = new();
    public SyncPrimitiveData<int> displayId = new();
    public SyncIntData numTimesCompleted = new();
    public SyncPrimitiveData<int> rewardType = new();
    public SyncPrimitiveData<bool> isActive = new();
    public SyncPrimitiveData<bool> animalSanctuary = new();

    [NotStored]
    private string? slotId;

    /// <summary>Where it was offered. After a start the slot that holds it knows.</summary>
    public string SlotId
    {
        get => slotId ??= GoalSyncNamespace.Inst.GetSlotFromGoalId(Id)?.Id ?? "";
        internal set => slotId = value;
    }

    public virtual int Current => current.Data;

    public virtual int Target => GetGoalData()?.target ?? 0;

    public virtual string Id => id.Data ?? "";

    public virtual int CompareTo(object? obj) => Progress.CompareTo(((GoalSyncBaseData)obj!).Progress);

    public virtual bool IsComplete() => GetGoalData() != null && (Current >= Target || IsCompleteHotfix && isRewarded.Data);

    public virtual void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        QuestDiagnostics(slotData, "quest_reinitialize");
        SlotId = slotData.Id;
        var reward = goalData.GetRewardData();
        SetAllPrimitiveBaseDataDirty();
        id.Data = goalData.id;
        animalSanctuary.Data = goalData.animalSanctuary;
        current.ChangeTo(0);
        isRewarded.Data = false;
        displayId.Data = 0;
        isActive.Data = true;
        rewardType.Data = (int?)reward?.GetRewardType() ?? NoReward;
        if (rewardType.Data == NoReward)
            HOKU.Error("Bad rewardData in goal init", HOKU.Topic.GOAL, SlotId);
        SendSpawnEvent(goalData, slotData);
    }

    public virtual void AddProgress(int progressDelta, bool flush, bool debugOverride)
    {
        if (progressDelta <= 0 && !debugOverride)
            return;
        current.ApplyDelta(progressDelta);
        if (GetGoalData() != null)
            QuestAnalytics.SendProgressEvent(Id, SlotId, GetGuid(false), Current, Target);
        if (flush)
            QuestSyncController.FlushQuestNamespaces();
    }

    public virtual void Deactivate()
    {
        var slot = SlotId;
        isActive.Data = false;
        if (GoalSyncNamespace.Inst.GetSlotFromGoalId(Id) is { } holder)
            holder.CurrentGoalId = null;
        QuestAnalytics.SendExpiredEvent(Id, slot, GetGuid(false), 0);
    }

    public virtual bool IsActive() => isActive.Data && GetGoalData() != null;

    public abstract Type GetStaticDataType();

    public virtual string GetDebugName() => Id;

    public GoalBaseData? GetGoalData() => GoalDataDB.Inst?.GetGoalById(Id);

    /// <summary>Names this run of the quest, among all that the player ever had of it.</summary>
    public string GetGuid(bool forceClear)
    {
        if (forceClear || string.IsNullOrEmpty(guid.Data))
            guid.Data = Guid.NewGuid().ToString();
        return guid.Data!;
    }

    public void ResetProgress()
    {
        current.ChangeTo(0);
        QuestSyncController.FlushQuestNamespaces();
    }

    public void Wipe()
    {
    }

    /// <summary>Reports a quest that is given up while it still runs.</summary>
    public void QuestDiagnostics(GoalSlotSyncData slotData, string source)
    {
        if (this is GoalTimedSyncData timed && !timed.IsExpired() && !IsComplete())
            TempAnalyticHelper.SendTempAnalytic(source, Id, GetGuid(true), slotData.Id,
                attr36: timed.endTimeTicks.Data.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    private float Progress => (float)Current / Target;

    private void SendSpawnEvent(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        if (QuestSyncController.GetOrCreateTypeData(goalData.GetType(), slotData) is { } kind)
            QuestAnalytics.SendDetailedSpawnEvent(Id, GetGuid(true), goalData.GetType().Name, kind.BaseDifficultyLevel, slotData.CurrentDifficultyDelta,
                slotData.Id, $"{slotData.dailyGoalsCompleted.Data}", $"{GoalSyncNamespace.Inst.dailySlotGoalsCompleted.Data}", rewardType.Data);
        else
            QuestAnalytics.SendSimpleSpawnEvent(Id, SlotId, GetGuid(true), rewardType.Data);
    }
}
