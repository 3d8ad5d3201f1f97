using Ads;

/// <summary>
/// Films that pay, and what else advertises: what is on, how often, and for how much. What ends in LiveOpsSet only the live configuration sets, so
/// that one knows that it has arrived.
/// </summary>
public partial class AdsCfg : DataAsset
{
    public BrontalAdsConfig brontalAdsConfig = new();
    public bool rewardVideoOn;
    public bool rewardVideoOnLiveOpsSet;
    public bool adWhaleLiveOpsSet;

    /// <summary>After a film another one is offered at once. The inbox then pays without an end.</summary>
    public bool adLoopOn;

    /// <summary>A film that the end of the program cut off is paid at the next start.</summary>
    public bool adRecoveryOn = true;
    public int adPopRewardAmount = 1000;

    public bool rewardVideoInboxOn;
    public int rewardVideoInboxRewardAmount = 100;

    /// <summary>In seconds.</summary>
    public int rewardVideoInboxWatchCooldown = 86400;
    public bool rewardVideoWoodChestOn;
    public bool rewardVideoStarChestOn;
    public bool rewardVideoTributeOn;
    public bool rewardVideoFreePlayOn;
    public bool rewardVideoShrineOn;
    public bool rewardVideoCatchZuvOn;
    public bool rewardVideoClubPointsOn;

    /// <summary>Films a day; as all limits, -1 allows none.</summary>
    public int rewardVideoAdLimit = -1;
    public int inboxRVAdLimit = -1;
    public int woodChestRVAdLimit = -1;
    public int starChestRVAdLimit = -1;
    public int freePlayRVAdLimit = -1;
    public int shrineRVAdLimit = -1;
    public int catchZuvRVAdLimit = -1;
    public int tributeRVAdLimit = -1;
    public int clubPointsRVAdLimit = -1;
    public CappingConfig cappingConfig = new();

    /// <summary>Games of today, before a film for a free one is offered.</summary>
    public int freePlayGameCountRequired;
    public PreGameRVConfig pregameRVConfig = new();

    /// <summary>Whoever spent at most so many cents in so many days is treated as if he had never bought anything.</summary>
    public int stalePayerMaxCents;
    public int stalePayerNDaysLookBack;
    public bool stalePayerOn;
    public bool stalePayerLiveOpsSet;

    /// <summary>In Europe, who refuses to share his data for films sees them all the same: these collect nothing.</summary>
    public bool gdprForcedOverride_AlMax;
    public bool gdprForcedOverride_OfferWall;
    public bool gdprForcedOverridesHaveBeenDetermined;
    public bool gdprSendGDPRConsentStateToAdVendor;

    public FreeCoinsGamificationConfig freeCoinsGamificationConfig = new();
    public FreeCoinsAwardingMathModelConfig freeCoinsAwardingMathModelConfig = new();

    /// <summary>What each day brings to whom no films are shown.</summary>
    public int adAlternativeAwardAmount = 13000;
    public int adAlternativeAwardAmountWild = 1;

    /// <summary>Whether it is on, and the player's consent allows it.</summary>
    public bool IsOn(AdType kind) => IsSwitchedOn(kind) && !AdsConsent.TurnsOff(kind);

    public bool IsSwitchedOn(AdType kind) => kind switch
    {
        AdType.RewardVideo => rewardVideoOn,
        AdType.Interstitial => interstitialOn,
        AdType.Banner => bannerOn,
        AdType.OfferWall => offerwallConfig.enabled,
        _ => false,
    };

    /// <summary>Further limits, each for a kind of ad in certain places.</summary>
    [Serializable]
    public class CappingConfig
    {
        public bool enabled;
        public CapConfig[] capConfigs = [];
    }

    [Serializable]
    public class CapConfig
    {
        public AdType adType;

        /// <summary>A pattern that is looked for in the name of the place.</summary>
        public string placement = "";
        public bool enabled;

        /// <summary>A day.</summary>
        public int cap;
    }

    [Serializable]
    public class BrontalAdsConfig
    {
        public bool enabled;
        public bool liveOpsSet;
    }

    /// <summary>What the screen before a level offers for a film: a free game, or more points for the club.</summary>
    [Serializable]
    public class PreGameRVConfig
    {
        public float clubPointsMultiplier = 1;

        /// <summary>Numbers of levels, separated by commas.</summary>
        public string clubPointsExcludeLevels = "1,2,3";
        public int placementFreePlayWeight = 50;
        public int placementClubPointsWeight = 50;

        /// <summary>What is offered now: a placement, or "none".</summary>
        [NotStored]
        public string adsPreGameOfferActive = "none";
    }
}
