/// <summary>
/// Declares what can be read of a club's league season, and a plain carrier for how club and player
/// did in a perk event. The types marked [NotBuilt] answer without doing work: reward lists are
/// empty, marks and reminder checks leave no trace, and the leaderboard check reports no result.
/// Callers therefore have to cope with empty lists and a null result.
/// </summary>
public interface IClubLeaguesSeasonStatusModel
{
    string GetClubId();

    string GetEventGroupId();

    int GetLeagueIdForServerUpdate();

    int GetRank();

    int GetTotalPoints();
}

[NotBuilt]
public partial class ClubLeaguesFeatureConfig : DataAsset
{
    public bool isEnabled;
    public bool isVisible;

    public static ClubLeaguesFeatureConfig? Inst => LorvaneGlobals.Inst?.clubLeaguesFeatureConfig;
}

[NotBuilt]
public partial class ClubLeaguesLocalChatMonitor
{
    public static ClubLeaguesLocalChatMonitor Inst { get; } = new();

    public void UpdateAndCheckForReminders()
    {
    }
}

[NotBuilt]
public partial class ClubLeaderboardSyncData : SyncDataPlayerNamespace
{
    private static ClubLeaderboardSyncData? inst;

    public static ClubLeaderboardSyncData Inst => Loaded(ref inst);

    /// <summary>The records of events that still have a reward for the player.</summary>
    public List<Dictionary<string, object?>> AllRewardableData => [];

    public List<Dictionary<string, object?>> AllFailedData => [];

    public void MarkClubLBReward(string eventId, string clubId, int clubRank, int myRank, int leagueId, int bucketRank, int clubRankRewardVersion)
    {
    }

    public void MarkClubLBFail(string eventId, string clubId)
    {
    }
}

/// <summary>How the player's club did in the last event of perks.</summary>
public class MyClubLBRewardInfo
{
    public bool isTopClub;
    public bool isTopMember;
    public bool isContributor;
    public string clubId = "";
    public string eventId = "";
    /// <summary>
    /// Starts at 0, while ClubLeaderboardSyncData.IsRanked takes only -1 for "no place", so an
    /// unset rank would pass there as a place.
    /// </summary>
    public int clubRank;
    public int myRank;
    public int leagueId;
    public int bucketRank;
    public int clubRankRewardVersion;
}

[NotBuilt]
public static partial class ClubLeaderboardManager
{
    /// <summary>
    /// Calls back before it returns, so whatever the handler relies on must be set up first.
    /// </summary>
    public static void CheckClubLeaderboard(Action<MyClubLBRewardInfo?>? handle) => handle?.Invoke(null);
}
