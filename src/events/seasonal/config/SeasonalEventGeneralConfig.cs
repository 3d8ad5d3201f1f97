public interface ISeasonalEventGeneralConfig : ILevelDifficultyServiceConfig
{
    int CoinsPerLevel { get; }

    string ThemeID { get; }

    string ScavengerHuntConfigId { get; }

    string MechanicThemeID { get; }

    string EventNameKey { get; }

    string LevelNameKey { get; }

    bool MeetsLevelRequirement();

    bool MeetsLevelRequirement(IPredictableFeatureLeeway? leeway);
}

/// <summary>An event's look and names, and which levels it plays.</summary>
[Serializable]
public class SeasonalEventGeneralConfig : ISeasonalEventGeneralConfig
{
    public string id = "";
    public string themeID = "";
    public string mechanicThemeID = "";
    public string pointsConfig = "";
    public string eventNameKey = "";
    public string eventLevelNameKey = "";
    public string scavengerHuntConfigId = "";
    public float levelDifficultyEasyMax = -1;
    public float levelDifficultyMediumMax = -1;
    public int[]? tracksToInclude;

    /// <summary>How hard one level after another is; it begins anew at its end.</summary>
    public string[] difficultyRide = [];
    public bool includeUnlockedLevels;
    public float levelMarginMin = 0.001f;
    public int coinsPerLevel;
    public int minLevel;

    public int CoinsPerLevel => coinsPerLevel;

    public string ThemeID => themeID;

    public string ScavengerHuntConfigId => scavengerHuntConfigId;

    public string MechanicThemeID => mechanicThemeID;

    public string EventNameKey => eventNameKey;

    public string LevelNameKey => eventLevelNameKey;

    public float LevelDifficultyEasyMax => levelDifficultyEasyMax;

    public float LevelDifficultyMediumMax => levelDifficultyMediumMax;

    public List<int> TracksToInclude => [.. tracksToInclude ?? [PlayfieldDataDB.MAIN_TRACK_ID]];

    public string[] DifficultyRide => difficultyRide;

    public bool IncludeUnlockedLevels => includeUnlockedLevels;

    public float LevelMarginMin => levelMarginMin;

    public bool MeetsLevelRequirement() => Services.Of<ILorvaneApp>().GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= minLevel;

    public bool MeetsLevelRequirement(IPredictableFeatureLeeway? leeway) => PredictableFeatureUtils.CheckLevel(minLevel, leeway, PlayfieldDataDB.MAIN_TRACK_ID);

    public SeasonalEventGeneralConfig Clone()
    {
        var clone = (SeasonalEventGeneralConfig)MemberwiseClone();
        (clone.tracksToInclude, clone.difficultyRide) = ((int[]?)tracksToInclude?.Clone(), [.. difficultyRide]);
        return clone;
    }
}
