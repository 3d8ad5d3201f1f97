/*
 * Shows an event's map, either as a screen to play from or as scenery behind a game, as the show
 * config says. LoadAndCall stores the config and callbacks in static fields and loads the prefab;
 * Show and the opening sequence then read them. OnCreated claims the single place for this view,
 * fetches the services and connects the view to the manager and controller. Taps and exits are
 * passed to the controller, which calls Hide and UnloadAssets back on the view when the player
 * leaves.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <inheritdoc cref="IScrollableBackgroundMainView"/>
[CanUnloadPrefabInstance]
public partial class ScrollableBackgroundMainView : ScrollingMapView, IScrollableBackgroundMainView
{
    private const float FarRight = 1;

    /// <summary>
    /// Static because they are set before the view's prefab is loaded. They belong to the latest
    /// LoadAndCall and are shared by all instances, so properties that may be read earlier allow
    /// for null.
    /// </summary>
    private static IMainViewShowConfig? _showConfig;
    private static Func<IEnumerator>? _onFinishShowCallback;
    private static Action? _onLoadedCallback;

    /// <summary>Explains the event.</summary>
    public FtueType ftueType;

    /// <summary>What belongs to the map and not to the scenery behind a game.</summary>
    public GameObject[] uiGameObjects = [];
    public Selectable? infoButton;
    public Selectable? exitButton;

    private readonly RewardClaimCenterWrapper rewardClaimCenter = new();
    /// <summary>
    /// Null until OnCreated has claimed the place, and it stays null in an instance that didn't get
    /// it.
    /// </summary>
    private IScrollableBackgroundManager? manager;
    private IHUDStateMachine hudStateMachine = null!;
    private HomeScreenFlow.IFlowManager flowManager = null!;
    private IUiFullScreenManager fullScreens = null!;
    private ScrollableBackgroundMainController? controller;

    public event Action? ViewExited;

    public ScrollingListView ScrollingListView => scrollingListView!;

    public IMainViewShowConfig? ViewShowConfig => _showConfig;

    public override IMoveableLevelMarker? PlayerLevelMarker => _showConfig?.PlayerLevelMarker;

    /// <summary>
    /// The controller's key depends on the event's game source. Until there is a controller, the
    /// type name has to do.
    /// </summary>
    public override string ScreenKey => controller?.ScreenKey ?? GetType().Name;

    protected override string BackButtonContext => ScreenKey;

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    protected override bool IsMapViewState => _showConfig is { IsIslandViewState: true };

    protected override bool ShouldEnableRaycaster => _showConfig is { ShouldEnableRaycaster: true };

    protected override bool ShouldUpdatePreviousState => _showConfig is { ShouldUpdatePreviousState: true };

    protected override GameStateMachine.State GameState
    {
        get
        {
            // The state may be asked for before OnCreated has fetched the manager. That gives None
            // and a warning instead of an exception.
            if (manager != null)
                return manager.GameState;
            HOKU.Warn("ScrollableBackgroundMainView.State - Manager not init yet", HOKU.Topic.NONE);
            return GameStateMachine.State.None;
        }
    }

    public static void LoadAndCall(PrefabInstance prefabInstance, Action<ScrollableBackgroundMainView?> action, IMainViewShowConfig mainViewShowConfig,
        bool callOnFailure, bool activityIndicator, Func<IEnumerator>? onFinishedShowCallback, Action? onLoadedCallback)
    {
        (_showConfig, _onFinishShowCallback, _onLoadedCallback) = (mainViewShowConfig, onFinishedShowCallback, onLoadedCallback);
        // Comes after the fields are set, as the action usually shows the view, and Show reads the
        // config without checking for null.
        MapLoader<ScrollableBackgroundMainView>.LoadAndCall(prefabInstance, action, mainViewShowConfig.ShouldShowLoadingClouds, callOnFailure, activityIndicator);
    }

    public override void Show()
    {
        // Parts, path and character are switched before the panel is shown, so it doesn't appear
        // with the settings of an earlier show.
        foreach (var part in uiGameObjects)
            part.SetActive(_showConfig!.ShowUI);
        SetPathVisibility(_showConfig!.ShowLevelPath);
        SetCharacterVisibility(_showConfig.ShowCharacter);
        ShowPanel();
    }

    public void Hide(bool unloadPrefabInstance, bool hideOnly)
    {
        // A real exit is left to the controller, which brings in the clouds, changes the game
        // state and unloads. In that case unloadPrefabInstance has no effect.
        if (!hideOnly)
        {
            controller!.ExitView();
            return;
        }
        // The marker leaves the map before UnloadAssets below unloads its character, the same
        // order as in the controller's exit.
        if (unloadPrefabInstance)
            Locator.Inst.GetRequiredService<IPlayerMarkerController>().ExitToWorldMap();
        Hide();
        if (unloadPrefabInstance)
            UnloadAssets();
    }

    public override void Hide()
    {
        // Listeners are told first, while the view is still shown and set up.
        ViewExited?.Invoke();
        HasPlayerMarkerFallenFromSky = false;
        Jukebox.Inst.OrNull()?.PlayMusic("Music_mokuMenu", 1.2f);
        // Has to be set before base.Hide(), so that an outdated prefab is already marked for
        // destruction when the hiding starts.
        showCfg!.destroyAfterHide = MapLoader<ScrollableBackgroundMainView>.IsOutdated;
        IgnoreShakes();
        RemoveEventForBackButton();
        base.Hide();
    }

    public void UnloadAssets()
    {
        MapLoader<ScrollableBackgroundMainView>.Unload();
        var marker = Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        // Hiding may come without a character loaded, so there isn't always one to unload.
        if (marker.IsCharacterLoaded())
            marker.UnloadCharacter();
    }

    /// <summary>
    /// Locks or frees the map's own buttons and the top HUD together. Parts that don't exist are
    /// passed over.
    /// </summary>
    public void ToggleButtonsInteractable(bool isInteractable)
    {
        infoButton.OrNull()?.Interactable = isInteractable;
        exitButton.OrNull()?.Interactable = isInteractable;
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(isInteractable);
    }

    /// <summary>For the info button.</summary>
    public void OnInfoClicked() => controller!.OnInfoClicked(ftueType);

    public override CoroutineHandle? LevelNodeClicked(IStripNode node) => controller!.LevelNodeClicked(node, false);

    public override void LevelLoaded() => _showConfig?.LevelLoaded();

    protected override CoroutineHandle? MovePlayerMarker(IStripNode node, bool dropFromSky, bool useJumpAnimation) =>
        controller!.MovePlayerMarker(node, dropFromSky, useJumpAnimation);

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second instance stops here, with no services, no controller and no registration at the
        // manager.
        if (!Sole<ScrollableBackgroundMainView>.Claim(this))
            return;
        var services = Locator.Inst;
        hudStateMachine = services.GetRequiredService<IHUDStateMachine>();
        manager = services.GetRequiredService<IScrollableBackgroundManager>();
        flowManager = services.GetRequiredService<HomeScreenFlow.IFlowManager>();
        fullScreens = services.GetRequiredService<IUiFullScreenManager>();
        manager.RegisterMainView(this);
        controller = ScrollableBackgroundMainController.Create(services);
        // The controller needs the view before TellInited lets others know that the map is ready.
        controller.RegisterView(this);
        SetUpCanvas();
        TellInited();
    }

    protected override void OnDestroyed()
    {
        // Only the instance that holds the place signs off. Otherwise destroying a surplus copy
        // would take the registered view away from the manager.
        if (Sole<ScrollableBackgroundMainView>.Leave(this))
        {
            manager?.RegisterMainView(null);
            MapLoader<ScrollableBackgroundMainView>.Forget();
        }
        base.OnDestroyed();
    }
}
