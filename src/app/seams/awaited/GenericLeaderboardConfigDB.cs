/// <summary>
/// Declares no leaderboard settings; the visuals have their own asset type.
/// </summary>
[NotBuilt]
public class GenericLeaderboardConfigDB : DataAsset;
