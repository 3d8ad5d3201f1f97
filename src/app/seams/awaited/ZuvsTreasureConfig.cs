/// <summary>
/// Declares no settings; the rewards have a separate asset type.
/// </summary>
[NotBuilt]
public class ZuvsTreasureConfig : DataAsset;
