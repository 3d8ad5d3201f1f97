using System.Collections;

/// <summary>The buried treasure lies at the end of the world, too.</summary>
public interface IEndOfWorldZuvsTreasureManager
{
    void SetZuvsTreasureLevels(IEndOfWorldMainViewShowConfig showConfig);

    bool IsZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode);

    void ShowZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode);

    CoroutineHandle? RelocateZuvsTreasureToNode(IEndOfWorldLevelNode levelNode);

    IEnumerator EnterZuvsTreasureGame();

    void ResetZuvsTreasureLocation();
}

/// <inheritdoc cref="IEndOfWorldZuvsTreasureManager"/>
public sealed class EndOfWorldZuvsTreasureManager(IZuvsTreasureConfig config, IZuvsTreasure treasure, IZuvIslandControllerService mapController)
    : IEndOfWorldZuvsTreasureManager
{
    /// <summary>After its time on one level the dog moves on.</summary>
    public void SetZuvsTreasureLevels(IEndOfWorldMainViewShowConfig showConfig)
    {
        var initial = treasure.GetZuvsTreasureEndOfWorldLevelIndex();
        var target = initial;
        if (treasure.IsMoveTimeUp())
        {
            treasure.RecalculateEndOfWorldZuvNotReachedBasedUponTime();
            target = treasure.GetZuvsTreasureEndOfWorldLevelIndex();
        }
        showConfig.InitZuvsTreasureLevelMarker(initial, target);
    }

    public bool IsZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode) => config.IsFeatureEnabled() && treasure.IsZuvOnEndOfWorldNode(levelNode.LevelIndex);

    public void ShowZuvsTreasureOnNode(IEndOfWorldLevelNode levelNode) => mapController.GetController()?.Show(levelNode);

    public CoroutineHandle? RelocateZuvsTreasureToNode(IEndOfWorldLevelNode levelNode) => mapController.GetController()?.MoveZuv(levelNode);

    public IEnumerator EnterZuvsTreasureGame() => treasure.EnterZuvsTreasureGame();

    public void ResetZuvsTreasureLocation() => treasure.ResetZuvEndOfWorldLevelIndex();
}

/// <summary>Events that multiply what a level pays mark it here, too.</summary>
public interface IEndOfWorldMultiplierEventManager
{
    void RegisterIslandUiController(IMultiplierEventIslandUIController islandUIController);

    bool IsEventActive();

    void ShowMapIndicator(IEndOfWorldLevelNode levelNode);

    void HideAllMapIndicators();
}

/// <inheritdoc cref="IEndOfWorldMultiplierEventManager"/>
public sealed class EndOfWorldMultiplierEventManager(IMultiplierEventConfig config) : IEndOfWorldMultiplierEventManager
{
    private IMultiplierEventIslandUIController? controller;

    public void RegisterIslandUiController(IMultiplierEventIslandUIController islandUIController) => controller = islandUIController;

    public bool IsEventActive() => config.IsEventActive();

    public void ShowMapIndicator(IEndOfWorldLevelNode levelNode) => controller.OrNull()?.Show(levelNode);

    public void HideAllMapIndicators() => controller.OrNull()?.HideAll();
}

/// <summary>Whether a win behind the last level is a new one for quests.</summary>
public sealed class EndOfWorldNewGameWonCheck(IEndOfWorldManager endOfWorldManager, IEndOfWorldSyncNamespace syncNamespace)
{
    public bool DoesWinCountForNewWinGoals(bool isAtEndOfGame, int eowLevelIndex) =>
        endOfWorldManager.CanAccessEndOfWorld() ? eowLevelIndex == syncNamespace.CurrentSeasonProgressingLevelIndex : isAtEndOfGame;
}

/// <summary>The way from the results back to the map.</summary>
public interface IEndOfWorldTransitionFromResultsFlow
{
    void ShowEndOfWorldView(ILorvaneResultsFlowManager resultsFlowManager, bool shouldStartSameLevel, bool shouldStartNextLevel, int trackId);
}

/// <inheritdoc cref="IEndOfWorldTransitionFromResultsFlow"/>
public sealed class EndOfWorldTransitionFromResultsFlow(ILorvaneApp app, IEndOfWorldManager endOfWorldManager) : IEndOfWorldTransitionFromResultsFlow
{
    public void ShowEndOfWorldView(ILorvaneResultsFlowManager resultsFlowManager, bool shouldStartSameLevel, bool shouldStartNextLevel, int trackId)
    {
        var wasExpertTrackLevelPlayed = PlayfieldDataDB.IsExpertTrack(trackId) && !app.IsCurrentLevelFromEndOfWorld();
        endOfWorldManager.ShowMainView(
            endOfWorldManager.BuildMainViewShowConfigFromResultsSceen(shouldStartSameLevel, shouldStartNextLevel, wasExpertTrackLevelPlayed),
            wasExpertTrackLevelPlayed ? resultsFlowManager.ShowNewBonusCase : null, EndOfWorldShowViewSource.ResultsScreen);
    }
}
