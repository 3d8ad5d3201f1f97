/// <summary>
/// A data asset without tutorial steps, reported through its NotBuilt mark.
/// </summary>
[NotBuilt]
public class FtueCfgDB : DataAsset;
