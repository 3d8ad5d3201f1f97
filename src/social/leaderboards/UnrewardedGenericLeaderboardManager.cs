/// <summary>
/// Keeps what the server says it still owes the player for finished boards, and which events were
/// claimed in this session. The server's answer fills a dictionary by board id, which is null until
/// the first answer; DidGetUnrewardedPlayerLeaderboards reads that null, and additions and removals
/// before it do nothing. The claimed events are a separate set in memory, and neither record
/// updates the other, so who claims a reward has to change both.
/// </summary>
public interface IUnrewardedGenericLeaderboardManager
{
    /// <summary>With each start of the map.</summary>
    void GetUnrewardedLeaderboardsFromServer();

    void RemoveUnrewardedPlayerLeaderboard(string leaderboardId);

    void TryAddUnrewardedPlayerLeaderboardFromClient(GenericLeaderboardEvent board);

    void TryAddEventClaimedThisSession(string eventId);

    /// <summary>Before that nobody knows which event counts.</summary>
    bool DidGetUnrewardedPlayerLeaderboards();

    bool DidClaimEventThisSession(string eventId);

    UnrewardedPlayerLeaderboardModel? GetUnrewardedPlayerLeaderboard(string leaderboardId);
}

/// <summary>Knows the boards that are over and have still to pay the player.</summary>
public sealed class UnrewardedGenericLeaderboardManager(IGetUnrewardedPlayerLeaderboards request, IEndOfWorldManager endOfWorldManager)
    : IUnrewardedGenericLeaderboardManager
{
    /// <summary>
    /// The first request isn't counted, so a server that doesn't answer is asked four times.
    /// </summary>
    private const int MAX_RETRIES = 3;

    private readonly HashSet<string> leaderboardEventsClaimedThisSession = [];
    /// <summary>
    /// Null means not known yet, empty means known and nothing owed. It holds at most one event for
    /// each board.
    /// </summary>
    private Dictionary<string, UnrewardedPlayerLeaderboardModel>? unrewardedPlayerLeaderboards;

    public void GetUnrewardedLeaderboardsFromServer() => Ask(MAX_RETRIES);

    public void RemoveUnrewardedPlayerLeaderboard(string leaderboardId) => unrewardedPlayerLeaderboards?.Remove(leaderboardId);

    /// <summary>
    /// An entry that is already there wins: if the server named event A for the board, adding event
    /// B leaves A.
    /// </summary>
    public void TryAddUnrewardedPlayerLeaderboardFromClient(GenericLeaderboardEvent board) => unrewardedPlayerLeaderboards?.TryAdd(board.LeaderboardId,
        new() { leaderboardId = board.LeaderboardId, eventId = board.EventId, themeId = board.ThemeId });

    public void TryAddEventClaimedThisSession(string eventId) => leaderboardEventsClaimedThisSession.Add(eventId);

    public bool DidGetUnrewardedPlayerLeaderboards() => unrewardedPlayerLeaderboards != null;

    public bool DidClaimEventThisSession(string eventId) => leaderboardEventsClaimedThisSession.Contains(eventId);

    /// <summary>
    /// Null both when nothing is owed and when no answer has come;
    /// DidGetUnrewardedPlayerLeaderboards tells them apart.
    /// </summary>
    public UnrewardedPlayerLeaderboardModel? GetUnrewardedPlayerLeaderboard(string leaderboardId) => unrewardedPlayerLeaderboards?.GetValueOrDefault(leaderboardId);

    private void Ask(int retries)
    {
        // Empty rather than null, so that the question counts as answered without a request.
        if (!endOfWorldManager.HasEverAccessedEndOfWorld() || !endOfWorldManager.IsLeaderboardEnabled(true))
            unrewardedPlayerLeaderboards = [];
        else
            request.GetUnrewardedLeaderboards([EndOfWorldLeaderboardManager.END_OF_WORLD_PLAYER_LEADERBOARD], unrewarded =>
            {
                // An empty list is an answer and ends the retries; only null asks again, with 3,
                // 2, 1 and then 0 left. After the last failure the former dictionary stays as it
                // was.
                if (unrewarded != null)
                {
                    // The answer replaces everything, also what the client has added. If a board
                    // comes twice, its last entry stays.
                    unrewardedPlayerLeaderboards = [];
                    foreach (var one in unrewarded)
                        unrewardedPlayerLeaderboards[one.leaderboardId] = one;
                }
                else if (retries > 0)
                    Ask(retries - 1);
            });
    }
}
