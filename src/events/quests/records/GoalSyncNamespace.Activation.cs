/// <summary>Which quests begin when.</summary>
public sealed partial class GoalSyncNamespace
{
    /// <summary>Fills the places that are empty. It runs on every way home and before quests are shown.</summary>
    public void GoalChecks()
    {
        if (GoalDataDB.Inst is not { DAILY_QUESTS_ENABLED: true } catalogue || !catalogue.FeatureLevelRequirementMet())
            return;
        if (!string.IsNullOrEmpty(ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall()))
            foreach (var goal in QuestSyncController.GetActiveGoals().Where(static goal => goal.GetStaticDataType() == typeof(GoalJoinClubData)))
                goal.AddProgress(1, true, false);
        PayWhatIsOwed();
        GoalCheckForDefaultSlot(catalogue);
        GoalCheckForEventSlot(null);
        GoalCheckForAlbum(catalogue);
        GoalCheckForDipsSlot(catalogue);
    }

    /// <summary>A season may have begun since the last way home, and the first game counts.</summary>
    public void BeginPortraits()
    {
        if (GoalDataDB.Inst is { DAILY_QUESTS_ENABLED: true } catalogue && catalogue.FeatureLevelRequirementMet())
            GoalCheckForAlbum(catalogue);
    }

    /// <summary>The player is done with a quest, one way or the other. True if the next one stands in its place.</summary>
    public bool TriggerNewQuestInSlot(string slotId, bool questCompleted)
    {
        if (GetSlotData(slotId) is not { } slot)
            return false;
        var old = slot.CurrentGoal;
        var isFilled = slotId switch
        {
            _ when Services.Of<IAnimalSanctuaryManager>().AllowToSpawnSanctuaryQuest(true) => TriggerNextQuest(slot, old, questCompleted, false),
            GoalSlotKeys.DEFAULT => TriggerNextQuest(slot, old, questCompleted, true),
            GoalSlotKeys.SPECIAL_EVENT => TriggerNewSpecialQuest(slot),
            _ => false,
        };
        if (!questCompleted && old is GoalTimedSyncData timed && timed.IsExpired())
            old.Deactivate();
        return isFilled;
    }

    public GoalSyncBaseData? CreateGoalSyncData(GoalBaseData? goalStaticData, GoalSlotSyncData slotData, bool shouldFlush)
    {
        if (goalStaticData == null)
            return null;
        if (GetGoalForId(goalStaticData.id) is { } known)
        {
            if (known.IsActive())
                HOKU.Error("Goal id is already active, this should not have been chosen by GetRandomGoal", HOKU.Topic.QUESTS, known.Id);
            else
                known.Initialize(goalStaticData, slotData);
            return known;
        }
        var created = (GoalSyncBaseData)Activator.CreateInstance(goalStaticData.GetSyncDataType())!;
        created.Initialize(goalStaticData, slotData);
        goals.Add(created);
        if (shouldFlush)
            Flush(null);
        return created;
    }

    public void ActivateSpecificGoal(string goalId, GoalSlotSyncData slotData)
    {
        if (!string.IsNullOrEmpty(slotData.CurrentGoalId))
        {
            Log.Error($"{slotData.Id} is not empty!");
            return;
        }
        Occupy(slotData, slotData.Id switch
        {
            GoalSlotKeys.SPECIAL_EVENT or GoalSlotKeys.DIPS => GoalDataDB.Inst?.GetGoalById(goalId),
            GoalSlotKeys.DEFAULT => GoalDataDB.Inst?.GetGoalForSlot(null, slotData, goalId),
            _ => null,
        });
    }

    public bool IsAnotherDeeplinkQuestActiveInSlot(string slotId, string questId) =>
        GetSlotData(slotId) is { CurrentGoal: not null } slot && slot.CurrentGoalId != questId;

    public bool ActivateManualQuestInSlotType(string goalSlot, string? questId)
    {
        if (string.IsNullOrEmpty(questId))
            return Refuse("ActivateManualQuestInSlotType Null deeplink quest id");
        if (GetSlotData(goalSlot) is not { } slot)
            return Refuse("Slot data is null to activate new quest", questId);
        if (slot.CurrentGoal != null)
        {
            HOKU.Warn($" Already an active goal in the slot! {questId}", HOKU.Topic.DAILY_QUEST);
            return false;
        }
        if (GoalDataDB.Inst?.GetGoalById(questId) is not { } goal)
            return Refuse("Null goal config data");
        if (!Occupy(slot, goal))
            return Refuse("Goal sync creation failed for quest", questId);
        Flush(null);
        return true;
    }

