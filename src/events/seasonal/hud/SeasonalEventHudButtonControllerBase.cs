/// <summary>What both buttons of the event have in common. One of them shows while an event runs.</summary>
public abstract class SeasonalEventHudButtonControllerBase<T>(ISeasonalEventConfig config, IHUDButtonEventManager hudEventManager,
    ISeasonalEventProgress progress, ISeasonalEventAnalytics analytics) : HudButtonController<T>(hudEventManager) where T : class, ISeasonalEventHudButtonViewBase
{
    protected readonly ISeasonalEventConfig _config = config;
    protected ISeasonalEventCalendaryEntryConfig? _currentlyShownEvent;

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.SeasonalEventAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.SeasonalEventMustHide;

    protected override string HudButtonKey => "SeasonalEvent";

    /// <summary>For the reports.</summary>
    protected abstract string Size { get; }

    public bool CanTriggerGotoButtonActionForDipsAnnouncement() => _view != null;

    public void ProcessGotoButtonActionForDipsAnnouncement() => ButtonClicked();

    protected abstract void OnTick();

    protected virtual void ButtonClicked()
    {
        analytics.SendHudClickedEvent(Size, _config.GetActiveEventId());
        progress.SyncStatusModelFromServerOnEventMismatch(_config.GetActiveEventId());
        _view.LoadSeasonalEventMainAfterProgressUpdated();
    }

    protected override void ViewRegistered()
    {
        _view.ViewClicked += ButtonClicked;
        _view.ViewTicked += OnTick;
    }

    protected override void ViewDestroyed()
    {
        _view.ViewClicked -= ButtonClicked;
        _view.ViewTicked -= OnTick;
    }

    protected override void ButtonAboutToShow()
    {
        base.ButtonAboutToShow();
        progress.SyncStatusModelFromServerOnEventMismatch(_config.GetActiveEventId());
        progress.ResetProgressForNewEvent();
        _currentlyShownEvent = _config.GetActiveEvent();
    }
}
