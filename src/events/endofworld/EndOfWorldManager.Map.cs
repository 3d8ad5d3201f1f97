using System.Collections;
using Jorn.V1_1.LiveOpsFramework.Api;

/// <summary>The way to the map, and what other features show on it.</summary>
public partial class EndOfWorldManager
{
    private const float SeasonPatience = 10;

    private IEndOfWorldViewSpawner? viewSpawner;
    private IEndOfWorldMainView? mainView;

    public IEndOfWorldMainView? GetMainViewInstance => mainView;

    /// <summary>For announcements: it also leads from a season that is over into the next.</summary>
    public static void Liveops_ShowEndOfWorld() => (Services.Of<IEndOfWorldManager>() as EndOfWorldManager)?.ShowMainViewFromLiveops();

    /// <summary>For the actions of campaigns.</summary>
    public void ShowMainViewFromLiveops() => UpdateMgr.Inst.StartSequence(DoShowMainViewFromLiveops());

    public void RegisterViewSpawner(IEndOfWorldViewSpawner? spawner) => viewSpawner = spawner;

    public void RegisterMainView(IEndOfWorldMainView? view) => mainView = view;

    public bool DoesMainViewExist() => mainView != null;

    public bool IsShowingMainView() => mainView?.IsShowing() == true;

    public bool IsIslandViewStateShowing() => IsShowingMainView() && mainView!.EndOfWorldShowConfig?.IsIslandViewState == true;

    public GameStateMachine.State GetMapState() => IsIslandViewStateShowing() ? GameStateMachine.State.EndOfWorldMain : GameStateMachine.State.Island;

    public bool DidVistEndOfWorldLast() => playerData.GetLastVisitedState() == GameStateMachine.State.EndOfWorldMain;

    public int GetMokuLevelMarkerIndex() => app.IsCurrentLevelFromEndOfWorld() ? app.EndOfWorldLevelIndex : GetProgressingLevelIndex();

    public void ShowMainView(EndOfWorldMainViewShowState showState, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source) =>
        ShowMainView(showState, GetMokuLevelMarkerIndex, onFinishedShowCallback, source);

    public void ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource source) =>
        ShowMainView(EndOfWorldMainViewShowState.IslandView_StartTargetLevel, GetProgressingLevelIndex, null, source);

    public void ShowMainView(IEndOfWorldMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source)
    {
        if (viewSpawner == null)
        {
            HOKU.Error("End Of World unable to ShowMainView, viewSpawner == null", HOKU.Topic.END_OF_WORLD);
            return;
        }
        if (mainViewShowConfig.IsIslandViewState)
            zuvsTreasureManager.SetZuvsTreasureLevels(mainViewShowConfig);
        viewSpawner.SpawnMainUI(GoOnWithSeason(), mainViewShowConfig, onFinishedShowCallback);
    }

    public void HideMainView(bool unloadPrefabInstance, bool resetMokuMarkerFallFromSky) => mainView?.Hide(unloadPrefabInstance, resetMokuMarkerFallFromSky);

    public IEndOfWorldLevelNode? GetMokuLevelMarkerInitialNode() => mainView?.PlayerMarkerInitialNode as IEndOfWorldLevelNode;

    public void TryClickLevelNode(IEndOfWorldLevelNode levelNode) => mainView?.LevelNodeClicked(levelNode);

    public IEndOfWorldLevelNode? TryGetCurrentProgressLevelNode() => mainView?.CurrentProgressNode as IEndOfWorldLevelNode;

    public void PreventIslandViewFinalAction() => mainView?.PreventIslandViewFinalAction();

    public IEndOfWorldMainViewShowConfig BuildMainViewShowConfigFromResultsSceen(bool shouldStartSameLevel, bool shouldStartNextLevel,
        bool wasExpertTrackLevelPlayed)
    {
        GoOnWithSeason();
        var showConfig = showConfigBuilder.BuildFromResultsSceen(this, shouldStartSameLevel, shouldStartNextLevel, wasExpertTrackLevelPlayed);
        // The last game's mode is over behind the events, but its level is still known.
        if (shouldStartSameLevel && !shouldStartNextLevel && !wasExpertTrackLevelPlayed && app.IsCurrentLevelFromEndOfWorld(true))
            showConfig.InitMokuLevelMarker(app.EndOfWorldLevelIndex, app.EndOfWorldLevelIndex);
        return showConfig;
    }

    public bool IsZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode) => zuvsTreasureManager.IsZuvsTreasureOnNode(levelNode);

    public void ShowZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode) => zuvsTreasureManager.ShowZuvsTreasureOnNode(levelNode);

    public CoroutineHandle? RelocateZuvsTreasureToNode(IEndOfWorldLevelNode levelNode) => zuvsTreasureManager.RelocateZuvsTreasureToNode(levelNode);

    public IEnumerator EnterZuvsTreasureGame() => zuvsTreasureManager.EnterZuvsTreasureGame();

    public void ResetZuvsTreasureLocation() => zuvsTreasureManager.ResetZuvsTreasureLocation();

    public void RegisterMultiplierEventIslandUiController(IMultiplierEventIslandUIController islandUIController) =>
        multiplierEventManager.RegisterIslandUiController(islandUIController);

    public void ShowMultiplierEventMapIndicator(IEndOfWorldLevelNode levelNode) => multiplierEventManager.ShowMapIndicator(levelNode);

    public void HideMulitplierIndicator() => multiplierEventManager.HideAllMapIndicators();

    public void ShowIndicatorTray(IEndOfWorldLevelNode levelNode, List<FeatureIndicatorType> indicatorsToShow) =>
        mapNodeIndicators.ShowIndicatorTrayOnNode(levelNode, indicatorsToShow);

    /// <summary>An open map goes on with the next season, but not without any. A new one begins at its first level, whatever was played before.</summary>
    private IEndOfWorldSeason? GoOnWithSeason()
    {
        if (!DoesMainViewExist() || TryGetSeasonConfigByTime(currentTimeService.Now) != null)
            ClearInactiveSeason();
        return GetCurrentSeason(true);
    }

    private IEnumerator DoShowMainViewFromLiveops()
    {
        if (TryGetSeasonConfigByTime(currentTimeService.Now) == null)
            yield return DoAskForSeason();
        if (CanAccessEndOfWorld())
            ShowMainView(EndOfWorldMainViewShowState.IslandView_Idle, null, EndOfWorldShowViewSource.Dips);
    }

    /// <summary>After weeks in which the program was open and the machine asleep, nobody has told yet which season runs now.</summary>
    private IEnumerator DoAskForSeason()
    {
        var waiting = new ActivityIndicatorHelper();
        yield return new RunAfterCurrentCoroutine(_ => waiting.HideIndicator());
        waiting.ShowIndicator();
        Services.Of<ILiveOpsSystem>().StartDownloadData(false);
        for (var end = Clock.RealTime + SeasonPatience; TryGetSeasonConfigByTime(currentTimeService.Now) == null && Clock.RealTime < end;)
            yield return null;
    }

    private void ShowMainView(EndOfWorldMainViewShowState showState, Func<int> findLevel, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source)
    {
        GoOnWithSeason();
        var (showConfig, levelIndex) = (new EndOfWorldMainViewShowConfig(showState), findLevel());
        showConfig.InitMokuLevelMarker(levelIndex, levelIndex);
        ShowMainView(showConfig, onFinishedShowCallback, source);
    }
}
