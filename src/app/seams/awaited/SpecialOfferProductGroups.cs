/// <summary>
/// Declares no groups, and doesn't derive from GiftShopProductGroupDB.
/// </summary>
[NotBuilt]
public class SpecialOfferProductGroups : DataAsset;
