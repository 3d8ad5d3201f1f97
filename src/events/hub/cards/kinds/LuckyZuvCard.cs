public interface ILuckyZuvCardView : INonGoalCardView
{
    void UpdateImageFromLiveOps();
}

public class LuckyZuvCardView : NonGoalCardView, ILuckyZuvCardView
{
    /// <summary>Lies over what the template shows, once the live configuration names a picture.</summary>
    public UrlToUIImage? cardImage;
    public CanvasGroup? cardImageGroup;

    public void UpdateImageFromLiveOps()
    {
        if (ZuvsTreasureConfig.Inst?.cardImageUrl is not { Length: > 0 } address || cardImage.OrNull() is not { } image || image.url == address)
            return;
        cardImageGroup!.Alpha = 0;
        image.url = address;
        image.onDoneDownloading += Reveal;
        image.DownloadImage();

        void Reveal()
        {
            image.onDoneDownloading -= Reveal;
            cardImageGroup.OrNull()?.Alpha = 1;
        }
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        UpdateImageFromLiveOps();
    }
}

/// <summary>The treasure hunter pays twice for a while.</summary>
public sealed class LuckyZuvCardController(IZuvsTreasure zuvsTreasure, IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp, LuckyZuvCardButtonController buttonController,
    IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardController<ILuckyZuvCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, analytics,
        gameStateMachine, allText, timerTextUtils, lorvaneApp, buttonController)
{
    public override string AnalyticId => "lucky_zuv";

    protected override void SetEndDate() => endDate = zuvsTreasure.DoesZuvDoubleRewardHaveEndDate() ? zuvsTreasure.GetZuvDoubleRewardEndDate() : null;

    protected override string GetCardImageUrl() => "";

    /// <summary>Where the treasure lies on a level that isn't there yet, another picture explains it.</summary>
    protected override void UpdateCardImage()
    {
        if (zuvsTreasure.IsZuvOnUnreleasedLevel() && !endOfWorldManager.CanAccessEndOfWorld())
            _view?.UpdateImageFromLiveOps();
    }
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
