/// <summary>
/// A type for asset references, without any popup settings of its own.
/// </summary>
[NotBuilt]
public class ClubGiftShopPurchasePopupConfig : DataAsset;
