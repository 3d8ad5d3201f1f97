/*
 * Sends detailed snapshots of quest state as temporary analytics events, for tracing quests that
 * loop or club quests that don't count as expected. One method writes out the slot, the displayed
 * snapshot and the synced goal side by side, so that disagreements between them show. The other
 * reports what the club quest check sees, and only while PROGRESS_CHECKS_ENABLED is on.
 */
using Halcyra.Utils.Json;

/// <summary>What helps to find out why a quest behaves oddly.</summary>
public static partial class QuestAnalytics
{
    public static void SendInfiniteLoopEvent(string slotId, EventHubQuestListItemState curState, TimeSpan remainingTime, GoalSlotSyncData? slotSyncData,
        QuestDisplaySnapshot? snapshot, GoalTimedSyncData? goalSyncData)
    {
        // Each of the three parts may be missing and is then written as the word null, so the
        // event still goes out.
        var slot = slotSyncData == null ? "null"
            : $"slotId: {slotSyncData.Id}, currentGoalId: {slotSyncData.CurrentGoalId}, dailyGoalsCompleted: {slotSyncData.dailyGoalsCompleted.Data} ";
        var shown = snapshot == null ? "null"
            : $"goalId: {snapshot.goalId}, isComplete: {snapshot.isComplete}, isExpired: {snapshot.isExpired}, isPastMaxExpiration: {snapshot.isPastMaxExpiration}, "
            + $"isRewarded: {snapshot.isRewarded}, current: {snapshot.current}, target: {snapshot.target}, TimeRemaining(): {QuestDisplaySnapshot.TimeRemaining(slotId)} ";
        // Holds both the stored fields and the results of the methods, since the two can differ,
        // as with isActive and IsActive().
        var goal = goalSyncData == null ? "null"
            : $"id: {goalSyncData.Id}, guid: {goalSyncData.guid.Data}, isActive: {goalSyncData.isActive.Data}, isRewarded: {goalSyncData.isRewarded.Data}, "
            + $"timerActivated: {goalSyncData.timerActivated.Data}, startTime: {goalSyncData.startTime.Data}, endTime: {goalSyncData.endTime.Data}, "
            + $"current: {goalSyncData.Current}, Target: {goalSyncData.Target}, IsActive(): {goalSyncData.IsActive()}, "
            + $"GetRemainingTime(): {goalSyncData.GetRemainingTime()}, IsExpired(): {goalSyncData.IsExpired()}, IsComplete(): {goalSyncData.IsComplete()} ";
        TempAnalyticHelper.SendTempAnalytic("infinite_loop_state", slotId, curState.ToString(), remainingTime.ToString(),
            attr36: $"SLOT SYNC DATA: {slot}, SNAPSHOT: {shown}, GOAL SYNC DATA: {goal}");
    }

    public static void SendClubQuestProgressChecksEvent<T>() where T : GoalBaseData
    {
        // Leaves before the model is turned into JSON, so the checks cost little while they are
        // off.
        if (!PROGRESS_CHECKS_ENABLED)
            return;
        var club = CQV2Manager.Inst;
        var model = club.GetClubQuestModel();
        // attr36 stays null unless the club goal is found and is of type T, which shows whether
        // the caller's kind of goal matches.
        TempAnalyticHelper.SendTempAnalytic("club_quest_progress_checks", club.GetClubQuestGoalId(), club.GetClubQuestGuid(), model == null ? "model is NULL" : JsonText.Write(model),
            attr36: (GoalDataDB.Inst?.GetGoalById(club.GetClubQuestGoalId()) as T)?.id, attr37: (model != null).ToString(),
            attr38: club.CanAddClubQuestProgress().ToString(), attr39: model?.IsComplete().ToString(), attr40: model?.IsExpired().ToString(), attr46: GetAttr46ClubString());
    }
}
