/*
 * Sends the sanctuary's requests to the backend and reports each outcome through a callback with a
 * reply and a flag. The public methods build a request for their endpoint and hand it to Send; the
 * shorter overload adds the success test of the common reply and the full caller name, the longer
 * one makes the call under the shared retry policy. A reply that arrives is passed on with its own
 * success flag, even when that is false. Without a usable reply the failure is logged and the
 * callback gets null and false.
 */
using Reply = AnimalSanctuaryNetworkResponse;
using Sanctuary = LorvaneGame.Network.lorvane.animalSanctuary;

/// <inheritdoc cref="IAnimalSanctuaryNetworkService"/>
public sealed class AnimalSanctuaryNetworkService(IIntegratedNetwork _network, ITimeUtils _timeUtils) : IAnimalSanctuaryNetworkService
{
    private static readonly float[] DEFAULT_TIME_OUT = [5, 8, 10];

    /// <summary>
    /// One policy serves all requests of this service: it goes along with each call and is also
    /// asked when the text of the error log is made.
    /// </summary>
    private readonly RetryPolicy _defaultRetryPolicy = new(DEFAULT_TIME_OUT);

    public void Get(string? userId, string source, Action<Reply?, bool>? callback)
    {
        const string caller = "AnimalSanctuaryNetworkService.Get()";
        try
        {
            // Unlike the other requests this one carries no request id, and source goes only to
            // the error log, not to the backend.
            Send(_network.Api<Sanctuary.get>().Get(userId), static reply => reply.success, callback, caller, userId, source);
        }
        catch (Exception e)
        {
            // An exception while the request is built or started ends like a missing answer, so
            // the caller has one kind of failure to handle.
            HOKU.Error(caller, HOKU.Topic.ANIMAL_SANCTUARY, e, userId.Truncated(), _timeUtils.GetCurrentSystemTimeStringInPacificTime(), source);
            callback?.Invoke(null, false);
        }
    }

    public void StartRescueMission(string? sanctuaryId, string? userId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.start_rescue>().Post(sanctuaryId, userId, NewId()), callback, nameof(StartRescueMission), userId);

    public void CollectAnimal(string? sanctuaryId, string? userId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.collect_animal>().Post(sanctuaryId, userId, NewId()), callback, nameof(CollectAnimal), userId);

    public void ConfirmPurchaseAnimal(string? sanctuaryId, string? userId, string? animalId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.purchase_animal>().Post(sanctuaryId, userId, animalId, NewId()), callback, nameof(ConfirmPurchaseAnimal), userId);

    public void SetDeco(string? sanctuaryId, string? userId, string? habitatId, string? slotId, string? decoId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.select_deco>().Post(sanctuaryId, userId, habitatId, slotId, decoId, NewId()), callback, nameof(SetDeco), userId);

    public void ConfirmPurchaseDeco(string? sanctuaryId, string? userId, string? habitatId, string? slotId, string? decoId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.purchase_deco>().Post(sanctuaryId, userId, habitatId, slotId, decoId, NewId()), callback, nameof(ConfirmPurchaseDeco), userId);

    public void ChangeAnimalName(string? sanctuaryId, string? animalId, string? animalName, string? userId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.change_animal_name>().Post(sanctuaryId, animalId, animalName, userId, NewId()), callback, nameof(ChangeAnimalName), userId);

    public void FeedAnimal(string? sanctuaryId, string? userId, IList<IAnimalSanctuaryFeedModel> food, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.feed_animal>().Post(sanctuaryId, userId, food, NewId()), callback, nameof(FeedAnimal), userId);

    public void ReleaseAnimal(string? sanctuaryId, string? userId, string? habitatId, string? animalId, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.release_animal>().Post(sanctuaryId, userId, habitatId, animalId, NewId()), callback, nameof(ReleaseAnimal), userId);

    /// <summary>
    /// The reply type is not the common one, so the success test and the full caller name are given
    /// here instead of by the shorter Send.
    /// </summary>
    public void GetReleasedAnimals(string? sanctuaryId, string? userId, string? habitatId, Action<AnimalSanctuaryReleasedAnimalsResponse?, bool>? callback) =>
        Send(_network.Api<Sanctuary.released_animals>().Get(sanctuaryId, userId, habitatId, NewId()), static reply => reply.success, callback,
            Named(nameof(GetReleasedAnimals)), userId);

