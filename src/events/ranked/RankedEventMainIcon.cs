using static GoalSpecialEventData;

public interface IRankedEventMainIconView : IHudButtonView
{
    event Action ViewClicked;

    /// <summary>Once, when the race is over.</summary>
    event Action EventEnded;

    void SetProgressIcon(ProgressType progressType);

    void OpenLeaderboard();
}

/// <summary>Where the event hub is off, and the card of a race with it, a button of its own leads to the standings.</summary>
public sealed class RankedEventMainIconController(IHUDButtonEventManager hudEventManager, RankedEventManager manager, GoalSyncNamespace goals,
    IEventHubFeatureConfig eventHubConfig, RankedEventAnalytics analytics) : HudButtonController<IRankedEventMainIconView>(hudEventManager)
{
    private const string ORIGIN = "hud";

    protected override string HudButtonKey => "RankedEvents";

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.RankedEventsAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.RankedEventsMustHide;

    protected override void ViewRegistered()
    {
        goals.OnSpecialEventGoalActivated += OnSpecialEventGoalActivated;
        _view.ViewClicked += IconClicked;
        _view.EventEnded += _view.HideView;
    }

    protected override void ViewDestroyed()
    {
        goals.OnSpecialEventGoalActivated -= OnSpecialEventGoalActivated;
        _view.ViewClicked -= IconClicked;
        _view.EventEnded -= _view.HideView;
    }

    protected override bool ShouldBeActive() => manager.IsRankedEventActive() && !eventHubConfig.IsEnabled();

    protected override void ButtonAboutToShow() => _view.SetProgressIcon(manager.GetActiveEventData()!.GetProgressType());

    private void OnSpecialEventGoalActivated(string goalId) => ShowOrHideBasedUponCurrentState();

    private void IconClicked()
    {
        analytics.SendLeaderboardOpenedEvent(ORIGIN);
        _view.OpenLeaderboard();
    }
}

/// <summary>What counts in the race, and how long it still lasts.</summary>
public class RankedEventMainIconView : TimedHudButtonView, IRankedEventMainIconView
{
    public Image? ProgressIcon;
    public Sprite? WinSprite;
    public Sprite? HeartSprite;
    public Sprite? AceSprite;
    public Sprite? CoinsSprite;

    private bool _eventEnded;

    public event Action EventEnded = static () => { };

    protected override TimeSpan TimeRemaining => QuestDisplaySnapshot.TimeRemainingForRankedEvent();

    public void SetProgressIcon(ProgressType progressType) => ProgressIcon!.Sprite = progressType switch
    {
        ProgressType.WIN_GAMES => WinSprite,
        ProgressType.COLLECT_HEARTS => HeartSprite,
        ProgressType.COLLECT_COINS => CoinsSprite,
        ProgressType.CLEAR_ACE => AceSprite,
        _ => null,
    };

    public void OpenLeaderboard() => RankedEventLeaderboardView.LoadAndCall(static board => board?.Show(), false, true);

    protected override void RegisterController() =>
        Services.Make<RankedEventMainIconController>(RankedEventManager.Inst, GoalSyncNamespace.Inst, new RankedEventAnalytics()).RegisterView(this);

    protected override void OnLook(bool isOver)
    {
        if (isOver && !_eventEnded)
            EventEnded();
        _eventEnded = isOver;
    }
}

public class RankedEventMainIconSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => !Services.Of<IEventHubFeatureConfig>().IsEnabled();
}
