[NotBuilt]
public partial class AdsCfg : DataAsset
{
    /// <summary>
    /// False until something sets it, as are the other switches here, so an asset without stored
    /// values offers no videos.
    /// </summary>
    public bool rewardVideoOn;
    public bool rewardVideoFreePlayOn;
    public bool rewardVideoClubPointsOn;
    public bool rewardVideoInboxOn;
    public int rewardVideoInboxRewardAmount = 100;
    public bool interstitialOnWinsOnlyEnabled;
    public string bannerUINameFreeCoinsOpen = "";
    public string bannerUINameFreeCoinsClose = "";
    public string bannerUINameWhackCollect = "WhackCollect";
    public string bannerUINameEventHubProgressOpen = "EventHubProgress";
    public string bannerUINameEventHubProgressClose = "EventHubProgressClose";
    public string bannerUINameEventHubVisibleOpen = "EventHubVisibilityTrue";
    public string bannerUINameEventHubVisibleClose = "EventHubVisibilityFalse";

    /// <summary>"open" while the events' bag lies where a banner would.</summary>
    [NotStored]
    public string resultsUIInventoryBagState = "";

    /// <summary>
    /// Created along with the asset, so code can read the nested settings without a null check
    /// unless something sets them to null.
    /// </summary>
    public PreGameRVConfig pregameRVConfig = new();
    public BrontalAdsConfig brontalAdsConfig = new();

    [Serializable]
    public class PreGameRVConfig
    {
        /// <summary>
        /// Starts at 1, which leaves points as they are when multiplied.
        /// </summary>
        public float clubPointsMultiplier = 1;
        public string adsPreGameOfferActive = "none";
        public string clubPointsExcludeLevels = "";
    }

    [Serializable]
    public class BrontalAdsConfig
    {
        /// <summary>
        /// While this is false, AdsManagerVexo reports "not_enabled" and stops before it calls
        /// Api.Init.
        /// </summary>
        public bool enabled;
    }
}