    public GoalSyncBaseData? DebugActivateRandomGoalOfType(Type type, string slotId)
    {
        if (GetSlotData(slotId) is not { } slot || !string.IsNullOrEmpty(slot.CurrentGoalId)
            || GoalDataDB.Inst?.DebugGetRandomGoalOfType(null, slot, type) is not { } goal)
            return null;
        slot.CurrentGoalId = goal.id;
        return CreateGoalSyncData(goal, slot, true);
    }

    public bool IsDailyGoalCapHit(GoalSlotSyncData slotData) => slotData.dailyGoalsCompleted.Data >= (GoalDataDB.Inst?.dailyGoalCapPerSlot ?? 0);

    private static bool Refuse(string reason, string? questId = null)
    {
        HOKU.Error(reason, HOKU.Topic.DAILY_QUEST, questId);
        return false;
    }

    /// <summary>A finished quest that gave up its place before its reward arrived.</summary>
    private void PayWhatIsOwed()
    {
        foreach (var goal in QuestSyncController.GetActiveGoals())
            if (goal.IsComplete() && !goal.isRewarded.Data && GetSlotFromGoalId(goal.Id) == null)
                goal.CollectReward(true, null);
    }

    private void GoalCheckForDefaultSlot(GoalDataDB catalogue)
    {
        ResetSlotDailyCompletionAnalyticTracker();
        if (GetSlotData(GoalSlotKeys.DEFAULT) is { } slot)
        {
            if (IsGoalInvalidOrExpired(slot.CurrentGoal))
                slot.CurrentGoalId = null;
            if (slot.CurrentGoalId == null && !IsDailyGoalCapHit(slot))
                Occupy(slot, catalogue.GetGoalForSlot(null, slot, null));
        }
        Flush(null);
    }

    /// <summary>Portraits that are won only for a while. What wasn't reached in a season begins anew with the next of its kind.</summary>
    private void GoalCheckForAlbum(GoalDataDB catalogue)
    {
        foreach (var quest in catalogue.specialEventGoals.Where(static goal => goal.slotId == GoalSlotKeys.ALBUM && goal.CanBeActivated(true)))
            if (GetGoalForId(quest.id) is not { } record || !record.IsActive() && !record.IsComplete())
                CreateGoalSyncData(quest, new GoalSlotSyncData { slotId = { Data = GoalSlotKeys.ALBUM } }, true);
    }

    private void GoalCheckForDipsSlot(GoalDataDB catalogue)
    {
        if (GetSlotData(GoalSlotKeys.DIPS) is not { } slot)
            return;
        ClearInactiveGoalFromSlot(slot);
        if (!string.IsNullOrEmpty(slot.CurrentGoalId))
            return;
        if (Services.Of<IAnimalSanctuaryManager>().AllowToSpawnSanctuaryQuest(false))
        {
            if (!IsDailyGoalCapHit(slot) || !Services.Of<IAnimalSanctuaryFTUEService>().IsFtueCategoryFinished("ANIMAL_SANCTUARY_EVENT_CENTER_QUEST"))
                Occupy(slot, catalogue.GetGoalForSlot(null, slot, null));
            return;
        }
        if (DIPSCfg.Inst?.Trigger(DIPSTriggerType.QUEST) is { campaignId.Length: > 0 } campaign && catalogue.GetGoalsByDipsId(campaign.campaignId) is { Count: > 0 } offered)
            Occupy(slot, offered[Chance.Range(0, offered.Count)]);
    }

    private bool TriggerNextQuest(GoalSlotSyncData slot, GoalSyncBaseData? old, bool questCompleted, bool isDaily)
    {
        if (old == null)
            return false;
        var kind = GetOrCreateTypeData(old.GetStaticDataType());
        if (questCompleted)
        {
            kind.OnQuestSuccess(slot);
            slot.OnQuestSuccess();
            if (isDaily)
                dailySlotGoalsCompleted.ApplyDelta(1);
        }
        else
        {
            kind.OnQuestFail(slot);
            slot.OnQuestFail();
        }
        if (IsDailyGoalCapHit(slot))
            return false;
        var isFilled = Occupy(slot, GoalDataDB.Inst?.GetGoalForSlot(null, slot, null));
        if (!isFilled && isDaily)
            BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.QUEST_SLOT, 0));
        return isFilled;
    }

    private bool TriggerNewSpecialQuest(GoalSlotSyncData slot)
    {
        var old = slot.CurrentGoalId;
        slot.CurrentGoalId = null;
        GoalCheckForEventSlot(old);
        return !string.IsNullOrEmpty(slot.CurrentGoalId);
    }

    /// <summary>Gives a place its quest.</summary>
    private bool Occupy(GoalSlotSyncData slot, GoalBaseData? goal)
    {
        if (CreateGoalSyncData(goal, slot, true) == null)
            return false;
        slot.CurrentGoalId = goal!.id;
        return true;
    }
}
