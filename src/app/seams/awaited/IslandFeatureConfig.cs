/// <summary>
/// A plain empty class, not a DataAsset like IslandCfg.
/// </summary>
[NotBuilt]
public class IslandFeatureConfig;
