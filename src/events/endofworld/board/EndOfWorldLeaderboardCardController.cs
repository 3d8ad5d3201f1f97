using System.Globalization;

/// <summary>Its buttons wait until the server has told the player's place. A card whose season is over stays until the player has his reward.</summary>
public sealed class EndOfWorldLeaderboardCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    EndOfWorldLeaderboardCardButtonController buttons, IEndOfWorldLeaderboardManager leaderboardManager, IAddScoreToGenericLeaderboard addScore,
    IGetGenericLeaderboardPlayerRank getPlayerRank)
    : NonGoalEventCardController<IEndOfWorldLeaderboardCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils,
        analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp, buttons)
{
    private bool wasViewDestroyed;
    private bool didFinishGetRankCall;

    public override string AnalyticId => "eow_leaderboard";

    public override bool CanUpdateButtons() => didFinishGetRankCall;

    protected override void SetEndDate() => endDate = leaderboardManager.GetEndDate();

    protected override string GetCardImageUrl() => leaderboardManager.GetEndOfWorldLeaderboardConfig()?.EventCardUrl ?? "";

    protected override bool ShouldDismissExpiredCard() => false;

    protected override void OnInited(IEventHubBaseView baseView)
    {
        base.OnInited(baseView);
        var goal = leaderboardManager.GetGenericLeaderboardData()?.GoalConfig;
        _view!.SetTitleSubTypeText(allText.TranslateIfContains(leaderboardManager.GetEndOfWorldLeaderboardConfig()?.SubTypeTextKey ?? "", []));
        _view.SetGoalDescText(allText.TranslateIfContains(goal?.descKey ?? "???", []));
        _view.SetTitleBookendImages(goal?.progressType ?? EndOfWorldLeaderboardManager.UnknownProgress);
        _view.SetNetworkAlertVisibility(addScore.GetPreviousNetworkCallStatus() is PreviousNetworkCallStatus.WaitingForResponse or PreviousNetworkCallStatus.Failed);
        _view.SetRankBubbleVisibility(false);
        buttonController.TurnOffAllButtons();
        if (leaderboardManager.GetBoard() is { } board)
            getPlayerRank.GetRank(board, ShowRank);
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        wasViewDestroyed = true;
    }

    private void ShowRank(LorvaneGame.Network.lorvane.leaderboards.player_rank.GetResponse? reply)
    {
        if (wasViewDestroyed)
            return;
        didFinishGetRankCall = true;
        _view!.SetRankBubbleVisibility(reply is { score: > 0 });
        if (reply == null)
            return;
        _view.SetRankText(reply.rank.ToString(CultureInfo.CurrentCulture));
        buttons.SetScore(reply.score);
        UpdateButtons();
    }
}

public sealed class EndOfWorldLeaderboardCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen,
    IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig,
    IEventHubMainController mainScreen, IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager, IEndOfWorldLeaderboardManager leaderboardManager,
    IGenericLeaderboardAnalytics analytics, IClaimEndOfWorldLeaderboardRewardFromEventCard rewardClaimer)
    : NonGoalEventCardButtonController<IEndOfWorldLeaderboardCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger,
        progressionRide, eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    /// <summary>-1 until the server has answered.</summary>
    private int score = -1;

    private bool IsOver => cardController?.IsExpired == true;

    public void SetScore(int newScore) => score = newScore;

    public override void Update()
    {
        if (score < 0)
            return;
        base.Update();
        view.SetOpenLeaderboardButtonVisibility(score > 0);
    }

    protected override void OnInit()
    {
        view.SetOpenLeaderboardButtonVisibility(score > 0);
        view.ViewLeaderboardClicked += OnViewLeaderboardClicked;
    }

    protected override void OnViewDestroyed() => view.ViewLeaderboardClicked -= OnViewLeaderboardClicked;

    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && !IsOver;

    protected override bool ShouldShowCollectButton() => IsOver && score > 0;

    protected override bool ShouldShowDismissButton() => IsOver && score == 0;

    protected override void OnGoButtonClicked()
    {
        base.OnGoButtonClicked();
        DoEndOfWorldGoToLogic();
    }

    protected override void OnDismissClicked()
    {
        base.OnDismissClicked();
        view.Dismiss();
        rewardClaimer.Abandon();
    }

    protected override void OnCollectClicked()
    {
        base.OnCollectClicked();
        rewardClaimer.TryToCollect(view);
    }

    private void OnViewLeaderboardClicked()
    {
        if (leaderboardManager.GetBoard() is not { } board)
            return;
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        analytics.Send("lb_opened", board, GenericLeaderboardFacts.Time, source: GenericLeaderboardAnalytics.OpenedFromEventCenter);
        view.OpenLeaderboard(board);
    }
}
