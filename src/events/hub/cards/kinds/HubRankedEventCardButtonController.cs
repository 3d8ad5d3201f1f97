public sealed class HubRankedEventCardButtonController(ILorvaneApp lorvaneApp, RankedEventAnalytics analytics, RankedEventClaimRewardFromHub rewardClaimer,
    IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger,
    IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen,
    IEndOfWorldManager endOfWorldManager)
    : HubCardButtonControllerBase<IHubRankedEventCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, zuvsTreasure, mainScreen, endOfWorldManager)
{
    private const string Origin = "event_hub";

    private static RankedEventLocalPlayerData Local => PlayerData.GetPlayerData().rankedEventLocalPlayerData;

    private bool NeedsToQualify => snapshot != null && Local.NeedsToQualifyForMainGoal(snapshot.goalId);

    private bool HasQualified => snapshot != null && Local.DidCompleteQualifierGoal(snapshot.goalId);

    private bool IsOpen => snapshot is { isComplete: false } && !IsQuestExpired();

    private bool ShouldShowQualifierCompleteButton => NeedsToQualify && HasQualified && !IsQuestExpired();

    public override void Update()
    {
        if (!inited)
            return;
        view.SetQualifierCompleteButtonActive(ShouldShowQualifierCompleteButton);
        view.SetLeaderboardButtonActive(!NeedsToQualify);
        UpdateSharedButtons();
    }

    protected override bool ShouldShowGoButton() => IsOpen && !ShouldShowQualifierCompleteButton && IsOnEventHubMain;

    protected override bool ShouldShowContinueButton() => IsOpen && !NeedsToQualify && IsOnProgressScreen;

    protected override bool ShouldShowCollectButton() => IsQuestExpired() && HasQualified && snapshot!.current > 0;

    protected override void OnInit()
    {
        view.QualifierCompleteClicked += OnQualifierComplete;
        view.ViewLeaderboardClicked += OnViewLeaderboard;
    }

    protected override void OnViewDestroyed()
    {
        view.QualifierCompleteClicked -= OnQualifierComplete;
        view.ViewLeaderboardClicked -= OnViewLeaderboard;
    }

    protected override void OnCollectClicked()
    {
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        rewardClaimer.TryToCollect(view, snapshot!);
    }

    private void OnQualifierComplete()
    {
        if (!NeedsToQualify)
            return;
        Local.GetQualifierGoalSyncData(snapshot!.goalId)!.Deactivate();
        analytics.SendQualifierCompleteEvent(snapshot.goalId);
        view.PlayTransitionAnimation();
        ((IHubRankedEventCardController)cardController!).Update();
    }

    private void OnViewLeaderboard()
    {
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        analytics.SendLeaderboardOpenedEvent(Origin);
        view.OpenLeaderboard(snapshot!.goalId);
    }
}
