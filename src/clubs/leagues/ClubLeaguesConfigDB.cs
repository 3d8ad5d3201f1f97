/// <summary>
/// Answers by league id what a league is called, its colour, where clubs rise and fall, and what a
/// place wins. Place limits come from the leagues array through GetConfigForLeague, names from the
/// translations, colours from ClubLeaguesBadgeObjects, and rewards from ClubLeaderboardManager and
/// then RewardCfgDB. The leagues and the badges are separate arrays read with the same id, so both
/// must keep the same order.
/// </summary>
public interface IClubLeaguesConfigDB
{
    /// <summary>What the first of a league gets.</summary>
    int GetBestRewardValue(int leagueId);

    /// <summary>Up to this place a club rises.</summary>
    int GetPromotionRankForLeague(int leagueId);

    /// <summary>From this place on a club falls.</summary>
    int GetDemotionRankForLeague(int leagueId);

    IRewardItem? GetRewardForLeagueAndRank(int leagueId, int rank);

    string GetLeagueName(int leagueId);

    Color GetLeagueColor(int leagueId);
}

/// <summary>The leagues of clubs, the lowest first: a league's id is its place here.</summary>
public class ClubLeaguesConfigDB : DataAsset, IClubLeaguesConfigDB
{
    public const int BEST_RANK = 1;

    public ClubLeagueConfig[]? leagues;

    public static ClubLeaguesConfigDB? Inst => LorvaneGlobals.Inst?.clubLeaguesConfigDB;

    /// <summary>
    /// Looks up by position and doesn't compare the config's own id field: with 5 leagues, 0 to 4
    /// are found, while 5 or -1 is logged and gives null.
    /// </summary>
    public ClubLeagueConfig? GetConfigForLeague(int leagueId)
    {
        if (leagues == null)
            HOKU.Error("No club leagues config!", HOKU.Topic.CLUB_LEAGUES);
        else if (leagueId >= 0 && leagueId < leagues.Length)
            return leagues[leagueId];
        else
            HOKU.Error("Illegal club league id:", HOKU.Topic.CLUB_LEAGUES, "leagueId = " + leagueId);
        return null;
    }

    public int GetBestRewardValue(int leagueId) => GetRewardForLeagueAndRank(leagueId, BEST_RANK)?.GetAmount() ?? 0;

    public int GetPromotionRankForLeague(int leagueId) => GetConfigForLeague(leagueId)?.promoteFromRank ?? int.MaxValue;

    /// <summary>
    /// With 8, ClubLeagueRankingsView draws its line after place 7. Without a config the huge value
    /// matches no place, so no line appears.
    /// </summary>
    public int GetDemotionRankForLeague(int leagueId) => GetConfigForLeague(leagueId)?.demoteFromRank ?? int.MaxValue;

    public IRewardItem? GetRewardForLeagueAndRank(int leagueId, int rank)
    {
        // Between events the previous one still decides the rewards, so they can be shown before
        // the next begins.
        var season = ClubPerksCfgManager.Inst.CurrentEvent ?? ClubPerksCfgManager.Inst.PreviousEvent;
        var rewardId = ClubLeaderboardManager.GetTopClubRewardId(season?.eventId, 1, leagueId, rank, TopClubRewardTier.CLUB_LEAGUES_RANK_REWARD_VERSION_0);
        return rewardId == null ? null : RewardCfgDB.Inst.GetSingleReward(rewardId);
    }

    public string GetLeagueName(int leagueId) => Text.Inst.TranslateIfContains("club_league_name_" + leagueId);

    public Color GetLeagueColor(int leagueId) => ClubLeaguesBadgeObjects.Inst?.GetBadgeData(leagueId)?.badgeColor ?? Color.white;
}

public class ClubLeagueConfig
{
    public int id;

    /// <summary>For those who group the clubs, as is the next one.</summary>
    public int preferredBucketSize;

    public int numBuckets;
    public int promoteFromRank;
    public int demoteFromRank;
}
