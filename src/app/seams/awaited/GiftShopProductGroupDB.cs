/// <summary>
/// Declares no product groups; SeamReport counts the type as not built.
/// </summary>
[NotBuilt]
public class GiftShopProductGroupDB : DataAsset;
