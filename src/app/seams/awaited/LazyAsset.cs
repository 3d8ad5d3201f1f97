/// <summary>
/// A class without members, so it neither names nor loads an asset.
/// </summary>
[NotBuilt]
public class LazyAsset;
