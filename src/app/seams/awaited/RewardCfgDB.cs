/// <summary>
/// A data asset without rewards, separate from the RewardVisualCfg type.
/// </summary>
[NotBuilt]
public class RewardCfgDB : DataAsset;
