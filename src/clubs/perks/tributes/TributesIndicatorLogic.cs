/// <summary>The levels with tributes.</summary>
public sealed class TributesIndicatorLogic(IClubPerkTributeManager tributes) : IFeatureIndicatorLogic
{
    public bool DoesShowOnMap() => true;

    public bool DoesShowOnPreGame() => true;

    public bool DoesShowOnIslandSelector() => true;

    /// <summary>
    /// The volcano is checked here because TributeFromCurrentIsland looks only at the stored slots.
    /// </summary>
    public bool ShouldTryToShow(bool isEndOfWorld) => !isEndOfWorld && tributes.ShouldShowTributes();

    /// <summary>
    /// Stricter than the island question below: it also needs club points and a game type that is
    /// eligible for tributes.
    /// </summary>
    public bool ShouldShowOnLevel(TrackAndLevel trackAndLevel) => tributes.LevelContainTributes(trackAndLevel.trackId, trackAndLevel.level);

    public bool ShouldShowForIsland(IIslandInfo islandInfo) => tributes.TributeFromCurrentIsland(islandInfo);

    public FeatureIndicatorType GetIndicatorType() => FeatureIndicatorType.Tributes;

    /// <summary>
    /// Offers the panel's tribute nodes as places; which of them hold a tribute is for
    /// ShouldShowOnLevel to say.
    /// </summary>
    public List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager) =>
        [.. islandPanel.GetPerkTributeNodesAsInterface()];
}
