using System.Collections;
using GenericScrollableBackground;

/// <summary>The endless track behind the last island: who may go there, how far the player is in this season, and the way to its map.</summary>
public interface IEndOfWorldManager
{
    /// <summary>Called when a season comes into force, also when it is the same one again.</summary>
    void InitSeason(IEndOfWorldSeason? season);

    bool CanAccessEndOfWorld();

    bool IsCloseToEndOfWorld();

    bool IsEndOfMainWorldProgressReached();

    bool HasEverAccessedEndOfWorld();

    int GetLevelsToEndOfWorld();

    bool IsEnabled(bool warnIfNotLoaded);

    bool IsSeasonAvailable();

    bool IsZudizazStarsEnabled(bool warnIfNotLoaded);

    bool IsLeaderboardEnabled(bool warnIfNotLoaded);

    bool SeasonWinnerOnServerEnabled(bool warnIfNotLoaded);

    IEndOfWorldSeason? GetCurrentSeason(bool loadGraphics);

    bool IsCurrentSeasonEnded();

    void ClearInactiveSeason();

    bool IsShowingMainView();

    string? TryGetSeasonNameByTime(DateTime time);

    IEndOfWorldSeasonConfig? TryGetSeasonConfigByTime(DateTime time);

    TrackAndLevel GetTrackAndLevel(int levelIndex);

    ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex);

    IEndOfWorldMilestoneRewardObjectData? TryGetMilestoneRewardObject(string rwPrefixedRewardId);

    IEndOfWorldMilestoneRewardObjectData? GetMilestoneRewardObjectForChest(string chestSubType);

    bool IsCurrentSeason(string? seasonId);

    /// <summary>The game that is played leads on.</summary>
    bool IsOnProgressingLevel();

    int GetProgressingLevelIndex();

    LevelStatusData? GetLevelStatusData(int levelIndex);

    void ReportLevelStarted();

    void ReportLevelPlayed(bool completed, bool speeded, bool streaked, IEndOfWorldAnalytics analytics);

    void ReportRewardCollected(int milestonePlacementIndex);

    bool IsReadyToReportRewardCollected(int milestonePlacementIndex);

    bool IsRewardAlreadyCollected(int milestonePlacementIndex);

    bool CanDownloadAssets();

    bool ShouldShowIslandSelectorPanel();

    int GetMokuLevelMarkerIndex();

    bool DidVistEndOfWorldLast();

    void RegisterViewSpawner(IEndOfWorldViewSpawner? spawner);

    void ShowMainView(EndOfWorldMainViewShowState showState, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source);

    void ShowMainView(IEndOfWorldMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallback, EndOfWorldShowViewSource source);

    void ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource source);

    void RegisterMainView(IEndOfWorldMainView? view);

    bool DoesMainViewExist();

    bool IsIslandViewStateShowing();

    /// <summary>The map that the player is on, and comes back to from whatever he opens there: the islands', or the one behind the last.</summary>
    GameStateMachine.State GetMapState();

    void HideMainView(bool unloadPrefabInstance, bool resetMokuMarkerFallFromSky);

    IEndOfWorldLevelNode? GetMokuLevelMarkerInitialNode();

    void TryClickLevelNode(IEndOfWorldLevelNode levelNode);

    IEndOfWorldLevelNode? TryGetCurrentProgressLevelNode();

    void PreventIslandViewFinalAction();

    IEndOfWorldMainViewShowConfig BuildMainViewShowConfigFromResultsSceen(bool shouldStartSameLevel, bool shouldStartNextLevel, bool wasExpertTrackLevelPlayed);

    bool IsZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode);

    void ShowZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode);

    CoroutineHandle? RelocateZuvsTreasureToNode(IEndOfWorldLevelNode levelNode);

    IEnumerator EnterZuvsTreasureGame();

    void ResetZuvsTreasureLocation();

    void RegisterMultiplierEventIslandUiController(IMultiplierEventIslandUIController islandUIController);

    void ShowMultiplierEventMapIndicator(IEndOfWorldLevelNode levelNode);

    void HideMulitplierIndicator();

    long GetTotalStarsEarnedInAllSeasonsSoFar();

    void ShowIndicatorTray(IEndOfWorldLevelNode levelNode, List<FeatureIndicatorType> indicatorsToShow);

    IEndOfWorldMainView? GetMainViewInstance { get; }

    void StartRide();
}
