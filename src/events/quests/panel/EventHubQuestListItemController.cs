using System.Collections;

public interface IEventHubQuestListItemController
{
    void SetHighlightActive(bool active);

    Action? OnPostResolveQuest { get; set; }

    bool HasPlayerCompletedClubQuestProgress();
}

/// <summary>Keeps one row of the panel up to date with the quest of its place.</summary>
public partial class EventHubQuestListItemController(
    EventHubQuestCfgDb config, IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine, ICQV2Manager clubQuests,
    IQuestDisplaySnapshotManager snapshots, IEventHubQuestListItemStateController states, ITextWrapper texts)
    : MonobehaviorViewController<IEventHubQuestListItemView>, IEventHubQuestListItemController
{
    private const int LongestCountdownDays = 10;

    private string _slotId = "";
    private QuestDisplaySnapshot? _questSnap;
    private IInventoryBagView? _bagView;
    private CoroutineHandle? _timerCoro;
    private CoroutineHandle? _pendingProgressCoro;
    private bool _resolvingQuest;
    private bool _ctaInProgress;

    public EventHubQuestListItemState CurState { get; private set; }

    public Action? OnPostResolveQuest { get; set; }

    private bool IsClubSlot => _slotId == GoalSlotKeys.CLUBS;

    public void SetHighlightActive(bool active) => _view!.SetHighlighterActive(active);

    public bool HasPlayerCompletedClubQuestProgress() => IsClubSlot && _view!.ClubQuestProgressCtrl.OrNull()?.PlayerCompletedClubProgress() == true;

    public void Init(string slotId, IInventoryBagView? bagView, IEventHubQuestPanelView panelView)
    {
        (_slotId, _bagView) = (slotId, bagView);
        _view!.ResetAll();
        Refresh();
    }

    public virtual void Refresh()
    {
        try
        {
            _questSnap = snapshots.GetSnapshot(_slotId, false) as QuestDisplaySnapshot;
            if (_questSnap == null)
                ShowNoMoreQuests();
            else
                ShowQuest(_questSnap);
        }
        catch (Exception exception)
        {
            HOKU.Error("EventHubQuestListItemController.Refresh()", HOKU.Topic.EVENT_HUB, exception);
        }
    }

    protected override void ViewRegistered()
    {
        _view!.OnClickCTA += OnClickCTAButton;
        _view.OnClickConfirm += OnClickConfirmButton;
        _view.OnViewInit += Init;
        _ctaInProgress = false;
    }

    protected override void ViewDestroyed()
    {
        _view!.OnClickCTA -= OnClickCTAButton;
        _view.OnClickConfirm -= OnClickConfirmButton;
        _view.OnViewInit -= Init;
        _timerCoro?.StopIncludingAllWaitHandles();
        _pendingProgressCoro?.StopIncludingAllWaitHandles();
    }

    private EventHubQuestListItemState CheckQuestState() => states.GetState(_questSnap, clubQuests);

    private void ShowNoMoreQuests()
    {
        UpdateQuestState();
        _view!.SetQuestTypeText(GetBanner());
        _view.TurnOffTimer();
        _view.ShowNoMoreQuestsUI();
        _view.SetClubIconActive(false);
        _view.SetBubbleButtonActive(false);
        updateMgr.StartSequence(ref _timerCoro, DoWaitForMoreQuests());
    }

    private void ShowQuest(QuestDisplaySnapshot snapshot)
    {
        _view!.HideNoMoreQuestsUI();
        var isDoneForClub = false;
        if (IsClubSlot)
        {
            isDoneForClub = ShowClubProgress(snapshot);
        }
        else
        {
            _view.ActivateProgressCtrl(_view.QuestProgressCtrl, snapshot.target);
            _view.HideContributingInAnotherClub();
        }
        SetUpUI(snapshot, isDoneForClub);
        UpdateQuestState();
        UpdateQuestTimer(snapshot);
        SetUpBubbleButton(snapshot);
    }

    /// <summary>True if the player gave all that one member can.</summary>
    private bool ShowClubProgress(QuestDisplaySnapshot snapshot)
    {
        var isPending = clubQuests.HasOfflineProgress();
        _view!.ActivateProgressCtrl(_view.ClubQuestProgressCtrl, snapshot, isPending);
        if (isPending)
        {
            _view.ShowQuestLoadingIndicator();
            updateMgr.StartSequence(ref _pendingProgressCoro, WaitForPendingProgress());
        }
        else
        {
            _view.HideQuestLoadingIndicator();
        }
        if (clubQuests.IsAnEventQuest() && clubQuests.ContributingInAnotherClub() && (!snapshot.isComplete || clubQuests.WasRewardedInAnotherClub()))
            _view.ShowContributingInAnotherClub();
        else
            _view.HideContributingInAnotherClub();
        return HasPlayerCompletedClubQuestProgress();
    }

    private void SetUpUI(QuestDisplaySnapshot snapshot, bool isDoneForClub)
    {
        _view!.SetQuestTitle(snapshot.questTitle);
        _view.SetRewardMultiplier($"{snapshot.rewardCount}");
        _view.SetQuestTypeText(GetBanner());
        SetRewardImage(snapshot);
        // What a club pays is its own affair.
        _view.ShowBoost(IsClubSlot ? null : snapshot);
        _view.SetBgColor(config.GetBoardColor(_slotId));
        _view.SetBackgroundAndTextForClubQTributes(IsClubSlot ? config.GetClubQuestType(snapshot.goalId) : ClubQuestType.Normal);
        _view.SetupForCompetitionQuest(snapshot);
        _view.SetClubIconActive(IsClubSlot);
        _view.SetClubMemberRequirementText(!IsClubSlot ? "" : isDoneForClub ? "cq_player_completed_quest_txt" : snapshot.minReqMembers);
    }

    private string GetBanner() => _questSnap?.animalSanctuary == true
        ? texts.TranslateIfContains("as_sanctuary_quest", [])
        : texts.TranslateIfContains(config.GetSlotName(_slotId) ?? "", []);

    private void SetRewardImage(QuestDisplaySnapshot snapshot)
    {
        if (snapshot.rewardType == GoalRewardData.RewardType.PORTRAIT)
        {
            if (CollectionDataDB.Inst?.GetGoalById(snapshot.goalId) is { } portrait)
                _view!.SetPortrait(portrait.ImageId);
            return;
        }
        var pair = config.GetSpriteMatPair(snapshot.rewardType);
        if (snapshot.rewardType != GoalRewardData.RewardType.CHEST)
            _view!.SetRewardImage(pair?.spr, pair?.mat);
        else if (GiftBoxDBCfg.Inst?.GetGiftBoxById(snapshot.rewardItem?.rewardSubtype ?? snapshot.rewardData?.chestId ?? "") is { } box)
            _view!.SetRewardImage(GiftBoxRewardData.Inst.OrNull()?.GetGiftboxImage(box.giftboxType), pair?.mat);
    }

    private void UpdateQuestState()
    {
        CurState = CheckQuestState();
        _view!.ChangeToState(CurState, _questSnap);
        _view.SetHighlighterActive(false);
    }

    private void UpdateQuestTimer(QuestDisplaySnapshot snapshot)
    {
        _timerCoro?.StopIncludingAllWaitHandles();
        if (CurState is not (EventHubQuestListItemState.New or EventHubQuestListItemState.Ongoing))
        {
            _view!.TurnOffTimer();
            return;
        }
        if (GetRemainingTime() > TimeSpan.Zero)
        {
            updateMgr.StartSequence(ref _timerCoro, DoCountDown());
            return;
        }
        var slot = GoalSyncNamespace.Inst.GetSlotData(_slotId);
        QuestAnalytics.SendInfiniteLoopEvent(_slotId, CurState, GetRemainingTime(), slot, snapshot, slot?.CurrentGoal as GoalTimedSyncData);
    }

    private TimeSpan GetRemainingTime()
    {
        if (!IsClubSlot)
            return QuestDisplaySnapshot.TimeRemaining(_slotId);
        return clubQuests.GetClubQuestModel() is { } quest && !quest.IsComplete() && !quest.IsExpired() ? quest.GetTimeRemaining() : TimeSpan.Zero;
    }

    private IEnumerator DoCountDown()
    {
        for (var left = GetRemainingTime(); left > TimeSpan.Zero; left = GetRemainingTime())
        {
            _view!.SetTimer(left.TotalDays > LongestCountdownDays ? TimeSpan.Zero : left);
            yield return 1f;
        }
        // How far the others came only the backend knows.
        if (IsClubSlot)
            clubQuests.SyncClubQuest((_, _) => ShowEnd());
        else
            ShowEnd();
    }

    /// <summary>The next state stops the routine that waits for it, so it begins a frame later, from outside.</summary>
    private void ShowEnd() => updateMgr.DelayedCall(0, () =>
    {
        if (!_destroyed)
            Refresh();
    });

    private IEnumerator DoWaitForMoreQuests()
    {
        TimeSpan left;
        do
        {
            left = GoalSyncNamespace.Inst.GetTimeUntilNextDefaultSlotReset();
            _view!.SetNoMoreQuestsResetTimer(left);
            yield return 1f;
        }
        while (left > TimeSpan.Zero);
        GoalSyncNamespace.Inst.GoalChecks();
        ShowEnd();
    }

    private IEnumerator WaitForPendingProgress()
    {
        yield return 0.5f;
        while (clubQuests.HasOfflineProgress())
            yield return 0.2f;
        _view!.ResetAll();
        Refresh();
    }

    private void SetUpBubbleButton(QuestDisplaySnapshot snapshot)
    {
        var isSupported = gameStateMachine.GetState() is GameStateMachine.State.EventHubMain or GameStateMachine.State.Club && CurState == EventHubQuestListItemState.Ongoing;
        if (isSupported)
            _view!.EventHubQuestInfoBubbleView.OrNull()?.Init(snapshot, this);
        _view!.SetBubbleButtonActive(isSupported);
    }

    private void OnClickCTAButton()
    {
        if (_ctaInProgress)
            return;
        _ctaInProgress = true;
        clubQuests.SendCallToAction(() => _ctaInProgress = false);
    }
}
