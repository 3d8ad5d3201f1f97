/// <summary>One step of the ladder during one event.</summary>
public class LeaderboardV2League : IComparable<LeaderboardV2League>
{
    public string leagueId = "";
    public string eventGroupId = "";
    public int promoteRank;

    /// <summary>0 where nobody falls.</summary>
    public int demoteRank;
    public int bucketSize;
    public string coinRewardId = "";
    public int prevRedStarReq;

    public LeaderboardV2LeagueInfo? GetLeagueInfo() => LeaderboardV2EventDB.OrReport(
        LeaderboardV2EventDB.Inst?.leagueInfo?.FirstOrDefault(one => one.leagueId == leagueId), "Cannot find league info for: " + leagueId);

    /// <summary>The best league leads to itself.</summary>
    public LeaderboardV2League? Promote() => Neighbour(-1);

    /// <summary>The first league leads to itself.</summary>
    public LeaderboardV2League? Demote() => Neighbour(1);

    public int CompareTo(LeaderboardV2League? other) =>
        other?.GetLeagueInfo() is { } info ? GetLeagueInfo()?.CompareTo(info) ?? 1 : -1;

    private LeaderboardV2League? Neighbour(int steps) => GetLeagueInfo() is { } own
        ? (LeaderboardV2EventDB.Inst!.GetLeagueInfoByRank(own.leagueRank + steps) ?? own).GetLeague() : null;
}

/// <summary>What all events know of a league.</summary>
public class LeaderboardV2LeagueInfo : IComparable<LeaderboardV2LeagueInfo>
{
    public string leagueId = "";
    public string leagueName = "";
    public string leagueIcon = "";
    public string chestId = "";

    /// <summary>1 is the best league.</summary>
    public int leagueRank;

    /// <summary>Leagues keep their ids through all events.</summary>
    public LeaderboardV2League? GetLeague() => LeaderboardV2EventDB.OrReport(
        LeaderboardV2EventDB.Inst?.leagues?.FirstOrDefault(one => one.leagueId == leagueId), "Cannot find league for: " + leagueId);

    public int CompareTo(LeaderboardV2LeagueInfo? other) => other == null || leagueRank < other.leagueRank ? -1 : 1;
}
