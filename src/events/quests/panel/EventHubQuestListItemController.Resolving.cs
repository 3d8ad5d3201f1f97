/// <summary>The player takes the reward, or lets a missed quest go; then the next one comes.</summary>
public partial class EventHubQuestListItemController
{
    private void OnClickConfirmButton()
    {
        if (_resolvingQuest || _questSnap is not { } snapshot)
            return;
        AdBannerController.Inst.DestroyBannerAd("banner", "QuestResolve");
        _resolvingQuest = true;
        if (IsClubSlot)
        {
            clubQuests.ResolveQuest(snapshot, (isResolved, _) =>
            {
                // What wasn't paid isn't shown as paid, and can be asked for again.
                _resolvingQuest = isResolved;
                if (isResolved)
                    GiveRewardsAndSetNextQuest(snapshot, clubQuests.ShouldDisplayClubQuest());
            });
            return;
        }
        var hasNewQuest = false;
        if (_slotId == GoalSlotKeys.DEEPLINK)
            FinishDeeplinkQuest(snapshot);
        else
            hasNewQuest = GoalSyncNamespace.Inst.TriggerNewQuestInSlot(_slotId, snapshot.isComplete);
        GiveRewardsAndSetNextQuest(snapshot, hasNewQuest);
    }

    private void FinishDeeplinkQuest(QuestDisplaySnapshot snapshot)
    {
        if (GoalSyncNamespace.Inst.GetSlotData(_slotId) is not { } slot)
            return;
        if (snapshot.isComplete)
            slot.dailyGoalsCompleted.ApplyDelta(1);
        else if (slot.CurrentGoal is GoalTimedSyncData goal && goal.IsExpired())
            goal.Deactivate();
        slot.CurrentGoalId = null;
    }

    private void GiveRewardsAndSetNextQuest(QuestDisplaySnapshot snapshot, bool hasNewQuest)
    {
        var isCompleted = CurState == EventHubQuestListItemState.RewardReady;
        try
        {
            if (isCompleted && snapshot.animalSanctuary)
            {
                GiveSanctuaryReward(snapshot, () => UpdateControllerForNextQuest(hasNewQuest, true));
            }
            else
            {
                if (isCompleted)
                    GiveReward(snapshot);
                UpdateControllerForNextQuest(hasNewQuest, isCompleted);
            }
        }
        catch (Exception exception)
        {
            _resolvingQuest = false;
            HOKU.Error("EventHubQuestListItemController.GiveRewardsAndSetNextQuest() - exception thrown", HOKU.Topic.EVENT_HUB, exception);
        }
        OnPostResolveQuest?.Invoke();
    }

    /// <summary>If the sanctuary doesn't take it now, it is owed and given later. The row is free either way.</summary>
    protected virtual void GiveSanctuaryReward(QuestDisplaySnapshot snapshot, Action next)
    {
        snapshot.CollectReward(false, static isGiven =>
        {
            if (!isGiven)
                HOKU.Error("EventHubQuestListItemController.GiveRewardsAndSetNextQuest.GiveSanctuaryRewards failed to give sanctuary rewards",
                    HOKU.Topic.ANIMAL_SANCTUARY);
        });
        next();
    }

    private void UpdateControllerForNextQuest(bool hasNewQuest, bool isCompleted)
    {
        QuestNamespace.Inst.SetBoostState(_slotId, false, 1);
        if (hasNewQuest)
        {
            QuestSyncController.ActivateTimers();
            if (isCompleted)
            {
                _view!.QuestProgressCtrl.OrNull()?.StopAnimating();
                _view.ClaimThenShowAsNew(Refresh);
            }
            else
            {
                _view!.DismissThenShowAsNew(Refresh);
            }
        }
        else if (_slotId == GoalSlotKeys.DEFAULT)
        {
            // The place stays and says when the next quests come.
            _view!.ClaimThenShowAsNew(Refresh);
        }
        else
        {
            _view!.HideAndDestroy();
        }
        _resolvingQuest = false;
    }

    private void GiveReward(QuestDisplaySnapshot snapshot)
    {
        if (!IsClubSlot)
            QuestSyncController.CollectRewardForId(snapshot.goalId, true, null);
        var item = snapshot.GetInventoryItemType();
        // The bag has no place for chests.
        if (_bagView == null || item.rewardType == RewardType.CHEST)
            ShowRisingTextForReward(snapshot);
        else if (item.rewardType != RewardType.COIN)
            _view!.CreateAndFlyRewardFx(_bagView, item);
        else
            _view!.CreateAndFlyCoinFx(_bagView.GetCoinIconTransform());
    }

    private void ShowRisingTextForReward(QuestDisplaySnapshot snapshot)
    {
        try
        {
            if (snapshot.rewardData?.GetRisingText(snapshot.rewardType) is { } text)
                _view!.TriggerRewardRisingText(text);
        }
        catch (Exception exception)
        {
            HOKU.Error("ShowRisingTextForReward error", HOKU.Topic.EVENT_HUB, exception);
        }
    }
}
