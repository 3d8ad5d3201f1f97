/// <summary>What players get who bring newcomers: one gift for each, along three tracks that follow each other.</summary>
public class FriendReferralConfig : ValidatedScriptableObject
{
    public bool isFeatureEnabled;

    /// <summary>Of the main track.</summary>
    public int levelToUnlock;

    /// <summary>The free coins point at it as something new.</summary>
    public bool isFreeCoinNewBannerEnabled;

    /// <summary>Names the message that is shared; {0} is the link.</summary>
    public string nativeShareMessageKey = "";

    public FriendReferralRewardTrack[] rewardTracks = [];
}

[Serializable]
public class FriendReferralRewardTrack
{
    public int rewardTier;

    /// <summary>Without their "rw_".</summary>
    public string[] rewardIds = [];
}

public interface IFriendReferralConfigWrapper
{
    bool IsFeatureFlagEnabled();

    bool IsFreeCoinNewBannerEnabled();

    string GetNativeShareMessageKey();

    FriendReferralRewardTrack? TryGetRewardTrack(int rewardTier);

    /// <summary>The best that there is to win, for pictures that invite.</summary>
    string TryGetCurrentTierLastRewardId();
}

public sealed class FriendReferralConfigWrapper : IFriendReferralConfigWrapper
{
    private static FriendReferralConfig? Config => LorvaneGlobals.Inst?.friendReferralConfig;

    public bool IsFeatureFlagEnabled() =>
        Config is { isFeatureEnabled: true } config && Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= config.levelToUnlock;

    public bool IsFreeCoinNewBannerEnabled() => Config is { isFreeCoinNewBannerEnabled: true };

    public string GetNativeShareMessageKey() => Config?.nativeShareMessageKey ?? "";

    public FriendReferralRewardTrack? TryGetRewardTrack(int rewardTier) => Config?.rewardTracks.FirstOrDefault(track => track.rewardTier == rewardTier);

    public string TryGetCurrentTierLastRewardId() => TryGetRewardTrack(0)?.rewardIds.LastOrDefault() ?? "";
}
