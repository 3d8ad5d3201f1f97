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
    : QuestCardController<ISequentialEventCardView>(announcementCollection, questSnapshotManager, eventHubMessenger, hubFeatureConfig, goalSyncNamespace,
        dipsCfg, ticker, timeUtils, analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp), ISequentialEventCardController
{
    private ISequentialEventHubConfig? eventConfig;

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
        if (hubFeatureConfig.GetIntroEventConfig().IsIntroEvent(config.QuestId))
            _view!.HideTimer();
        SetCardToGoal(config.QuestId);
    }

    protected override void UpdateButtons() => buttons.Update();

    protected override void OnCenteringChanged(bool isCentered)
    {
        base.OnCenteringChanged(isCentered);
        if (isCentered)
            GiveUpIfMissed();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        buttons.ViewDestroyed();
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
