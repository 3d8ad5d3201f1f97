/*
 * Brings the player's league event into step with the server, beside the main sync: IsSynced
 * doesn't count how it ends. SyncLeague waits for the barrier and starts SyncLeagueData as a
 * sequence of its own, which finds the event data and asks the server; TakeLeaguePlayer merges the
 * answer. Dispose can happen during a wait or a request, so isDestroyed is looked at again after
 * each.
 */
using System.Collections;

public sealed partial class ZOZNetworkUtil
{
    private IEnumerator SyncLeague()
    {
        while (!isDestroyed && !Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier)
            yield return null;
        if (isDestroyed)
            yield break;
        _flowTracker.BeginLeaderboardSyncFlowTracker();
        // Bound to this coroutine, so it covers only the hand-over; SyncLeagueData reports its own
        // end.
        yield return _flowTracker.BeginLeaderboardSync();
        updateMgrService.StartSequence(SyncLeagueData());
    }

    private IEnumerator SyncLeagueData()
    {
        while (!isDestroyed && !Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier)
            yield return null;
        if (isDestroyed)
        {
            _flowTracker.FailLeaderboardSyncFlowTracker("ZOZNetworkUtil is shutting down");
            yield break;
        }
        KeepEndOfEvent();
        LeaderboardV2Manager.TryInitLeagueId();
        // Without event data there is nothing to ask for. That counts as success, and rewards
        // aren't looked at.
        if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is not { } league)
        {
            _flowTracker.SucceedLeaderboardSyncFlowTracker();
            yield break;
        }
        LeaderboardV2Manager.AskForMyPlayer(league, (player, error) => TakeLeaguePlayer(league, player, error));
    }

    /// <summary>The live configuration may have moved the end of the event that the player takes part in.</summary>
    private static void KeepEndOfEvent()
    {
        var document = LeaderboardV2SyncData.Inst;
        // With an end at 18:00 the stored time is rewritten at 17:59 and left alone from 18:00 on.
        if (document.eventGroupId.Data is not { Length: > 0 } entered || LeaderboardV2EventDB.Inst?.GetEventById(entered) is not { } known || known.End <= CurrentTime.Now())
            return;
        document.eventEndTime.Data = known.End.Ticks;
        document.Flush(null);
    }

    private void TakeLeaguePlayer(LeaderboardEventPlayerData league, LeaderboardServerPlayer? player, LeaderboardV2ServerError? error)
    {
        if (error != null || isDestroyed)
        {
            _flowTracker.FailLeaderboardSyncFlowTracker(error?.errorMsg);
            if (!isDestroyed)
                HOKU.Error("[LB V2] Error", HOKU.Topic.LEADERBOARD_V2, error?.errorMsg);
        }
        else
        {
            _flowTracker.SucceedLeaderboardSyncFlowTracker();
            if (player != null)
            {
                league.SyncServerData(player);
                LeaderboardV2Manager.UpdateMyLBPlayer(player);
            }
        }
        // Rewards are seen to after an error or an answer without a player as well.
        if (!isDestroyed)
            LeaderboardV2Manager.TryResolveOrCopyRewards();
    }
}
