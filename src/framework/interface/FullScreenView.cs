/*
 * Ties a feature's large screen to the game state, to the manager of full screens and to the
 * controller that closes it. On creation the view fetches its services and, after the start-up
 * barrier, asks for the manager; from its first step a coroutine waits for that manager and
 * registers the view. An exit raises ExitClicked and a DIPS trigger but hides nothing itself,
 * which is left to the subscriber. Destruction takes the view off the manager and raises
 * ViewDestroyed last.
 */
using System.Collections;

public interface IFullScreenView : IUIBaseController
{
    void TriggerExit();

    void Hide();

    void LeaveByBackButton();

    void SetGameStateFromController(GameStateMachine.State state);

    GameStateMachine.State PreviousGameState { get; }

    string ScreenKey { get; }

    event Action ViewDestroyed;

    event Action ExitClicked;
}

/// <summary>A feature's large screen. It moves the game to its own state; its controller closes it and handles the back button.</summary>
public abstract class FullScreenView : UIBaseController, IFullScreenView, IFullScreenObject
{
    private IServiceDiscovery? _serviceLocator;
    private IUpdateMgrService _updateMgr = null!;
    private IUiFullScreenManager? _fullScreenManager;

    public event Action? ViewDestroyed;

    public event Action? ExitClicked;

    /// <summary>The state that this screen replaced. Screens that return to it set it themselves.</summary>
    public GameStateMachine.State PreviousGameState { get; private set; }

    public virtual string ScreenKey => GetType().FullName!;

    protected IHardwareEventUtils HardwareEventUtils { get; private set; } = null!;

    protected virtual DIPSTriggerType OnShowDipsTrigger => DIPSTriggerType.NONE;

    protected virtual DIPSTriggerType OnHideDipsTrigger => DIPSTriggerType.NONE;

    protected virtual bool IgnoreDipsCooldownOnShow => false;

    protected virtual bool IgnoreDipsCooldownOnHide => false;

    protected abstract GameStateMachine.State GameState { get; }

    protected virtual bool ShouldTriggerShowDips => true;

    public virtual bool IsShowing() => panel.Exists() && panel.ActiveInHierarchy;

    public virtual void RemovedFromCurrentlyHiddenList()
    {
    }

    CoroutineHandle? IFullScreenObject.Show(string? previousScreenKey, object? showCfgForScreenUnderneath) =>
        Show(previousScreenKey, showCfgForScreenUnderneath);

    /// <summary>
    /// Ignores both arguments here; a screen that depends on them overrides this, and the interface
    /// call above reaches the override.
    /// </summary>
    public virtual CoroutineHandle? Show(string? previousScreenKey, object? showCfgForScreenUnderneath) => WaitShow();

    public void SetGameStateFromController(GameStateMachine.State state) => SetGameState(state);

    /// <summary>Wired to the exit button.</summary>
    public void OnExitClicked() => TriggerExit();

    public void TriggerExit()
    {
        ExitClicked?.Invoke();
        Trigger(OnHideDipsTrigger, IgnoreDipsCooldownOnHide);
    }

    protected override void LeaveWithoutButton() => TriggerExit();

    protected override void SetPreviousGameStateForFullScreenView()
    {
        // For these two states nothing is saved or set, so PreviousGameState keeps its earlier
        // value, or the enum's default if it never had one.
        if (GameState is GameStateMachine.State.EventHubProgressScreen or GameStateMachine.State.ClubCompetitionLobby)
            return;
        // Must be read before the next line overwrites it: coming from Island, PreviousGameState
        // becomes Island, and only then does the game move on.
        PreviousGameState = GetGameState();
        SetGameState(GameState);
    }

    protected override void TriggerShowDips()
    {
        if (ShouldTriggerShowDips)
            Trigger(OnShowDipsTrigger, IgnoreDipsCooldownOnShow);
    }

    protected override void OnCreated()
    {
        _serviceLocator = Locator.Inst;
        HardwareEventUtils = _serviceLocator.GetRequiredService<IHardwareEventUtils>();
        _updateMgr = _serviceLocator.GetRequiredService<IUpdateMgrService>();
        this.RunAfterBarrier(() => _serviceLocator.BuildAndAddDependency<IUiFullScreenManager>(AddOrRemoveFullScreenManager));
    }

    protected override void OnFirstStep() => _updateMgr.StartCoroutine(RegisterWithManager());

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Comes before the dependency is given up, because the callback clears this field when
        // told of a removal. It is still null if the manager never arrived.
        _fullScreenManager?.UnregisterFullScreen(this);
        _serviceLocator?.RemoveDependency<IUiFullScreenManager>(AddOrRemoveFullScreenManager);
        ViewDestroyed?.Invoke();
    }

    private static void Trigger(DIPSTriggerType type, bool ignoreCooldown)
    {
        if (type != DIPSTriggerType.NONE)
            DIPSCfg.Inst?.Trigger(type, "", "", ignoreCooldown, null);
    }

    private void AddOrRemoveFullScreenManager(IUiFullScreenManager fullScreenManager, bool isAdding) =>
        _fullScreenManager = isAdding ? fullScreenManager : null;

    /// <summary>
    /// Runs on the update manager and not on this view, so it checks for itself that the view still
    /// exists, while waiting and again before registering.
    /// </summary>
    private IEnumerator RegisterWithManager()
    {
        while (this.Exists() && _fullScreenManager == null)
            yield return null;
        if (this.Exists())
            _fullScreenManager!.RegisterFullScreen(this);
    }
}
