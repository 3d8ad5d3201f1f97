/// <summary>What both buttons of the event have in common. One of them shows while an event runs, and then as long as there is something to collect.</summary>
public abstract class SeasonalEventHudButtonControllerBase<T>(ISeasonalEventConfig config, IHUDButtonEventManager hudEventManager,
    ISeasonalEventProgress progress, ISeasonalEventAnalytics analytics) : HudButtonController<T>(hudEventManager) where T : class, ISeasonalEventHudButtonViewBase
{
    protected ISeasonalEventCalendaryEntryConfig? _currentlyShownEvent;

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.SeasonalEventAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.SeasonalEventMustHide;

    protected override string HudButtonKey => "SeasonalEvent";

    /// <summary>For the reports.</summary>
    protected abstract string Size { get; }

    protected bool HasSomethingToDo => config.IsEventActive() || progress.HasPrizeOfPastEvent();

    private string LatestEventId => progress.LatestEvent?.Id ?? "";

    public bool CanTriggerGotoButtonActionForDipsAnnouncement() => _view != null;

    public void ProcessGotoButtonActionForDipsAnnouncement() => ButtonClicked();

    protected virtual void OnTick()
    {
    }

    protected virtual void ButtonClicked()
    {
        analytics.SendHudClickedEvent(Size, LatestEventId);
        progress.SyncStatusModelFromServerOnEventMismatch(LatestEventId);
        // It may have stood there for a prize of the last one when the next began.
        progress.ResetProgressForNewEvent();
        progress.EventCurrentlyPlaying = progress.LatestEvent;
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
        progress.SyncStatusModelFromServerOnEventMismatch(LatestEventId);
        progress.ResetProgressForNewEvent();
        _currentlyShownEvent = progress.LatestEvent;
    }
}
