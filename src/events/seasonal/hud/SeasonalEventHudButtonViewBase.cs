using System.Collections;

public interface ISeasonalEventHudButtonViewBase : IHudButtonView
{
    event Action ViewClicked;

    /// <summary>Several times a minute.</summary>
    event Action ViewTicked;

    void LoadSeasonalEventMainAfterProgressUpdated();
}

/// <summary>The way to the event's screen, which opens once the server has told what the player has claimed.</summary>
public abstract class SeasonalEventHudButtonViewBase : HudButtonView
{
    private const float TickInterval = 0.5f;

    public BetterButton? HudButton;

    /// <summary>How long the event still lasts.</summary>
    [OptionalReference]
    public Label? TimeLabel;

    private readonly ActivityIndicatorHelper _activityIndicator = new();
    private IServiceDiscovery serviceLocator = null!;
    private ISeasonalEventConfig? eventCfg;
    private ISeasonalEventStatusModel? statusModel;
    private ISeasonalEventMainViewSpawner? mainViewSpawner;
    private float timeSinceLastTick;

    public event Action ViewClicked = static () => { };

    public event Action ViewTicked = static () => { };

    public void LoadSeasonalEventMainAfterProgressUpdated() => UpdateMgr.Inst.StartSequence(GameObject, DoLoadSeasonalEventMainAfterProgressUpdated());

    /// <summary>Wired to the button.</summary>
    public void OnClick() => ViewClicked();

    public override void Show()
    {
        SetThemeFromList(eventCfg?.GetCurrentThemeIDs());
        base.Show();
        SetClickable(true);
    }

    public override void Hide()
    {
        base.Hide();
        SetClickable(false);
    }

    protected override void OnCreated()
    {
        serviceLocator = Locator.Inst;
        base.OnCreated();
        this.RunAfterBarrier(() =>
        {
            serviceLocator.BuildAndAddDependency<ISeasonalEventConfig>(KeepConfig);
            serviceLocator.BuildAndAddDependency<ISeasonalEventStatusModel>(KeepStatus);
            serviceLocator.AddDependency<ISeasonalEventMainViewSpawner>(KeepSpawner);
        });
    }

    protected override void OnDestroyed()
    {
        serviceLocator.RemoveDependency<ISeasonalEventConfig>(KeepConfig);
        serviceLocator.RemoveDependency<ISeasonalEventStatusModel>(KeepStatus);
        serviceLocator.RemoveDependency<ISeasonalEventMainViewSpawner>(KeepSpawner);
        base.OnDestroyed();
    }

    protected override void OnStep()
    {
        timeSinceLastTick += Clock.Delta;
        if (timeSinceLastTick < TickInterval)
            return;
        timeSinceLastTick = 0;
        TimeLabel.OrNull()?.Text = TimeUtils.ForPennant(
            eventCfg?.GetActiveEvent() is { } active ? Services.Of<ITimeUtils>().GetTimeString(active.GetTimeRemaining()) : ITimerTextUtils.Expired);
        ViewTicked();
    }

    private void SetClickable(bool isClickable) => HudButton.OrNull()?.Interactable = isClickable;

    private void KeepConfig(ISeasonalEventConfig service, bool isAdded) => eventCfg = isAdded ? service : null;

    private void KeepStatus(ISeasonalEventStatusModel service, bool isAdded) => statusModel = isAdded ? service : null;

    private void KeepSpawner(ISeasonalEventMainViewSpawner service, bool isAdded) => mainViewSpawner = isAdded ? service : null;

    private IEnumerator DoLoadSeasonalEventMainAfterProgressUpdated()
    {
        if (statusModel?.IsUpdating == true)
            _activityIndicator.ShowIndicator();
        while (statusModel?.IsUpdating == true)
            yield return null;
        _activityIndicator.HideIndicator();
        if (statusModel?.FinishedInFailure == true)
        {
            Services.Of<IGenericDialogManager>().Alert("error", "error_sync_msg");
            HOKU.Error("SE status model finished in failure?", HOKU.Topic.SEASONAL_EVENT);
            // The next click finds the answer.
            Services.Of<ISeasonalEventProgress>().SyncStatusModelFromServer();
        }
        else
            mainViewSpawner?.ShowMainView(eventCfg?.GetCurrentThemeIDs());
    }
}
