/// <summary>
/// An asset without shop entries, which SeamReport reports as not built.
/// </summary>
[NotBuilt]
public class ShopV3ConfigDB : DataAsset;
