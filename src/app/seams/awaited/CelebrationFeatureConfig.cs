/// <summary>
/// An asset without switches or values, which SeamReport lists by full name.
/// </summary>
[NotBuilt]
public class CelebrationFeatureConfig : DataAsset;
