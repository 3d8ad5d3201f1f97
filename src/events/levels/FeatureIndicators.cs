public enum FeatureIndicatorType
{
    ScavengerHuntLevel = 0,
    BingoLevel = 1,
    BingoV2Level = 2,
    DozoduVezLevel = 3,
    Tributes = 4,
    MultiplierEvent = 5,
    EndOfWorldLeaderboard = 6,
    SequentialEvent = 7,
    PowerStreakLevel = 8,
    ChainedEvent = 9,
    IndicatorTray = 10,
    Wheel = 11,
}

/// <summary>Which features mark which levels and islands.</summary>
[GameService]
public interface IFeatureIndicatorManager
{
    Dictionary<IMokuLevelNodeBase, List<FeatureIndicatorType>> GetIndicatorsForIslandMap(int trackId, IIslandPanel islandPanel,
        IIslandManager islandManager);

    List<FeatureIndicatorType> GetIndicatorsForIslandSelector(IIslandInfo islandInfo);

    List<FeatureIndicatorType> GetIndicatorsForEndOfWorldIslandSelector();

    bool NeedsToUseIndicatorTray(List<FeatureIndicatorType> indicatorsToShow);
}

[GameService]
public interface IMapNodeIndicatorsController
{
    void HideAllIndicators();

    void ShowIndicatorOnNode(IMokuLevelNodeBase levelNode, FeatureIndicatorType indicatorType);

    void ShowIndicatorTrayOnNode(IMokuLevelNodeBase levelNode, List<FeatureIndicatorType> indicatorTypes);
}

public static partial class MapNodeIndicatorsController
{
    public static bool DoNotUseIndicatorTrays { get; set; }
}

[NotBuilt]
public partial class IndicatorTrayView : Component
{
    public void Init(List<FeatureIndicatorType> indicatorTypesToShow)
    {
    }
}
