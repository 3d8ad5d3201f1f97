/// <summary>Marks the level that leads to the wheel: the last one of an island that isn't completed.</summary>
public interface IWheelV2IndicatorController
{
    bool ShouldTryToShow();

    bool ShouldShowOnLevel(TrackAndLevel trackAndLevel);

    bool ShouldShowForIsland(IIslandInfo islandInfo);

    List<IMokuLevelNodeBase?> GetLevelNodes(IIslandPanel islandPanel);
}

/// <inheritdoc cref="IWheelV2IndicatorController"/>
public sealed class WheelV2IndicatorController(IIslandManager islandManager) : IWheelV2IndicatorController
{
    public bool ShouldTryToShow() => Services.Of<IWheelV2ConfigWrapper>().IsFeatureFlagEnabled();

    /// <summary>
    /// False when the track has no latest island or when that island isn't in progress. The level
    /// is compared with the island's last level as numbered on the sector, the same number that
    /// GetLevelNodes uses.
    /// </summary>
    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) =>
        islandManager.GetLatestIslandInfo(trackAndLevel.trackId) is { IsInProgress: true } island && island.EndLevelNumOnSector == trackAndLevel.level;

    /// <summary>
    /// Wider than ShouldShowOnLevel: it doesn't ask whether the island is the latest or in
    /// progress.
    /// </summary>
    public bool ShouldShowForIsland(IIslandInfo islandInfo) => !islandInfo.IsCompleted();

    /// <summary>
    /// Gives one entry or an empty list, never null. The entry itself may be null, so callers must
    /// check it.
    /// </summary>
    public List<IMokuLevelNodeBase?> GetLevelNodes(IIslandPanel islandPanel) =>
        islandPanel.GetIIslandInfo() is { } island && ShouldShowForIsland(island) ? [islandPanel.GetILevelNode(island.EndLevelNumOnSector)] : [];
}

/// <summary>
/// Fits the wheel's indicator into the common indicator interface. Where it may appear is fixed
/// here, on the map alone; whether it appears is left to the controller.
/// </summary>
public sealed class WheelV2IndicatorLogic(IWheelV2IndicatorController controller) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => false;

    public bool DoesShowOnIslandSelector() => false;

    /// <summary>
    /// The end of the world makes no difference here; the feature flag decides.
    /// </summary>
    public bool ShouldTryToShow(bool isEndOfWorld) => controller.ShouldTryToShow();

    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => controller.ShouldShowOnLevel(trackAndLevel);

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => controller.ShouldShowForIsland(islandInfo);

    public FeatureIndicatorType GetIndicatorType() => FeatureIndicatorType.Wheel;

    /// <summary>
    /// The track id and the island manager go unused, because the controller takes the island from
    /// the panel.
    /// </summary>
    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        controller.GetLevelNodes(islandPanel);
}
