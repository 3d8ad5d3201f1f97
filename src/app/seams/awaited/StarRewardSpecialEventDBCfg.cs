/// <summary>
/// An asset without event rewards, and not derived from StarRewardsDBCfg.
/// </summary>
[NotBuilt]
public class StarRewardSpecialEventDBCfg : DataAsset;
