/// <summary>
/// An asset without feature settings, which SeamReport lists as not built.
/// </summary>
[NotBuilt]
public class PiggyBankFeatureConfig : DataAsset;
