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

    private static readonly AdType[] Films = [AdType.RewardVideo, AdType.Interstitial, AdType.Banner];

    private bool errorInInitialization;

    private readonly ICustomLogger adLogger = AdLogger.Inst(nameof(AdsManagerVexo));

    private static AdsCfg Config => LorvaneGlobals.Inst!.adsCfg!;

    private static IAdsApi Api => AdsPackage.AdsApi!;

    protected override void OnFirstStep()
    {
        UpdateMgr.Inst.StartSequence(GameObject, DoReportConsent());
        UpdateMgr.Inst.StartSequence(GameObject, Initialize());
    }

    private static void Report(string what, string product = "", string reason = "") => UIAnalyticHelper.SendLegacyUIEvent("ads_brontal", what, product, reason);

    private static IEnumerator DoReportConsent()
    {
        while (!AdsConsent.IsKnown)
            yield return dependencyLoadYield;
        var player = PlayerData.GetPlayerData();
        Tell("ads_gdpr", "gdprIsInEU", player.gdprData is { IsInEU: true });
        Tell("ads_gdpr", "gdprHasConsentedToAds", player.gdprData is { HasConsentedToAds: true });
        Tell("ads_nonGdpr", "nonGdprHasConsentedToAds", !player.doNotSellPii);

        static void Tell(string action, string what, bool isSo) => UIAnalyticHelper.SendLegacyUIEvent(action, what, $"{isSo}");
    }

    private IEnumerator Initialize()
    {
        yield return new CoroutineExceptionHandler(exception => adLogger.ErrorLog("AdsManager: Initialize stopped with exception:", exception));
        Report("init_started");
        var waited = 0f;
        foreach (var (name, isThere) in Dependencies)
            for (; !isThere(); waited += dependencyLoadYield)
            {
                if (waited > dependencyTimeOutAfterSeconds)
                {
                    adLogger.ErrorLog($"Timeout during Initialize waiting for Dependency:{name}");
                    adLogger.ErrorLog($"Timed out, {nameof(AdsManagerVexo)} will not initialize");
                    Report("init_timeout");
                    yield break;
                }
                yield return dependencyLoadYield;
            }
        Report("init_dependencies_loaded");
        // Who refuses all of them has no use for the SDK, and it none for him.
        if (Array.TrueForAll(Films, AdsConsent.TurnsOff))
        {
            Report("ad_product_off", "all");
            yield break;
        }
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
        AdLogger.Try("Error in SendGDPRConsentStateToVendorSdk", TellConsent);
        Report(errorInInitialization ? "init_complete_with_errors" : "init_complete");
    }

    private static void TellWhoPlays()
    {
        var player = PlayerData.GetPlayerData();
        if (CorePackage.CoreApi is { } core && core.UserId != player.userId)
            core.SetProfileUserId(player.userId);
        // Nobody's data is shared because a setting of the SDK is older than his wish.
        if (player.gdprData is not { IsInEU: true } && player.doNotSellPii && AdsConsent.HasUserConsented)
        {
            CorePackage.ConsentApi?.SetDataSharingGranted(false);
            Report("consent_forced_xfer");
        }
    }

    /// <summary>The game may have been started anew while the SDK has gone on; then it finds its callbacks again.</summary>
    private IEnumerator InitializeAdProducts()
    {
        Start(AdType.Banner, "banner_ads", AdsBrontalBannerService.Inst.Initialize,
            static why => Api.Banner.SkipShowOpportunity(new("banner"), AdSkipGameReason.GAME_USER_NOT_ELIGIBLE, why), "initial_banner_request");
        Start(AdType.RewardVideo, "reward_ads", AdsBrontalRewardVideoService.Inst.Initialize, static why => Api.Rewarded.SkipLoadOpportunity(why),
            "initial_reward_video_request");
        Start(AdType.OfferWall, "offerwall_ads", AdsOfferWallService.Inst.Initialize);
        yield return PauseBeforeInterstitials;
        Start(AdType.Interstitial, "interstitial_ads", AdsBrontalInterstitialService.Inst.Initialize, static why => Api.Interstitial.SkipLoadOpportunity(why),
            "initial_interstitial_request");
    }

    /// <summary>One product that fails keeps no other from starting.</summary>
    private void Start(AdType kind, string product, Action initialize, Action<string>? skip = null, string? firstRequest = null)
    {
        try
        {
            if (Config.IsOn(kind))
            {
                if (firstRequest != null)
                    Report(firstRequest);
                initialize();
                return;
            }
            var reason = $"{(Config.IsSwitchedOn(kind) ? "Compliance" : "Liveops")}_{kind}On==false";
            Report("ad_product_off", product, reason);
            skip?.Invoke(reason);
        }
        catch (Exception exception)
        {
            errorInInitialization = true;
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
