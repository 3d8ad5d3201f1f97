public interface IProfilePageNetwork
{
    void GetInfoByPlayerId(string playerId, Action<PlayerModel?>? handler, bool cacheBust = false);
}

/// <summary>The records of other players. Each is fetched once, as long as nobody wants the newest.</summary>
public sealed class ProfilePageNetwork : IProfilePageNetwork
{
    /// <summary>By user ids and by ids of the social network. After a reset, late answers go into the forgotten one.</summary>
    private Dictionary<string, PlayerModel> _playerInfo = [];

    public static ProfilePageNetwork Inst { get; } = new();

    /// <summary>Another player has come, and what was known is forgotten.</summary>
    public static void Reset() => Inst._playerInfo = [];

    /// <summary>The handler hears null when the request failed, and nothing of a player whom the server doesn't know.</summary>
    public void GetInfoByPlayerId(string playerId, Action<PlayerModel?>? handler, bool cacheBust = false)
    {
        var cache = _playerInfo;
        if (!cacheBust && cache.TryGetValue(playerId, out var known))
        {
            handler?.Invoke(known);
            return;
        }
        Services.Of<IIntegratedNetwork>().Api<lorvane.player.v1>().Get(playerId).Call(reply =>
        {
            if (!reply.Success)
                handler?.Invoke(null);
            else if (reply.response is [{ error: null or "" } player, ..])
                handler?.Invoke(cache[playerId] = player);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    /// <param name="handle">Takes all records that are known by now; null when the server knows nobody with the id.</param>
    public void GetFriendsinfo(Action<Dictionary<string, PlayerModel>?>? handle, string fbId)
    {
        var cache = _playerInfo;
        if (cache.ContainsKey(fbId))
        {
            handle?.Invoke(cache);
            return;
        }
        Services.Of<IIntegratedNetwork>().Api<lorvane.player.facebook.friends>().Get([fbId]).Call(reply =>
        {
            if (!reply.Success || reply.response is not { } friends)
            {
                HOKU.Warn(reply.Success ? "ProfilePageFriendsInfo.Request friends is null. "
                    : "ProfilePageFriendsInfo.Request response has error: " + reply.Exception?.Message, HOKU.Topic.PROFILE_PAGE);
                return;
            }
            if (friends.Length == 0)
                HOKU.Warn("Error getting friend info", HOKU.Topic.PROFILE_PAGE);
            foreach (var friend in friends)
                if (!string.IsNullOrEmpty(friend.facebookId))
                    cache[friend.facebookId] = friend;
            handle?.Invoke(friends.Length == 0 ? null : cache);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }
}
