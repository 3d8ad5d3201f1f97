using static GoalSpecialEventData;
using static LorvaneActiveGameInfo;

/// <summary>The quests of events: one has its own place, the others as many as they need.</summary>
public sealed partial class GoalSyncNamespace
{
    public bool HasActiveSpecialEventGoal(GoalSearchParams searchParams) => CheckAndGetActiveSpecialEventGoals(searchParams).Count > 0;

    public GoalSpecialEventData? GetFirstActiveSpecialEventGoal(GoalSearchParams searchParams)
    {
        if (CheckAndGetActiveSpecialEventGoals(searchParams) is [var first, ..])
            return first;
        HOKU.Error("GetFirstActiveSpecialEventGoal() returning null...call HasActiveSpecialEventGoal first!", HOKU.Topic.GOAL);
        return null;
    }

    public List<GoalSyncBaseData> GetAllActiveSpecialEventGoalSyncData() =>
        [.. CheckAndGetActiveSpecialEventGoals(GoalSearchParams.DefaultSearchParams()).Select(goal => GetGoalForId(goal.id)).OfType<GoalSyncBaseData>()];

    public IGoalSpecialEventData? GetGoalData(string goalId) =>
        CheckAndGetActiveSpecialEventGoals(GoalSearchParams.DefaultSearchParams()).Find(goal => goal.id == goalId);

    public GoalSpecialEventData? GetActiveScavengerHuntSpecialEventGoal() =>
        CheckAndGetActiveSpecialEventGoals(GoalSearchParams.NotCompleted()).Find(static goal => goal.isScavengerHunt);

    public GoalSpecialEventData? GetScavengerHuntSpecialEventGoal() => GetActiveScavengerHuntSpecialEventGoal();

    public bool HasScavengerHuntSpecialEventGoal() => GetActiveScavengerHuntSpecialEventGoal() != null;

    public void ReportProgress(ProgressType pType, int progressDelta, string? questChainID) =>
        GoalSpecialEventData.ReportProgress(pType, progressDelta, questChainID);

    public bool WillCurrentLevelMakeSpecialEventGoalProgress(ProgressType progressType, ISolitaireFeatureAvailability featureAvailability,
        ILorvaneApp app, IEndOfWorldManager endOfWorldManager, IEventLevelService eventLevelService, IClubPerkTributeManager tributeManager,
        LorvaneGameType gameType, bool requiresNewLevels, List<LorvaneGameType>? validGameTypes) => WillCurrentLevelMakeProgress(progressType,
        featureAvailability, app, endOfWorldManager, eventLevelService, tributeManager, gameType, requiresNewLevels, validGameTypes);

    public List<GoalSpecialEventData> CheckAndGetActiveSpecialEventGoals(GoalSearchParams searchParams)
    {
        var found = new List<GoalSpecialEventData>();
        if (GetSlotData(GoalSlotKeys.SPECIAL_EVENT) is { } slot)
            AddIfWanted(slot, false);
        foreach (var additional in GetAdditionalSpecialEventSlotsInUse())
            AddIfWanted(additional, true);
        return found;

        void AddIfWanted(GoalSlotSyncData place, bool isOpenWithoutRecord)
        {
            if (GoalDataDB.Inst?.TryGetSpecialEventGoal(place.CurrentGoalId) is not { } goal || !goal.IsInTimeWindow())
                return;
            var isOpen = GetGoalForId(goal.id) is { } record ? !record.IsComplete() : isOpenWithoutRecord;
            if ((searchParams.IncludeCompleted || isOpen) && (searchParams.IncludeScavengerHunt || !goal.isScavengerHunt)
                && (searchParams.IncludeChained || goal.progressType != ProgressType.QUEST_CHAIN))
                found.Add(goal);
        }
    }

