/// <summary>Who asked for coins, and whose coins wait for the player.</summary>
public interface IFriendCenterCoinSharingTracker
{
    void Update();

    void CoinsRequested();

    /// <summary>The server didn't hear of it.</summary>
    void CoinsNotRequested();

    void CoinsCollected();

    void RemoveFriendFromListOfHelps(ILorvaneFriendshipModel friendship);

    /// <summary>The help didn't reach him.</summary>
    void ReturnFriendToListOfHelps(string friendId);

    bool CanRequestCoins();

    int GetMinutesUntilRequestAvailable();

    List<ILorvaneFriendshipModel> UnclaimedFriendHelps { get; }

    List<ILorvaneFriendshipModel> FriendsInNeedOfHelp { get; }
}

public sealed class FriendCenterCoinSharingTracker(IFriendCenterFriendshipsUpdater updater, IFriendshipTracker friendTracker, ICurrentTimeService currentTime,
    IFriendCenterCoinShareConfig config, IBadgeNotificationTracker notificationTracker) : IFriendCenterCoinSharingTracker
{
    private const float MsPerMinute = 60_000;

    private long requestBefore;

    public long LastCoinRequestMillisTime { get; private set; }

    public long LastCoinClaimMillisTime { get; private set; }

    public List<ILorvaneFriendshipModel> UnclaimedFriendHelps { get; private set; } = [];

    public List<ILorvaneFriendshipModel> FriendsInNeedOfHelp { get; private set; } = [];

    private long MsUntilRequest => LastCoinRequestMillisTime + config.CooldownInMs - currentTime.MsFromEpoch;

    public void Update()
    {
        LastCoinRequestMillisTime = updater.GetLastCoinRequestMillisTime();
        LastCoinClaimMillisTime = updater.GetLastCoinClaimMillisTime();
        var lastClaim = currentTime.Epoch.AddMilliseconds(LastCoinClaimMillisTime);
        var friends = friendTracker.GetConfirmedFriends();
        UnclaimedFriendHelps = [.. friends.Where(friend => LastHelpOf(friend) > lastClaim).Take(config.NumHelpsPerRequest)];
        FriendsInNeedOfHelp = friends.FindAll(static friend => friend.DoesFriendNeedCoinHelp());
    }

    public void CoinsRequested()
    {
        (requestBefore, LastCoinRequestMillisTime) = (LastCoinRequestMillisTime, currentTime.MsFromEpoch);
        LowerBadge();
    }

    public void CoinsNotRequested() => LastCoinRequestMillisTime = requestBefore;

    public void CoinsCollected()
    {
        UnclaimedFriendHelps = [];
        LastCoinClaimMillisTime = currentTime.MsFromEpoch;
        LowerBadge();
    }

    public void RemoveFriendFromListOfHelps(ILorvaneFriendshipModel friendship) => FriendsInNeedOfHelp.Remove(friendship);

    public void ReturnFriendToListOfHelps(string friendId)
    {
        if (friendTracker.GetFriendshipModelForTuid(friendId) is { } friend && !FriendsInNeedOfHelp.Contains(friend))
            FriendsInNeedOfHelp.Add(friend);
    }

    public bool CanRequestCoins() => MsUntilRequest <= 0;

    public int GetMinutesUntilRequestAvailable() => Math.Max((int)MathF.Ceiling(MsUntilRequest / MsPerMinute), 0);

    private static DateTime LastHelpOf(ILorvaneFriendshipModel friend) =>
        friend.IsClientUserOrigin() ? friend.GetLastTargetCoinHelp() : friend.GetLastOriginCoinHelp();

    private void LowerBadge() => notificationTracker.ModifyNotificationCount(FriendCenterNotificationsModel.COIN_SHARING_KEY, -1);
}
