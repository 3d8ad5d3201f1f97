/*
 * Handles taps on the map's levels and info button, and the way out of the map. Entering a level
 * is left to the base class once the event, the view and the node allow it. Leaving runs as one
 * coroutine: the clouds close, the view is hidden and unloaded, then the game state changes and a
 * second coroutine opens the clouds. Between registering and destroying the view, its ticks are
 * also used to notice that the event has ended.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <summary>Leads from an event's map into its levels, and out again.</summary>
public sealed class ScrollableBackgroundMainController(
    IScrollableBackgroundManager manager, IUiDependencyManager dependencies, ILorvaneAnalyticsV2Service analytics, MapSurroundings surroundings)
    : ScrollingMapController<ScrollableBackgroundMainView>(surroundings, dependencies)
{
    /// <summary>
    /// The running or last exit. It is null until the first one.
    /// </summary>
    private CoroutineHandle? leaving;

    public string ScreenKey => $"{manager.GameSource}MainView";

    protected override GameStateMachine.State MapState => manager.GameState;

    protected override string GameModeKey => manager.GameKey;

    protected override bool ResetsMarkerType => false;

    public static ScrollableBackgroundMainController Create(IServiceDiscovery services) => new(
        services.GetRequiredService<IScrollableBackgroundManager>(), services.GetRequiredService<IUiDependencyManager>(),
        services.GetRequiredService<ILorvaneAnalyticsV2Service>(), MapSurroundings.Find(services));

    /// <summary>
    /// Needs the manager's map data to be loaded, as both marker settings are read from it.
    /// </summary>
    public void InitPlayerLevelMarker()
    {
        var map = manager.ScrollableBackgroundData!;
        Game.Marker.ChangeMarkerType(map.PlayerMarkerType, map.PlayerMarkerCharacter);
    }

    public CoroutineHandle? LevelNodeClicked(IStripNode node, bool forceJumpAnimation)
    {
        // An ended event wins over everything else, so the player sees the alert and no new level
        // is entered.
        if (manager.IsExpired())
            manager.ShowEventEndedAlert(true);
        else if (!manager.CompletedAllLevels() && _view.Exists() && node.IsClickAllowed())
        {
            // Before the opening sequence is over no level is entered. The wish is left with the
            // show config, and the view looks at that config when the sequence ends.
            if (_view!.IsShowFlowFinished)
                return EnterLevel(node, forceJumpAnimation);
            _view.ViewShowConfig!.LoadLevelOnFinishedShow();
        }
        return EnteringLevel;
    }

    public void OnInfoClicked(FtueType ftueType) => BottomHudFtueUIController.LoadAndCall(introduction =>
    {
        if (!introduction.Exists())
            return;
        analytics.SendUIEvent($"{manager.GameSource}".ToLowerInvariant(), "info_btn_click");
        introduction.InitializeFtueAndShow(ftueType, true, null);
    }, true, true);

    /// <summary>Behind clouds, to where the player came from.</summary>
    public void ExitView()
    {
        // The pattern holds for null and for a finished coroutine, so a second tap while the map
        // is closing starts nothing.
        if (leaving is not { IsDone: false })
            leaving = Game.UpdateMgr.StartCoroutine(DoHide());
    }

    protected override void OnExitClicked() => ExitView();

    protected override void ViewRegistered()
    {
        base.ViewRegistered();
        _view!.ViewTicked += OnTick;
    }

    protected override void ViewDestroyed()
    {
        // Unsubscribes while _view is still at hand, before the base class does its own part.
        _view!.ViewTicked -= OnTick;
        base.ViewDestroyed();
    }

    protected override TrackAndLevel? GetTrackAndLevel(int levelIndex) => manager.GetTrackAndLevel(levelIndex);

    protected override void StartRide() => manager.StartRide();

    /// <summary>The event may end while its map is the scenery of a game.</summary>
    private void OnTick()
    {
        if ((Game.App.IsInGame || Game.App.IsStartingGame) && manager.IsEventExpiredAndShouldShowEventEndedAlert())
            manager.ShowEventEndedAlert(false);
    }

    /// <summary>
    /// The state change is registered before anything else, so it also runs when the coroutine
    /// stops early. Without map data there is no FromState, and the player goes to the island.
    /// </summary>
    private IEnumerator DoHide()
    {
        // Whatever fails on the way, the clouds open over a map.
        yield return new RunAfterCurrentCoroutine(_ => Game.GameStateMachine.TransitionState(
            manager.GameState, manager.ScrollableBackgroundData?.FromState ?? GameStateMachine.State.Island, OnArrived));
        // The clouds have to be closed before the marker leaves and the view is hidden, or the
        // player would watch the map being taken apart.
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Game.Marker.ExitToWorldMap();
        // The view can be destroyed while the clouds close. Stopping here still leaves the
        // registered state change to run.
        if (!_view.Exists())
            yield break;
        _view!.Hide();
        _view.UnloadAssets();
    }

    /// <summary>
    /// DoHide is over by the time this is called, so opening the clouds needs a coroutine of its
    /// own.
    /// </summary>
    private void OnArrived() => Game.UpdateMgr.StartCoroutine(DoOpenClouds());

    private static IEnumerator DoOpenClouds()
    {
        yield return TransitionManager.TransitionOut(0);
        DIPSCfg.Inst?.Trigger(DIPSTriggerType.VIDORUVUREV_UI_CLOSED, "", "", false, null);
    }
}
