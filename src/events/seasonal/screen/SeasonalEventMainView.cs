using State = GameStateMachine.State;

public interface ISeasonalEventMainView : IFullScreenView
{
    event Action ViewTicked;

    event Action FindLevelClicked;

    event Action? BetupButtonClicked;

    void SetEventNameLabel(string text);

    void SetTheming(List<string>? themeIDs);

    void SetTimerLabel(string text);

    void SetParticleFxVisible(bool isVisible);

    void DisableAllButtons();

    void EnableAllButtons();

    void SetActiveBetupButton(bool isActive);

    void UnloadViewAfterHide();

    void DoNotUnloadAfterHide();
}

/// <summary>The event's screen. It stays loaded while one plays a level of the event, and goes when one leaves it.</summary>
[CanUnloadPrefabInstance]
public class SeasonalEventMainView : FullScreenView, ISeasonalEventMainView
{
    public const string TUTORIAL = "SEASONAL_EVENTS";

    private static bool shouldUnloadOnDidFinishHide;

    public SeasonalEventMainButtonView? ButtonView;
    public BetterButton? BetupButton;
    public BetterButton? ExitButton;
    public BetterButton? GoButton;
    public BetterButton? CollectButton;
    public BetterButton? InfoButton;
    public Label? TimerLabel;
    public Label? EventNameLabel;
    public GameObject[] ParticleFxGroups = [];

    public event Action ViewTicked = static () => { };

    public event Action FindLevelClicked = static () => { };

    public event Action? BetupButtonClicked;

    public static SeasonalEventMainView? Inst => Sole<SeasonalEventMainView>.Inst;

    public static PrefabInstance? CurrentPrefabInstance { get; private set; }

    protected override State GameState => State.SeasonalEvent;

    protected override DIPSTriggerType OnShowDipsTrigger => DIPSTriggerType.SEASONAL_EVENT_UI_OPEN;

    protected override DIPSTriggerType OnHideDipsTrigger => DIPSTriggerType.SEASONAL_EVENT_UI_CLOSE;

    protected override bool IgnoreDipsCooldownOnShow => true;

    protected override bool ShouldTriggerShowDips => !Services.Of<IFtueDataMgr>().ShouldShow(TUTORIAL);

    private BetterButton?[] Buttons => [ExitButton, GoButton, CollectButton, InfoButton, BetupButton];

    public static void LoadAndCall(PrefabInstance template, Action<SeasonalEventMainView> action, bool callOnFailure, bool activityIndicator)
    {
        CurrentPrefabInstance = template;
        PrefabInstance.InstantiatePrefabInstance(
            template, typeof(SeasonalEventMainView), static () => Inst.Exists(), () => action(Inst!), callOnFailure, activityIndicator);
    }

    /// <summary>At once, or as soon as it is hidden.</summary>
    public static void UnloadCurrentPrefabInstance()
    {
        if (!CurrentPrefabInstance.Exists() || Inst is not { } view)
            return;
        if (view.IsShowing())
        {
            shouldUnloadOnDidFinishHide = true;
            return;
        }
        view.UnloadPrefabInstance();
        CurrentPrefabInstance = null;
    }

    public void SetEventNameLabel(string text) => EventNameLabel.OrNull()?.Text = text;

    public void SetTheming(List<string>? themeIDs) => SetThemeFromList(themeIDs);

    public void SetTimerLabel(string text) => TimerLabel.OrNull()?.Text = text;

    public void SetParticleFxVisible(bool isVisible)
    {
        foreach (var group in ParticleFxGroups)
            group.OrNull()?.SetActive(isVisible);
    }

    public void DisableAllButtons()
    {
        PauseBackButton();
        foreach (var button in Buttons)
            button.OrNull()?.DisableButton();
    }

    public void EnableAllButtons()
    {
        ResumeBackButton();
        foreach (var button in Buttons)
            button.OrNull()?.EnableButton();
    }

    public void SetActiveBetupButton(bool isActive) => BetupButton.OrNull()?.GameObject.SetActive(isActive);

    public void UnloadViewAfterHide() => UnloadCurrentPrefabInstance();

    public void DoNotUnloadAfterHide() => shouldUnloadOnDidFinishHide = false;

    /// <summary>Wired to the button.</summary>
    public void OnClickBetupButton() => BetupButtonClicked?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<SeasonalEventMainView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        MainCanvas?.SortingLayer = "SeasonalEventMain";
        Services.Of<ISeasonalEventMainController>().RegisterView(this);
        ButtonView.OrNull()?.FindLevelClicked += TellFindLevelClicked;
    }

    protected override void OnDestroyed()
    {
        ButtonView?.FindLevelClicked -= TellFindLevelClicked;
        Sole<SeasonalEventMainView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnStep()
    {
        if (IsShowing())
            ViewTicked();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        if (!shouldUnloadOnDidFinishHide)
            return;
        shouldUnloadOnDidFinishHide = false;
        UnloadCurrentPrefabInstance();
    }

    private void TellFindLevelClicked() => FindLevelClicked();
}
