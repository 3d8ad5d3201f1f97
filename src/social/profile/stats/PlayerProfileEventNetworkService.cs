/// <summary>
/// Fetches a player's event stats from the server and hands the reply to the callback together with
/// a success flag.
/// </summary>
public interface IPlayerProfileEventNetworkService
{
    /// <param name="callback">Hears the answer, or null and false.</param>
    void Get(string tuid, Action<PlayerProfileEventStatNetworkResponse?, bool>? callback);
}

public sealed class PlayerProfileEventNetworkService(IIntegratedNetwork network) : IPlayerProfileEventNetworkService
{
    /// <summary>One try.</summary>
    private static readonly float[] DEFAULT_TIME_OUT = [30];

    private readonly RetryPolicy defaultRetryPolicy = new(DEFAULT_TIME_OUT);

    public void Get(string tuid, Action<PlayerProfileEventStatNetworkResponse?, bool>? callback) =>
        network.Api<lorvane.playerProfile.stats.get>().Get(tuid).Call(reply =>
        {
            // A failure is logged but still goes to the callback, since the data service drops its
            // loading mark only when it is answered.
            if (!reply.Success)
                HOKU.Error("PlayerProfileEventNetworkService.Get did not recieve back data", HOKU.Topic.CLUB_RACE);
            callback?.Invoke(reply.Success ? reply.response : null, reply.Success);
        }, defaultRetryPolicy);
}
