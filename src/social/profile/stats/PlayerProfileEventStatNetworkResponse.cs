/// <summary>
/// Holds the shape of the event stats reply: a list of entries with a kind and three numbers, which
/// readers search by kind.
/// </summary>
public enum PlayerProfileEventStatsTypesEnum
{
    ClubCompetition = 0,
    ClubRace = 1,
    ClubSeasonalEvent = 2,
    PerksTributes = 3,
}

/// <summary>What somebody has reached in one kind of club event.</summary>
public class PlayerProfileEventStat
{
    public PlayerProfileEventStatsTypesEnum type;
    public long mostRecentlyCompleted;
    public long lifeTime;
    public long singleEventHighScore;
}

public class PlayerProfileEventStatNetworkResponse : ZOZMetaDataModel
{
    /// <summary>
    /// An empty list counts as loaded and is cached; null counts as failed.
    /// </summary>
    public List<PlayerProfileEventStat> stats = [];
    public string error = "";
}
