/// <summary>
/// A separate empty asset type, which shares nothing with BetUpCfgDBV1 but its base.
/// </summary>
[NotBuilt]
public class BetUpCfgDBV2 : DataAsset;
