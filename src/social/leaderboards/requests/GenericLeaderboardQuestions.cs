/*
 * Asks the server three things: the player's own rank on a board, the whole ranking, and which
 * finished events still owe a reward. Each class passes its call to Ask of GuardedRequest, which
 * gives back a reply or null with a problem text. The two questions about one board go through
 * AskAndReport, which wraps them in analytics; the third covers several boards and reports for
 * itself. A rank with points also feeds IUnrewardedGenericLeaderboardManager, so the board can be
 * paid without asking the server again.
 */
using static LorvaneGame.Network.lorvane.leaderboards;

public interface IGetGenericLeaderboardPlayerRank
{
    /// <summary>The player's own place; none if the server doesn't answer.</summary>
    void GetRank(GenericLeaderboardEvent board, Action<player_rank.GetResponse?> onRankReturned);

    player_rank.GetResponse? GetLastKnownRank(string leaderboardId);
}

/// <inheritdoc cref="IGetGenericLeaderboardPlayerRank"/>
public sealed class GetGenericLeaderboardPlayerRank(IGAENetworkUtil sync, IUpdateMgrService updateMgr, IIntegratedNetwork network,
    IUnrewardedGenericLeaderboardManager unrewardedLeaderboards) : GuardedRequest(sync, updateMgr, network), IGetGenericLeaderboardPlayerRank
{
    /// <summary>
    /// Kept by board and not by event, so the rank of a new event replaces that of the former one.
    /// </summary>
    private readonly Dictionary<string, player_rank.GetResponse> lastKnownRanks = [];

    /// <summary>
    /// The former status is read as an argument, before the new request starts, so the start report
    /// carries the outcome of the last call.
    /// </summary>
    public void GetRank(GenericLeaderboardEvent board, Action<player_rank.GetResponse?> onRankReturned) => this.AskAndReport<player_rank.GetResponse>("get_rank_", board,
        GetPreviousNetworkCallStatus(), answer => Ask(nameof(GetGenericLeaderboardPlayerRank), HOKU.Topic.LEADERBOARD_V2,
            () => Api<player_rank>().GetPlayerLeaderboardRank(PlayerData.GetPlayerData().userId, board.LeaderboardId, board.EventId, board.ThemeId), answer),
        reply =>
        {
            // A failed request keeps the older rank. Storing comes before the callback, so
            // GetLastKnownRank already agrees with the reply there.
            if (reply != null)
                lastKnownRanks[board.LeaderboardId] = reply;
            // Without points nothing is noted as owed, and a null reply doesn't match either. The
            // manager keeps an entry it already has for the board.
            if (reply is { score: > 0 })
                unrewardedLeaderboards.TryAddUnrewardedPlayerLeaderboardFromClient(board);
            // Runs after a failure too, with null, so a waiting caller isn't left without an
            // answer.
            onRankReturned(reply);
        });

    /// <summary>
    /// Null until a rank has come for the board. It may belong to an earlier event, since no event
    /// is checked.
    /// </summary>
    public player_rank.GetResponse? GetLastKnownRank(string leaderboardId) => lastKnownRanks.GetValueOrDefault(leaderboardId);
}

public interface IGetGenericLeaderboardPlayerRankings
{
    /// <summary>Everybody on the player's board, the best first.</summary>
    void GetRankings(GenericLeaderboardEvent board, Action<List<GenericLeaderboardPlayerModel>?> onRankingsReturned);
}

/// <inheritdoc cref="IGetGenericLeaderboardPlayerRankings"/>
public sealed class GetGenericLeaderboardPlayerRankings(IGAENetworkUtil sync, IUpdateMgrService updateMgr, IIntegratedNetwork network)
    : GuardedRequest(sync, updateMgr, network), IGetGenericLeaderboardPlayerRankings
{
    /// <summary>
    /// The callback gets null both when no reply came and when the reply has no list, so it can't
    /// tell them apart.
    /// </summary>
    public void GetRankings(GenericLeaderboardEvent board, Action<List<GenericLeaderboardPlayerModel>?> onRankingsReturned) => this.AskAndReport<player_rankings.GetResponse>("get_ranks_", board,
        GetPreviousNetworkCallStatus(), answer => Ask("GetGenericLeaderboardPlayerRanks", HOKU.Topic.LEADERBOARD_V2,
            () => Api<player_rankings>().GetPlayerLeaderboardRanks(PlayerData.GetPlayerData().userId, board.LeaderboardId, board.EventId, board.ThemeId), answer),
        reply => onRankingsReturned(reply?.rankings));
}

