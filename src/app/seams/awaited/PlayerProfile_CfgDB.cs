/// <summary>
/// An empty asset type that SeamReport counts once in its summary.
/// </summary>
[NotBuilt]
public class PlayerProfile_CfgDB : DataAsset;
