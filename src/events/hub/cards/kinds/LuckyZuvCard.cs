public interface ILuckyZuvCardView : INonGoalCardView;

public class LuckyZuvCardView : NonGoalCardView, ILuckyZuvCardView;

/// <summary>The treasure hunter pays twice for a while.</summary>
public sealed class LuckyZuvCardController(IZuvsTreasure zuvsTreasure, IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp, LuckyZuvCardButtonController buttonController)
    : NonGoalEventCardController<ILuckyZuvCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, analytics,
        gameStateMachine, allText, timerTextUtils, lorvaneApp, buttonController)
{
    public override string AnalyticId => "lucky_zuv";

    protected override void SetEndDate() => endDate = zuvsTreasure.DoesZuvDoubleRewardHaveEndDate() ? zuvsTreasure.GetZuvDoubleRewardEndDate() : null;

    protected override string GetCardImageUrl() => "";
}

public sealed class LuckyZuvCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, IEventHubProgressController progressScreen,
    IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide, IEventHubFeatureConfig eventHubFeatureConfig,
    IEventHubMainController mainScreen, IZuvsTreasure zuvsTreasure, IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<ILuckyZuvCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && zuvsTreasure.IsZuvDoubleRewardEligible(null);

    protected override void OnGoButtonClicked()
    {
        base.OnGoButtonClicked();
        GoToNextEventLevel(zuvsTreasure.GetNextLevelToZuv() ?? lorvaneApp.GetLatestAvailableTrackAndLevel(), "", null);
    }

    protected override void OnCollectClicked()
    {
    }
}
