public interface IFriendCenterNotificationsModel
{
    void Update(float[]? retryData = null);

    event Action<bool>? OnUpdateFinished;
}

/// <summary>What is new among friends, as the server counts it, for the badges.</summary>
public sealed class FriendCenterNotificationsModel : UpdatableModel<FriendCenterNotificationsModel>, IFriendCenterNotificationsModel
{
    public const string CONFIRMED_FRIENDS_KEY = "confirmed_friends";
    public const string PENDING_FRIENDS_KEY = "pending_friends";
    public const string COIN_SHARING_KEY = "coin_sharing";

    public Entry?[]? notifications;

    private readonly IIntegratedNetwork? network;

    /// <summary>An answer of the server.</summary>
    public FriendCenterNotificationsModel()
    {
    }

    public FriendCenterNotificationsModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    private static IBadgeNotificationTracker Tracker => Locator.Inst.GetRequiredService<IBadgeNotificationTracker>();

    private static IFriendCenterCoinShareConfig CoinShare => Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>();

    protected override bool CanUpdate() => true;

    protected override bool ShouldUpdate() => FriendCenterFeatureConfig.Inst is { } config && config.IsUnlocked();

    protected override IEndpointExecutor<FriendCenterNotificationsModel> GetEndpointExecutor() =>
        network!.Api<lorvane.friend_center.notifications>().Get(PlayerData.GetPlayerData().userId ?? "", CoinShare.Id,
            Tracker.GetMsFromEpochKeyWasLastCleared(CONFIRMED_FRIENDS_KEY), Tracker.GetMsFromEpochKeyWasLastCleared(PENDING_FRIENDS_KEY));

    protected override void OnUpdate(bool result, FriendCenterNotificationsModel? model)
    {
        if (model == null)
        {
            modelData = new FriendCenterNotificationsModel();
            Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendNotificationsModelErrorEvent();
        }
        foreach (var entry in modelData!.notifications ?? [])
        {
            if (entry == null)
            {
                HOKU.Error("Null notif data", HOKU.Topic.FRIEND_CENTER);
                return;
            }
            if (entry.key != COIN_SHARING_KEY || CoinShare.IsFeatureEnabled())
                Tracker.SetNotificationCount(entry.key, entry.count);
        }
    }

    public sealed class Entry
    {
        public string key = "";
        public int count;
    }
}
