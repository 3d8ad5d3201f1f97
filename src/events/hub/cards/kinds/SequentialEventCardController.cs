using System.Collections;

public interface ISequentialEventCardController : IHubOptInCardController<ISequentialEventCardView>
{
    void TransitionToNextGoal();

    IGoalSpecialEventData? ActivateNextGoal();
}

/// <summary>Leads the card from step to step.</summary>
public sealed class SequentialEventCardController(IAnnouncementCfgCollection announcementCollection, IQuestDisplaySnapshotManager questSnapshotManager,
    IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig hubFeatureConfig, IGoalSyncNamespace goalSyncNamespace, IDIPSCfg dipsCfg,
    IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine, ITextWrapper allText,
    ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp, IUpdateMgrService updateMgrService, SequentialEventCardMainUiController mainUi,
    SequentialEventCardButtonController buttons)
    : HubOptInCardController<ISequentialEventCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, allText,
        timerTextUtils, lorvaneApp), ISequentialEventCardController
{
    private readonly AcceptedInvitation invitation = new(eventHubMessenger);

    private IQuestDisplaySnapshot? questSnapshot;
    private IGoalTimedSyncData? timedGoalData;
    private ISequentialEventHubConfig? eventConfig;

    public override void OptInAnnouncementClicked(string campaignId)
    {
        analytics.SendUiAnnouncementCardOptInAnaltyic(gameStateMachine.GetState(), campaignId);
        invitation.WaitFor(OnActivateNewEventQuest);
    }

    /// <summary>The next step begins as soon as the reward is taken, whether the player sees it or not.</summary>
    public IGoalSpecialEventData? ActivateNextGoal()
    {
        var next = eventConfig!.GetNextGoalId(questSnapshot!.goalId);
        goalSyncNamespace.ActivateSpecialEventOptInGoal(next);
        return goalSyncNamespace.GetGoalData(next);
    }

    public void TransitionToNextGoal()
    {
        _view!.PlayTransitionAnimation();
        updateMgrService.StartSequence(GoToNextGoal());
    }

    protected override void OnEventInProgressInited(IEventQuestHubConfig config, IEventHubBaseView baseView)
    {
        base.OnEventInProgressInited(config, baseView);
        inOptInAnnouncementMode = false;
        SetCardToGoal(config.QuestId);
    }

    protected override void UpdateButtons() => buttons.Update();

    protected override string GetTimerText() => timerTextUtils.GetTimerText(timedGoalData);

    protected override void OnCenteringChanged(bool isCentered)
    {
        if (!isCentered)
            return;
        if (inOptInAnnouncementMode)
            analytics.SendUiAnnouncementShowAnaltyic(gameStateMachine.GetState(), campaignId);
        else if (questSnapshot != null)
            analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), questSnapshot.goalId);
        if (questSnapshot is { isComplete: false } && IsExpired)
            questSnapshot.slotData?.Abandon(questSnapshot.goalId);
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        invitation.Forget();
        buttons.ViewDestroyed();
    }

    private void OnActivateNewEventQuest(ActivateNewEventQuestEventData eventData)
    {
        goalSyncNamespace.ActivateSpecialEventOptInGoal(eventData.Config.QuestId);
        _view!.DestroyAnnouncement();
        _view.InitEventInProgress(eventData.Config, eventHubBaseView!, true);
        _view.PlayTransitionAnimation();
        _view.SetButtonGroupActive(true);
    }

    /// <summary>Without its quest or its event the card goes instead of showing something old.</summary>
    private void SetCardToGoal(string goalId)
    {
        questSnapshot = questSnapshotManager.GetSnapshotForGoalId(goalId, true);
        eventConfig = hubFeatureConfig.FindSequentialEventConfigContainingGoalId(goalId);
        if (questSnapshot == null || eventConfig == null)
        {
            _view!.Dismiss();
            return;
        }
        timedGoalData = questSnapshot.GetTimedGoalData();
        mainUi.Show(_view!, questSnapshot, eventConfig);
        buttons.ShowQuest(questSnapshot, _view!, this, questSnapshot.goalId == eventConfig.GetFinalGoalId());
        UpdateTimerText();
    }

    private IEnumerator GoToNextGoal()
    {
        yield return 0.25f;
        if (!_destroyed)
            SetCardToGoal(eventConfig!.GetNextGoalId(questSnapshot!.goalId));
    }
}
