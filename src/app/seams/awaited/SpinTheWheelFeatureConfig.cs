/// <summary>
/// An empty asset type without a feature flag or wheel values.
/// </summary>
[NotBuilt]
public class SpinTheWheelFeatureConfig : DataAsset;
