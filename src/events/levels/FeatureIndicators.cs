/// <summary>
/// Tells the signs on levels and islands apart; IndicatorTray is one sign that carries several.
/// </summary>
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
