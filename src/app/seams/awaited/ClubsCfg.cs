/// <summary>
/// Declares the asset type alone, without club settings or lookups.
/// </summary>
[NotBuilt]
public class ClubsCfg : DataAsset;
