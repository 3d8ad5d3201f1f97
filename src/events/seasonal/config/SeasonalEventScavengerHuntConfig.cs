public interface ISeasonalEventScavengerHuntConfig
{
    string Id { get; }

    string ScavengerHuntTarget { get; }

    string[] ScavengerHuntItems { get; }

    int ScavengerHuntMinPerLevel { get; }

    int ScavengerHuntMaxPerLevel { get; }
}

/// <summary>For events in which one looks for things instead of mini mokus.</summary>
[Serializable]
public class SeasonalEventScavengerHuntConfig : ISeasonalEventScavengerHuntConfig
{
    public string id = "";
    public string scavengerHuntTarget = "";
    public string[] scavengerHuntItems = [];
    public int scavengerHuntMinPerLevel;
    public int scavengerHuntMaxPerLevel;

    public string Id => id;

    public string ScavengerHuntTarget => scavengerHuntTarget;

    public string[] ScavengerHuntItems => scavengerHuntItems;

    public int ScavengerHuntMinPerLevel => scavengerHuntMinPerLevel;

    public int ScavengerHuntMaxPerLevel => scavengerHuntMaxPerLevel;

    public SeasonalEventScavengerHuntConfig Clone()
    {
        var clone = (SeasonalEventScavengerHuntConfig)MemberwiseClone();
        clone.scavengerHuntItems = [.. scavengerHuntItems];
        return clone;
    }
}
