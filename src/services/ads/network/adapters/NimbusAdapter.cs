/*
 * Runs banners, interstitials and rewarded ads of one network through a native bridge, with
 * AmazonBids as a second bidder for the full-screen types. The base class's Init sets the
 * listeners first and then calls InitNative, which starts both libraries and hands over the time
 * limits. From then on Load decides for each request which of the two native paths it takes, by
 * whether Amazon has a slot for the type. A refused load is reported at once through EventsOf, and
 * the JSON that describes a bid is turned into revenue by GetImpressionData.
 */
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>Bids beside the main mediator: it is asked with the price that its ad has to reach.</summary>
internal sealed class NimbusAdapter : MediatorAdapter
{
    private static readonly AdType[] FullScreenTypes = [AdType.INTERSTITIAL, AdType.REWARDED];

    private readonly AmazonBids amazon;

    /// <summary>
    /// The base constructor has set Demand and Provider before this body runs, and Bridge can be
    /// read this early because it returns a constant.
    /// </summary>
    public NimbusAdapter() : base(ProviderType.NIMBUS, AdMediator.NIMBUS, [AdType.BANNER, .. FullScreenTypes]) =>
        amazon = new AmazonBids(Demand, Provider, Bridge, "Nimbus", FullScreenTypes);

    protected override string Bridge => "com.brontal.ads.NimbusBridge";

    public override void SetDataSharingConsentStatus(bool isGranted)
    {
        Call("setDataSharingConsentStatusNimbus", PrivacyString(isGranted));
        amazon.SetDataSharingConsentStatus(PrivacyString(isGranted));
    }

    public override void SetGdprConsent(bool isGranted) => Call("setNimbusGdprConsent", isGranted);

    public override void Load(AdType type, double floorPrice = 0)
    {
        var name = type.ToString().ToLowerInvariant();
        // With a slot, the method's name ends in the Amazon library's name and the slot travels
        // along; without one, the plain Nimbus method is called. The library named here is the one
        // that a refusal reports as not present.
        if (amazon.SlotOf(type) is { } slot)
            Request(type, "Amazon", $"load{NameOf(type)}{amazon.Library}", name, slot, (float)floorPrice);
        else
            Request(type, "Nimbus", $"load{NameOf(type)}Nimbus", name, (float)floorPrice);
    }

    public override void Show(AdType type, string placementName, Reward? reward) => Call($"show{NameOf(type)}Nimbus");

    /// <summary>
    /// A banner is answered with false without a native call.
    /// </summary>
    public override bool IsAvailable(AdType type) => type != AdType.BANNER && Call<bool>($"is{NameOf(type)}AvailableNimbus");

    public override void Dismiss(AdType type) => Call($"dismiss{NameOf(type)}Nimbus");

    /// <summary>
    /// The size is given in pixels: a phone's 320 by 50 units become 640 by 100 at 320 dots per
    /// inch.
    /// </summary>
    public override void SetBannerLayout(int x, int y) =>
        Call("setBannerLayoutNimbus", x, y, PlatformHelper.BannerSize.Width, PlatformHelper.BannerSize.Height);

    public override void LoadBanner(bool showAutomatically) => Request(AdType.BANNER, "Nimbus", "loadBannerNimbus", "banner");

    public override void HideBanner() => Call("hideBannerNimbus");

    public override void FadeBanner(bool isIn, float seconds) => Call(isIn ? "fadeInBannerNimbus" : "fadeOutBannerNimbus", seconds);

    /// <summary>The bid is a price for a thousand impressions.</summary>
    public override ImpressionData GetImpressionData(string json)
    {
        // If the text holds no JSON object, every member counts as left out: the strings become
        // empty and the revenue 0.
        JsonText.TryParse(json, out var told);
        var network = (told.Member<string>("network") ?? "").ToLowerInvariant();
        // Revenue is for one impression, so a bid_raw of 2.5 becomes 0.0025. A bid written as text
        // instead of a number counts as 0.
        return new ImpressionData
        {
            AuctionId = told.Member<string>("auction_id") ?? "",
            Network = network == "aps" ? "amazon" : network,
            Revenue = (told.Number("bid_raw") ?? 0) / 1000,
            CreativeId = told.Member<string>("creative_id") ?? "",
        };
    }

    protected override void SetEventListeners() => Listen("com.brontal.ads.networks.nimbus.NimbusMediator");

    protected override bool InitNative(UserInfo user, bool isDebug)
    {
        // The answer is kept until the end, because Amazon is started and the settings are sent
        // whatever it is. False makes Init report a failed initialization.
        var isStarted = Call<bool>("initNimbus", Demand.PublisherKey, Demand.ApiKey, isDebug);
        // Amazon's mediator gets the ad listeners only; the one for the start stays with Nimbus.
        if (amazon.Start(isDebug))
            Listen("com.brontal.ads.networks.amazon.AmazonNimbusMediator", false);
        foreach (var type in FullScreenTypes)
        {
            Call($"setNimbus{NameOf(type)}LoadTimeOut", AdsInternalConfig.GetNimbusTimeout(type));
            Call($"setNimbus{NameOf(type)}CloseButtonDelay", AdsInternalConfig.GetNimbusCloseButtonDelaySeconds(type));
            Call($"setNimbus{NameOf(type)}VideoDuration",
                AdsInternalConfig.GetNimbusMinVideoDurationSeconds(type), AdsInternalConfig.GetNimbusMaxVideoDurationSeconds(type));
        }
        return isStarted;
    }
}
