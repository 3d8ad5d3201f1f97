/// <summary>
/// An empty asset, so no perk can be looked up in it.
/// </summary>
[NotBuilt]
public class ClubPerksDBCfg : DataAsset;
