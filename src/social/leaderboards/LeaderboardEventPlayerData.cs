/// <summary>
/// Holds the player's state in the red star league, and a server record of a player. Both give
/// their red stars through IRedStarCountSupplier, so a reader needn't know which one it has: the
/// first counts score, the second points. Stars for single levels are kept apart in redStarLevels.
/// </summary>
public interface IRedStarCountSupplier
{
    long RedStarCount { get; }
}

/// <summary>The player in the running league of red stars.</summary>
[NotBuilt]
public partial class LeaderboardEventPlayerData : IRedStarCountSupplier
{
    public long RedStarCount => score;


    public string eventId = "";
    public string bucketId = "";
    public string leagueId = "";
    public long score;
    public long scoreDelta;
    public long redStarBoosterTimeStamp;
    public int rank;
    public bool rewarded;
    public int numGamesPlayed;
    public long tokensLost;
    public long tokensGained;
    public long tokensStart;
    public long eventSpent;
    public int numRsbUsed;
    public List<RedStarLevel> redStarLevels = [];

    public RedStarLevel? GetRedStarLevel() => null;

    /// <summary>
    /// Both ids must match, since a level is told apart by track and number together. Gives the
    /// first match, or null if there is none.
    /// </summary>
    public RedStarLevel? GetRedStarLevel(int trackId, int levelId) =>
        redStarLevels.Find(level => level.trackId == trackId && level.levelId == levelId);

    public bool IsRsbActiveForLevel() => false;

    public bool IsRsbIndicatorActiveForPregame() => false;

    public bool IsRedStarBoosterActive() => false;

    public TimeSpan GetRedStarBoosterTimeRemaining() => TimeSpan.Zero;

    public int AddRedStarBoosterTime(bool isFromLoginStreak) => 0;

    public void SetRsbStatusOnLevelStart()
    {
    }

    public void ResetRsbStatusOnLevelQuit()
    {
    }

    public void SyncServerData(LeaderboardServerPlayer serverPlayer)
    {
    }

    /// <summary>The red stars of one level.</summary>
    public class RedStarLevel
    {
        public int trackId;
        public int levelId;
        public bool completion;
        public bool time;
        public bool streak;

        /// <summary>
        /// From 0 to 3, one for each goal met: completion and streak without time make 2.
        /// </summary>
        public int starCount => (completion ? 1 : 0) + (time ? 1 : 0) + (streak ? 1 : 0);
    }
}

public partial class LeaderboardServerPlayer : ZOZMetaDataModel, IRedStarCountSupplier
{
    public long points;

    public long RedStarCount => points;
}

public partial class LeaderboardV2ServerError
{
    /// <summary>
    /// SuggestedFriends writes this to the log when the scores of a league can't be fetched.
    /// </summary>
    public string errorMsg = "";
}
