/// <summary>Which levels get a deal of a wanted difficulty.</summary>
public class PredeterminedGameConfigDB : ValidatedScriptableObject
{
    public bool isEnabled;
    public bool enableSimCalculationsOutsideOfBand;
    public bool enabledSimCalculationsForAllLevels;
    public bool enableGameFinderV2;
    public bool enabledForFirstSessionDynamicWinRate;
    public List<PredeterminedGameSpecificLevelCalendarEntryConfig> specificLevelCalendarConfigs = [];
    public List<PredeterminedGameLevelRideCalendarEntryConfig> levelRideCalendarConfigs = [];
    public List<PredeterminedGameSpecificLevelConfig> specificLevelConfigs = [];
    public List<PredeterminedGameLevelRideEntryConfig> levelRideConfigs = [];
    public List<PredeterminedGameFirstSessionWinRateConfig> firstSessionWinRateConfigs = [];
}

[Serializable]
public partial class PredeterminedGameSpecificLevelCalendarEntryConfig
{
    public string id = "";
    public string specificLevelGroupId = "";
    public int trackId;
    public bool forFirstTimePlay;
}

[Serializable]
public partial class PredeterminedGameLevelRideCalendarEntryConfig
{
    public string id = "";
    public string levelRideGroupId = "";
    public int trackId;
    public bool forFirstTimePlay;
}

[Serializable]
public partial class PredeterminedGameSpecificLevelConfig
{
    public string groupId = "";
    public int levelStart;
    public int levelEnd;
    public float targetWinRate;
}

[Serializable]
public partial class PredeterminedGameLevelRideEntryConfig
{
    public string groupId = "";
    public int levelRideNumber;
    public float targetWinRate;
}

/// <summary>How often a new player wins in the first sessions.</summary>
[Serializable]
public partial class PredeterminedGameFirstSessionWinRateConfig
{
    public List<float> winRatesForLevelsInSession = [];
    public int totalGamesPerSessionCap;
    public int totalTimePerSessionCapInMinutes;
    public int cooldownBetweenNewSessionsInMinutes;
    public int totalSessionsCap;
    public bool forNewLevelsOnly;
    public int defaultTargetWinRateOnError = 90;
}
