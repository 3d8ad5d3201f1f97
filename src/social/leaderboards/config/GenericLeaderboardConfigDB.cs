using static GoalSpecialEventData;
using static LorvaneActiveGameInfo;

public enum GenericLeaderboardType
{
    Player = 0,
    Club = 1,
}

/// <summary>The boards that features keep on the server for their own events: what counts, who competes with whom, and what each place pays.</summary>
public class GenericLeaderboardConfigDB : DataAsset
{
    public GenericLeaderboardConfig[] leaderboardConfigs = [];
    public GenericLeaderboardGoalConfig[] goalConfigs = [];
    public GenericLeaderboardRankRewardConfig[] rankRewardConfigs = [];
    public GenericLeaderboardLeagueConfig[] leagueConfigs = [];
}

public class GenericLeaderboardConfig
{
    /// <summary>The server knows the board by it.</summary>
    public string id = "";
    public GenericLeaderboardType leaderboardType;
}

public class GenericLeaderboardGoalConfig
{
    public string id = "";
    public string descKey = "";
    public ProgressType progressType;

    /// <summary>None for all games.</summary>
    public LorvaneGameType[]? gameTypes;
    public int qualifierAmount;
    public bool requiresNewLevels;

    public bool IsReachedBy(ProgressType progress, LorvaneGameType game) => progress == progressType && (gameTypes is not { Length: > 0 } || gameTypes.Contains(game));
}

public class GenericLeaderboardLeagueConfig
{
    public string leaderboardId = "";
    public int leagueNum;
    public int preferredBucketSize;
    public int numBuckets;
    public int promoteFromRank;
    public int demoteFromRank;
}

/// <summary>What some places of a league pay.</summary>
public class GenericLeaderboardRankRewardConfig
{
    private const string Prefix = "rw_";

    public string leaderboardId = "";

    /// <summary>Without its prefix.</summary>
    public string rewardId = "";
    public int leagueNum;
    public int minRank;
    public int maxRank;

    public string RewardId => Prefix + rewardId;
}

/// <summary>One board with one goal.</summary>
public sealed record GenericLeaderboardData(GenericLeaderboardConfig LeaderboardConfig, GenericLeaderboardGoalConfig GoalConfig,
    IReadOnlyList<GenericLeaderboardLeagueConfig> LeagueConfigs, IReadOnlyList<GenericLeaderboardRankRewardConfig> RankRewardConfigs)
{
    /// <summary>Empty where nothing is paid. Who stands behind all others gets what the last ones get.</summary>
    public string FindRewardId(int rank, int league)
    {
        var rewards = RankRewardConfigs.Where(one => one.leagueNum == league).ToList();
        return (rewards.Find(one => one.minRank <= rank && rank <= one.maxRank) ?? rewards.LastOrDefault())?.RewardId ?? "";
    }
}
