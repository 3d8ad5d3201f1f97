using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

public interface IChangeFriendshipRequest
{
    void SendRequest(FriendshipChange change, string targetTuid, Action<bool>? callback);
}

/// <summary>Changes a friendship here at once, and then at the server. What that didn't take is undone, and asked for anew.</summary>
public sealed class ChangeFriendshipRequest(IIntegratedNetwork network, IPlayerDataService playerData, ICurrentTimeService currentTime,
    IFriendshipTracker tracker, ChangeFriendshipRequest.IDataProvider dataProvider) : IChangeFriendshipRequest
{
    private static readonly Dictionary<FriendshipChange, FriendshipStatus> StatusAfter = new()
    {
        [FriendshipChange.Invite] = FriendshipStatus.PENDING,
        [FriendshipChange.Confirm] = FriendshipStatus.CONFIRMED,
        [FriendshipChange.Reject] = FriendshipStatus.REJECTED,
        [FriendshipChange.Cancel] = FriendshipStatus.CANCELED,
        [FriendshipChange.Remove] = FriendshipStatus.ENDED,
    };

    public ChangeFriendshipRequest() : this(Locator.Inst.GetRequiredService<IIntegratedNetwork>(), Locator.Inst.GetRequiredService<IPlayerDataService>(),
        Locator.Inst.GetRequiredService<ICurrentTimeService>(), Locator.Inst.GetRequiredService<IFriendshipTracker>(), new DataProvider())
    {
    }

    public void SendRequest(FriendshipChange change, string targetTuid, Action<bool>? callback)
    {
        var before = tracker.GetFriendshipModelForTuid(targetTuid);
        tracker.LocallyChangeFriendship(new DatastoreFriendshipModel
        {
            originTuid = playerData.UserId ?? "", targetTuid = targetTuid, lastUpdate = currentTime.MsFromEpoch, status = StatusAfter.GetValueOrDefault(change),
        });
        network.Api<lorvane.friend_center.change_friendship>().Post(dataProvider.SelfTuid, targetTuid, change, currentTime.MsFromEpoch).Call(reply =>
        {
            var error = FriendCenterAnswers.ErrorOf(reply);
            new FriendCenterAnalytics().SendChangeRequestFinishedEvent(targetTuid, change.ToString(), error == "", error);
            if (error != "")
            {
                tracker.TakeBackChange(targetTuid, before);
                Locator.Inst.GetRequiredService<IFriendCenterUpdateService>().Update();
            }
            callback?.Invoke(error == "");
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    public interface IDataProvider
    {
        string? SelfTuid { get; }
    }

    public sealed class DataProvider : IDataProvider
    {
        public string? SelfTuid => PlayerData.GetPlayerData().userId;
    }
}
