/// <summary>Offers videos that pay.</summary>
[NotBuilt]
public partial class AdRewardVideoController
{
    public static AdRewardVideoController Inst { get; } = new();

    public static bool awardPending { get; set; }

    /// <summary>The coins of the video that a chest offers.</summary>
    public int woodChestrewardVideoAward { get; protected set; }

    public int starChestrewardVideoAward { get; protected set; }

    public static bool CanClubPointsRewardVideoBeAwarded() => false;

    public static void RecordAdAwarded(string placement, bool adWasWatched)
    {
    }

    public void DetermineRandomPregameRewardVideoOffer()
    {
    }

    public void BrontalAdsShowRewardedOpportunityExpired(string placementName)
    {
    }

    public void BrontalAdsDisplayRewardedButtonShown(string placementName)
    {
    }

    /// <summary>Whether the player may be offered a video there now.</summary>
    public bool CanShowAdCTAFor(AdVideo.GamePlacement gamePlacement, bool useCapLimitCheck) => false;

    public void BrontalAdsSkipShowRewardedOpportunity(string placementName, string detail)
    {
    }

    public bool IsAdAvailableFromVendor(string placementName, bool recordAnaltyic) => false;

    public bool IsInboxRewardVideoCapped() => true;

    public bool IsInboxRewardVideoInWatchCoolDown() => true;

    /// <summary>In minutes.</summary>
    public int GetInboxRewardVideoWatchCoolDownTimeLeft() => 0;

    /// <summary>The callback hears how many videos were watched.</summary>
    public void ShowInboxRewardVideo(Action<int>? finalCallback) => finalCallback?.Invoke(0);

    public void ShowWoodChestRewardVideo(Action? finalCallback)
    {
    }

    public void ShowStarChestRewardVideo(Action? finalCallback)
    {
    }

    /// <summary>The callback comes only if the video was watched.</summary>
    public void ShowShrineRewardVideo(Action? finalCallback)
    {
    }

    /// <summary>The callback hears what the video paid.</summary>
    public void ShowRewardVideoFor(AdVideo.GamePlacement gamePlacement, Action<int>? finalCallback) => finalCallback?.Invoke(0);

    public void ShowFreePlayRewardVideo(Action? finalCallback) => finalCallback?.Invoke();

    /// <summary>The callback comes only if the video was watched.</summary>
    public void ShowTributeRewardVideo(Action? finalCallback)
    {
    }

    public void ShowClubPointsRewardVideo(Action? finalCallback) => finalCallback?.Invoke();
}
