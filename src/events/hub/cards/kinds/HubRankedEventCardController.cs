public interface IHubRankedEventCardController : IHubOptInCardController<IHubRankedEventCardView>
{
    void Update();
}

/// <summary>Leads the card of a race from the invitation over its qualifier to the prize.</summary>
public sealed class HubRankedEventCardController(IAnnouncementCfgCollection announcementCollection, IQuestDisplaySnapshotManager questSnapshotManager,
    IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig hubFeatureConfig, IGoalSyncNamespace goalSyncNamespace, IDIPSCfg dipsCfg,
    HubRankedEventCardButtonController buttonController, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, HubRankedEventCardRankDisplayController rankDisplay, ITextWrapper allText, ITimerTextUtils timerTextUtils,
    ILorvaneApp lorvaneApp, HubRankedEventCardQualifierController qualifier)
    : SingleQuestEventCardController<IHubRankedEventCardView>(announcementCollection, questSnapshotManager, eventHubMessenger, hubFeatureConfig,
        goalSyncNamespace, dipsCfg, ticker, timeUtils, analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp), IHubRankedEventCardController
{
    private static RankedEventLocalPlayerData Local => PlayerData.GetPlayerData().rankedEventLocalPlayerData;

    public void Update()
    {
        UpdateButtons();
        qualifier.Update();
        rankDisplay.Update();
    }

    protected override void OnActivateNewEventQuest(ActivateNewEventQuestEventData eventData)
    {
        base.OnActivateNewEventQuest(eventData);
        goalSyncNamespace.ActivateSpecialEventOptInGoal(Local.GetQualifierGoalIdForEvent(eventData.Config.QuestId));
        qualifier.Update();
        UpdateButtons();
    }

    protected override void _OnEventInProgressInited(IEventQuestHubConfig config)
    {
        rankDisplay.Init(questSnapshot!, _view!, true);
        rankDisplay.Update();
        qualifier.Init(questSnapshot!, _view!, (IRankedEventQuestHubConfig)config);
        qualifier.Update();
    }

    /// <summary>The others went on while he was away, and what he collects is for the last place.</summary>
    protected override void EventExpired()
    {
        EnterAtLast();
        base.EventExpired();
        rankDisplay.AskForFinalPlace();
    }

    /// <summary>Who had won his way in raced along, whether he said that he was ready or not.</summary>
    private void EnterAtLast()
    {
        if (questSnapshot is not { } quest || !Local.DidCompleteQualifierGoal(quest.goalId) || !Local.NeedsToQualifyForMainGoal(quest.goalId))
            return;
        Local.GetQualifierGoalSyncData(quest.goalId)!.Deactivate();
        qualifier.Update();
        rankDisplay.Update();
    }

    protected override void UpdateVisualsOnView(IEventQuestHubConfig config)
    {
    }

    protected override void UpdateButtons() => buttonController.Update();

    protected override void InitAndUpdateButtonController()
    {
        buttonController.Init(questSnapshot, _view!, this);
        buttonController.Update();
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        buttonController.ViewDestroyed();
        rankDisplay.ViewDestroyed();
    }

    /// <summary>Who never qualified has nothing to wait for once he has seen that it is over.</summary>
    protected override void OnCenteringChanged(bool isCentered)
    {
        base.OnCenteringChanged(isCentered);
        if (!isCentered || questSnapshot == null || !IsExpired || !Local.NeedsToQualifyForMainGoal(questSnapshot.goalId)
            || Local.DidCompleteQualifierGoal(questSnapshot.goalId))
            return;
        var qualifierQuest = qualifier.GetQualifierGoalSnapshot();
        questSnapshot.slotData?.Abandon(questSnapshot.goalId);
        qualifierQuest?.slotData?.Abandon(qualifierQuest.goalId);
    }
}
