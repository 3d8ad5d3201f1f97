/// <summary>The card of an event whose task is a quest, and whose invitation starts it.</summary>
public abstract class QuestCardController<ViewType>(IAnnouncementCfgCollection announcementCollection,
    IQuestDisplaySnapshotManager questSnapshotManager, IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig hubFeatureConfig,
    IGoalSyncNamespace goalSyncNamespace, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp)
    : HubOptInCardController<ViewType>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, allText, timerTextUtils, lorvaneApp)
    where ViewType : class, IHubOptInCardView
{
    protected readonly IGoalSyncNamespace goalSyncNamespace = goalSyncNamespace;
    protected readonly IQuestDisplaySnapshotManager questSnapshotManager = questSnapshotManager;
    protected readonly IEventHubAnalytics analytics = analytics;
    protected readonly IGameStateMachine gameStateMachine = gameStateMachine;
    protected IQuestDisplaySnapshot? questSnapshot;
    protected IGoalTimedSyncData? timedGoalData;

    private readonly AcceptedInvitation invitation = new(eventHubMessenger);

    /// <summary>The invitation's command starts the event; only the card that was pressed last waits for it.</summary>
    public override void OptInAnnouncementClicked(string campaignId)
    {
        analytics.SendUiAnnouncementCardOptInAnaltyic(gameStateMachine.GetState(), campaignId);
        invitation.WaitFor(OnActivateNewEventQuest);
    }

    protected virtual void OnActivateNewEventQuest(ActivateNewEventQuestEventData eventData)
    {
        goalSyncNamespace.ActivateSpecialEventOptInGoal(eventData.Config.QuestId);
        _view!.DestroyAnnouncement();
        _view.InitEventInProgress(eventData.Config, eventHubBaseView!, true);
        _view.PlayTransitionAnimation();
        _view.SetButtonGroupActive(true);
    }

    protected override string GetTimerText() => timerTextUtils.GetTimerText(timedGoalData);

    protected override void OnCenteringChanged(bool isCentered)
    {
        if (!isCentered)
            return;
        if (inOptInAnnouncementMode)
            analytics.SendUiAnnouncementShowAnaltyic(gameStateMachine.GetState(), campaignId);
        else if (questSnapshot != null)
            analytics.SendUiCardShowAnalytic(gameStateMachine.GetState(), questSnapshot.goalId);
    }

    /// <summary>What was not reached in time is given up as soon as the player has seen it.</summary>
    protected void GiveUpIfMissed()
    {
        if (questSnapshot is { isComplete: false } && IsExpired)
            questSnapshot.slotData?.Abandon(questSnapshot.goalId);
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        invitation.Forget();
    }
}
