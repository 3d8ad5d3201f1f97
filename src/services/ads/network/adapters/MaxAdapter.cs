/*
 * Turns the SDK's requests for banners, interstitials and rewarded ads into native calls on the
 * MAX bridge. InitNative starts the Amazon bids first and then the mediator with its ad units.
 * Each load asks AmazonBids for a slot: with one, the request goes to the native methods of the
 * combined library, without one to the plain ones. Showing full-screen ads and asking for
 * availability go by the plain methods in both cases.
 */
using Halcyra.Utils.Json;

namespace Brontal.Ads;

/// <summary>The main mediator, with the ads of many networks behind it.</summary>
internal sealed class MaxAdapter : MediatorAdapter
{
    /// <summary>
    /// The order reaches the native side: initMax gets one ad unit for each entry, in this order.
    /// </summary>
    private static readonly AdType[] Types = [AdType.BANNER, AdType.REWARDED, AdType.INTERSTITIAL];

    private readonly AmazonBids amazon;

    public MaxAdapter() : base(ProviderType.MAX, AdMediator.MAX, Types) => amazon = new AmazonBids(Demand, Provider, Bridge, "Max", Types);

    protected override string Bridge => "com.mirandel.sdk.ads.max.MaxBridge";

    /// <summary>
    /// Case counts: "YES" gives YES, while "yes" or a missing answer gives UNKNOWN.
    /// </summary>
    public GdprConsentStatus GetGdprConsentStatus() =>
        Enum.TryParse<GdprConsentStatus>(Call<string>("getGdprConsentStatusMax"), out var status) ? status : GdprConsentStatus.UNKNOWN;

    public string GetCountry() => Call<string>("getCountry") ?? "";

    public void ShowMediationDebugger() => Call("showMaxMediationDebugger");

    public override void SetUserInfo(UserInfo user) => Call("setUserInfoMax", user.ToBase32());

    public override void SetDataSharingConsentStatus(bool isGranted)
    {
        Call("setDataSharingConsentStatusMax", isGranted);
        // Amazon gets the same decision as a privacy string, and only if it serves some kind of
        // ad.
        amazon.SetDataSharingConsentStatus(PrivacyString(isGranted));
    }

    public override void SetGdprConsent(bool isGranted) => Call(isGranted ? "grantGdprConsentMax" : "revokeGdprConsentMax");

    /// <summary>
    /// Without configured demand this is "" and not null, so the list for initMax keeps a place for
    /// each type.
    /// </summary>
    public override string GetAdUnit(AdType type) => Demand[type]?.AdUnit ?? "";

    public override void Load(AdType type, double floorPrice = 0)
    {
        // The slot is looked up at each request, so a children's consent granted in between sends
        // the next one past Amazon.
        if (amazon.SlotOf(type) is { } slot)
            Request(type, "Amazon", $"load{NameOf(type)}{amazon.Library}", GetAdUnit(type), slot);
        else
            Request(type, "Max", $"load{NameOf(type)}Max", GetAdUnit(type));
    }

    public override void Show(AdType type, string placementName, Reward? reward)
    {
        // Only rewarded ads carry the reward along, as JSON with currency, quantity and signature,
        // or "" if there is none.
        if (type == AdType.REWARDED)
            Call("showRewardedMax", GetAdUnit(type), placementName, GetCustomData(reward));
        else
            Call($"show{NameOf(type)}Max", GetAdUnit(type), placementName);
    }

    /// <summary>
    /// The banner is asked for without an ad unit, the other kinds with theirs.
    /// </summary>
    public override bool IsAvailable(AdType type) =>
        type == AdType.BANNER ? Call<bool>("isBannerAvailableMax") : Call<bool>($"is{NameOf(type)}AvailableMax", GetAdUnit(type));

    public override void SetBannerLayout(int x, int y)
    {
        // Amazon's layout call takes the size in dp besides the one in pixels; the plain call
        // takes pixels only.
        var (width, height) = PlatformHelper.BannerSize;
        var (creativeWidth, creativeHeight) = PlatformHelper.BannerSizeDp;
        if (amazon.SlotOf(AdType.BANNER) != null)
            Call($"setBannerLayout{amazon.Library}", x, y, width, height, creativeWidth, creativeHeight);
        else
            Call("setBannerLayoutMax", x, y, width, height);
    }

    public override void SetBannerPlacement(string placementName) => Call("setBannerPlacementMax", placementName);

    public override void LoadBanner(bool showAutomatically)
    {
        // For a banner the two ways are "loadBannerAmazonMax", with the slot, and "loadBannerMax".
        if (amazon.SlotOf(AdType.BANNER) is { } slot)
            Request(AdType.BANNER, "Amazon", $"loadBanner{amazon.Library}", GetAdUnit(AdType.BANNER), slot, showAutomatically);
        else
            Request(AdType.BANNER, "Max", "loadBannerMax", GetAdUnit(AdType.BANNER), showAutomatically);
    }

    public override void ShowBanner()
    {
        // The native side answers false when it has no banner to show. That is turned into a
        // failed show, so that the listener hears of it.
        if (!Call<bool>("showBannerMax"))
            EventsOf(AdType.BANNER).OnShowFailed(NotPresent("Max"));
    }

    /// <summary>
    /// Chooses by the same slot test as the load, since each way has its own native hide method.
    /// </summary>
    public override void HideBanner() => Call(amazon.SlotOf(AdType.BANNER) == null ? "hideBannerMax" : $"hideBanner{amazon.Library}");

    public override void FadeBanner(bool isIn, float seconds) => Call(isIn ? "fadeInBannerMax" : "fadeOutBannerMax", seconds);

    public override ImpressionData GetImpressionData(string json) => MaxImpressionData.Read(json);

    protected override void SetEventListeners() => Listen("com.brontal.ads.networks.max.MaxMediator");

    protected override bool InitNative(UserInfo user, bool isDebug)
    {
        // Has to run before the first load: it fills the set of served types, without which SlotOf
        // finds no slot.
        if (amazon.Start(isDebug))
            Listen("com.brontal.ads.networks.amazon.AmazonMaxMediator", false);
        // A tag "abc" for banners becomes "banner:abc". Types without a tag are left out, so each
        // entry has to name its type.
        var tags = Types.Where(type => Demand[type]?.Tag != null).Select(type => $"{type.ToString().ToLowerInvariant()}:{Demand[type]!.Tag}");
        return Call<bool>("initMax", user.ToBase32(), isDebug, JsonText.Write(Types.Select(GetAdUnit)), JsonText.Write(tags));
    }

    /// <summary>Comes back from the network's servers when the reward is due.</summary>
    private static string GetCustomData(Reward? reward) =>
        reward == null
            ? ""
            : JsonText.Write(new { reward = new { currency = reward.Currency, quantity = reward.Quantity, signature = reward.Signature } });
}
