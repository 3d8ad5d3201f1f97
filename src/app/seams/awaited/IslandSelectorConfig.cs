/// <summary>
/// Adds no selector settings to DataAsset and is reported as not built.
/// </summary>
[NotBuilt]
public class IslandSelectorConfig : DataAsset;
