/*
 * Settles an ended event in a coroutine that keeps trying until the saved State no longer says
 * PendingResolve. The first try pays any older prize and notes the player's last known place; each
 * try then asks the server for the final scores. With a final place, the reward is handed to
 * SaveRewardData, the league is adjusted and the event is marked as resolved. Without one, or
 * without a league in the tables, the event is closed with no reward. Progress lives in State,
 * which is flushed after each stage, so a later call to TryResolveOrCopyRewards can go on from
 * there.
 */
using System.Collections;

// After an event's end: the places are final, and the league changes.
public partial class LeaderboardV2Manager
{
    /// <summary>Seconds by which each try comes later than the last.</summary>
    private const float LongerEachTime = 5;

    private static bool isResolving;

    /// <summary>Goes on where an ended event stands.</summary>
    public static void TryResolveOrCopyRewards()
    {
        if (!IsAfterBarrier)
            return;
        if (State.PendingResolve)
            TryResolveThenCopyRewards();
        else if (State.initialCheckingTimestamp.Data > 0)
            // A clock that was ahead has asked for the end, and the event goes on.
            (State.initialCheckingTimestamp.Data, State.shouldSaveRewards.Data) = (0, false);
        else if (State.shouldSaveRewards.Data)
            SaveRewardData(State.prevLeagueId.Data, State.myPrevRank.Data, State.prevEventGroupId.Data);
    }

    public static void TryResolveThenCopyRewards()
    {
        // One sequence at a time: two would each send requests and pay out the older prize.
        if (isResolving)
            return;
        isResolving = true;
        UpdateMgr.Inst.StartSequence(DoTryResolveEventEnd());
    }

    /// <summary>Up, down, or neither. Without a place one stays.</summary>
    public static bool AdjustLeague(string leagueId, string eventGroupId, int myRank)
    {
        LeaderboardV2CurLeagueFix.EnsureCurLeagueIsRealLeague(State);
        var league = LeaderboardV2EventDB.Inst?.GetLeague(eventGroupId, leagueId);
        if (league?.GetLeagueInfo() == null)
        {
            HOKU.Error(league == null ? "[LB V2] Cannot Adjust League. league is null" : "[LB V2] league info is null", HOKU.Topic.LEADERBOARD_V2);
            return false;
        }
        // With promoteRank 10 and demoteRank 40, ranks 1 to 10 rise, 11 to 39 stay and 40 or more
        // fall. Rank 0 fails both tests and stays. Rising is tested first, so it wins if the
        // ranges overlap.
        if (myRank > 0 && myRank <= league.promoteRank)
            return MoveTo(league.Promote(), eventGroupId, "promote");
        return league.demoteRank >= 1 && myRank >= league.demoteRank ? MoveTo(league.Demote(), eventGroupId, "demote") : MoveTo(league, eventGroupId, "stay");
    }

    private static bool MoveTo(LeaderboardV2League? next, string eventGroupId, string movement)
    {
        // The false travels through AdjustLeague to TakeFinalPlaces, which then leaves the event
        // unresolved for the next try.
        if (next == null)
            return false;
        State.CurLeagueId = next.leagueId;
        Report("league_movement", movement, State.prevLeagueId.Data ?? "", instance: eventGroupId);
        return true;
    }

    private static IEnumerator DoTryResolveEventEnd()
    {
        yield return new RunAfterCurrentCoroutine(static _ => isResolving = false);
        while (!IsAfterBarrier)
            yield return null;
        // True only on the first try for this event: the timestamp is unset, or older than this
        // event's end and so left from an earlier one. Later runs skip the block and keep the time
        // of the first try.
        if (State.initialCheckingTimestamp.Data == 0 || State.initialCheckingTimestamp.Data < State.eventEndTime.Data)
        {
            // There is room for one prize. Who hasn't fetched that of an earlier week gets it now.
            GiveRewards(false);
            // Must follow GiveRewards, which still reads the place, score and bucket of the
            // earlier week that are overwritten below.
            State.initialCheckingTimestamp.Data = CurrentTime.Now().Ticks;
            State.shouldSaveRewards.Data = State.myRank.Data > 0;
            (State.myPrevRank.Data, State.prevScore.Data, State.prevBucketId.Data) = (State.myRank.Data, State.score.Data, State.bucketId.Data);
            State.Flush(null);
        }
        // Waits 5, 10, 15 seconds and so on. The answer comes by callback, so a try is judged only
        // by PendingResolve after the wait.
        for (var tries = 1; State.PendingResolve; tries++)
        {
            AdjustLeagueAndCopyRewards();
            yield return tries * LongerEachTime;
        }
    }

    private static void AdjustLeagueAndCopyRewards()
    {
        LeaderboardV2CurLeagueFix.EnsureCurLeagueIsRealLeague(State);
        // Kept as locals because State may have moved to another event by the time the callback
        // compares them.
        var (ended, leagueId) = (State.eventGroupId.Data!, State.CurLeagueId);
        // Missing tables leave the event pending, as they may still load. Tables that are there
        // but lack this league close it.
        if (LeaderboardV2EventDB.Inst is not { IsIntact: true } config)
            HOKU.Error(LeaderboardV2EventDB.Inst?.GetNotIntactReason() ?? "[LB V2]missing leaderobard event", HOKU.Topic.LEADERBOARD_V2);
        else if (config.GetLeague(ended, leagueId) == null)
            CloseWithoutReward();
        else
            LeaderboardV2Network.GetAllPlayerScores(ended, leagueId, (players, error) =>
            {
                // Another way may have settled it meanwhile.
                if (error == null && State.PendingResolve && State.eventGroupId.Data == ended)
                    TakeFinalPlaces(ended, leagueId, players);
            });
    }

    private static void TakeFinalPlaces(string ended, string leagueId, LeaderboardServerPlayer[]? players)
    {
        // Both a player missing from the list and a rank of -1 end here without a reward.
        if (players?.FirstOrDefault(static one => one.playerId == PlayerData.GetPlayerData().userId) is not { rank: not -1 } own)
        {
            CloseWithoutReward();
            return;
        }
        // The server's final values replace those noted at the first try before the reward is
        // worked out from them.
        if (State.shouldSaveRewards.Data)
        {
            (State.prevEventGroupId.Data, State.prevLeagueId.Data, State.prevScore.Data) = (ended, leagueId, own.eventPoints);
            (State.myPrevRank.Data, State.prevBucketId.Data) = (own.rank, own.bucketId);
            State.Flush(null);
            SaveRewardData(leagueId, own.rank, ended);
        }
        // The event is marked only after the league has been set; otherwise the loop would end
        // with the movement undone.
        if (!AdjustLeague(leagueId, ended, own.rank))
            return;
        State.MarkEventResolved();
        State.Flush(null);
    }

    /// <summary>
    /// Copies the event and league ids before MarkEventResolved, and leaves CurLeagueId as it is.
    /// </summary>
    private static void CloseWithoutReward()
    {
        (State.prevEventGroupId.Data, State.prevLeagueId.Data, State.shouldSaveRewards.Data) = (State.eventGroupId.Data, State.CurLeagueId, false);
        State.MarkEventResolved();
        State.Flush(null);
    }
}
