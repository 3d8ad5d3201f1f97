/// <summary>
/// An asset type without products, which SeamReport reports as not built.
/// </summary>
[NotBuilt]
public class IAPProductsDB : DataAsset;
