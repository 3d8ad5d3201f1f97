/*
 * Asks the server for the club's score and today's contributors, either for the current season or
 * for one that has ended. GetStatus and GetClubScoreForExpiredEvent both lead to the private Ask,
 * which sends the request through the GuardedRequest base. While a request is under way no second
 * one is started here: callers of GetStatus are put in a waiting list and hear the outcome after
 * the first caller. A reply is passed on through ClubSeasonalEventNews, which the score post uses
 * too. The first reply also sets the flag that lets the season creator go on past an ended season.
 */
using static LorvaneGame.Network.lorvane.club_seasonal_event;

public interface IClubSeasonalEventClubStatus
{
    /// <param name="onStatusReturned">Hears whether the answer came. It always hears something.</param>
    void GetStatus(Action<bool>? onStatusReturned);

    /// <summary>
    /// Does nothing while another request is under way, and reports to no callback. Whether an
    /// answer has come is seen from HasGottenFinalScoreForExpiredEvent.
    /// </summary>
    void GetClubScoreForExpiredEvent(string eventId);

    /// <summary>True from the first answer on, for as long as a season waits to be settled no other can be asked for.</summary>
    bool HasGottenFinalScoreForExpiredEvent();

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <summary>Asks how much the club has, and who has brought some of it today.</summary>
public sealed class ClubSeasonalEventClubStatus(IGAENetworkUtil zozNetworkUtil, IUpdateMgrService updateMgrService, IIntegratedNetwork network)
    : GuardedRequest(zozNetworkUtil, updateMgrService, network), IClubSeasonalEventClubStatus
{
    private readonly List<Action<bool>> waiting = [];
    /// <summary>
    /// Set by the first reply that isn't null; nothing in this class sets it back.
    /// </summary>
    private bool hasGottenFinalScoreForExpiredEvent;

    private bool IsAsking => GetPreviousNetworkCallStatus() == PreviousNetworkCallStatus.WaitingForResponse;

    public bool HasGottenFinalScoreForExpiredEvent() => hasGottenFinalScoreForExpiredEvent;

    public void GetStatus(Action<bool>? onStatusReturned)
    {
        // The choice of the season may itself begin to ask how the one before has ended.
        var season = Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason();
        if (IsAsking)
        {
            // With a season, the answer on its way serves this caller too. Without one, that
            // answer may be what allows a season to be chosen, so the caller's question is put
            // again afterwards.
            waiting.Add(season == null ? isAnswered => AskAgain(isAnswered, onStatusReturned) : isAnswered => onStatusReturned?.Invoke(isAnswered));
            return;
        }
        if (season == null)
        {
            HOKU.Error("Can't get CSE status, no season!", HOKU.Topic.CLUB_SEASONAL_EVENT);
            onStatusReturned?.Invoke(false);
            return;
        }
        var (start, end) = Services.Of<IClubSeasonalEventDailyContributors>().PeriodSinceEpoch(season);
        Ask(season.Id, start, end, onStatusReturned, false);
    }

    public void GetClubScoreForExpiredEvent(string eventId)
    {
        if (!IsAsking)
            Ask(eventId, 0, 0, null, true);
    }

    private void AskAgain(bool isAnswered, Action<bool>? onStatusReturned)
    {
        // Asks again after a real answer alone. After a failure the caller hears false, so a dead
        // connection doesn't lead to one request after another.
        if (isAnswered)
            GetStatus(onStatusReturned);
        else
            onStatusReturned?.Invoke(false);
    }

    private void Ask(string eventId, long start, long end, Action<bool>? onStatusReturned, bool forExpiredEvent)
    {
        var analytics = Services.Of<IClubSeasonalEventAnalytics>();
        // Sent before the request starts, so the status it reports is how the call before ended.
        analytics.SendGetStatusStartedEvent(GetPreviousNetworkCallStatus(), eventId, forExpiredEvent);
        Ask("ClubSeasonalEventClubStatus.Get", HOKU.Topic.CLUB_SEASONAL_EVENT,
            () => Api<club_status>().Get(eventId, ClubsCachedDataCenter.Inst.MyClubId, start, end), (reply, fault) =>
        {
            if (reply != null)
            {
                // Set before the callbacks run, because one of them may ask for the season again
                // and must then find the flag true.
                hasGottenFinalScoreForExpiredEvent = true;
                analytics.SendGetStatusSuccessEvent(eventId, reply.clubScore, reply.dailyContributors?.Count ?? 0);
                ClubSeasonalEventNews.Take(reply.clubScore, reply.dailyContributors);
            }
            else
                analytics.SendGetStatusFailEvent(eventId, "ClubSeasonalEventClubStatus.Get error: " + fault);
            onStatusReturned?.Invoke(reply != null);
            // Copied and cleared before anybody is called: a callback may call GetStatus and join
            // the list again. Clearing afterwards would drop that newcomer.
            Action<bool>[] others = [.. waiting];
            waiting.Clear();
            Array.ForEach(others, other => other(reply != null));
        });
    }
}

/// <summary>What both requests of the season say and hear alike.</summary>
internal static class ClubSeasonalEventNews
{
    /// <summary>
    /// The score is taken from each reply, but a missing list of contributors leaves the known ones
    /// as they are.
    /// </summary>
    public static void Take(int clubScore, List<string>? dailyContributors)
    {
        Services.Of<IClubSeasonalEventScoreManager>().UpdateReceivedFromSever(clubScore);
        if (dailyContributors != null)
            Services.Of<IClubSeasonalEventDailyContributors>().UpdateDailyContributorsFromServer(dailyContributors);
    }

    public static (long Start, long End) PeriodSinceEpoch(this IClubSeasonalEventDailyContributors days, IClubSeasonalEventSeason season) =>
        (SinceEpoch(days.GetStartTimeOfThisPeriod(season)), SinceEpoch(days.GetEndTimeOfThisPeriod(season, null)));

    /// <summary>
    /// Whole milliseconds, with the rest cut off: 1.5 seconds after the epoch gives 1500. A missing
    /// time becomes 0.
    /// </summary>
    private static long SinceEpoch(DateTime? time) => time == null ? 0 : (long)(time.Value - CurrentTime.Inst.Epoch).TotalMilliseconds;
}
