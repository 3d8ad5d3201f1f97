/// <summary>
/// Holds no purchase entries and is counted as not built.
/// </summary>
[NotBuilt]
public class LorvaneWorldPurchaseConfigDB : DataAsset;
