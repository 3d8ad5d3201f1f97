/// <summary>
/// An empty asset type, separate from the DIPSCampaign class and its handle.
/// </summary>
[NotBuilt]
public class DIPSCfg : DataAsset;
