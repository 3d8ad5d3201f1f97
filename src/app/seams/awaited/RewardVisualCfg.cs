/// <summary>
/// Carries no visuals; SeamReport counts the type as not built.
/// </summary>
[NotBuilt]
public class RewardVisualCfg : DataAsset;
