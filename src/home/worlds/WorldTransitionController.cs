using System.Collections;
using ShowConfig = IslandController.ShowConfig;

/// <summary>The journeys between islands and worlds, each behind closed clouds. Nobody starts two of them at once.</summary>
public partial class WorldTransitionController
{
    /// <summary>The clouds open after so many seconds, whatever did not come.</summary>
    private const float Patience = 20;

    public static WorldTransitionController Inst { get; } = new();

    public bool IsNextMapStartingIslandAvailable() => PlayfieldDataDB.IsMapTrack(Lorvane.trackId) && IslandAhead != null;

    public CoroutineHandle? QuickTransitionToNextWorld(int currentTrackId) => Start(DoQuickTransitionToNextWorld(currentTrackId));

    public CoroutineHandle? QuickTransitionToNextIsland(int levelId, WorldTransitionParams? worldTransitionParams) =>
        Start(DoQuickTransitionToNextIsland(levelId, worldTransitionParams ?? new WorldTransitionParams()));

    public CoroutineHandle? ReveruvTransitionToNextWorld(int currentTrackId) => Start(DoReveruvTransitionToNextWorld(currentTrackId));

    public CoroutineHandle? ReveruvTransitionToEndOfWorld() => Start(DoReveruvTransitionToEndOfWorld());

    public void CleanupTheCurrentIslandView(bool withAnimation) =>
        IslandController.CurrentController.OrNull()?.ExitToWorldMap(withAnimation);

    public static int GetLevelToLandOn(WorldTransitionParams options, IslandInfo islandInfo, int levelPassedIn) =>
        options.landOnPassedInLevel ? levelPassedIn : options.landOnCurrentLevel ? islandInfo.CurrentLevelNum : islandInfo.StartLevelNum;

    internal static void ShowLayers()
    {
        CameraExtensionTool.HideOrShowMaps(true);
        CameraExtensionTool.HideOrShowHuds(true);
    }

    internal static IEnumerator CloseClouds(bool withPlane)
    {
        if (!LoadingClouds.Inst.Exists())
            yield break;
        LoadingClouds.Inst.StartLoading(true, null, withPlane);
        if (withPlane)
            LoadingClouds.Inst.GetComponent<ReveruvTransitionSpawner>()?.ShowReveruvTransitionView();
        while (LoadingClouds.Inst is { IsCloudClosing: true } clouds && clouds.Exists())
            yield return null;
    }

    internal static void OpenClouds() => LoadingClouds.Inst.OrNull()?.IsWaiting = false;

    /// <summary>Leaves what is shown for an island, on which the marker drops from the sky.</summary>
    /// <param name="level">Above 0, the level on which the marker lands.</param>
    internal static CoroutineHandle SailTo(int trackId, int islandId, int level = -1) => Start(DoSailTo(new ShowConfig
    {
        withZoomingAnimation = true,
        alwaysShowMokuDropFromSky = true,
        delayForShowingMoku = 1.5f,
        trackId = trackId,
        islandId = islandId,
        levelNum = level > 0 ? level : -1,
    }));

    /// <summary>Where the goal didn't come, the player stays where he was, or is back on the last island.</summary>
    private static void Land()
    {
        if (!HomeMap.IsShowing)
        {
            ShowLayers();
            ContextSwitch.PresentBaseUI<IslandController>(null, null);
        }
        OpenClouds();
    }

    private static void EndFlight() => ReveruvTransitionView.Inst.OrNull()?.CloseView();

    /// <summary>A journey that fails leaves nobody behind the clouds.</summary>
    private static CoroutineHandle Start(IEnumerator journey)
    {
        return UpdateMgr.Inst.StartSequence(Travel());

        IEnumerator Travel()
        {
            yield return Haste.UntilEnd();
            yield return new RunAfterCurrentCoroutine(static failure =>
            {
                if (failure is null or UpdateManagerShutdownException)
                    return;
                Land();
                EndFlight();
            });
            yield return journey;
        }
    }

    private static IslandInfo? IslandAhead => IslandManager.Inst.OrNull()?.FindIslandAhead();

    private static int CurrentLevel => Lorvane.Inst.OrNull()?.GetCurrentLevelId() ?? 0;

    private IEnumerator DoQuickTransitionToNextIsland(int levelId, WorldTransitionParams options)
    {
        var islands = IslandManager.Inst.OrNull();
        // A level that lies on neither track leads to where the player is.
        var island = islands?.GetIslandInfoThroughLevelNum(Lorvane.trackId, levelId, true)
            ?? islands?.GetIslandInfoThroughLevelNum(Lorvane.previousTrackId, levelId, true)
            ?? islands?.GetFirstUnbeatenIslandInfo(PlayfieldDataDB.GetFirstMapTrackId());
        if (island == null)
            yield break;
        CleanupTheCurrentIslandView(false);
        yield return DoPresentBehindClouds(new ShowConfig
        {
            needToShowBackButton = false,
            alwaysShowMokuDropFromSky = true,
            levelNum = GetLevelToLandOn(options, island, levelId),
            delayForShowingMoku = 1,
            trackId = island.trackID,
            islandId = island.islandID,
            enterLevel = options.enterLevel,
            withZoomingAnimation = options.zoomToMoku,
        });
        SeasonalController.Inst.OrNull()?.CheckSeasonal();
        Land();
    }

