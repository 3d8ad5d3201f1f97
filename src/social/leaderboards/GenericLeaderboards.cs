/// <summary>
/// Declares the leaderboard services, along with plain models for a player's place on a board and
/// for a board whose reward is still due.
/// </summary>
[GameService]
public interface IGenericLeaderboardAnalytics;

[GameService]
public interface IGenericLeaderboardProgressManager
{
    /// <summary>
    /// The progress manager stores each delta as a score of its own, so pass the increase and not
    /// the total.
    /// </summary>
    void SpecialEventProgressReported(GoalSpecialEventData.ProgressType pType, int progressDelta);
}

[GameService]
public interface IGetGenericLeaderboardPlayerRank;

[GameService]
public interface IAddScoreToGenericLeaderboard;

[GameService]
public interface IUnrewardedGenericLeaderboardManager
{
    /// <summary>
    /// Returns nothing and takes no callback, so a caller can't tell from here when the answer is
    /// in.
    /// </summary>
    void GetUnrewardedLeaderboardsFromServer();
}

public partial class GenericLeaderboardPlayerModel
{
    public string tuid = "";
    public string leaderboardId = "";
    public string eventId = "";
    public string fbId = "";
    public string picId = "";
    public string displayName = "";
    public int leagueNum;
    public int bucketNum;
    public int score;
    public int rank;
}

public partial class UnrewardedPlayerLeaderboardModel
{
    public string leaderboardId = "";
    public string eventId = "";
    public string themeId = "";
}
