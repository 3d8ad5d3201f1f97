/// <summary>
/// Adds no prizes or rules to what DataAsset provides.
/// </summary>
[NotBuilt]
public class PrizeMatchConfigDB : DataAsset;