    public void GetInventory(string? sanctuaryId, string? userId, Action<AnimalSanctuaryInventoryResponse?, bool>? callback) =>
        Send(_network.Api<Sanctuary.get_inventory>().Get(sanctuaryId, userId, NewId()), static reply => reply.success, callback,
            Named(nameof(GetInventory)), userId);

    /// <summary>
    /// Pass the id of an earlier try to repeat a change whose answer never came; only null makes a
    /// new id. Here source is part of the request itself and is not handed to the log.
    /// </summary>
    public void UpdateInventory(string? sanctuaryId, string? userId, Dictionary<string, int> deltas, string source,
        Action<AnimalSanctuaryInventoryResponse?, bool>? callback, string? requestId = null) =>
        Send(_network.Api<Sanctuary.update_inventory>().Post(sanctuaryId, userId, deltas, requestId ?? NewId(), source), static reply => reply.success,
            callback, Named(nameof(UpdateInventory)), userId);

    public void SetSeenRescueAnimalPopup(string? sanctuaryId, string? userId, string? missionId, bool seenPopup, Action<Reply?, bool>? callback) =>
        Send(_network.Api<Sanctuary.set_seen_rescue_animal_popup>().Post(sanctuaryId, userId, missionId, seenPopup, NewId()), callback,
            nameof(SetSeenRescueAnimalPopup), userId);

    /// <summary>All tries of one request share it, so that the backend does nothing twice.</summary>
    private static string NewId() => Guid.NewGuid().ToString();

    /// <summary>
    /// Gives the same form that Get writes out by hand: "SetDeco" becomes
    /// "AnimalSanctuaryNetworkService.SetDeco()".
    /// </summary>
    private static string Named(string operation) => $"AnimalSanctuaryNetworkService.{operation}()";

    private void Send(IEndpointExecutor<Reply> request, Action<Reply?, bool>? callback, string operation, string? userId) =>
        Send(request, static reply => reply.success, callback, Named(operation), userId);

    private void Send<T>(IEndpointExecutor<T> request, Func<T, bool> isSuccess, Action<T?, bool>? callback, string caller, string? userId,
        string? source = null) where T : class => request.Call(answer =>
    {
        // Needs an answer, its Success and a body. This says only that the exchange worked: a
        // refusal by the backend also comes through here, as a reply with false, and is not logged
        // as an error.
        if (answer is { Success: true, response: { } reply })
        {
            callback?.Invoke(reply, isSuccess(reply));
            return;
        }
        const int failures = 1;
        var allTries = _defaultRetryPolicy.CanRetry(failures) ? "" : "for all attempts";
        string?[] details =
            [userId.Truncated(), _timeUtils.GetCurrentSystemTimeStringInPacificTime(), source, $"{failures}", $"{_network.NetworkStatusDetector?.CurrentStatus}"];
        // Empty details are dropped and the rest move up, so positions in the log are not fixed.
        // With a user id, a time and no source, the failure count comes third instead of fourth,
        // and ElementAtOrDefault fills the end with null.
        var infos = details.Where(static detail => !string.IsNullOrEmpty(detail)).ToArray();
        HOKU.Error($"{caller} did not receive back {allTries}", HOKU.Topic.ANIMAL_SANCTUARY, infos.ElementAtOrDefault(0), infos.ElementAtOrDefault(1),
            infos.ElementAtOrDefault(2), infos.ElementAtOrDefault(3), infos.ElementAtOrDefault(4));
        // The null reply is what tells the caller that the outcome is unknown, as opposed to
        // refused.
        callback?.Invoke(null, false);
    }, _defaultRetryPolicy, _timeUtils.NowUTC);
}

/// <summary>
/// Shortens a user id to the part before its first dash: "ab12-cd34" gives "ab12", and null stays
/// null.
/// </summary>
internal static class UserIds
{
    /// <summary>As much of it as a log may show.</summary>
    public static string? Truncated(this string? userId) => userId?.Split('-')[0];
}
