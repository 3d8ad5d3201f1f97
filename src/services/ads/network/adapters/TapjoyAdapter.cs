/*
 * Connects two libraries to the common adapter: one that loads and shows an offer wall, and one
 * that is only told who plays. Both are started by the base class's Init, which sets the listeners
 * before it calls InitNative, and a false from there becomes a failed initialization. Only the
 * first handles ad requests; the second inherits the empty ones.
 */
namespace Brontal.Ads;

/// <summary>Brings the offer wall: a page of tasks that others pay for.</summary>
internal sealed class TapjoyAdapter() : MediatorAdapter(ProviderType.TAPJOY, AdMediator.TAPJOY, AdType.OFFERWALL)
{
    public override bool AsksConsentFirst => true;

    public override string Tag => Demand[AdType.OFFERWALL]?.ContentCardTag ?? "";

    protected override string Bridge => "com.brontal.ads.TapjoyBridge";

    /// <summary>
    /// Sent in the same encoding as at the start in InitNative, so the two have to change together.
    /// </summary>
    public override void SetUserInfo(UserInfo user) => Call("setUserIdTapjoy", user.ToBase64());

    public override void SetDataSharingConsentStatus(bool isGranted) => Call("setDataSharingConsentStatusTapjoy", PrivacyString(isGranted));

    public override void SetGdprConsent(bool isGranted) => Call("setGdprConsentStatusTapjoy", isGranted);

    public override void SetIsAgeRestricted(bool isRestricted) => Call("setIsAgeRestrictedTapjoy", isRestricted);

    /// <summary>
    /// A type without demand settings gives an empty id, and Load passes that on as it is.
    /// </summary>
    public override string GetAdUnit(AdType type) => Demand[type]?.PlacementId ?? "";

    public override void Load(AdType type, double floorPrice = 0) => Request(type, "Tapjoy", "loadOfferWall", GetAdUnit(type));

    public override void Show(AdType type, string placementName, Reward? reward) => Call("showOfferWall");

    public override bool IsAvailable(AdType type) => Call<bool>("isOfferwallAvailable");

    /// <summary>
    /// The JSON isn't read, so no revenue is reported from here.
    /// </summary>
    public override ImpressionData GetImpressionData(string json) => new() { Network = "tapjoy" };

    protected override void SetEventListeners() => Listen("com.brontal.ads.networks.tapjoy.TapjoyMediator");

    protected override bool InitNative(UserInfo user, bool isDebug) => Call<bool>("initTapjoy", Demand.ApiKey, user.ToBase64(), Tag);
}

/// <summary>Measures for the maker, and shows nothing.</summary>
internal sealed class SoomlaAdapter() : MediatorAdapter(ProviderType.SOOMLA, AdMediator.MAX)
{
    protected override string Bridge => "com.brontal.ads.SoomlaBridge";

    public override void SetUserInfo(UserInfo user) => Call("setSoomlaUserId", user.UserId);

    public override ImpressionData GetImpressionData(string json) => new();

    /// <summary>
    /// No ad types are registered, so Listen sets only the listener for the start, and EventsOf
    /// would throw for any type.
    /// </summary>
    protected override void SetEventListeners() => Listen("com.brontal.ads.services.soomla.SoomlaHelper");

    protected override bool InitNative(UserInfo user, bool isDebug) => Call<bool>("initSoomla", Demand.ApiKey, user.UserId);
}
