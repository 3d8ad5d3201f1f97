/// <summary>
/// Holds no version rules, so nothing can be decided from it.
/// </summary>
[NotBuilt]
public class ForcedUpgradeConfigs : DataAsset;
