public interface ISeasonalEventHudButtonView : ISeasonalEventHudButtonViewBase;

/// <summary>The large button, where there is no event hub.</summary>
public class SeasonalEventHudButtonView : SeasonalEventHudButtonViewBase, ISeasonalEventHudButtonView
{
    protected override void RegisterController() => Services.Of<ISeasonalEventHudButtonController>().RegisterView(this);
}

public interface ISeasonalEventHudButtonController
{
    void RegisterView(ISeasonalEventHudButtonView view);

    void ProcessGotoButtonActionForDipsAnnouncement();

    bool CanTriggerGotoButtonActionForDipsAnnouncement();
}

public sealed class SeasonalEventHudButtonController(ISeasonalEventConfig config, IHUDButtonEventManager hudEventManager, ISeasonalEventProgress progress,
    ISeasonalEventAnalytics analytics, IEventHubFeatureConfig eventHubConfig)
    : SeasonalEventHudButtonControllerBase<ISeasonalEventHudButtonView>(config, hudEventManager, progress, analytics), ISeasonalEventHudButtonController
{
    protected override string Size => "large";

    protected override bool ShouldBeActive() => HasSomethingToDo && !eventHubConfig.IsEnabled();
}