    /// <summary>Only an event that runs, and that the player never had.</summary>
    public bool CanJoinSpecialEvent(string? goalId) =>
        GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId) is { } goal && goal.CanBeActivated(true) && !HasBaseGoalBeenCreated(goal);

    public void ActivateSpecialEventOptInGoal(string? goalId)
    {
        if (GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId) is not { } goal)
            HOKU.Error("Attempted to activate a special event goal from live ops, but it couldn't be found", HOKU.Topic.GOAL, goalId);
        else if (CanJoinSpecialEvent(goalId))
            ActivateSpecialEventGoal(goal);
        else
            TempAnalyticHelper.SendTempAnalytic("opt_in_fail", goalId);
    }

    /// <summary>A ranked event counts only for those who passed its qualifier, so that begins with it.</summary>
    public void ActivateSpecialEventGoalFromLiveOps(string goalId)
    {
        if (GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId)?.isRanked == true)
            ActivateSpecialEventOptInGoal(goalId + RankedEventLocalPlayerData.QUALIFIER_SUFFIX);
        ActivateSpecialEventOptInGoal(goalId);
    }

    public void ActivateAdditionalSpecialEventGoalFromLiveOps(string goalId) => ActivateAdditionalSpecialEventGoal(goalId);

    public void ActivateAdditionalSpecialEventGoal(string goalId)
    {
        if (GoalDataDB.Inst?.TryGetSpecialEventGoal(goalId) is not { } goal)
            HOKU.Error("Attempted to activate additional special event goal from live ops, but it couldn't be found", HOKU.Topic.GOAL, goalId);
        else if (goal.CanBeActivated(true))
            ActivateAdditionalSpecialEventGoal(goal);
        else
            TempAnalyticHelper.SendTempAnalytic("opt_in_fail", goalId);
    }

    private void GoalCheckForEventSlot(string? goalToExclude)
    {
        var next = GoalDataDB.Inst?.specialEventGoals.FirstOrDefault(goal =>
            goal.CanBeActivated(false) && goal.id != goalToExclude && GetGoalForId(goal.id)?.IsActive() != true);
        if (next != null)
            ActivateSpecialEventGoal(next);
        foreach (var ended in GoalDataDB.Inst?.specialEventGoals.Where(goal => FindEndedTooEarly(goal) != null).ToArray() ?? [])
            ActivateSpecialEventGoal(ended);
    }

    /// <summary>An event gives up its place when it is over. One that still runs did so by a clock that was ahead.</summary>
    private GoalSpecialEventSyncData? FindEndedTooEarly(GoalSpecialEventData goal) => goal.slotId != GoalSlotKeys.ALBUM && goal.IsInTimeWindow()
        && GetSlotFromGoalId(goal.id) == null
        && GetGoalForId(goal.id) is GoalSpecialEventSyncData { IsRewarded: false } record && !record.IsComplete() ? record : null;

    private void ActivateSpecialEventGoal(GoalSpecialEventData specialGoalData)
    {
        if (GetSlotData(GoalSlotKeys.SPECIAL_EVENT) is not { } slot)
            return;
        ClearInactiveGoalFromSlot(slot);
        if (string.IsNullOrEmpty(slot.CurrentGoalId))
            Begin(specialGoalData, slot);
        else if (Services.Of<IEventHubFeatureConfig>().IsEnabled())
            ActivateAdditionalSpecialEventGoal(specialGoalData);
    }

    private void ActivateAdditionalSpecialEventGoal(GoalSpecialEventData specialGoalData)
    {
        var slot = GetSlotDataForAdditionalSpecialEventQuest();
        ClearInactiveGoalFromSlot(slot);
        Begin(specialGoalData, slot);
    }

    private void Begin(GoalSpecialEventData specialGoalData, GoalSlotSyncData slot)
    {
        if (FindEndedTooEarly(specialGoalData) is { } record)
            record.GoOn(slot);
        else
            CreateGoalSyncData(specialGoalData, slot, false);
        slot.CurrentGoalId = specialGoalData.id;
        OnSpecialEventGoalActivated?.Invoke(specialGoalData.id);
        Flush(null);
    }
}
