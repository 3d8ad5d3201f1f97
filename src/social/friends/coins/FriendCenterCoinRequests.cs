public interface IFriendCenterCoinRequest
{
    void SendRequest(Action<bool>? callback);
}

public interface IFriendCenterCoinHelpRequest
{
    void SendRequest(string targetTuid, Action<bool>? callback);
}

public interface IFriendCenterCoinCollectRequest
{
    void SendRequest(Action<bool>? callback);
}

/// <summary>Asks all friends for coins.</summary>
public sealed class FriendCenterCoinRequest : IFriendCenterCoinRequest
{
    public void SendRequest(Action<bool>? callback) =>
        CoinCall.Api<lorvane.friend_center.request_coin_help>().Post(CoinCall.Self, CoinCall.ConfigId, CoinCall.Now).Call(reply =>
        {
            callback?.Invoke(FriendCenterAnswers.ErrorOf(reply) == "");
            FriendCenterAnswers.LogFailure("request_coin_help", CoinCall.Self, reply);
            CoinCall.TakeBackUnlessHeard(reply, static sharing => sharing.CoinsNotRequested());
        }, RetryPolicy.ZOZ_NOTIMEOUT);
}

/// <summary>Sends coins to a friend who asked; they cost the player nothing.</summary>
public sealed class FriendCenterCoinHelpRequest : IFriendCenterCoinHelpRequest
{
    public void SendRequest(string targetTuid, Action<bool>? callback) =>
        CoinCall.Api<lorvane.friend_center.send_coin_help>().Post(CoinCall.Self, targetTuid, CoinCall.ConfigId, CoinCall.Now).Call(reply =>
        {
            callback?.Invoke(FriendCenterAnswers.ErrorOf(reply) == "");
            FriendCenterAnswers.LogFailure("send_coin_help", CoinCall.Self, reply);
            CoinCall.TakeBackUnlessHeard(reply, sharing => sharing.ReturnFriendToListOfHelps(targetTuid));
        }, RetryPolicy.ZOZ_NOTIMEOUT);
}

/// <summary>Takes the coins that friends sent. The player waits for it, so it gives up soon.</summary>
public sealed class FriendCenterCoinCollectRequest : IFriendCenterCoinCollectRequest
{
    private static readonly float[] TIME_OUT = [8];

    public void SendRequest(Action<bool>? callback) =>
        CoinCall.Api<lorvane.friend_center.collect_coin_help>().Post(CoinCall.Self, CoinCall.ConfigId, CoinCall.Now).Call(reply =>
        {
            FriendCenterAnswers.LogFailure("collect_coin_help", CoinCall.Self, reply);
            callback?.Invoke(FriendCenterAnswers.ErrorOf(reply) == "");
        }, new RetryPolicy(TIME_OUT));
}

/// <summary>What all requests about coins say.</summary>
internal static class CoinCall
{
    public static string Self => PlayerData.GetPlayerData().userId ?? "";

    public static string ConfigId => Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().Id;

    public static long Now => Locator.Inst.GetRequiredService<ICurrentTimeService>().MsFromEpoch;

    /// <summary>The game has counted on it. The next list says how it really is.</summary>
    public static void TakeBackUnlessHeard<T>(IEndpointResponse<T> reply, Action<IFriendCenterCoinSharingTracker> takeBack) where T : lorvane.friend_center.Answer
    {
        if (FriendCenterAnswers.ErrorOf(reply) == "")
            return;
        takeBack(Locator.Inst.GetRequiredService<IFriendCenterCoinSharingTracker>());
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("error", "fc_change_failed");
        Locator.Inst.GetRequiredService<IFriendCenterUpdateService>().Update();
    }

    public static T Api<T>() where T : Endpoint, new() => Locator.Inst.GetRequiredService<IIntegratedNetwork>().Api<T>();
}
