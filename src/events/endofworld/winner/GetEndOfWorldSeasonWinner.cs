/*
 * Talks to the server about the winner of a season: one class asks who won, the other posts how
 * far the player has come. Both report the start and the outcome to analytics and then hand the
 * result to the caller's callback. The question goes through GuardedRequest, from which it also
 * takes its call status, while the update calls the network directly and keeps a status of its
 * own. Reports pass through SeasonWinnerReports, which logs an exception from analytics instead of
 * letting it reach the request.
 */
using System.Globalization;

/// <summary>
/// NeverSent has to stay the zero value, because the status field in
/// UpdateEndOfWorldSeasonWinnerProgress is not set before the first call and relies on it.
/// </summary>
public enum PreviousNetworkCallStatus
{
    NeverSent = 0,
    WaitingForResponse = 1,
    Failed = 2,
    Succeeded = 3,
}

public interface IGetEndOfWorldSeasonWinner
{
    void GetWinnerFromServer(string eventId, Action<bool, lorvane.endOfWorld.season_winner.GetResponse?> onGetWinner);

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <summary>Asks who won a season.</summary>
public sealed class GetEndOfWorldSeasonWinner(IGAENetworkUtil sync, IUpdateMgrService updateMgrService, IIntegratedNetwork network)
    : GuardedRequest(sync, updateMgrService, network), IGetEndOfWorldSeasonWinner
{
    public void GetWinnerFromServer(string eventId, Action<bool, lorvane.endOfWorld.season_winner.GetResponse?> onGetWinner)
    {
        // Sent before Ask, so the status in the report is the one left by earlier requests and not
        // that of this one.
        Report("start", analytics => analytics.SendGetSeasonWinnerStartedEvent(GetPreviousNetworkCallStatus(), eventId));
        Ask(nameof(GetEndOfWorldSeasonWinner), HOKU.Topic.END_OF_WORLD, () => Api<lorvane.endOfWorld.season_winner>().GetWinner(eventId), (reply, problem) =>
        {
            if (reply != null)
                Report("success", analytics => analytics.SendGetSeasonWinnerSuccessEvent(eventId));
            else
                Report("fail", analytics => analytics.SendGetSeasonWinnerFailedEvent(eventId, problem));
            // True needs both a reply and an empty error text. A reply that carries an error is
            // still passed on, with false, so that the caller can read it; null means that no
            // reply is at hand.
            onGetWinner(reply != null && string.IsNullOrEmpty(reply.error), reply);
        });
    }

    private static void Report(string stage, Action<IEndOfWorldAnalytics> send) => SeasonWinnerReports.Send(nameof(GetEndOfWorldSeasonWinner), stage, send);
}

public interface IUpdateEndOfWorldSeasonWinnerProgress
{
    void SendUpdate(string eventId, int newProgress, Action<bool>? callback);

    PreviousNetworkCallStatus GetPreviousNetworkCallStatus();
}

/// <summary>Tells the server how far the player has come, so that it finds the winner.</summary>
public sealed class UpdateEndOfWorldSeasonWinnerProgress(IIntegratedNetwork network) : IUpdateEndOfWorldSeasonWinnerProgress
{
    private static readonly RetryPolicy Policy = new(3, 8, 1);

    /// <summary>
    /// One status for the whole object, not one for each season: it tells of the latest change,
    /// whichever event id that belonged to.
    /// </summary>
    private PreviousNetworkCallStatus previousCallStatus;

    public PreviousNetworkCallStatus GetPreviousNetworkCallStatus() => previousCallStatus;

    /// <summary>
    /// Reads the player's id at the moment of sending; use the longer overload to send for a given
    /// id.
    /// </summary>
    public void SendUpdate(string eventId, int newProgress, Action<bool>? callback) =>
        SendUpdate(PlayerData.GetPlayerData().userId, eventId, newProgress, callback);

    public void SendUpdate(string? tuid, string eventId, int newProgress, Action<bool>? callback)
    {
        // Must come before the status is changed below, or each start would be reported with
        // WaitingForResponse instead of the outcome of the call before.
        Report("start", analytics => analytics.SendUpdateSeasonWinnerProgressStartedEvent(previousCallStatus, eventId, newProgress));
        previousCallStatus = PreviousNetworkCallStatus.WaitingForResponse;
        network.Api<lorvane.endOfWorld.update_progress>().Post(tuid, eventId, newProgress).Call(response =>
        {
            // Sorts the outcome in this order, because the body may only be read once it is known
            // to exist: a failed call gives "call_failed", a successful call without a body gives
            // "unknown", and otherwise the server's own error text counts. If that text is null or
            // empty, the update was accepted.
            var problem = !response.Success ? "call_failed" : response.response == null ? "unknown" : response.response.error;
            var isTaken = string.IsNullOrEmpty(problem);
            previousCallStatus = isTaken ? PreviousNetworkCallStatus.Succeeded : PreviousNetworkCallStatus.Failed;
            if (isTaken)
                Report("success", analytics => analytics.SendUpdateSeasonWinnerProgressSuccessEvent(eventId, newProgress));
            else
            {
                HOKU.Error("UpdateEndOfWorldSeasonWinnerProgress failed for user with reason", HOKU.Topic.END_OF_WORLD, tuid, eventId,
                    newProgress.ToString(CultureInfo.InvariantCulture), problem);
                Report("fail", analytics => analytics.SendUpdateSeasonWinnerProgressFailedEvent(eventId, newProgress, problem!));
            }
            // Comes last, so that a callback that asks for the status already finds Succeeded or
            // Failed. It is called after a failure too, with false.
            callback?.Invoke(isTaken);
        }, Policy);
    }

    private static void Report(string stage, Action<IEndOfWorldAnalytics> send) =>
        SeasonWinnerReports.Send(nameof(UpdateEndOfWorldSeasonWinnerProgress), stage, send);
}

/// <summary>A report that fails must not hold up the request it tells of.</summary>
internal static class SeasonWinnerReports
{
    public static void Send(string request, string stage, Action<IEndOfWorldAnalytics> send)
    {
        try
        {
            // The service is looked up inside the try as well, so an exception from the lookup
            // also ends in the log and not in the request.
            send(Services.Of<IEndOfWorldAnalytics>());
        }
        catch (Exception exception)
        {
            HOKU.Error($"{request} error, analytic failed", HOKU.Topic.END_OF_WORLD, exception, stage);
        }
    }
}
