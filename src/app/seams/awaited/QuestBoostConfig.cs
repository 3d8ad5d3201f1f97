/// <summary>
/// Declares no boost values; references can still use the asset type.
/// </summary>
[NotBuilt]
public class QuestBoostConfig : DataAsset;
