/// <summary>The places that hold quests.</summary>
public sealed partial class GoalSyncNamespace
{
    /// <summary>While set, a further place that was emptied stays with its event.</summary>
    public static bool DoNotCountNullGoalsAsEmptyForAdditonalSlots;

    private IEnumerable<GoalSlotSyncData> AdditionalSlots => EntriesOf<GoalSlotSyncData>(additionalGoalSlots);

    /// <summary>Null for a place that was made although the catalogue doesn't know it.</summary>
    public GoalSlotSyncData? GetSlotData(string slotId)
    {
        var isKnown = goalSlots.TryGetValue(slotId, out var stored);
        if (isKnown && GoalDataDB.Inst?.questSlotIds.Contains(slotId) == false)
            return null;
        if (stored is not GoalSlotSyncData slot)
            goalSlots[slotId] = slot = new GoalSlotSyncData();
        if (slot.Id != slotId)
            slot.Initialize(slotId);
        return slot;
    }

    public List<GoalSlotSyncData> GetAllSlots() => [.. ConfiguredSlots(), .. GetAdditionalSpecialEventSlotsInUse()];

    public List<string> GetInUseSlotIds() => [.. (GoalDataDB.Inst?.SlotIds ?? []).Where(id =>
        id == GoalSlotKeys.CLUBS ? CQV2Manager.Inst.ShouldDisplayClubQuest() : HasGoalForSlot(id))];

    public List<GoalSlotSyncData> GetAdditionalSpecialEventSlotsInUse() => [.. AdditionalSlots.Where(static slot => !IsReusable(slot))];

    public bool HasGoalForSlot(string slotId) => GetSlotData(slotId)?.CurrentGoal != null;

    public GoalSlotSyncData? GetSlotFromGoalId(string goalId) =>
        ConfiguredSlots().Concat(AdditionalSlots).FirstOrDefault(slot => !string.IsNullOrEmpty(goalId) && slot.CurrentGoalId == goalId);

    public void AbandonAllIncompleteExpiredGoalsForSlots(List<string> slots)
    {
        try
        {
            foreach (var slot in slots.Select(GetSlotData))
                if (slot?.CurrentGoal is GoalTimedSyncData goal && goal.IsExpired() && !goal.IsComplete())
                    slot.Abandon(null);
        }
        catch (Exception exception)
        {
            HOKU.Error("Error in AbandonAllExpireGoalsForSlots", HOKU.Topic.GOAL, exception);
        }
    }

    public void ClearInactiveGoalFromSlot(GoalSlotSyncData slotData)
    {
        if (string.IsNullOrEmpty(slotData.CurrentGoalId) || QuestSyncController.GetGoalForId(slotData.CurrentGoalId) is var goal && !IsGoalInvalidOrExpired(goal))
            return;
        slotData.CurrentGoalId = null;
        TempAnalyticHelper.SendTempAnalytic("quest_slot_clear", slotData.CurrentGoalId, goal?.GetGuid(false), slotData.Id,
            attr36: $"{(goal as GoalTimedSyncData)?.endTimeTicks.Data ?? 0}", attr37: goal?.IsActive().ToString() ?? "goalSD null");
    }

    private static bool IsReusable(GoalSlotSyncData slot) => string.IsNullOrEmpty(slot.CurrentGoalId)
        ? !DoNotCountNullGoalsAsEmptyForAdditonalSlots
        : QuestSyncController.GetGoalForId(slot.CurrentGoalId)?.IsActive() != true;

    private IEnumerable<GoalSlotSyncData> ConfiguredSlots() => (GoalDataDB.Inst?.SlotIds ?? []).Select(GetSlotData).OfType<GoalSlotSyncData>();

    private GoalSlotSyncData GetSlotDataForAdditionalSpecialEventQuest()
    {
        if (AdditionalSlots.FirstOrDefault(IsReusable) is { } free)
            return free;
        var slot = new GoalSlotSyncData();
        slot.Initialize(GoalSlotKeys.ADDITIONAL_SPECIAL_EVENT_SLOTS);
        additionalGoalSlots.Add(slot);
        return slot;
    }
}
