[NotBuilt]
public partial class FriendCenterFeatureConfig : DataAsset
{
    public bool isEnabled;
    public bool isDark;
    public bool isNewFeature;
    public bool useScrollPerfBoost;
    public bool sendHelpShownAnalytics;
    public bool useFtueImprovements;
    public int maxFriends;
    public int maxInvitesSentOverLimit;
    public int levelToUnlock;
    public int numSuggestedFriendsPerPage;
    public string facebookExpirationDate = "";
    public int inactiveDaysThreshold;

    public static FriendCenterFeatureConfig? Inst => LorvaneGlobals.Inst?.friendCenterFeatureConfig;

    public int GetUnlockLevel() => levelToUnlock;

    public bool IsUnlocked() => false;

    public bool ShouldShowUI() => false;

    public bool IsFacebookExpired() => false;
}

[GameService]
public interface IFriendCenterCoinShareConfig
{
    bool IsFeatureEnabled();
}

[GameService]
public interface IInviteUserClientCheck
{
    bool CanSeeInviteButton(string userId);
}

[NotBuilt]
public partial class FriendCenterSyncNamespace : SyncDataPlayerNamespace
{
    private static FriendCenterSyncNamespace? inst;

    public static FriendCenterSyncNamespace Inst => Loaded(ref inst);
}
