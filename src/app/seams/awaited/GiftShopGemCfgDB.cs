/// <summary>
/// An asset without gem offers, unrelated by inheritance to GiftShopDBCfg.
/// </summary>
[NotBuilt]
public class GiftShopGemCfgDB : DataAsset;
