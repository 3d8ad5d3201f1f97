using System.Collections;
using Brontal;
using Brontal.Ads;
using AdType = Ads.AdType;

/// <summary>
/// Starts the SDK's films when the player is known, has said what he thinks of them, and the live configuration has come. Nothing waits for it, and until
/// it is done no film is offered.
/// </summary>
public sealed class AdsManagerVexo : Component
{
    private const float dependencyTimeOutAfterSeconds = 1200, dependencyLoadYield = 0.25f, StartYield = 1;

    /// <summary>The SDK's networks are busy for a moment with what was loaded first.</summary>
    private const float PauseBeforeInterstitials = 2;

    /// <summary>What has to be there first; the first one that is missing when the time is over is named in the log.</summary>
    private static readonly (string Name, Func<bool> IsThere)[] Dependencies =
    [
        ("GANetworkUtil IsSynced", static () => AdsConsent.IsKnown),
        ("BarrierService.AfterBarrier", static () => Services.Of<IBarrierService>().AfterBarrier),
        ("AdsCfg.adWhaleLiveOpsSet", static () => Config.adWhaleLiveOpsSet),
        ("AdsCfg.interstitialOnLiveOpsSet", static () => Config.interstitialOnLiveOpsSet),
        ("AdsCfg.rewardVideoOnLiveOpsSet", static () => Config.rewardVideoOnLiveOpsSet),
        ("AdsCfg.bannerLiveOpsSet", static () => Config.bannerOnLiveOpsSet),
        ("brontalAdsConfig.liveOpsSet", static () => Config.brontalAdsConfig.liveOpsSet),
        ("AdsPackage.AdsApi", static () => AdsPackage.AdsApi != null),
    ];

    private readonly ICustomLogger adLogger = AdLogger.Inst(nameof(AdsManagerVexo));

    private static AdsCfg Config => LorvaneGlobals.Inst!.adsCfg!;

    private static IAdsApi Api => AdsPackage.AdsApi!;

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, Initialize());

    private static void Report(string what, string product = "", string reason = "") => UIAnalyticHelper.SendLegacyUIEvent("ads_brontal", what, product, reason);

    private IEnumerator Initialize()
    {
        Report("init_started");
        var waited = 0f;
        foreach (var (name, isThere) in Dependencies)
            for (; !isThere(); waited += dependencyLoadYield)
            {
                if (waited > dependencyTimeOutAfterSeconds)
                {
                    adLogger.ErrorLog($"Timeout during Initialize waiting for Dependency:{name}");
                    Report("init_timeout");
                    yield break;
                }
                yield return dependencyLoadYield;
            }
        Report("init_dependencies_loaded");
        if (!Config.brontalAdsConfig.enabled)
        {
            Report("not_enabled");
            yield break;
        }
        TellWhoPlays();
        if (!Api.IsInitialized())
            Api.Init();
        while (!Api.IsInitialized())
            yield return StartYield;
        yield return InitializeAdProducts();
        TellConsent();
        Report("init_complete");
    }

    private static void TellWhoPlays()
    {
        var player = PlayerData.GetPlayerData();
        CorePackage.CoreApi?.SetProfileUserId(player.userId);
        // Nobody's data is shared because a setting of the SDK is older than his wish.
        if (player.gdprData is not { IsInEU: true } && player.doNotSellPii && AdsConsent.HasUserConsented)
            CorePackage.ConsentApi?.SetDataSharingGranted(false);
    }

    /// <summary>The game may have been started anew while the SDK has gone on; then it finds its callbacks again.</summary>
    private IEnumerator InitializeAdProducts()
    {
        Start(AdType.Banner, "banner_ads", AdsBrontalBannerService.Inst.Initialize, AdsBrontalBannerService.SkipShowBannerOpportunity);
        Start(AdType.RewardVideo, "reward_ads", AdsBrontalRewardVideoService.Inst.Initialize, static why => Api.Rewarded.SkipLoadOpportunity(why));
        Start(AdType.OfferWall, "offerwall_ads", AdsOfferWallService.Inst.Initialize);
        yield return PauseBeforeInterstitials;
        Start(AdType.Interstitial, "interstitial_ads", AdsBrontalInterstitialService.Inst.Initialize, static why => Api.Interstitial.SkipLoadOpportunity(why));
    }

    /// <summary>One product that fails keeps no other from starting.</summary>
    private void Start(AdType kind, string product, Action initialize, Action<string>? skip = null)
    {
        try
        {
            if (Config.IsOn(kind))
            {
                initialize();
                return;
            }
            var reason = $"{(AdsConsent.TurnsOff(kind) ? "Compliance" : "Liveops")}_{kind}On==false";
            Report("ad_product_off", product, reason);
            skip?.Invoke(reason);
        }
        catch (Exception exception)
        {
            adLogger.ErrorLog($"InitializeAdProducts: {kind}", exception);
        }
    }

    private static void TellConsent()
    {
        if (!Config.gdprSendGDPRConsentStateToAdVendor || PlayerData.GetPlayerData().gdprData is not { IsInEU: true } consent)
            return;
        if (consent.HasConsentedToAds)
            Api.GrantGdprConsent();
        else
            Api.RevokeGdprConsent();
        Report(consent.HasConsentedToAds ? "gdpr_opt_in" : "gdpr_opt_out");
    }
}
