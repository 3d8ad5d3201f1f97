/*
 * Sends locally kept points to the server in small batches and deletes those it confirms.
 * SendPlayerRequestWithLocalData reads the oldest entries of the board's event from
 * ILocalGenericLeaderboardDataManager, posts them with their guids, and on a good reply removes
 * the guids that the server names. Entries not confirmed stay stored and go out again with a later
 * call. One call sends one batch, so the caller has to call again for the rest.
 */
using System.Globalization;

public interface IAddScoreToGenericLeaderboard
{
    /// <summary>Sends the oldest points that the server hasn't taken yet.</summary>
    void SendPlayerRequestWithLocalData(GenericLeaderboardEvent board, Action<bool>? callback);

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <inheritdoc cref="IAddScoreToGenericLeaderboard"/>
public sealed class AddScoreToGenericLeaderboard(ILocalGenericLeaderboardDataManager localData, IIntegratedNetwork network) : IAddScoreToGenericLeaderboard
{
    /// <summary>
    /// With 12 entries waiting it takes three calls, of 5, 5 and 2, if the server confirms them
    /// all.
    /// </summary>
    private const int NUM_SCORES_PER_ADD = 5;

    /// <summary>
    /// The outcome of the last call, for reports and for whoever asks; it doesn't hold back a
    /// second call while one is running.
    /// </summary>
    private PreviousNetworkCallStatus previousCallStatus;

    private static IGenericLeaderboardAnalytics Analytics => Services.Of<IGenericLeaderboardAnalytics>();

    public PreviousNetworkCallStatus GetPreviousNetworkCallStatus() => previousCallStatus;

    public void SendPlayerRequestWithLocalData(GenericLeaderboardEvent board, Action<bool>? callback)
    {
        var player = PlayerData.GetPlayerData();
        // The list may be empty, and the request is still sent.
        var scores = localData.GetScores(board.LeaderboardId, board.EventId, NUM_SCORES_PER_ADD)
            .ConvertAll(static one => new lorvane.leaderboards.add_score_to_player.ScoreEntry { guid = one.guid, score = one.amount });
        Analytics.Send("add_score_start", board, GenericLeaderboardFacts.Progress, scores.Count, attr37: previousCallStatus.ToString());
        // Set only after the start report, which has to carry the outcome of the call before.
        previousCallStatus = PreviousNetworkCallStatus.WaitingForResponse;
        network.Api<lorvane.leaderboards.add_score_to_player>().Post(player.userId, board.LeaderboardId, board.EventId, board.ThemeId,
            ClubsCachedDataCenter.Inst.MyClubId, player.playerName, player.picId, player.facebookId, scores).Call(answer =>
        {
            // A call that succeeds without a response counts as failed, and nothing is removed.
            if (answer is { Success: true, response: { } reply })
            {
                // -1 tells a reply without a list from one that confirms nothing, which gives 0.
                Analytics.Send("add_score_success", board, GenericLeaderboardFacts.Progress, reply.processedGuids?.Count ?? -1, reply.rank);
                // Goes by the guids in the reply and not by those sent, so points that the server
                // left out aren't lost. A null list removes nothing.
                localData.RemoveScores(reply.processedGuids);
            }
            else
            {
                var problem = answer.Success ? "unknown" : "call_failed";
                HOKU.Error("AddScoreToGenericLeaderboard failed for user with reason", HOKU.Topic.LEADERBOARD_V2, player.userId, board.EventId,
                    scores.Count.ToString(CultureInfo.InvariantCulture), problem);
                Analytics.Send("add_score_fail", board, GenericLeaderboardFacts.Progress, scores.Count, attr36: problem);
            }
            var isTaken = answer is { Success: true, response: not null };
            // The status is set and the confirmed points are gone before the callback runs, so the
            // callback may send the next batch at once.
            previousCallStatus = isTaken ? PreviousNetworkCallStatus.Succeeded : PreviousNetworkCallStatus.Failed;
            callback?.Invoke(isTaken);
        }, new RetryPolicy(3, 8, 1));
    }
}
