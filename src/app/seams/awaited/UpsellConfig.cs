/// <summary>
/// An empty data asset, so no upsell can be read from it.
/// </summary>
[NotBuilt]
public class UpsellConfig : DataAsset;
