/*
 * Shows a banner for a screen and takes it down when the screen goes. A request passes the checks
 * in WhyNot, waits in a sequence until no dialog is showing, and only then reaches the vendor's
 * service, which otherwise hears the reason for the refusal. The flag isUp links both ends: it is
 * set as the banner is asked for, and DestroyBannerAd does nothing without it. Config is read anew
 * at each use, so a live change counts from the next check.
 */
using Ads;
using System.Collections;

/// <summary>Says on which screens a banner may lie. Screens tell it when they come and go.</summary>
public sealed class AdBannerController
{
    /// <summary>
    /// A reset puts a new object in place and so forgets isUp; reach it through Inst rather than
    /// keep a reference.
    /// </summary>
    static AdBannerController() => FrameSystems.AddReset(static () => Inst = new());

    public static AdBannerController Inst { get; private set; } = new();

    /// <summary>Something is up, or on its way.</summary>
    private bool isUp;

    private static AdsCfg? Config => LorvaneGlobals.Inst?.adsCfg;

    private static AdsBrontalBannerService Vendor => AdsBrontalBannerService.Inst;

    public void TriggerBannerIfAvailable(string placementName, string gameFlowType)
    {
        // With the main switch off, or no configuration, it ends silently: no skip is reported.
        if (Config is not { bannerOn: true })
            return;
        if (WhyNot(gameFlowType) is { } reason)
            AdsBrontalBannerService.SkipShowBannerOpportunity(reason);
        else
            UpdateMgr.Inst.StartSequence(DoShowAfterDialogs(placementName, gameFlowType));
    }

    public void DestroyBannerAd(string placementName, string gameFlowType)
    {
        if (!isUp)
            return;
        // Cleared before the vendor is called, so a repeated call reports and destroys nothing.
        isUp = false;
        Report("destroy", placementName, gameFlowType);
        Vendor.DestroyBanner(gameFlowType);
    }

    /// <summary>Hides it for a while.</summary>
    public void ConcealActiveBannerAd(string placementName, string gameFlowType) => Vendor.DestroyBanner(gameFlowType);

    public void RevealActiveBannerAd(string placementName, string gameFlowType)
    {
        // Unlike the first showing, this neither waits for dialogs nor sends a report.
        if (Config is { bannerOn: true } && WhyNot(gameFlowType) == null)
            Vendor.ShowBanner(placementName);
    }

    public void BannerAdLoaded()
    {
        if (Config is { resultsUIInventoryBagState: "open" })
            ConcealActiveBannerAd("banner", "BannerAdOpenedWithInventoryBagOpen");
    }

    public void BannerAdOpened() => isUp = true;

    public void BannerAdClosed() => isUp = false;

    private static void Report(string what, string placementName, string gameFlowType) =>
        UIAnalyticHelper.SendLegacyUIEvent("banner_ads", what, AdRewardVideoController.VendorName, placementName, gameFlowType);

    /// <summary>Nobody who has bought lately sees one.</summary>
    private static string? WhyNot(string gameFlowType) => Config is not { } ads || !AdsBrontalRewardVideoService.Inst.VendorInitialized() ? "vendor_not_initialized"
        : !ads.IsOn(AdType.Banner) ? "ad_product_off"
        : !IsScreenEnabled(ads, gameFlowType) ? $"placement ({gameFlowType}) not enabled in liveops"
        : AdVideo.Inst.IsPayer() && !AdVideo.Inst.IsStalePayer() ? "payers_denied"
        : !Vendor.IsAdFillAvailable ? "inventory_unavailable" : null;

    private static bool IsScreenEnabled(AdsCfg ads, string gameFlowType)
    {
        if (!ads.bannerPlacementEnabledLiveOpsSet)
        {
            HOKU.Warn("isPlacementEnabledInLiveOps: returning false because LiveOps did not load", HOKU.Topic.ADS);
            return false;
        }
        // Name and switch must match in the same pair: the quest's name with its switch off gives
        // (name, false), which isn't (name, true). An unlisted name finds nothing and is refused.
        return new[]
        {
            (ads.bannerUINameQuestOpen, ads.bannerPlacementEnabledQuest),
            (ads.bannerUINameResultsOpen, ads.bannerPlacementEnabledResults),
            (ads.bannerUINameEventHubProgressOpen, ads.bannerPlacementEnabledEventHub),
            (ads.bannerUINameEventHubVisibleOpen, ads.bannerPlacementEnabledEventHub),
            (ads.bannerUINameFreeCoinsOpen, ads.bannerPlacementEnabledFreeCoins),
            (ads.bannerUINamePickPrizeClose, ads.bannerPlacementEnabledPickAPrize),
            (ads.bannerUINameDebugMenu, ads.bannerPlacementEnabledDebugMenu),
        }.Contains((gameFlowType, true));
    }

    private IEnumerator DoShowAfterDialogs(string placementName, string gameFlowType)
    {
        while (Services.Of<IGenericDialogManager>().IsShowing)
            yield return null;
        // The dialogs may have stayed for many frames, so the main switch is read again.
        if (Config is not { bannerOn: true })
            yield break;
        Report("show", placementName, gameFlowType);
        // Set before the vendor answers, so that DestroyBannerAd also works while the banner is
        // still loading.
        isUp = true;
        Vendor.ShowBanner(placementName);
    }
}
