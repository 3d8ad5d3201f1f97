public interface IFriendCenterFeatureConfig
{
    /// <summary>Only for showing. Who lets the player in asks <see cref="IsUnlocked"/>.</summary>
    bool ShouldShowUI();

    bool IsFeatureEnabled();

    bool IsInDarkMode();

    bool IsUnlocked();

    bool IsNewFeature();

    bool DoesFacebookExpire();

    bool IsFacebookExpired();

    bool ShouldSendHelpShownAnalytics();

    int GetUnlockLevel();

    int GetMaxFriends();

    int GetMaxSentInvitesOverLimit();

    int GetNumSuggestedFriendsPerPage();

    DateTime GetFacebookExpirationDate();

    int InactiveDaysThreshold();
}

/// <summary>Whether there is a friend centre, from which level on, and its limits.</summary>
public class FriendCenterFeatureConfig : DataAsset, IFriendCenterFeatureConfig, IPredictableFeature
{
    public bool isEnabled;
    public bool isDark;
    public bool isNewFeature;
    public bool useScrollPerfBoost;
    public bool sendHelpShownAnalytics;

    /// <summary>A locked friend centre shows in grey, and the unlock scene decides when it opens.</summary>
    public bool useFtueImprovements;

    public int maxFriends;
    public int maxInvitesSentOverLimit;
    public int levelToUnlock;
    public int numSuggestedFriendsPerPage;

    /// <summary>From then on no social network serves the friends. Empty is never.</summary>
    public string facebookExpirationDate = "";

    public int inactiveDaysThreshold;

    public static FriendCenterFeatureConfig? Inst => LorvaneGlobals.Inst?.friendCenterFeatureConfig;

    public int LevelToUnlock => LorvaneOnboardingConfig.IsNewOnboardingPath()
        ? LorvaneOnboardingConfig.Inst!.startLevelForFriendCenterNewOnboardingFlow : levelToUnlock;

    private bool IsTutorialGateOn => useFtueImprovements && UnlockFtueConfig.Inst is { IsActive: true };

    public bool ShouldShowUI() => isEnabled && (IsTutorialGateOn || IsUnlocked());

    public bool IsFeatureEnabled() => isEnabled;

    public bool IsInDarkMode() => isDark;

    public bool IsUnlocked() => IsTutorialGateOn
        ? !UnlockFtueConfig.Inst!.ShouldShowFtueForType(FtueType.FTUE_FRIEND_CENTER)
        : Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= LevelToUnlock;

    public bool IsNewFeature() => isNewFeature;

    public bool DoesFacebookExpire() => facebookExpirationDate != "";

    public bool IsFacebookExpired() => DoesFacebookExpire() && CurrentTime.Now() > GetFacebookExpirationDate();

    public bool ShouldSendHelpShownAnalytics() => sendHelpShownAnalytics;

    public int GetUnlockLevel() => LevelToUnlock;

    public int GetMaxFriends() => maxFriends;

    public int GetMaxSentInvitesOverLimit() => maxInvitesSentOverLimit;

    public int GetNumSuggestedFriendsPerPage() => numSuggestedFriendsPerPage;

    public DateTime GetFacebookExpirationDate() => TimeUtils.GetDateTimeFromString(facebookExpirationDate);

    public bool ShouldUseFtueImprovements() => useFtueImprovements;

    public bool ShouldUseScrollPerfBoost() => useScrollPerfBoost;

    public bool IsUnlockedOrSoon(IPredictableFeatureLeeway? leeway) => IsTutorialGateOn
        ? IsUnlocked() : PredictableFeatureUtils.CheckLevel(LevelToUnlock, leeway, PlayfieldDataDB.MAIN_TRACK_ID);

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) => isEnabled && (IsTutorialGateOn || IsUnlockedOrSoon(leeway));

    int IFriendCenterFeatureConfig.InactiveDaysThreshold() => inactiveDaysThreshold;
}
