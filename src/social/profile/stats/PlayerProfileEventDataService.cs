/// <summary>
/// Loads a player's event stats once and shares the answer among its callers. GetEventStats answers
/// from the cache if it can; otherwise it queues the callback and starts a request, unless one is
/// already running for that tuid. Take ends the request and, on success, fills the cache and
/// answers the queue.
/// </summary>
public interface IPlayerProfileEventDataService
{
    void GetEventStats(string tuid, Action<List<PlayerProfileEventStat>>? callback);

    bool DataLoaded(string tuid);
}

/// <summary>Asks once for each player. Who asked in vain is answered with the next who succeeds.</summary>
public sealed class PlayerProfileEventDataService(IPlayerProfileEventNetworkService network) : IPlayerProfileEventDataService
{
    private readonly Dictionary<string, List<PlayerProfileEventStat>> cache = [];
    private readonly Dictionary<string, List<Action<List<PlayerProfileEventStat>>?>> callbackQueue = [];
    private readonly HashSet<string> loading = [];

    public bool DataLoaded(string tuid) => cache.ContainsKey(tuid);

    public void GetEventStats(string tuid, Action<List<PlayerProfileEventStat>>? callback)
    {
        if (cache.TryGetValue(tuid, out var known))
        {
            callback?.Invoke(known);
            return;
        }
        if (!callbackQueue.TryGetValue(tuid, out var queue))
            callbackQueue[tuid] = queue = [];
        queue.Add(callback);
        if (loading.Add(tuid))
            network.Get(tuid, (reply, isSuccess) => Take(tuid, isSuccess ? reply?.stats : null));
    }

    private void Take(string tuid, List<PlayerProfileEventStat>? stats)
    {
        loading.Remove(tuid);
        // Nothing is cached and the queue stays, so a later call asks the network again.
        if (stats == null)
            return;
        // Cached before the callbacks run, so one that asks again for this player is answered at
        // once.
        cache[tuid] = stats;
        callbackQueue.Remove(tuid, out var queue);
        foreach (var waiting in queue ?? [])
            waiting?.Invoke(stats);
    }
}
