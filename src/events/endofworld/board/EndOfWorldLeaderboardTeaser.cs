using System.Globalization;

/// <summary>What counts on the season's board, and how many levels are still between it and the player.</summary>
public class EndOfWorldLeaderboardTeaserInfoView : Component
{
    private const string LEVEL_TEXT_PLURAL_KEY = "eoc_lb_teaser_levels";
    private const string LEVEL_TEXT_SINGULAR_KEY = "eoc_lb_teaser_levels_singular";

    public Image? GoalImage;
    public Label? TitleSubTypeText;
    public Label? LevelsToGoText;

    public void Init()
    {
        var manager = Services.Of<IEndOfWorldLeaderboardManager>();
        var left = Services.Of<IEndOfWorldManager>().GetLevelsToEndOfWorld();
        GenericLeaderboardVisualsDB.Inst?.GetEndOfWorldVisualConfig(
            manager.GetGenericLeaderboardData()?.GoalConfig.progressType ?? EndOfWorldLeaderboardManager.UnknownProgress)?.ShowOn(GoalImage);
        TitleSubTypeText?.Text = Text.Inst.TranslateIfContains(manager.GetEndOfWorldLeaderboardConfig()?.SubTypeTextKey ?? "");
        LevelsToGoText?.Text = string.Format(Text.Inst.TranslateIfContains(left == 1 ? LEVEL_TEXT_SINGULAR_KEY : LEVEL_TEXT_PLURAL_KEY),
            left.ToString(CultureInfo.CurrentCulture));
    }
}

public interface IEndOfWorldLeaderboardTeaserCardView : INonGoalCardView
{
    void InitTeaserInfo();
}

public class EndOfWorldLeaderboardTeaserCardView : NonGoalCardView, IEndOfWorldLeaderboardTeaserCardView
{
    public EndOfWorldLeaderboardTeaserInfoView? TeaserInfoView;

    public void InitTeaserInfo() => TeaserInfoView!.Init();
}

/// <summary>Tells in the harbour of the board that waits behind the last island.</summary>
public sealed class EndOfWorldLeaderboardTeaserCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    EndOfWorldLeaderboardTeaserCardButtonController buttons, IEndOfWorldManager endOfWorldManager, IEndOfWorldLeaderboardManager leaderboardManager)
    : NonGoalEventCardController<IEndOfWorldLeaderboardTeaserCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils,
        analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp, buttons)
{
    public override string AnalyticId => "eow_leaderboard_teaser";

    protected override void SetEndDate() => endDate = endOfWorldManager.GetCurrentSeason(false)?.EndTime;

    protected override string GetCardImageUrl() => leaderboardManager.GetEndOfWorldLeaderboardConfig()?.TeaserEventCardUrl ?? "";

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        _view!.InitTeaserInfo();
    }
}

public sealed class EndOfWorldLeaderboardTeaserCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen, IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<IEndOfWorldLeaderboardTeaserCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger,
        progressionRide, eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    protected override void OnGoButtonClicked() => GoToLatestLevel();

    protected override void OnCollectClicked()
    {
    }
}
