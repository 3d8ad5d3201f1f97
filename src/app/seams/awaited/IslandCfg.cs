/// <summary>
/// Holds no island data; it gives asset references a type.
/// </summary>
[NotBuilt]
public class IslandCfg : DataAsset;
