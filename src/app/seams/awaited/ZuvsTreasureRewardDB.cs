/// <summary>
/// An empty reward asset, not linked to ZuvsTreasureConfig by any field.
/// </summary>
[NotBuilt]
public class ZuvsTreasureRewardDB : DataAsset;
