/// <summary>
/// Carries one row of settings for the ranking of a season: its texts, pictures and frame colour,
/// and the numbers for its stars. The serializable class keeps the data in public fields, while the
/// interface offers getters alone, so code that holds a row by the interface cannot assign to it.
/// Clone gives a row that can be changed without touching the one it came from.
/// </summary>
public interface IClubSeasonalEventLeaderboardConfig
{
    string Id { get; }

    string SubTypeTextKey { get; }

    string GoalDescTextKey { get; }

    int SeaStarCount { get; }

    int SeaStarMinRequirement { get; }

    string LeaderboardBackgroundUrl { get; }

    string LeaderboardForegroundUrl { get; }

    string FrameBackgroundHexColor { get; }

    IClubSeasonalEventLeaderboardConfig Clone();
}

/// <summary>How the list of a season's best looks, and how many of them win its star.</summary>
[Serializable]
public class ClubSeasonalEventLeaderboardConfig : IClubSeasonalEventLeaderboardConfig
{
    public string id = "";
    public string subTypeTextKey = "";
    public string goalDescTextKey = "";
    public int seaStarCount;

    /// <summary>With fewer players in the list nobody wins one.</summary>
    public int seaStarMinRequirement;
    public string leaderboardBackgroundUrl = "";
    public string leaderboardForegroundUrl = "";

    /// <summary>Without "#".</summary>
    public string frameBackgroundHexColor = "";

    public string Id => id;

    public string SubTypeTextKey => subTypeTextKey;

    public string GoalDescTextKey => goalDescTextKey;

    public int SeaStarCount => seaStarCount;

    public int SeaStarMinRequirement => seaStarMinRequirement;

    public string LeaderboardBackgroundUrl => leaderboardBackgroundUrl;

    public string LeaderboardForegroundUrl => leaderboardForegroundUrl;

    public string FrameBackgroundHexColor => frameBackgroundHexColor;

    /// <summary>
    /// A memberwise copy is enough because the fields are strings and ints. A field of a mutable
    /// type, such as an array, would be shared by both rows unless it were copied here too.
    /// </summary>
    public IClubSeasonalEventLeaderboardConfig Clone() => (ClubSeasonalEventLeaderboardConfig)MemberwiseClone();
}
