/// <summary>Which features mark which levels and islands.</summary>
public interface IFeatureIndicatorManager
{
    Dictionary<IMokuLevelNodeBase, List<FeatureIndicatorType>> GetIndicatorsForIslandMap(int trackId, IIslandPanel islandPanel,
        IIslandManager islandManager);

    List<FeatureIndicatorType> GetIndicatorsForEndOfWorldNode(IMokuLevelNodeBase latestNode);

    List<FeatureIndicatorType> GetIndicatorsForPreGame(TrackAndLevel trackAndLevel, bool isEndOfWorld);

    List<FeatureIndicatorType> GetIndicatorsForIslandSelector(IIslandInfo islandInfo);

    List<FeatureIndicatorType> GetIndicatorsForEndOfWorldIslandSelector();

    bool NeedsToUseIndicatorTray(List<FeatureIndicatorType> indicatorsToShow);
}

/// <summary>What one feature marks. It knows where it may appear at all, whether it runs now, and which level or island it means.</summary>
public interface IFeatureIndicatorLogic
{
    bool DoesShowOnMap();

    bool DoesShowOnPreGame();

    bool DoesShowOnIslandSelector();

    /// <summary>
    /// True asks for the end of the world, false for ordinary levels and islands.
    /// </summary>
    bool ShouldTryToShow(bool isEndOfWorld);

    bool ShouldShowOnLevel(TrackAndLevel trackAndLevel);

    bool ShouldShowForIsland(IIslandInfo islandInfo);

    FeatureIndicatorType GetIndicatorType();

    /// <summary>
    /// May hold nulls, which GetIndicatorsForIslandMap drops.
    /// </summary>
    List<IMokuLevelNodeBase?> GetLevelNodesOnIslandToPlaceIndicator(int trackId, IIslandPanel islandPanel, IIslandManager islandManager);
}

/// <summary>Asks all features, and answers in their order.</summary>
public sealed class FeatureIndicatorManager(List<IFeatureIndicatorLogic> indicatorLogics) : IFeatureIndicatorManager
{
    public Dictionary<IMokuLevelNodeBase, List<FeatureIndicatorType>> GetIndicatorsForIslandMap(int trackId, IIslandPanel islandPanel,
        IIslandManager islandManager)
    {
        var marks = new Dictionary<IMokuLevelNodeBase, List<FeatureIndicatorType>>();
        // A node that several features mark gets one list, with their types in the order of
        // indicatorLogics; a node without marks is missing from the result.
        foreach (var logic in indicatorLogics)
        {
            if (!logic.DoesShowOnMap() || !logic.ShouldTryToShow(false))
                continue;
            foreach (var node in logic.GetLevelNodesOnIslandToPlaceIndicator(trackId, islandPanel, islandManager).OfType<IMokuLevelNodeBase>())
            {
                // The list is stored before it is filled, so later features add to the same one.
                if (!marks.TryGetValue(node, out var types))
                    marks.Add(node, types = []);
                types.Add(logic.GetIndicatorType());
            }
        }
        return marks;
    }

    /// <summary>
    /// The node itself is not looked at; the answer rests on the features' general state.
    /// </summary>
    public List<FeatureIndicatorType> GetIndicatorsForEndOfWorldNode(IMokuLevelNodeBase latestNode) =>
        TypesOf(static logic => logic.DoesShowOnMap() && logic.ShouldTryToShow(true));

    /// <summary>
    /// Asks for the level last, so a feature that is off is not asked about it.
    /// </summary>
    public List<FeatureIndicatorType> GetIndicatorsForPreGame(TrackAndLevel trackAndLevel, bool isEndOfWorld) =>
        TypesOf(logic => logic.DoesShowOnPreGame() && logic.ShouldTryToShow(isEndOfWorld) && logic.ShouldShowOnLevel(trackAndLevel));

    public List<FeatureIndicatorType> GetIndicatorsForIslandSelector(IIslandInfo islandInfo) =>
        TypesOf(logic => logic.DoesShowOnIslandSelector() && logic.ShouldTryToShow(false) && logic.ShouldShowForIsland(islandInfo));

    /// <summary>
    /// There is no island to ask about here, so a feature needs only its general consent.
    /// </summary>
    public List<FeatureIndicatorType> GetIndicatorsForEndOfWorldIslandSelector() =>
        TypesOf(static logic => logic.DoesShowOnIslandSelector() && logic.ShouldTryToShow(true));

    /// <summary>
    /// A multiplier sign does not count: bingo with a multiplier gives 1 and no tray; bingo,
    /// tributes and a multiplier give 2 and a tray.
    /// </summary>
    public bool NeedsToUseIndicatorTray(List<FeatureIndicatorType> indicatorsToShow) =>
        indicatorsToShow.Count(static type => type != FeatureIndicatorType.MultiplierEvent) > 1;

    /// <summary>
    /// Keeps the order of indicatorLogics, which callers see as the order of signs. Types are not
    /// made distinct: two features with the same type give it twice.
    /// </summary>
    private List<FeatureIndicatorType> TypesOf(Predicate<IFeatureIndicatorLogic> shows) =>
        [.. indicatorLogics.Where(logic => shows(logic)).Select(static logic => logic.GetIndicatorType())];
}
