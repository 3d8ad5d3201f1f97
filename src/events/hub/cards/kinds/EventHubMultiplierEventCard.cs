public interface IEventHubMultiplierEventCardView : INonGoalCardView
{
    void SetBannerText(string text);

    void SetEventType(MultiplierEventType eventType);
}

public class EventHubMultiplierEventCardView : NonGoalCardView, IEventHubMultiplierEventCardView
{
    /// <summary>What one gets, and where.</summary>
    public Label? bannerText;
    public Label? title;
    public GameObject? coins;
    public GameObject? clubPoints;

    public void SetBannerText(string text) => bannerText.OrNull()?.Text = text;

    public void SetEventType(MultiplierEventType eventType)
    {
        title!.Text = Text.Inst.TranslateIfContains($"multiplierEvent_{eventType}_title");
        coins!.SetActive(eventType == MultiplierEventType.COINS);
        clubPoints!.SetActive(eventType == MultiplierEventType.CLUB_POINTS);
    }
}

/// <summary>Levels pay more for a while: new ones, or behind the last island one drawn by lot.</summary>
public sealed class EventHubMultiplierEventCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    EventHubMultiplierEventCardButtonController buttons, IMultiplierEventConfig multiplier)
    : NonGoalEventCardController<IEventHubMultiplierEventCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils,
        analytics, gameStateMachine, allText, timerTextUtils, lorvaneApp, buttons)
{
    public override string AnalyticId => $"MultiplierEvent_{multiplier.GetEventType()}_{FaceOf(CanWinNewLevels)}";

    public static string FaceOf(bool canWinNewLevels) => canWinNewLevels ? "default" : "endOfWorld";

    protected override void SetEndDate() => endDate = multiplier.HasEndDate() ? multiplier.GetEndDate() : null;

    protected override string GetCardImageUrl() => CanWinNewLevels ? multiplier.GetImageUrlDefault() : multiplier.GetImageUrlEndOfWorld();

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        _view!.SetEventType(multiplier.GetEventType());
        _view.SetBannerText(CanWinNewLevels ? allText.TranslateIfContains($"multiplierEvent_{multiplier.GetEventType()}_new_levels", [])
            : allText.TranslateIfContains($"multiplierEvent_{multiplier.GetEventType()}_banner", [buttons.GetBannerCTAText()]));
    }

    /// <summary>The player himself sends it away.</summary>
    protected override bool ShouldDismissExpiredCard() => false;
}

public sealed class EventHubMultiplierEventCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine, ITextWrapper text,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IMultiplierEventConfig multiplier,
    IClubsCachedDataCenter clubs, IClubHudButtonController clubButton, IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<IEventHubMultiplierEventCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger,
        progressionRide, eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    private bool CanWinNewLevels => cardController?.CanWinNewLevels != false;

    public string GetBannerCTAText() => text.GetText(gameStateMachine.GetState() switch
    {
        GameStateMachine.State.EventHubMain => "event_center_card_button_tap_go",
        GameStateMachine.State.EventHubProgressScreen when progressionRide.IsCurrentRide(multiplier.ProgressionRideId) => "event_center_card_button_tap_continue",
        _ => "visit_event_center",
    });

    protected override string GetInfoText() => text.TranslateIfContains(
        $"multiplierEvent_{multiplier.GetEventType()}_info_{EventHubMultiplierEventCardController.FaceOf(CanWinNewLevels)}", []);

    protected override bool ShouldShowInfoButton() => true;

    protected override bool ShouldShowGoButton() => base.ShouldShowGoButton() && cardController?.IsExpired == false;

    protected override bool ShouldShowDismissButton() => cardController?.IsExpired == true;

    protected override void OnDismissClicked()
    {
        base.OnDismissClicked();
        view.Dismiss();
    }

    protected override void OnGoButtonClicked()
    {
        if (multiplier.IsClubEvent() && !clubs.IsInClub())
        {
            mainScreen.ExitScreen(HubExits.ToClub);
            clubButton.OnClicked();
        }
        else if (CanWinNewLevels)
        {
            GoToNextEventLevel(lorvaneApp.GetFirstUnbeatenTrackAndLevel(), "", null);
        }
        else
        {
            var next = multiplier.GetNextTrackAndLevel()!;
            multiplier.StartRide();
            GoToNextEventLevel(next, "", null);
        }
        eventHubAnalytics.SendUiCardGoButtonClickedAnalytic(gameStateMachine.GetState(), AnalyticId);
    }

    protected override void OnCollectClicked() =>
        HOKU.Error("MultiplierEvent does not have any rewards, but OnCollectClicked was called!", HOKU.Topic.EVENT_HUB);
}
