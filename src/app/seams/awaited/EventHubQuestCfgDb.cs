/// <summary>
/// A data asset without quests, which SeamReport names as not built.
/// </summary>
[NotBuilt]
public class EventHubQuestCfgDb : DataAsset;
