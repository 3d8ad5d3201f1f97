public interface IRankedEventGetRank
{
    void UpdateFromServer(string tuid, string eventId, Action<bool, int>? callback);
}

/// <summary>Asks for the player's place in a race.</summary>
public sealed class RankedEventGetRank(IIntegratedNetwork network) : IRankedEventGetRank
{
    public void UpdateFromServer(string tuid, string eventId, Action<bool, int>? callback) =>
        network.Api<lorvane.ranked_events.rank>().Get(tuid, eventId).Call(reply =>
        {
            if (reply.Success)
                PlayerData.GetPlayerData().rankedEventLocalPlayerData.UpdateRankFromServer(reply.response.rank);
            callback?.Invoke(reply.Success, reply.Success ? reply.response.rank : 0);
        }, RetryPolicy.ZOZ_NOTIMEOUT_3_RETRIES);
}
