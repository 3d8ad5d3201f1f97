/*
 * Lets the debug menu read or reset the backend's play statistics for the current player. The
 * request waits for its turn like an ordinary post, but sends a bare model with the user id and a
 * games count, so no coins or progress travel with it. FinishStatistics stores the figures on
 * success, reports FAILURE on an error text, and hands a missing or failed reply to
 * RetryStatistics.
 */
using System.Collections;

public sealed partial class PlayerNetwork
{
    /// <summary>For the debug menu: reads or resets how much the player plays, as the backend works it out.</summary>
    public void Debug_PostPlayerMovingAverage(Action<Result>? handler, bool getPlayerAvgGamesStats, bool resetPlayerMovingAverage, int debugGamesPlayedCount,
        int debugDaysToAdvance) =>
        _updateMgrService.StartSequence(DoPostMovingAverage(new Statistics(handler, getPlayerAvgGamesStats, resetPlayerMovingAverage, debugGamesPlayedCount,
            debugDaysToAdvance)));

    private IEnumerator DoPostMovingAverage(Statistics post)
    {
        yield return WaitForProgress(post.Turn);
        // The network may have been destroyed during the wait, so this is checked before anything
        // is read or sent.
        if (isDestroyed)
        {
            post.Handler?.Invoke(Result.CANCEL);
            yield break;
        }
        var player = new PlayerModel { uuid = _playerData.userId, gamesPlayedCount = post.GamesPlayed };
        var club = ClubPerksCfgManager.Inst;
        network.Api<lorvane.player.v1.debug.moving_average>()
            .Post(post.ReadsStatistics, post.DaysToAdvance, post.Resets, club.CurrentEventGroupId, club.PreviousEventGroupId, player)
            .Call(reply => FinishStatistics(reply, post), RetryPolicy.ZOZ_NOTIMEOUT);
    }

    private void FinishStatistics(IEndpointResponse<PlayerModel>? reply, Statistics post)
    {
        if (isDestroyed)
        {
            post.Handler?.Invoke(Result.CANCEL);
            return;
        }
        // Matches only a successful reply with a body, so server is not null below.
        if (reply is not { Success: true, response: { } server })
        {
            // Warns only when there is no failure to blame: no reply at all, or a success without
            // a player. A reply that failed goes to the retry without a warning here.
            if (reply is null or { Success: true })
                HOKU.Warn($"PlayerNetwork.Debug_DoPostPlayerMovingAverage : {(reply == null ? "response" : "serverPlayer")} is null. ", HOKU.Topic.PLAYERDATA);
            RetryStatistics(post);
            return;
        }
        Release(post.Turn);
        // The backend has understood and declined, so this is not tried again.
        if (!string.IsNullOrEmpty(server.error))
        {
            HOKU.Warn("PlayerNetwork.Debug_DoPostPlayerMovingAverage : server logic error on sync: " + server.error, HOKU.Topic.PLAYERDATA);
            post.Handler?.Invoke(Result.FAILURE);
            return;
        }
        numPostRetries = 0;
        // The statistics are replaced as a whole, and saved before the handler runs, so it finds
        // the new figures.
        _playerData.playerStatsData = new PlayerStatsData(server.movingAvgGamesWindow, server.lastWindowDay, server.playerActivenessPercent,
            server.isNewClubPlayer, server.playerMMROfLastTwoEvents, server.newPlayerMaxLeagueId);
        _playerData.Save();
        post.Handler?.Invoke(Result.SUCCESS);
    }

    private void RetryStatistics(Statistics post)
    {
        Release(post.Turn);
        // From 0, three failures each start the same request again and the fourth reports FAILURE.
        // Failed ordinary posts raise the same counter and so leave fewer attempts.
        if (++numPostRetries <= NUM_RETRIES)
        {
            _updateMgrService.StartSequence(DoPostMovingAverage(post));
            return;
        }
        numPostRetries = 0;
        post.Handler?.Invoke(Result.FAILURE);
    }

    private sealed record Statistics(Action<Result>? Handler, bool ReadsStatistics, bool Resets, int GamesPlayed, int DaysToAdvance)
    {
        public Turn Turn { get; } = new();
    }
}
