/// <summary>What nobody asks for: films between games, banners, and the wall of offers.</summary>
public partial class AdsCfg
{
    public bool interstitialOn;
    public bool interstitialOnLiveOpsSet;
    public bool interstitialOnWinsOnlyEnabled;
    public bool interstitialRewardOn;
    public int interstitialRewardAmount = 1000;

    /// <summary>The question whether there is one is reported once in so many seconds.</summary>
    public bool interstitialAvailableAnalyticCooldown;
    public int interstitialAvailableAnalyticCooldownSeconds = 180;

    public bool bannerOn;
    public bool bannerOnLiveOpsSet;
    public bool bannerPlacementEnabledLiveOpsSet;
    public bool bannerPlacementEnabledQuest;
    public bool bannerPlacementEnabledResults;
    public bool bannerPlacementEnabledEventHub;
    public bool bannerPlacementEnabledFreeCoins;
    public bool bannerPlacementEnabledPickAPrize;
    public bool bannerPlacementEnabledDebugMenu = true;
    public string bannerUINameQuestOpen = "Quest";
    public string bannerUINameResultsOpen = "QuestPostGame";
    public string bannerUINameEventHubProgressOpen = "EventHubProgress";
    public string bannerUINameEventHubProgressClose = "EventHubProgressClose";
    public string bannerUINameEventHubVisibleOpen = "EventHubVisibilityTrue";
    public string bannerUINameEventHubVisibleClose = "EventHubVisibilityFalse";
    public string bannerUINameFreeCoinsOpen = "FreeCoins";
    public string bannerUINameFreeCoinsClose = "FreeCoinsClose";
    public string bannerUINameWhackCollect = "WhackCollect";
    public string bannerUINamePickPrizeClose = "PickAPrizeClose";
    public string bannerUINameDebugMenu = "lorvanedebugmenu";

    /// <summary>"open" while the events' bag lies where a banner would.</summary>
    [NotStored]
    public string resultsUIInventoryBagState = "closed";

    /// <summary>A banner goes by itself after so many seconds.</summary>
    public bool bannerDestroyTimeoutEnabled;
    public float bannerDestroyTimeout = 30;
    public int bannerDelayedLoadRetryMaxTime = 640;

    public OfferwallConfig offerwallConfig = new();

    [Serializable]
    public class OfferwallConfig
    {
        public bool enabled;
        public bool eligible;
        public bool liveOpsSet;

        /// <summary>The one place where the wall opens.</summary>
        public string placementFreeCoins = "";
        public string inBoxPriorClaimTitle = "Offers Reward";
        public string inBoxPriorClaimText = "Your offers reward has previously been collected.";
    }
}