public interface IGetUnrewardedPlayerLeaderboards
{
    /// <summary>Events that are over and have still to pay the player; none at all if the server doesn't answer.</summary>
    void GetUnrewardedLeaderboards(List<string> leaderboardIds, Action<List<UnrewardedPlayerLeaderboardModel>?> onResponse);
}

/// <inheritdoc cref="IGetUnrewardedPlayerLeaderboards"/>
public sealed class GetUnrewardedPlayerLeaderboards(IGAENetworkUtil sync, IUpdateMgrService updateMgr, IIntegratedNetwork network)
    : GuardedRequest(sync, updateMgr, network), IGetUnrewardedPlayerLeaderboards
{
    private static IGenericLeaderboardAnalytics Analytics => Services.Of<IGenericLeaderboardAnalytics>();

    public void GetUnrewardedLeaderboards(List<string> leaderboardIds, Action<List<UnrewardedPlayerLeaderboardModel>?> onResponse)
    {
        // Comes before Ask, so that it reports the status of the previous request and not of this
        // one.
        Analytics.Send("get_unrewarded_start", attr37: GetPreviousNetworkCallStatus().ToString());
        Ask(nameof(GetUnrewardedPlayerLeaderboards), HOKU.Topic.LEADERBOARD_V2,
            () => Api<player_recent_unrewarded_leaderboards>().GetRecentUnrewardedPlayerLeaderboards(PlayerData.GetPlayerData().userId, leaderboardIds), (reply, problem) =>
            {
                // Success is reported once for the reply and once more for each board in it: two
                // boards make three "get_unrewarded_success" events, the first without a board.
                if (reply == null)
                    Analytics.Send("get_unrewarded_fail", attr36: problem);
                else
                    Analytics.Send("get_unrewarded_success");
                // A reply without a list becomes an empty one, and only a missing reply stays
                // null. UnrewardedGenericLeaderboardManager depends on this: it asks again on null
                // but takes empty as nothing owed.
                var unrewarded = reply == null ? null : reply.unrewardedLeaderboards ?? [];
                // The fallback lets the loop pass over a missing reply, where a foreach over null
                // would throw.
                foreach (var one in unrewarded ?? [])
                    Analytics.Send("get_unrewarded_success", new GenericLeaderboardEvent(one.leaderboardId, one.eventId, one.themeId, default), attr36: one.themeId);
                onResponse(unrewarded);
            });
    }
}

/// <summary>
/// The request is only what the extension is called on, and its body doesn't read it; the real call
/// comes in as ask.
/// </summary>
internal static class GenericLeaderboardQuestions
{
    private static IGenericLeaderboardAnalytics Analytics => Services.Of<IGenericLeaderboardAnalytics>();

    /// <summary>Each question is reported when it is asked and when it is answered.</summary>
    public static void AskAndReport<T>(this GuardedRequest request, string name, GenericLeaderboardEvent board, PreviousNetworkCallStatus previous,
        Action<Action<T?, string>> ask, Action<T?> answered) where T : class
    {
        // The name is a prefix that ends in an underscore: "get_rank_" gives get_rank_start, then
        // get_rank_success or get_rank_fail.
        Analytics.Send(name + "start", board, GenericLeaderboardFacts.Progress, attr36: bool.FalseString, attr37: previous.ToString());
        // ask gets a callback and has to call it with the reply, or with null and a problem text.
        // If it never does, neither the end report nor answered follows.
        ask((reply, problem) =>
        {
            if (reply != null)
                Analytics.Send(name + "success", board, GenericLeaderboardFacts.Progress);
            else
                Analytics.Send(name + "fail", board, GenericLeaderboardFacts.Progress, attr36: problem);
            // Comes after the report in both cases, so the end of this question is reported before
            // anything that answered starts.
            answered(reply);
        });
    }
}
