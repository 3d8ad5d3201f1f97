public interface ISeasonalEventHudButtonAlternateView : ISeasonalEventHudButtonViewBase;

/// <summary>The small button, beside that of the event hub.</summary>
public class SeasonalEventHudButtonAlternateView : SeasonalEventHudButtonViewBase, ISeasonalEventHudButtonAlternateView
{
    protected override void RegisterController() => Services.Of<ISeasonalEventHudButtonAlternateController>().RegisterView(this);
}

public interface ISeasonalEventHudButtonAlternateController
{
    void RegisterView(ISeasonalEventHudButtonAlternateView view);

    bool CanTriggerGotoButtonActionForDipsAnnouncement();

    void ProcessGotoButtonActionForDipsAnnouncement();
}

public sealed class SeasonalEventHudButtonAlternateController(ISeasonalEventConfig config, IHUDButtonEventManager hudEventManager,
    ISeasonalEventAnalytics analytics, IEventHubFeatureConfig eventHubConfig, ISeasonalEventStatusModel statusModel, IGenericDialogManager genericDialog,
    ISeasonalEventProgress progress)
    : SeasonalEventHudButtonControllerBase<ISeasonalEventHudButtonAlternateView>(config, hudEventManager, progress, analytics),
    ISeasonalEventHudButtonAlternateController
{
    public const string ACCESS_ERROR_MESSAGE = "seasonal_event_model_not_ready";
    public const string ACCESS_ERROR_TITLE = "seasonal_event_claim_error_title";

    public static bool ShouldCheckModelBeforeOpeningUI = true;

    protected override string Size => "small";

    protected override bool ShouldBeActive() => HasSomethingToDo && eventHubConfig.IsEnabled();

    protected override void ButtonClicked()
    {
        if (!ShouldCheckModelBeforeOpeningUI || statusModel.HasBeenUpdated)
            base.ButtonClicked();
        else
            genericDialog.Alert(ACCESS_ERROR_TITLE, ACCESS_ERROR_MESSAGE);
    }

    /// <summary>The next event may look otherwise.</summary>
    protected override void OnTick()
    {
        if (_currentlyShownEvent?.IsActive() != false || HasSomethingToDo)
            return;
        SeasonalEventMainView.UnloadCurrentPrefabInstance();
        _currentlyShownEvent = null;
    }
}
