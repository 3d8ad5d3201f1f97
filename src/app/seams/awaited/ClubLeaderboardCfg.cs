/// <summary>
/// Empty beyond its base; SeamReport includes it among the types not built.
/// </summary>
[NotBuilt]
public class ClubLeaderboardCfg : DataAsset;
