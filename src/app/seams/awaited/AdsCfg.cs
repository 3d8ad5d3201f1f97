/// <summary>
/// An empty asset type whose NotBuilt mark puts it in SeamReport's list.
/// </summary>
[NotBuilt]
public class AdsCfg : DataAsset;
