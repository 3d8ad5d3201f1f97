/*
 * Posts the score of a played level to the server and takes in the club's new score from the
 * reply. SendRequest reports the start, marks the call as waiting and counts the level, and then
 * needs a club and a season before it posts. Hear sorts the answer into success or a named fault,
 * stores the status, and passes good news to ClubSeasonalEventNews. The network detector reads
 * that status after a game result and raises its alert for anything but Succeeded.
 */
using static LorvaneGame.Network.lorvane.club_seasonal_event;

public interface IClubSeasonalEventPostScore
{
    /// <summary>
    /// The score goes to the server, while streakCount and didWin are used for analytics alone.
    /// </summary>
    void SendRequest(Action<bool>? callback, int score, int streakCount, bool didWin);

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <summary>Tells the server what a game has brought. It may say so several times: the session's id makes it count once.</summary>
public sealed class ClubSeasonalEventPostScore(IClubSeasonalEventManager eventManager, IClubSeasonalEventDailyContributors dailyContributors,
    IClubSeasonalEventSyncNamespace syncNamespace, IIntegratedNetwork network, IClubSeasonalEventAnalytics analytics) : IClubSeasonalEventPostScore
{
    private static readonly RetryPolicy Policy = new(3, 8, 1);

    private PreviousNetworkCallStatus previousCallStatus;

    public PreviousNetworkCallStatus GetPreviousNetworkCallStatus() => previousCallStatus;

    public void SendRequest(Action<bool>? callback, int score, int streakCount, bool didWin)
    {
        // Read once and kept, so the post and the analytics of its start and outcome carry the
        // same id even if another level begins before the answer.
        var session = LorvaneAnalyticsV2.GetLevelSessionId() ?? "";
        // Must come before the status is overwritten, since it reports how the previous post
        // ended.
        analytics.SendPostScoreStartedEvent(previousCallStatus, score, streakCount, didWin, session);
        previousCallStatus = PreviousNetworkCallStatus.WaitingForResponse;
        // Counted ahead of the checks below, so the level counts even when there is no club or
        // season to post for.
        syncNamespace.IncrementNumLevelsPlayed();
        if (ClubsCachedDataCenter.Inst.MyClubId is not { Length: > 0 } clubId)
        {
            TempAnalyticHelper.SendTempAnalytic("cse_post_score_no_club");
            return;
        }
        if (eventManager.TryGetCurrentSeason() is not { } season)
        {
            HOKU.Error("Can't send CSE results, no season!", HOKU.Topic.CLUB_SEASONAL_EVENT);
            return;
        }
        var userId = PlayerData.GetPlayerData().userId;
        var (start, end) = dailyContributors.PeriodSinceEpoch(season);
        // Sends the personal progress as saved at this moment, so points that should be included
        // must be reported before SendRequest is called.
        network.Api<post_score>().Post(userId, session, season.Id, clubId, score, syncNamespace.PersonalProgress, start, end, CurrentTime.Inst.MsFromEpoch,
            season.DailyContributionBonusMembersRequired, season.DailyContributionBonusPoints).Call(Hear, Policy);

        void Hear(IEndpointResponse<post_score.PostResponse>? answer)
        {
            // The first matching arm wins, so the order matters: no answer, a failed call, a
            // missing body, then the server's own error text. Null means success.
            var fault = answer switch
            {
                null => "response_null",
                { Success: false } => "call_failed",
                { response: null } => "unknown",
                { response.error: { Length: > 0 } refusal } => refusal,
                _ => null,
            };
            // Stored before the news is passed on and the callback runs, so whoever reads the
            // status from there sees this outcome.
            previousCallStatus = fault == null ? PreviousNetworkCallStatus.Succeeded : PreviousNetworkCallStatus.Failed;
            if (fault == null)
            {
                // No fault means that the arms above have ruled out a null answer and a null
                // response, which is why both marks hold.
                var reply = answer!.response!;
                analytics.SendPostScoreSuccessEvent(reply.clubScore, reply.dailyContributors?.Count ?? 0, session);
                ClubSeasonalEventNews.Take(reply.clubScore, reply.dailyContributors);
            }
            else
            {
                var complaint = $"post_score failed for user {userId} of club {clubId} in event {season.Id} with score {score}, reason {fault}";
                HOKU.Error(complaint, HOKU.Topic.CLUB_SEASONAL_EVENT);
                analytics.SendPostScoreFailEvent(complaint, session);
            }
            callback?.Invoke(fault == null);
        }
    }
}
