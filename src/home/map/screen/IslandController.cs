/// <summary>
/// The map of one island. It shows the island and the player's marker, lets the home screen's flow run, and leads from a tapped level to the
/// screen before the game. Each island is a template of its own; one of them is the current one.
/// </summary>
[CanUnloadPrefabInstance]
public partial class IslandController : ValidatedMonoBehaviourWithAssetRefs, IContextSwitchUI, IFullScreenObject
{
    private const string MainIsland = "main_island";
    private const string BackContext = "IslandToWorld";

    /// <summary>The camera's height at rest, in degrees.</summary>
    private const float originCameraFocus = 20;

    public int trackID;
    public int islandID;

    /// <summary>What is moved to show another part of the island.</summary>
    public RectTransform? contentRect;
    public IslandPanel? islandPanel;
    public IslandSectorController? islandSectorCtrl;

    /// <summary>Holds the objects with the dots of each path.</summary>
    public GameObject? pathRoot;
    public GameObject? reveruvObj;

    private static readonly List<IslandController> IslandCtrls = [];

    private readonly IslandMapNodeIndicatorManager islandMapNodeManager = new();
    private IslandInfo? m_IslandInfo;
    private IHardwareEventUtils hardwareEventUtils = null!;
    private IPlayerMarkerController _playerMarkerController = null!;
    private IUiFullScreenManager uiPerformanceManager = null!;
    private bool fastIslandShowReady;

    /// <summary>The camera as it was when a level was entered.</summary>
    private Vector3 PregameCamPos = Vector3.zero;
    private float PregameCamFov = originCameraFocus;

    /// <summary>Heard when the state of their name begins.</summary>
    public IFieldEvent OnShow { get; } = new FieldEvent();

    public IFieldEvent OnEnteringGame { get; } = new FieldEvent();

    public IFieldEvent OnIdle { get; } = new FieldEvent();

    public IFieldEvent OnHide { get; } = new FieldEvent();

    /// <summary>The island that is shown now, or null.</summary>
    public static IslandController? CurrentController { get; set; }

    public static IslandController? Inst => CurrentController;

    public IslandInfo? IslandInfo => m_IslandInfo ??= IslandManager.Inst.OrNull()?.TryGetIslandInfo(trackID, islandID);

    public IslandControllerState State { get; private set; } = IslandControllerState.HIDE;

    public string ScreenKey => MainIsland;

    private static Vector3 originCameraPos => Camera.Main?.Transform.Parent?.Position ?? Vector3.zero;

    /// <summary>Hands over the island's controller, which may first have to be loaded, or null.</summary>
    public static void GetIslandController(int trackID, int islandID, Action<IslandController?>? onFinished)
    {
        if (onFinished == null)
            return;
        // The player may come back to an island that has just been left, and is on its way out.
        if (IslandCtrls.Find(island => island.Exists() && island.trackID == trackID && island.islandID == islandID) is { } known)
            Hand(known);
        else if (IslandInitializerHelper.Inst is { } islands && islands.Exists())
            islands.CreateIslandController(trackID, islandID, Hand);
        else
            onFinished(null);

        void Hand(IslandController? found)
        {
            ScreenTrackingController.TrackIslandVisible($"{trackID}.{islandID}", nameof(IslandController));
            onFinished(found);
        }
    }

    public static bool IsCurrentIslandEndOfWorld() => !CurrentController.Exists() && Services.Of<IEndOfWorldManager>().DoesMainViewExist();

    public bool IsShowing() => islandPanel.Exists() && islandPanel.GameObject.ActiveSelf;

    /// <summary>For <see cref="HomeMap"/>.</summary>
    internal bool IsFree => IsIdle() && !IsCovered();

    public bool IsIdle() => IsShowing() && State == IslandControllerState.IDLE;

    public bool IsBriefcaseOpenAllowed() => State == IslandControllerState.IDLE;

    public bool IsFastIslandShowReady() => fastIslandShowReady;

    public MokuLevelNode? GetCurrentLevel() => islandPanel.OrNull()?.GetCurrentLevelNode();

    public void UpdateIndicators()
    {
        if (islandPanel.Exists())
            islandMapNodeManager.UpdateIndicators(trackID, islandPanel);
    }

    protected override void OnCreated()
    {
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        _playerMarkerController = Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        uiPerformanceManager = Services.Of<IUiFullScreenManager>();
        GetComponentInChildren<IslandTrail>(true)?.Generate(IslandInfo);
        IslandCtrls.Add(this);
        uiPerformanceManager.RegisterFullScreen(this);
    }

    /// <summary>Events begin and end while the player looks at the island. At the table nobody asks.</summary>
    protected override void OnFirstStep() =>
        islandPanel.OrNull()?.Follow(() => IslandMapNodeIndicatorManager.Describe(trackID, islandPanel!), UpdateIndicators, Following.AtLeisure);

    protected override void OnDestroyed()
    {
        if (CurrentController == this)
        {
            CurrentController = null;
            UnregisterBackButton();
        }
        IslandCtrls.Remove(this);
        uiPerformanceManager.UnregisterFullScreen(this);
    }

    private void Enter(IslandControllerState state, IFieldEvent raised)
    {
        State = state;
        raised.Invoke();
    }

    private static void RestCamera()
    {
        if (Camera.Main is not { } camera)
            return;
        camera.Transform.Position = originCameraPos;
        camera.FieldOfView = originCameraFocus;
    }
}
