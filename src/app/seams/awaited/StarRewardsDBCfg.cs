/// <summary>
/// Holds no star rewards and counts as a type not built.
/// </summary>
[NotBuilt]
public class StarRewardsDBCfg : DataAsset;
