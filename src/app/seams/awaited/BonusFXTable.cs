/// <summary>
/// An asset type without entries, reported as not built by SeamReport.
/// </summary>
[NotBuilt]
public class BonusFXTable : DataAsset;
