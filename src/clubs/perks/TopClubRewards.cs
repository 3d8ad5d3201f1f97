/// <summary>What the best clubs of an event get.</summary>
public class TopClubRewardCfgDB : DataAsset
{
    /// <summary>So many places have a frame of their own.</summary>
    public int specialFrameForTopClubs = 3;

    public int topMemberInClub = 10;
    public List<TopClubRewardCfg> topClubRewardCfgs = [];

    public static TopClubRewardCfgDB? Inst => LorvaneGlobals.Inst?.topClubRewardCfgDB;

    public TopClubRewardCfg? GetTopClubRewardCfgById(string? id) => topClubRewardCfgs.Find(reward => reward.id == id);
}

public class TopClubRewardCfg
{
    public string id = "";
    public string title = "";
    public string rewardId = "";
}

/// <summary>A reward for some ranks, of one league or of none.</summary>
public class TopClubRewardTier
{
    public const int DEFAULT_INT_VALUE = -1;
    public const int CLUB_LEAGUES_RANK_REWARD_VERSION_0 = 0;

    public int minRank;
    public int maxRank;
    public string rewardId = "";
    public int leagueId = DEFAULT_INT_VALUE;

    public TopClubRewardTier()
    {
    }

    public TopClubRewardTier(int minRank, int maxRank, string rewardId, int leagueId) =>
        (this.minRank, this.maxRank, this.rewardId, this.leagueId) = (minRank, maxRank, rewardId, leagueId);

    /// <summary>Where leagues count, the place in the league's group does, else the place among all clubs.</summary>
    public static int PlaceThatCounts(int rank, int bucketRank, int clubRankRewardVersion) => HasLeagues(clubRankRewardVersion) ? bucketRank : rank;

    public bool IsOfLeague(int leagueId, int clubRankRewardVersion) => this.leagueId == (HasLeagues(clubRankRewardVersion) ? leagueId : DEFAULT_INT_VALUE);

    public bool IsInTier(int rank, int leagueId, int bucketRank, int clubRankRewardVersion)
    {
        var place = PlaceThatCounts(rank, bucketRank, clubRankRewardVersion);
        return IsOfLeague(leagueId, clubRankRewardVersion) && place >= minRank && place <= maxRank;
    }

    private static bool HasLeagues(int clubRankRewardVersion) => ClubLeaguesFeatureConfig.AreLeaguesOn && clubRankRewardVersion == CLUB_LEAGUES_RANK_REWARD_VERSION_0;
}
