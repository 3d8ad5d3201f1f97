/// <summary>A board while one of its events runs, or waits for its reward.</summary>
public sealed record GenericLeaderboardEvent(string LeaderboardId, string EventId, string ThemeId, GoalSpecialEventData.ProgressType ProgressType);

public partial class UnrewardedPlayerLeaderboardModel
{
    public string leaderboardId = "";
    /// <summary>
    /// GenericLeaderboardManager fills this model for a running event too, not just for an unpaid
    /// one, and then takes the event id and the end date from here.
    /// </summary>
    public string eventId = "";
    public string themeId = "";
}

public partial class GenericLeaderboardPlayerModel
{
    public string tuid = "";
    public string leaderboardId = "";
    public string eventId = "";
    public string fbId = "";
    public string picId = "";

    /// <summary>
    /// Marked as text that players write themselves.
    /// </summary>
    [WrittenByPlayers]
    public string displayName = "";
    public int leagueNum;
    public int bucketNum;
    public int score;
    public int rank;
}
