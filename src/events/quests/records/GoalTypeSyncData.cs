using System.Globalization;

/// <summary>How hard the quests of one kind are for this player, and when the kind had its last turn.</summary>
public class GoalTypeSyncData : SyncClassBaseData
{
    public SyncPrimitiveData<string> goalType = new();
    public SyncIntData baseDifficultyLevel = new();
    public SyncIntData failCount = new();
    public SyncPrimitiveData<string> lastActivateTime = new();

    public int BaseDifficultyLevel => baseDifficultyLevel.Data;

    public DateTime LastActivation
    {
        get
        {
            lastActivateTime.Data ??= TextOf(DateTime.MinValue);
            return lastActivateTime.Corrected(CurrentTime.Now());
        }
        set => lastActivateTime.Data = TextOf(value);
    }

    public void Initialize(string typeName)
    {
        goalType.Data = typeName;
        baseDifficultyLevel.ChangeTo(1);
        LastActivation = DateTime.MinValue;
    }

    /// <summary>Who still does well after the first quest of the day gets harder ones from now on.</summary>
    public virtual void OnQuestSuccess(GoalSlotSyncData slotData)
    {
        if (slotData.CurrentDifficultyDelta > Catalogue.difficultyIncreaseThreshold)
            Change(1, slotData);
    }

    public virtual void OnQuestFail(GoalSlotSyncData slotData)
    {
        if (slotData.CurrentDifficultyDelta >= Catalogue.difficultyDecreaseThreshold)
            return;
        failCount.ApplyDelta(1);
        if (failCount.Data < Catalogue.failThreshold)
            return;
        if (BaseDifficultyLevel >= 2)
            Change(-1, slotData);
        failCount.ChangeTo(0);
    }

    /// <summary>Leaves room above for what a good day adds.</summary>
    public virtual void ClampDifficultyData(GoalSlotSyncData slotData) => Clamp(slotData, Catalogue.maxDifficultyDelta);

    protected static GoalDataDB Catalogue => GoalDataDB.Inst ?? new GoalDataDB();

    protected void Change(int step, GoalSlotSyncData slotData)
    {
        baseDifficultyLevel.ApplyDelta(step);
        ClampDifficultyData(slotData);
        QuestAnalytics.SendDifficultyDeltaEvent(goalType.Data, slotData.Id, BaseDifficultyLevel, step);
        QuestSyncController.SendTypeDifficultyStateAnalytics(slotData);
    }

    /// <summary>A counter never falls below 0.</summary>
    protected void Clamp(GoalSlotSyncData slotData, int headroom)
    {
        if (string.IsNullOrEmpty(goalType.Data))
            return;
        var highest = Catalogue.GetMaxDifficultyForType(TypeSearchUtils.GetType(goalType.Data), slotData) - headroom;
        var level = BaseDifficultyLevel < 1 ? 1 : Math.Min(BaseDifficultyLevel, Math.Max(highest, 0));
        if (level == BaseDifficultyLevel)
            return;
        baseDifficultyLevel.ChangeTo(level);
        QuestAnalytics.SendDifficultyClampedEvent(goalType.Data, slotData.Id, level);
    }

    private static string TextOf(DateTime time) => time.ToString(CultureInfo.InvariantCulture);
}

/// <summary>The same for a club's quests, which go straight up and down.</summary>
public sealed class ClubQuestTypeSyncData : GoalTypeSyncData
{
    public override void OnQuestSuccess(GoalSlotSyncData slotData) => Change(1, slotData);

    public override void OnQuestFail(GoalSlotSyncData slotData)
    {
        if (BaseDifficultyLevel >= 2)
            Change(-1, slotData);
    }

    public override void ClampDifficultyData(GoalSlotSyncData slotData) => Clamp(slotData, 0);
}

/// <summary>What the player gave for a club's quest.</summary>
public sealed class ClubQuestPlayerSyncData : SyncClassBaseData
{
    public SyncIntData contribution = new();
    public SyncPrimitiveData<bool> collected = new();

    public void Clear()
    {
        contribution.ChangeTo(0);
        collected.Data = false;
    }
}
