/// <summary>
/// An empty asset type, distinct from LorvaneOnboardingNetConfig.
/// </summary>
[NotBuilt]
public class LorvaneOnboardingConfig : DataAsset;
