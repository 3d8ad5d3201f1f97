public abstract class SingleQuestEventCardController<ViewType>(IAnnouncementCfgCollection announcementCollection,
    IQuestDisplaySnapshotManager questSnapshotManager, IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig hubFeatureConfig,
    IGoalSyncNamespace goalSyncNamespace, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp)
    : QuestCardController<ViewType>(announcementCollection, questSnapshotManager, eventHubMessenger, hubFeatureConfig, goalSyncNamespace, dipsCfg, ticker,
        timeUtils, analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp)
    where ViewType : class, IHubOptInCardView
{
    protected abstract void UpdateVisualsOnView(IEventQuestHubConfig config);

    protected abstract void InitAndUpdateButtonController();

    protected abstract void _OnEventInProgressInited(IEventQuestHubConfig config);

    protected override void OnEventInProgressInited(IEventQuestHubConfig config, IEventHubBaseView baseView)
    {
        base.OnEventInProgressInited(config, baseView);
        questSnapshot = questSnapshotManager.GetSnapshotForGoalId(config.QuestId, true);
        if (inOptInAnnouncementMode)
        {
            inOptInAnnouncementMode = false;
            if (questSnapshot != null)
                analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), questSnapshot.goalId);
        }
        if (questSnapshot == null)
            return;
        timedGoalData = questSnapshot.GetTimedGoalData();
        UpdateVisualsOnView(config);
        InitAndUpdateButtonController();
        _OnEventInProgressInited(config);
        UpdateTimerText();
    }
}
