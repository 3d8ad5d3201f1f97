public enum DipsFilterType
{
    includeAllButThese = 0,
    excludeAllButThese = 1,
}

/// <summary>Which campaigns a new player may see, and how long he counts as new.</summary>
public partial class DipsFilteringConfig
{
    /// <summary>Without a name there is no filter.</summary>
    public string id = "";
    public int daysToStopFiltering;
    public int levelToStopFiltering;
    public DipsFilterType filterType;

    /// <summary>Parts of campaign ids.</summary>
    public string[] filterList = [];
}
