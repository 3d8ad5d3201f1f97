/// <summary>
/// An empty asset class that SeamReport finds through its NotBuilt mark.
/// </summary>
[NotBuilt]
public class ClubABCfg : DataAsset;
