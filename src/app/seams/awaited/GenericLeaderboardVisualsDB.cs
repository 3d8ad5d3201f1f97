/// <summary>
/// An empty asset for visuals, separate from GenericLeaderboardConfigDB.
/// </summary>
[NotBuilt]
public class GenericLeaderboardVisualsDB : DataAsset;
