/// <summary>
/// Adds no level settings to DataAsset; only the type can be used.
/// </summary>
[NotBuilt]
public class EventLevelConfig : DataAsset;
