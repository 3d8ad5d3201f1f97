using LorvaneGame.Network;

/// <summary>Names and models of players.</summary>
[NotBuilt]
public partial class ProfilePageData
{
    public static ProfilePageData Inst { get; } = new();

    public string defaultGuestName => Text.Inst?.TranslateWithFallback("guest", "Guest") ?? "Guest";

    public void GetPlayerName(Action<string>? handle, string? fbId, string? uuid, bool cacheBust = false,
        bool failsafeToPlayersOwnName = false) => handle?.Invoke("");

    public static void GetPlayerModelByTuid(string tuid, Action<PlayerModel?>? callback) => callback?.Invoke(null);
}

[GameService]
public interface IProfilePageNetwork
{
    void GetInfoByPlayerId(string playerId, Action<PlayerModel?>? handler, bool cacheBust = false);
}

[NotBuilt]
public partial class ProfilePageNetwork : IProfilePageNetwork
{
    public static ProfilePageNetwork Inst { get; } = new();

    public void GetInfoByPlayerId(string playerId, Action<PlayerModel?>? handler, bool cacheBust = false) =>
        Services.Of<IIntegratedNetwork>().Api<lorvane.player.v1>().Get(playerId).Call(reply => handler?.Invoke(reply.response?.FirstOrDefault()));

    public void GetFriendsinfo(Action<Dictionary<string, PlayerModel>>? handler, string fbId) => handler?.Invoke([]);

    public static void Reset()
    {
    }
}

[NotBuilt]
public static partial class ProfilePageHelper
{
    public static void SetFriendPicByFbId(Action<Sprite?, string?>? handle, string fbId, object? owner) => handle?.Invoke(null, null);
}
