/// <summary>
/// An asset type without sectors, found by SeamReport through NotBuilt.
/// </summary>
[NotBuilt]
public class IslandSectorCfgDB : DataAsset;
