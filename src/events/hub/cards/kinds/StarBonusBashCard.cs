public interface IStarBonusBashCardView : INonGoalCardView
{
    IAnimateToTarget? CreateChestEarnedFx(Vector3 position);

    Vector2 GetEarnedChestAnimationCurveControlPoint1();

    Vector2 GetEarnedChestAnimationCurveControlPoint2();

    float GetEarnedChestAnimationCurveSeconds();

    float GetDelayBeforePlayingChestJustEarnedAnim();

    List<IStarBonusBashCardChestController> InitChestViews();

    void SetChestsRemainingText(string text);

    void SetNoChestsRemainingView();
}

/// <summary>Four chests that light up one by one, for the great one at the end.</summary>
public class StarBonusBashCardView : NonGoalCardView, IStarBonusBashCardView
{
    public static readonly string ALL_CHESTS_COLLECTED_TEXT = "star_bonus_bash_chests_finish";
    public static readonly string ALL_CHESTS_REM_TEXT = "star_bonus_bash_chests_remaining";

    public StarBonusBashCardChestView[] ChestViews = [];
    public GameObject? EarnedChestTemplate;
    public Vector2 EarnedChestAnimationCurveControlPoint1;
    public Vector2 EarnedChestAnimationCurveControlPoint2;
    public float EarnedChestAnimationCurveSeconds;
    public float DelayBeforePlayingChestJustEarnedAnim;
    public GameObject ChestFxParent = null!;
    public Label ChestsRemainingText = null!;
    public Label ChestRemainingLabel = null!;

    public IAnimateToTarget? CreateChestEarnedFx(Vector3 position)
    {
        if (!EarnedChestTemplate.Exists())
            return null;
        var chest = Instantiate(EarnedChestTemplate, ChestFxParent.Transform);
        chest.Transform.Position = position;
        var flight = chest.GetComponent<AnimateToTarget>();
        flight?.SetTarget(Transform.Position);
        return flight;
    }

    public Vector2 GetEarnedChestAnimationCurveControlPoint1() => EarnedChestAnimationCurveControlPoint1;

    public Vector2 GetEarnedChestAnimationCurveControlPoint2() => EarnedChestAnimationCurveControlPoint2;

    public float GetEarnedChestAnimationCurveSeconds() => EarnedChestAnimationCurveSeconds;

    public float GetDelayBeforePlayingChestJustEarnedAnim() => DelayBeforePlayingChestJustEarnedAnim;

    public List<IStarBonusBashCardChestController> InitChestViews() => [.. ChestViews.Select(static chest => chest.Init())];

    public void SetChestsRemainingText(string text)
    {
        ChestsRemainingText.GameObject.SetActive(true);
        ChestsRemainingText.Text = text;
        ChestRemainingLabel.Text = Text.Inst.TranslateIfContains(ALL_CHESTS_REM_TEXT);
    }

    public void SetNoChestsRemainingView()
    {
        ChestsRemainingText.GameObject.SetActive(false);
        ChestRemainingLabel.Text = Text.Inst.TranslateIfContains(ALL_CHESTS_COLLECTED_TEXT);
    }
}

