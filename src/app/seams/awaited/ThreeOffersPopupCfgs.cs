/// <summary>
/// An asset type without popup entries, marked as not built.
/// </summary>
[NotBuilt]
public class ThreeOffersPopupCfgs : DataAsset;
