namespace Jorn.V1_1;

/// <summary>
/// A screen whose panel an animator shows and hides. Feature screens derive from it and override its hooks, calling the base first. The
/// controller sits above the panel, on an object that stays active; the raycaster and canvas beside it are switched with the panel.
/// </summary>
public abstract partial class UIBaseController : BaseController, IUIBaseController
{
    protected const string UNKNOWN_BACK_CONTEXT = "unknown";

    [OptionalReference]
    public GameObject? panel;

    public UIShowConfig? showCfg = new();

    /// <summary>The running or last run of each.</summary>
    protected CoroutineHandle? showCo;
    protected CoroutineHandle? hideCo;

    /// <summary>Runs the shows instead of the shared scheduler.</summary>
    protected IUpdateMgrService? injectedUpdateMgrService;

    private readonly List<CoroutineHandle> followed = [];

    private AppSwitcherManager.Request? appSwitcherOverride;
    private Animator? animator;
    private GraphicRaycaster? raycaster;
    private Canvas? mainCanvas;
    private bool isSwitchedOff;

    public event Action? ViewHideFinished;

    public event Action? ViewHideStarted;

    public event Action? ViewShowFinished;

    public event Action? ViewShowStarted;

    /// <summary>From the start of a show or hide until it finishes or is cut short.</summary>
    public bool InTransitioning { get; set; }

    /// <summary>Fully shown, and not about to go: a hide begins to play a frame late.</summary>
    public virtual bool IsAlreadyIdle => !IsRunning(hideCo)
        && panel.Exists() && showCfg != null && panel.ActiveInHierarchy && AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, showCfg.idleAnimName);

    /// <summary>Fully hidden.</summary>
    public virtual bool IsAlreadyExit =>
        !panel.Exists() || showCfg == null || !panel.ActiveInHierarchy || AnimatorHelper.IsAnimationStatePlaying(PanelAnimator, showCfg.exitAnimName);

    public virtual bool IsGoingIdle => !IsRunning(hideCo) && IsRunning(showCo);

    public virtual bool IsGoingExit => !IsRunning(showCo) && IsRunning(hideCo);

    /// <summary>Shown, or about to be, or not quite gone.</summary>
    public virtual bool IsInUse => IsGoingIdle || IsGoingExit || !IsAlreadyExit;

    protected virtual Animator? PanelAnimator => Cached(ref animator, panel);

    protected GraphicRaycaster? Raycaster => Cached(ref raycaster, GameObject);

    /// <summary>Whether a screen that is shown answers touches. What it covers gets none, either way.</summary>
    protected bool AnswersTouches
    {
        get => Raycaster is { Enabled: true, IsDeaf: false };
        set => Raycaster?.IsDeaf = !value;
    }

    protected Canvas? MainCanvas => Cached(ref mainCanvas, GameObject);

    protected virtual bool TrackUIScreenAnalytics => true;

    protected virtual string GetUIScreenNameForAnalytics() => GetType().Name;

    protected virtual string GetUIScreenClassNameForAnalytics() => GetType().FullName!;

    protected virtual string? GetUIScreenCategoryForAnalytics() => null;

    /// <summary>A full screen moves the game to its own state here.</summary>
    protected virtual void SetPreviousGameStateForFullScreenView()
    {
    }

    /// <summary>A full screen may bring up an offer here.</summary>
    protected virtual void TriggerShowDips()
    {
    }

    /// <summary>Lets the template go that the controller came from.</summary>
    protected virtual void UnloadPrefabInstance() => PrefabInstance.UnloadInstance(this);

    protected override void OnDestroyed()
    {
        if (mainCanvas is { } canvas)
            WindowOrder.Leave(canvas);
        GiveBackButtonBack();
    }

    private protected static bool IsRunning(CoroutineHandle? handle) => handle is { IsDone: false };

    private static T? Cached<T>(ref T? cache, GameObject? owner) where T : class
    {
        if (!cache.Exists())
            cache = owner.Exists() ? owner.GetComponent<T>() : null;
        return cache;
    }

    private void PlayOnPanel(string state) => AnimatorHelper.PlayAnimation(PanelAnimator, state);

    private void SwitchTouchAndCanvas(bool on)
    {
        isSwitchedOff = !on;
        if (Raycaster is { } touched)
            (touched.Enabled, touched.IsDeaf) = (on, false);
        MainCanvas?.Enabled = on;
    }

    private void RequestAppSwitcher() =>
        appSwitcherOverride ??= AppSwitcherManager.RegisterRequest(showCfg?.appSwitchMode ?? AppSwitcherManager.RequestType.Unspecified);

    [Serializable]
    public class UIShowConfig : ShowConfig
    {
        public string showAnimName = "Show";
        public string idleAnimName = "Idle";
        public string hideAnimName = "Hide";
        public string exitAnimName = "Exit";

        /// <summary>Without it, the panel jumps to its idle or exit state.</summary>
        public bool withAnimation = true;
        public bool willDisableAfterHide = true;

        /// <summary>Unloads the template that holds the controller.</summary>
        public bool destroyAfterHide = true;
        public AppSwitcherManager.RequestType appSwitchMode;
    }
}
