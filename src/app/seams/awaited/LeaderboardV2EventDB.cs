/// <summary>
/// Holds no event entries; SeamReport lists the type as not built.
/// </summary>
[NotBuilt]
public class LeaderboardV2EventDB : DataAsset;
