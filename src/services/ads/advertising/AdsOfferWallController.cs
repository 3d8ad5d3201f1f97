using Ads;

/// <summary>Opens the wall of offers to who may see it.</summary>
public sealed class AdsOfferWallController
{
    public static AdsOfferWallController Inst { get; } = new();

    private static AdsCfg.OfferwallConfig? Config => LorvaneGlobals.Inst?.adsCfg?.offerwallConfig;

    /// <summary>Campaigns ask, too. There is one wall for all places.</summary>
    public bool IsUserEligibleAndIsOfferWallAdAvailable(string placement, bool recordAnalytic)
    {
        var why = Config is not { enabled: true } config || AdsConsent.TurnsOff(AdType.OfferWall) ? "ad_product_off"
            : !config.eligible ? "player not eligible for offerwall"
            : !AdsOfferWallService.IsOfferWallAdAvailable() ? "inventory_unavailable" : null;
        if (recordAnalytic)
            UIAnalyticHelper.SendLegacyUIEvent("offerwall_ads", why == null ? "request" : "unavailable", "fyber", why, placement);
        return why == null;
    }

    /// <summary>What the wall gives comes later, by a letter.</summary>
    internal static void OfferWallAdClosed() => Services.Of<IGenericDialogManager>().Alert("offerwall_thankyou_title", "offerwall_thankyou_msg", "ok");
}
