/// <summary>
/// Declares an asset type only; there are no values to read.
/// </summary>
[NotBuilt]
public class BetUpCfgDBV1 : DataAsset;
