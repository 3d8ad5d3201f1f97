/// <summary>The leagues of red stars: when an event runs, who rises or falls, and what each place pays.</summary>
public class LeaderboardV2EventDB : DataAsset
{
    /// <summary>No league reads it.</summary>
    public bool useAutoTestEvents;
    public int leaderboardAvailableLevel;
    public bool leaderboardAnalyticsEnabled;
    public LeaderboardV2Event[]? events;
    public LeaderboardV2League[]? leagues;
    public LeaderboardV2CoinReward[]? coinRewards;
    public LeaderboardV2LeagueInfo[]? leagueInfo;

    /// <summary>How long an ended event may wait for the server, counted from the first try.</summary>
    public long errorTimeOut = TimeSpan.TicksPerDay;
    public long eventNearEnd = 12 * TimeSpan.TicksPerHour;

    public static LeaderboardV2EventDB? Inst => LorvaneGlobals.Inst?.leaderboardV2EventDB;

    /// <summary>
    /// On the new onboarding path a missing LorvaneOnboardingConfig falls back to the level set
    /// here.
    /// </summary>
    public int LeaderboardAvailableLevel => LorvaneOnboardingConfig.IsNewOnboardingPath()
        ? LorvaneOnboardingConfig.Inst?.startLevelForLeaderboardsNewOnboardingFlow ?? leaderboardAvailableLevel : leaderboardAvailableLevel;

    /// <summary>One of the tables is enough: the others may still come.</summary>
    public bool IsIntact => Tables.Any(static table => table.Rows is { Length: > 0 });

    /// <summary>
    /// IsIntact and GetNotIntactReason both walk this list, so a table added here joins both.
    /// </summary>
    private (string Name, Array? Rows)[] Tables => [("events", events), ("leagues", leagues), ("coinRewards", coinRewards), ("leagueInfo", leagueInfo)];

    /// <summary>
    /// Names each table that is null or empty, though IsIntact is content with one filled table.
    /// With events null and leagues empty, the reason ends in "events == null ; leagues.Length = 0
    /// ; ", if the other two have rows.
    /// </summary>
    public string GetNotIntactReason() => "LeaderboardV2EventDB is not intact because: " + string.Concat(Tables.Select(static table => table.Rows switch
    {
        null => table.Name + " == null ; ",
        { Length: 0 } => table.Name + ".Length = 0 ; ",
        _ => "",
    }));

    public LeaderboardV2Event? GetEventById(string? id) => Find(events, one => one.eventGroupId == id, "Cannot find event id: " + id);

    /// <summary>Where everybody begins.</summary>
    public LeaderboardV2League? GetLastLeague(string eventGrpId) =>
        OrReport(LeaguesOf(eventGrpId).MinBy(static one => one.prevRedStarReq), "Cannot find last league for event: " + eventGrpId);

    /// <summary>
    /// Both ids must fit, because a league has a row of its own for each event. The first fitting
    /// row counts.
    /// </summary>
    public LeaderboardV2League? GetLeague(string? eventGrpId, string? leagueId) =>
        Find(leagues, one => one.eventGroupId == eventGrpId && one.leagueId == leagueId, $"Cannot find league id: {leagueId} for event: {eventGrpId}");

    /// <summary>
    /// Gives null and logs an error when nothing fits, so callers don't get an empty array.
    /// </summary>
    public LeaderboardV2League[]? GetAllLeague(string eventGrpId) =>
        OrReport(LeaguesOf(eventGrpId).ToArray() is { Length: > 0 } found ? found : null, "Cannot find leagues for event: " + eventGrpId);

    public LeaderboardV2LeagueInfo? GetLeagueInfoById(string? leagueId) => Find(leagueInfo, one => one.leagueId == leagueId, "Cannot find league: " + leagueId);

    /// <summary>
    /// Only warns, because a miss is normal here: LeaderboardV2League asks for the rank beyond the
    /// end of the ladder. From rank 1, Promote asks for rank 0, gets null and stays with its own
    /// league.
    /// </summary>
    public LeaderboardV2LeagueInfo? GetLeagueInfoByRank(int rank)
    {
        var found = leagueInfo?.FirstOrDefault(one => one.leagueRank == rank);
        if (found == null)
            HOKU.Warn("[LB V2] Cannot find league info for rank:" + rank, HOKU.Topic.LEADERBOARD_V2);
        return found;
    }

    /// <summary>
    /// Gives 0 when no band holds the rank, which CheckAndSaveReward takes as no reward. Where
    /// bands overlap, the first in the table pays.
    /// </summary>
    public int GetCoinReward(string coinRewardId, int rank) =>
        Find(BandsOf(coinRewardId), band => band.Holds(rank), $"Cannot find coin reward id: {coinRewardId} for rank: {rank}")?.coinReward ?? 0;

    public int GetMaxCoinReward(string coinRewardId) => BandsOf(coinRewardId).Select(static band => band.coinReward).DefaultIfEmpty(0).Max();

    /// <summary>
    /// Without any band the answer is -1, whereas GetMaxCoinReward gives 0.
    /// </summary>
    public int GetMinCoinReward(string coinRewardId) => BandsOf(coinRewardId).Select(static band => band.coinReward).DefaultIfEmpty(-1).Min();

    /// <summary>
    /// A table that is null counts as a miss and is logged like one.
    /// </summary>
    private static T? Find<T>(IEnumerable<T>? rows, Func<T, bool> fits, string failure) where T : class => OrReport(rows?.FirstOrDefault(fits), failure);

    /// <summary>
    /// Passes the value through and logs only when it is null, so that a lookup can be wrapped in
    /// one expression. The caller still has to handle the null.
    /// </summary>
    internal static T? OrReport<T>(T? found, string failure) where T : class
    {
        if (found == null)
            HOKU.Error("[LB V2]" + failure, HOKU.Topic.LEADERBOARD_V2);
        return found;
    }

    private IEnumerable<LeaderboardV2League> LeaguesOf(string eventGrpId) => (leagues ?? []).Where(one => one.eventGroupId == eventGrpId);

    private IEnumerable<LeaderboardV2CoinReward> BandsOf(string coinRewardId) => (coinRewards ?? []).Where(one => one.coinRewardId == coinRewardId);
}

/// <summary>What the places of a league pay.</summary>
public class LeaderboardV2CoinReward
{
    public string coinRewardId = "";
    public int minRank;

    /// <summary>−1 stands for all that follow.</summary>
    public int maxRank;
    public int coinReward;

    /// <summary>
    /// Both bounds are included. A band from 4 to 10 holds 10 but not 11; one from 11 to -1 holds
    /// 11 and every rank above it.
    /// </summary>
    public bool Holds(int rank) => rank >= minRank && (rank <= maxRank || maxRank == -1);
}
