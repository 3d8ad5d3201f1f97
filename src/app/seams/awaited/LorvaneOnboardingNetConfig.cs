/// <summary>
/// Derives from DataAsset, not from BaseNetConfig as UserExperiments does.
/// </summary>
[NotBuilt]
public class LorvaneOnboardingNetConfig : DataAsset;
