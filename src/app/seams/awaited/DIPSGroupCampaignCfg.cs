/// <summary>
/// Carries no campaign data, and doesn't derive from DIPSCfg.
/// </summary>
[NotBuilt]
public class DIPSGroupCampaignCfg : DataAsset;
