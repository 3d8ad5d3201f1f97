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

/// <summary>Turns from one event's picture to the next on a node that several events have chosen.</summary>
[NotBuilt]
public partial class IndicatorTrayView : Component
{
    public void Init(List<FeatureIndicatorType> indicatorTypesToShow)
    {
    }
}