    private IEnumerator DoQuickTransitionToNextWorld(int currentTrackId)
    {
        if (IsAtTheEnd(currentTrackId))
            yield break;
        CleanupTheCurrentIslandView(false);
        HOKU.Debug($"currentLevelId: {CurrentLevel} , currentTrackId{currentTrackId} , "
            + $"!IsNextMapStartingIslandAvailable() = {!IsNextMapStartingIslandAvailable()}");
        yield return DoPresentBehindClouds(NextWorld(1));
        Land();
    }

    private IEnumerator DoReveruvTransitionToNextWorld(int currentTrackId)
    {
        if (IsAtTheEnd(currentTrackId))
            yield break;
        yield return ContextSwitch.PresentBaseUI<IslandController>(null, new ShowConfig
        {
            levelNum = CurrentLevel,
            needToShowBackButton = false,
            trackId = currentTrackId,
            islandId = Services.Of<ILorvaneApp>().GetCurrentIslandId(),
        });
        yield return DoFlyOff();
        CleanupTheCurrentIslandView(false);
        ContextSwitch.PresentBaseUI<IslandController>(null, NextWorld(4));
        yield return 3f;
        yield return WaitUntil(static () => IsIslandShowing() && ReveruvTransitionView.Inst.OrNull()?.InTransitioning != true);
        // The flight has covered the new island too.
        Services.Of<IUiFullScreenManager>().ClearCurrentlyHiddenScreens();
        ShowLayers();
        Land();
        yield return WaitUntil(static () => LorvanePreGame.Inst.OrNull()?.IsShowing() == true);
        EndFlight();
    }

    private IEnumerator DoReveruvTransitionToEndOfWorld()
    {
        yield return DoFlyOff();
        CleanupTheCurrentIslandView(false);
        yield return 4f;
        Services.Of<IEndOfWorldManager>().ShowMainView(
            EndOfWorldMainViewShowState.IslandView_Idle_No_Loading_Cloud, null, EndOfWorldShowViewSource.FromFlagSign);
        EndFlight();
        // That map opens the clouds by itself, if it comes.
        yield return WaitUntil(static () => LoadingClouds.Inst.OrNull()?.IsWaiting != true);
        if (LoadingClouds.Inst.OrNull()?.IsWaiting == true)
            Land();
    }

    /// <summary>The marker hops onto the plane, which takes off into the clouds. An island without a plane only gets the clouds.</summary>
    private static IEnumerator DoFlyOff()
    {
        yield return InputBlocker.Hold();
        ShowLayers();
        if (IslandController.CurrentController.OrNull()?.islandPanel.OrNull()?.GetReveruvOnIsland() is { } plane)
        {
            if (plane.reveruvNode.Exists())
                yield return Services.Of<IPlayerMarkerController>().MoveMarker(plane.reveruvNode, true, true, false, true);
            plane.PlayReveruvTakeOffAnim();
            yield return 1f;
        }
        yield return CloseClouds(true);
    }

    private static IEnumerator DoSailTo(ShowConfig showCfg)
    {
        yield return CloseClouds(false);
        ShowLayers();
        IslandSelectorController.Inst.OrNull()?.WaitHide();
        yield return IslandController.CurrentController.OrNull()?.ExitToWorldMap(true);
        ContextSwitch.PresentBaseUI<IslandController>(null, showCfg);
        yield return WaitUntil(() => IslandController.CurrentController is { } island && island.Exists()
            && (island.trackID, island.islandID) == (showCfg.trackId, showCfg.islandId) && island.IsFastIslandShowReady());
        Land();
        while (LoadingClouds.Inst is { IsAnimating: true } clouds && clouds.Exists())
            yield return null;
    }

    private static IEnumerator DoPresentBehindClouds(ShowConfig showCfg)
    {
        yield return CloseClouds(false);
        TransitionManager.TransitionOut(0);
        var presenting = ContextSwitch.PresentBaseUI<IslandController>(null, showCfg);
        yield return WaitUntil(() => presenting is not { IsDone: false });
        ShowLayers();
        yield return WaitUntil(IsIslandShowing);
    }

    private static IEnumerator WaitUntil(Func<bool> condition)
    {
        for (var end = Clock.RealTime + Patience; !condition() && Clock.RealTime < end;)
            yield return 0.1f;
    }

    private static bool IsIslandShowing() => IslandController.CurrentController.OrNull()?.IsShowing() == true;

    private static ShowConfig NextWorld(float delay) => new()
    {
        needToShowBackButton = false,
        trackId = IslandAhead?.trackID ?? PlayfieldDataDB.MAIN_TRACK_ID,
        islandId = IslandAhead?.islandID ?? 1,
        levelNum = IslandAhead?.CurrentLevelNum ?? 1,
        delayForShowingMoku = delay,
        alwaysShowMokuDropFromSky = true,
        enterLevel = true,
    };

    /// <summary>After the last level there has to be a world to go to.</summary>
    private bool IsAtTheEnd(int currentTrackId) =>
        CurrentLevel == IslandManager.Inst.OrNull()?.LastAvailableLevelNum(currentTrackId) && !IsNextMapStartingIslandAvailable();
}
