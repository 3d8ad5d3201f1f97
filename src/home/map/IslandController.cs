/// <summary>The map of one island. Here stands the state that all its sides share.</summary>
[NotBuilt]
public partial class IslandController : Component, IContextSwitchUI, IFullScreenObject
{
    /// <summary>
    /// The same key for all islands, so ScreenKey does not tell which one is up; trackID and
    /// islandID do.
    /// </summary>
    private const string MainIsland = "main_island";

    public int trackID;
    public int islandID;
    public RectTransform? contentRect;
    public IslandPanel? islandPanel;
    public IslandSectorController? islandSectorCtrl;

    /// <summary>Holds the objects with the dots of each path.</summary>
    public GameObject? pathRoot;
    public GameObject? reveruvObj;

    /// <summary>
    /// The events belong to the instance, so a subscriber must subscribe again on the controller of
    /// another island.
    /// </summary>
    public IFieldEvent OnShow { get; } = new FieldEvent();

    public IFieldEvent OnEnteringGame { get; } = new FieldEvent();

    public IFieldEvent OnIdle { get; } = new FieldEvent();

    public IFieldEvent OnHide { get; } = new FieldEvent();

    /// <summary>The island that is shown now, or null.</summary>
    public static IslandController? CurrentController { get; set; }

    /// <summary>
    /// A second name for CurrentController: it changes with it, and may be null.
    /// </summary>
    public static IslandController? Inst => CurrentController;

    public IslandInfo? IslandInfo => null;

    /// <summary>
    /// Set only from inside the class. HomeMap.HasCome takes HIDE and SHOWING as not yet there, and
    /// ENTERING_GAME and IDLE as arrived.
    /// </summary>
    public IslandControllerState State { get; private set; } = IslandControllerState.HIDE;

    public string ScreenKey => MainIsland;

    /// <summary>
    /// The callback runs before this method returns and receives null, so it must handle that. A
    /// null callback is allowed.
    /// </summary>
    public static void GetIslandController(int trackID, int islandID, Action<IslandController?>? onFinished) => onFinished?.Invoke(null);

    public static bool IsCurrentIslandEndOfWorld() => false;

    public static bool HasIslandMapLoadedBefore() => false;

    /// <summary>
    /// A null handle means that there is no sequence to wait for.
    /// </summary>
    public CoroutineHandle? Show(ShowConfig? showCfg) => null;

    public CoroutineHandle? ShowAndEnterLevel(ShowConfig? showCfg) => null;

    public CoroutineHandle? CSShow(object? showConfig) => null;

    public CoroutineHandle? CSHide() => null;

    public void Hide()
    {
    }

    public CoroutineHandle? ExitToWorldMap(bool withAnimation) => null;

    public void Refresh()
    {
    }

    public CoroutineHandle? OnClickLevelNode(MokuLevelNode node) => null;

    /// <summary>
    /// With false here, HomeMap.IsShowing rests on the view behind the last island alone.
    /// </summary>
    public bool IsShowing() => false;

    public bool IsIdle() => false;

    public bool IsBriefcaseOpenAllowed() => false;

    public MokuLevelNode? GetCurrentLevel() => null;

    public void UpdateIndicators()
    {
    }

    public void OnEnterPreGameInterrupt()
    {
    }

    /// <summary>
    /// Implemented explicitly, so it is reached only through IFullScreenObject and does not mix
    /// with the public Show.
    /// </summary>
    CoroutineHandle? IFullScreenObject.Show(string? previousScreenKey, object? showCfgForScreenUnderneath) => null;

    public void RemovedFromCurrentlyHiddenList()
    {
    }

    /// <summary>
    /// SHOWING has the value 0, so an unset variable of this type reads SHOWING and not HIDE; State
    /// therefore needs its initial value.
    /// </summary>
    public enum IslandControllerState
    {
        SHOWING,
        ENTERING_GAME,
        IDLE,
        HIDE,
    }

    /// <summary>How to show the island.</summary>
    public class ShowConfig
    {
        /// <summary>The level that the marker stands on; −1 is the island's current one.</summary>
        public int levelNum = -1;
        public float delayForShowingMoku;
        public bool withZoomingAnimation;
        /// <summary>
        /// Starts true, as do checkUnlockBonusLevel and triggerIslandMapLoadDips. The other flags
        /// start false, so a caller sets only what differs.
        /// </summary>
        public bool needToShowBackButton = true;
        public bool checkUnlockBonusLevel = true;
        public bool alwaysShowMokuDropFromSky;
        public bool isShowFromLeavingClub;

        /// <summary>Levels whose own animation updates them.</summary>
        public int[]? notRefreshLevelNums;
        public int trackId = -1;
        public int islandId = -1;
        public bool enterLevel;
        public bool afterLevel;
        public bool triggerIslandMapLoadDips = true;
        public bool fromPregameCloseButton;
    }
}
