public interface IGoalSlotSyncData
{
    void Abandon(string? goalId);

    string? CurrentGoalId { get; }
}

/// <summary>A place for one quest at a time.</summary>
public sealed class GoalSlotSyncData : SyncClassBaseData, IGoalSlotSyncData
{
    public SyncPrimitiveData<string> slotId = new();
    public SyncIntData lossCount = new();
    public SyncPrimitiveData<string> currentGoalId = new();
    public SyncIntData dailyGoalsCompleted = new();
    public SyncIntData currentDifficultyDelta = new();

    public string Id => slotId.Data ?? "";

    public string? CurrentGoalId
    {
        get => currentGoalId.Data;
        set => currentGoalId.Data = value;
    }

    public GoalSyncBaseData? CurrentGoal => string.IsNullOrEmpty(CurrentGoalId) ? null : QuestSyncController.GetGoalForId(CurrentGoalId);

    /// <summary>How much harder than usual the next quest is: the player does well today.</summary>
    public int CurrentDifficultyDelta
    {
        get
        {
            ClampDifficultyDeltaData();
            return currentDifficultyDelta.Data;
        }
    }

    public void Initialize(string id) => slotId.Data = id;

    public void ClampDifficultyDeltaData()
    {
        if (GoalDataDB.Inst is { } catalogue)
            currentDifficultyDelta.ChangeTo(Math.Min(Math.Max(currentDifficultyDelta.Data, catalogue.minDifficultyDelta), catalogue.maxDifficultyDelta));
    }

    public void DoDailyReset()
    {
        lossCount.ChangeTo(0);
        currentDifficultyDelta.ChangeTo(GoalDataDB.Inst?.minDifficultyDelta ?? 0);
        ClampDifficultyDeltaData();
        dailyGoalsCompleted.ChangeTo(0);
    }

    public void OnQuestSuccess()
    {
        currentDifficultyDelta.ApplyDelta(1);
        ClampDifficultyDeltaData();
        dailyGoalsCompleted.ApplyDelta(1);
        CurrentGoalId = null;
    }

    public void OnQuestFail() => CurrentGoalId = null;

    /// <summary>A finished quest gives up its place alone: its reward is still owed.</summary>
    public void Abandon(string? goalId)
    {
        if (string.IsNullOrEmpty(CurrentGoalId) || !string.IsNullOrEmpty(goalId) && goalId != CurrentGoalId)
            return;
        if (CurrentGoal is { } goal && (goal.isRewarded.Data || !goal.IsComplete()))
            goal.Deactivate();
        CurrentGoalId = null;
    }
}
