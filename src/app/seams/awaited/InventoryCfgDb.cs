/// <summary>
/// An asset without item entries, which SeamReport counts as not built.
/// </summary>
[NotBuilt]
public class InventoryCfgDb : DataAsset;
