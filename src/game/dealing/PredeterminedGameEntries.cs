/// <summary>A row of one of the lists.</summary>
public abstract class PredeterminedGameEntry
{
    /// <summary>A copy, which the live configuration doesn't reach.</summary>
    public PredeterminedGameEntry Clone() => (PredeterminedGameEntry)MemberwiseClone();
}

/// <summary>Names the group of levels that counts on a track, for levels that are new to the player or for those won before.</summary>
public abstract class PredeterminedGameCalendarEntry : PredeterminedGameEntry
{
    public string id = "";
    public int trackId;
    public bool forFirstTimePlay;

    internal abstract string GroupId { get; }
}

[Serializable]
public partial class PredeterminedGameSpecificLevelCalendarEntryConfig : PredeterminedGameCalendarEntry
{
    public string specificLevelGroupId = "";

    internal override string GroupId => specificLevelGroupId;
}

[Serializable]
public partial class PredeterminedGameLevelRideCalendarEntryConfig : PredeterminedGameCalendarEntry
{
    public string levelRideGroupId = "";

    internal override string GroupId => levelRideGroupId;
}

/// <summary>A target within a group. Groups are told apart without regard to case.</summary>
public abstract class PredeterminedGameLevelEntry : PredeterminedGameEntry
{
    public string groupId = "";

    /// <summary>Above 0, and at most 1.</summary>
    public float targetWinRate;
}

[Serializable]
public partial class PredeterminedGameSpecificLevelConfig : PredeterminedGameLevelEntry
{
    public int levelStart;
    public int levelEnd;
}

[Serializable]
public partial class PredeterminedGameLevelRideEntryConfig : PredeterminedGameLevelEntry
{
    /// <summary>Counts from 1 within the group.</summary>
    public int levelRideNumber;
}

/// <summary>How often a new player wins in the first sessions.</summary>
[Serializable]
public partial class PredeterminedGameFirstSessionWinRateConfig : PredeterminedGameEntry
{
    private const int SecondsPerMinute = 60;

    public List<float> winRatesForLevelsInSession = [];
    public int totalGamesPerSessionCap;
    public int totalTimePerSessionCapInMinutes;
    public int cooldownBetweenNewSessionsInMinutes;
    public int totalSessionsCap;
    public bool forNewLevelsOnly;

    /// <summary>For games beyond the list, in percent.</summary>
    public int defaultTargetWinRateOnError = 90;

    public PredeterminedGameFirstSessionWinRateConfig()
    {
    }

    public PredeterminedGameFirstSessionWinRateConfig(List<float> winRates, int gamesCap, int sessionsCap, int minutesCap, bool forNewLevelsOnly) =>
        (winRatesForLevelsInSession, totalGamesPerSessionCap, totalSessionsCap, totalTimePerSessionCapInMinutes, this.forNewLevelsOnly) =
        (winRates, gamesCap, sessionsCap, minutesCap, forNewLevelsOnly);

    public int GetTotalGamesPerSessionCap() => totalGamesPerSessionCap;

    public int GetOverallTotalSessionsCap() => totalSessionsCap;

    public int GetTimePerSessionCapInSeconds() => totalTimePerSessionCapInMinutes * SecondsPerMinute;

    public int GetCooldownBetweenNewSessionsInSeconds() => cooldownBetweenNewSessionsInMinutes * SecondsPerMinute;

    /// <param name="gameCount">The games played in the session so far.</param>
    public float GetTargetWinRatesForCurrSessionGame(int gameCount) =>
        gameCount < winRatesForLevelsInSession.Count ? winRatesForLevelsInSession[gameCount] : defaultTargetWinRateOnError * 0.01f;

    public bool ShouldOnlyApplyForNewLevels() => forNewLevelsOnly;
}
