/// <summary>The sanctuary: its map with all habitats, and the rescue of new animals.</summary>
[CanUnloadPrefabInstance]
public class AnimalSanctuaryMainView : AwaitedScreenView, IAnimalSanctuaryMainView
{
    /// <summary>
    /// Equals the class name; nothing in this class reads it.
    /// </summary>
    public const string SCREEN_KEY = "AnimalSanctuaryMainView";

    /// <summary>Seconds in which one music gives way to the other.</summary>
    private const float MusicFade = 1.2f;

    public AnimalSanctuaryFtueGiftView? ftueGiftView;
    public AnimalSanctuaryMainHudView? mainHud;
    public BetterButton? exitBtn;
    public AnimalSanctuaryHintsView? hintsView;

    private IAnimalSanctuaryMainController? _controller;
    /// <summary>
    /// Set by the exit button and cleared at the next show, so a hide that starts any other way
    /// runs without clouds.
    /// </summary>
    private bool _showCloudTransitionOnHide;

    public AnimalSanctuaryMainHudView? MainHud => mainHud;

    protected override GameStateMachine.State GameState => GameStateMachine.State.AnimalSanctuary;

    /// <summary>
    /// Looked up anew on each access. Without such a service, both event center toggles do nothing.
    /// </summary>
    private static IEventHubHudButtonController? EventCenterButton => Locator.Inst.GetService<IEventHubHudButtonController>();

    public static void LoadAndCall(Action<AnimalSanctuaryMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<AnimalSanctuaryMainView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the exit button.</summary>
    public void OnClickClose()
    {
        _showCloudTransitionOnHide = true;
        OnExitClicked();
    }

    /// <summary>Wired to the button beside it.</summary>
    public void OnClickInfo() => _controller?.OnClickInfo();

    /// <summary>
    /// Needs ftueGiftView to be set, whereas a missing exit button or hints view is skipped.
    /// </summary>
    public void ShowIntroCelebration(IReadOnlyDictionary<string, int> gifts, Action? done) => ftueGiftView!.Show(gifts, done);

    public void ToggleExitButtonInteractable(bool isInteractable) => exitBtn.OrNull()?.Interactable = isInteractable;

    public void ToggleEventCenterButtonInteractable(bool isInteractable) => EventCenterButton?.ToggleButtonInteractable(isInteractable);

    public void ToggleEventCenterButtonVisible(bool isVisible) => EventCenterButton?.ToggleButtonVisibility(isVisible);

    public void InitHints() => hintsView.OrNull()?.Init();

    public void SetShowConfig(UIShowConfig config) => showCfg = config;

    public UIShowConfig? GetShowConfig() => showCfg;

    public void HideIslandOrEndOfWorld() => ContextSwitch.HideHome();

    /// <summary>
    /// Does nothing for a view that is already gone or that Leave turns down. The prefab instance
    /// is unloaded last, after its object has been given up for destruction.
    /// </summary>
    public void Destroy()
    {
        if (!this.Exists() || !Sole<AnimalSanctuaryMainView>.Leave(this))
            return;
        Destroy(GameObject);
        UnloadPrefabInstance();
    }

    public void PlayJukeboxMusic(string musicKey) => Jukebox.InstNoCreate?.PlayMusic(musicKey, MusicFade);

    protected override void OnCreated()
    {
        // A view whose claim is refused stops here, so it gets no controller and leaves the canvas
        // alone.
        if (!Sole<AnimalSanctuaryMainView>.Claim(this))
            return;
        base.OnCreated();
        // Until the barrier is passed _controller is null, and the show and hide hooks skip it
        // through their null checks.
        this.RunAfterBarrier(RegisterController);
        MainCanvas?.WorldCamera = Camera.Main;
        MainCanvas?.SortingLayer = "Foreground";
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Gives up the claim also when the object goes without Destroy() having been called, as
        // with its scene.
        Sole<AnimalSanctuaryMainView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        // Cleared here and not after the hide, because OnDidStartHide and OnDidFinishHide both
        // have to see the same value.
        _showCloudTransitionOnHide = false;
        base.OnDidStartShow();
        _controller?.OnShowStarted();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        RunShowFinishedCallbackOnce();
        _controller?.OnShowFinished();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        // Starts the clouds that OnDidFinishHide opens again. Both ends test the same flag, so one
        // doesn't come without the other.
        if (_showCloudTransitionOnHide)
            TransitionManager.TransitionIn(TransType.CLOUDS, 0);
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        if (_showCloudTransitionOnHide)
            TransitionManager.TransitionOut(0);
        // Told last, when the base class is through with the hide and the clouds have been asked
        // to open.
        _controller?.OnHide();
    }

    /// <summary>
    /// Keeps the controller first and registers second, so calls from the controller during
    /// RegisterView find a view that already knows it.
    /// </summary>
    private void RegisterController()
    {
        _controller = Locator.Inst.GetRequiredService<IAnimalSanctuaryMainController>();
        _controller.RegisterView(this);
    }
}
