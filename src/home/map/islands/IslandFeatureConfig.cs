/// <summary>Whether a feature is on for an island.</summary>
public class IslandFeatureConfig
{
    public int trackId;
    public int islandId = 1;
    public bool enabled;

    /// <summary>On while a benefit for the feature is active.</summary>
    public bool enableForBenefit;
}

/// <summary>A feature's configuration with a row for each of its islands.</summary>
public interface IIslandFeatureConfigDb
{
    IslandFeatureConfig[] Configs { get; set; }

    /// <summary>Rows that are switched off leave the table.</summary>
    bool PreferStripDisabledConfigs { get; }
}