/// <summary>The star event: every chest of stars lights one of four, and for all four there is a great one.</summary>
public sealed class StarBonusBashCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    StarBonusBashCardButtonController buttonController, IStarRewardsSpecialEventConfig eventCfg, IStarBonusStatsSyncData stars,
    IStarBonusBashProgressScreenMessenger progressScreenMessenger)
    : NonGoalEventCardController<IStarBonusBashCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, analytics,
        gameStateMachine, allText, timerTextUtils, lorvaneApp, buttonController)
{
    private const int MostChests = 5;

    private List<IStarBonusBashCardChestController> chests = [];

    public override string AnalyticId => "star_bonus";

    private int ChestCount => stars.BashEventSyncData.ChestCount;

    public override void Refresh()
    {
        base.Refresh();
        for (var i = 0; i < chests.Count; i++)
            if (i < ChestCount)
                chests[i].TurnChestOn();
            else
                chests[i].TurnChestOff();
        UpdateRemainingText();
    }

    protected override void SetEndDate() => endDate = eventCfg.HasEventEndDate() ? eventCfg.GetEventEndDate() : null;

    protected override string GetCardImageUrl() => eventCfg.GetEventCenterCardUrl(StarBonusBashEventCardVersion.VERSION_2);

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        progressScreenMessenger.StarBonusRewardSequenceShowFinished += _view!.CenterOnCard;
        progressScreenMessenger.StarBonusRewardSequenceHideFinished += LetChestFly;
        chests = _view.InitChestViews();
        Refresh();
        _view.CollectButtonClicked += OnCollected;
    }

    protected override void ViewDestroyed()
    {
        base.ViewDestroyed();
        progressScreenMessenger.StarBonusRewardSequenceShowFinished -= _view!.CenterOnCard;
        progressScreenMessenger.StarBonusRewardSequenceHideFinished -= LetChestFly;
        _view.CollectButtonClicked -= OnCollected;
    }

    private void OnCollected()
    {
        stars.DataFlush();
        UpdateRemainingText();
    }

    private void UpdateRemainingText()
    {
        if (stars.BashEventSyncData.ChestsRemaining is > 0 and var left)
            _view!.SetChestsRemainingText(ToText(left));
        else
            _view!.SetNoChestsRemainingView();
    }

    private static string ToText(int number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>From the quest that earned it to its place on the sail.</summary>
    private void LetChestFly(IEventHubStarBonusQuestListItemView quest)
    {
        if (ChestCount >= MostChests || GetChestJustEarned() is not { } earned || _view!.CreateChestEarnedFx(quest.GetChestPosition) is not { } flight)
            return;
        flight.SetDestroyOnComplete();
        flight.DoNotMoveLocal();
        flight.SetDelaySeconds(_view.GetDelayBeforePlayingChestJustEarnedAnim());
        flight.SetTarget(earned.GetPosition());
        flight.AnimateBezierPathFromEndpoints(_view.GetEarnedChestAnimationCurveControlPoint1(), _view.GetEarnedChestAnimationCurveControlPoint2(),
            _view.GetEarnedChestAnimationCurveSeconds(), () =>
            {
                if (!_isViewRegistered)
                    return;
                Refresh();
                GetChestJustEarned()?.TurnFxOn();
            });
    }

    private IStarBonusBashCardChestController? GetChestJustEarned()
    {
        var chest = chests.ElementAtOrDefault(ChestCount - 1);
        if (chest == null)
            HOKU.Error("GetChestJustEarned can't animate to index ", HOKU.Topic.EVENT_HUB, ToText(ChestCount));
        return chest;
    }
}

public sealed class StarBonusBashCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen,
    IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig,
    IEventHubMainController mainScreen, IStarRewardsHudButtonController starButton, IStarBonusStatsSyncData stars, IZuvsTreasure zuvsTreasure,
    IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<IStarBonusBashCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    private bool IsReadyToCollect => stars.BashEventSyncData.CanCollectEventChest();

    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && !IsReadyToCollect;

    protected override bool ShouldShowCollectButton() => inited && IsReadyToCollect;

    protected override void OnGoButtonClicked()
    {
        if (ShouldDoEndOfWorldGoToLogic(null))
        {
            DoEndOfWorldGoToLogic();
            return;
        }
        hubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        var next = lorvaneApp.GetFirstUnbeatenTrackAndLevel();
        if (zuvsTreasure.IsZuvOnNode(next))
        {
            mainScreen.ExitScreen("zuv");
            zuvsTreasure.NavigateToZuvTreasureIsland(false, true);
        }
        else
        {
            lorvaneApp.SetLevelToBeLoaded(next.trackId, next.level, true, false, -1, false, "");
        }
    }

    protected override void OnCollectClicked() => starButton.ClaimEventReward(() => nonGoalEventCardController?.Refresh(), null, null);
}
