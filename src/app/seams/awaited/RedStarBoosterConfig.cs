/// <summary>
/// Holds no booster settings beyond whatever DataAsset declares.
/// </summary>
[NotBuilt]
public class RedStarBoosterConfig : DataAsset;
