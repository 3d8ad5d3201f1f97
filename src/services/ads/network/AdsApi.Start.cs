/*
 * Brings up the ad networks one time, after both Init and a completed configuration fetch have
 * been seen, in whichever order they come. InternalInit then runs StartNetworks, a routine that
 * builds the adapters, the managers and the eligibility rules and starts the offer wall's network,
 * whose answer starts the rest. Each answer leads to HandleInitializationFinished, which passes on
 * consent, fetches the bidding units, schedules the first loads and calls the game back.
 * Eligibility doubles as the sign that the managers exist; user and consent changes are passed on
 * only after it is set.
 */
using System.Collections;
using Brontal.FrequencyCapping;
using Brontal.RemoteConfig;
using Brontal.RuleEngine;

namespace Brontal.Ads;

/// <summary>
/// The networks start when the game has asked for them and the configuration has come: first the offer wall's, then all others. When the last one
/// has answered, the first ads are loaded. One that doesn't start holds up nobody.
/// </summary>
internal sealed partial class AdsApi
{
    private const string FacebookBridge = "com.brontal.ads.FacebookBridge";

    private readonly IEngineFacade engine;
    private readonly UserIdProvider userId;
    private readonly DeviceTokenProvider deviceToken;
    private readonly PlayerShieldService shield;
    /// <summary>
    /// The order is relied on: index 0 is the offer wall, whose answer starts the others, and the
    /// last entry is the main mediator, which is asked for GDPR status and country.
    /// </summary>
    private readonly List<ProviderManager> networks = [];
    private MaxAdapter? mediator;
    private RtbManager? bidding;
    private bool isDebug;
    private bool isAskedFor;
    private bool isConfigured;
    private bool hasBegun;
    private bool hasFinished;

    public AdsApi(
        IEngineFacade engine, UserIdProvider userId, DeviceTokenProvider deviceToken,
        IDynamicRemoteConfigApi config, IPredicateApi predicates, IConsentApi consents)
    {
        (this.engine, this.userId, this.deviceToken, shield) = (engine, userId, deviceToken, new PlayerShieldService(predicates, config));
        // Made here and not in the start routine, so that the game can set its callbacks before
        // any network starts. Their managers stay null until CreateAdsManagers.
        banner = new BannerAds(this);
        (interstitial, rewarded, offerWall) = (new FullScreenAds(this), new FullScreenAds(this), new FullScreenAds(this));
        // Later fetches come through here too; hasBegun turns them away in InternalInit.
        config.OnFetchCompleted += () =>
        {
            isConfigured = true;
            InternalInit();
        };
        userId.OnUserIdChanged += _ => TellUser();
        deviceToken.OnDeviceTokenChanged += _ => TellUser();
        consents.OnConsentStatusChanged += HandleConsent;
    }

    /// <summary>None before the start.</summary>
    public Eligibility? Eligibility { get; private set; }

    /// <summary>
    /// Built anew at each reading, so a network gets the id and token of that moment. A missing id
    /// becomes "".
    /// </summary>
    private UserInfo User => new(userId.UserId ?? "", deviceToken.DeviceToken);

    /// <summary>
    /// A user change that comes too early needs no repeating, as Init hands over the current User
    /// later.
    /// </summary>
    private bool MayTellNetworks => Eligibility != null && !shield.IsStaticShieldEnabled();

    public void Init(bool isDebug = false)
    {
        (this.isDebug, isAskedFor) = (isDebug, true);
        InternalInit();
    }

    /// <summary>A network that only measures keeps nobody waiting.</summary>
    public bool IsInitialized() =>
        Eligibility != null && networks.TrueForAll(static network => network.IsFinished || network.Adapter is SoomlaAdapter);

    private void InternalInit()
    {
        // If Init comes first, isConfigured is still false and the call returns; the fetch then
        // calls again and passes. The other order works the same way.
        if (hasBegun || !isAskedFor || !isConfigured)
            return;
        hasBegun = true;
        engine.StartRoutine(StartNetworks());
    }

    /// <summary>A piece in each frame, because the player is on the map by now.</summary>
    private IEnumerator StartNetworks()
    {
        var wall = new TapjoyAdapter();
        yield return null;
        var bidder = new NimbusAdapter();
        yield return null;
        mediator = new MaxAdapter();
        yield return null;
        // Must come before CreateAdsManagers, which looks up the bidder's entry in this list.
        foreach (var adapter in new MediatorAdapter[] { wall, bidder, new SoomlaAdapter(), mediator })
            networks.Add(new ProviderManager(adapter));
        CreateAdsManagers(wall, bidder);
        yield return null;
        if (shield.IsStaticShieldEnabled())
        {
            // No finish handlers are attached on this path, so the end is reported by a direct
            // call below.
            networks.ForEach(static network => network.SetInitializationSkipped());
            HandleInitializationFinished();
            yield break;
        }
        PlatformHelper.CreateAdsFragment();
        // Attached before the handlers that start the others, so at the offer wall's answer the
        // finish check runs while the rest are still unstarted.
        networks.ForEach(network => network.InitializationFinished += _ => HandleInitializationFinished());
        // The outcome is ignored: an offer wall that fails to start still lets the others begin.
        networks[0].InitializationFinished += _ => networks.ForEach(network => network.Init(User, isDebug));
        networks[0].InitializationFinished += isStarted => OnOfferWallInitialized?.Invoke(isStarted);
        networks[^1].InitializationFinished += _ => TellFacebook(CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing));
        // Comes last, so that an answer given at once already finds all handlers attached.
        networks[0].Init(User, isDebug);
    }

    private void CreateAdsManagers(TapjoyAdapter wall, NimbusAdapter bidder)
    {
        var clock = ProvidersApi.SetupProvider<IClockProvider>(new DefaultClock(), false);
        // From here IsBuilt answers yes, while IsReady still waits for the networks. No yield
        // stands between this and the managers below, so the game's code can't run with only half
        // of them set.
        Eligibility = new Eligibility(new AdFrequencyCappingService(
            new FrequencyService(clock), userId, Get<IMountPointService>(), Get<IBackgroundWork>()));
        var forecasts = AdsInternalConfig.GetVormundConfig();
        bidding = new RtbManager(
            networks.Find(network => network.Adapter == bidder)!, mediator!.Demand, forecasts,
            new RtbAdUnitsLoader(engine, Get<IBrontalWebRequestFactory>(), Get<IMirandelPlayerPrefs>(), forecasts));
        var services = new AdServices(Eligibility, shield, bidding, engine);
        interstitial.Manager = new FullScreenAdManager(AdType.INTERSTITIAL, services, mediator, bidder, interstitial);
        banner.Manager = new BannerAdsManager(services, mediator, bidder, banner);
        rewarded.Manager = new FullScreenAdManager(AdType.REWARDED, services, mediator, bidder, rewarded);
        // The offer wall has its own adapter and no bidder; the other three kinds share the
        // mediator and the bidder.
        offerWall.Manager = new FullScreenAdManager(AdType.OFFERWALL, services, wall, null, offerWall);

        static T Get<T>() where T : class => BrontalServiceFactory.GetService<T>();
    }

    /// <summary>Once, when the last network has answered.</summary>
    private void HandleInitializationFinished()
    {
        // Runs at every network's answer, but passes once. If the measuring network answers after
        // the three others, the third answer does the work and the fourth stops at hasFinished.
        if (hasFinished || !IsInitialized())
            return;
        hasFinished = true;
        if (!shield.IsStaticShieldEnabled())
        {
            var knowsMediator = networks[^1].IsInitialized;
            // Only a mediator that has started is asked; otherwise the status counts as UNKNOWN
            // and the country below as "".
            var status = knowsMediator ? mediator!.GetGdprConsentStatus() : GdprConsentStatus.UNKNOWN;
            // UNKNOWN and DOES_NOT_APPLY are no answer of the player, so nothing is passed on for
            // them here.
            if (status is GdprConsentStatus.YES or GdprConsentStatus.NO)
                networks.ForEach(network => network.SetConsent(PlayerConsentData.Gdpr, status == GdprConsentStatus.YES));
            // Nobody agrees for a player who has refused.
            if (AdsInternalConfig.ShouldForceGDPRConsent && status != GdprConsentStatus.NO)
                TellMediators(true);
            bidding!.FetchRtbAdUnitsInfo(knowsMediator ? mediator!.GetCountry() : "");
        }
        // Any key without an arm of its own gets the session flag, so a new parameter of this
        // event needs its own arm.
        AdEvents.Send("sys.ad_init_completed", static key => key switch
        {
            "ad_tracking_enabled" => NativeInfo.IsAdTrackingEnabled(),
            "ad_demand_config" => DemandConfig.GetTrackingInfo(),
            _ => AdEvents.IsSessionTracked,
        });
        // A negative delay means no first load for that kind. Banners aren't in FullScreen and so
        // aren't loaded here.
        foreach (var ads in FullScreen)
            if (AdsInternalConfig.GetInitDelaySeconds(ads.Manager!.Type) is >= 0 and var delay)
                engine.StartRoutine(LoadFirst(ads.Manager, (float)delay));
        OnInitializationFinished?.Invoke();
    }

    private static IEnumerator LoadFirst(FullScreenAdManager ads, float delay)
    {
        // Unity counts this in scaled time, so a time scale of 0 holds the load back.
        yield return new WaitForSeconds(delay);
        ads.Load(false);
    }

    private void TellUser()
    {
        if (MayTellNetworks)
            networks.ForEach(network => network.SetUserInfo(User));
    }

    /// <summary>
    /// Only the data sharing consent concerns Facebook. Its value at the start is sent when the
    /// mediator has answered, changes are sent from here.
    /// </summary>
    private void HandleConsent(Consent consent)
    {
        if (!MayTellNetworks)
            return;
        networks.ForEach(network => network.SetConsent(consent.Data, consent.IsGranted));
        if (consent.Data == PlayerConsentData.DataSharing)
            TellFacebook(consent.IsGranted);
    }

    /// <summary>The offer wall goes by the consent that the SDK keeps, not by this one.</summary>
    private void TellMediators(bool isGranted)
    {
        foreach (var network in networks)
            if (!network.Adapter.AsksConsentFirst)
                network.SetConsent(PlayerConsentData.Gdpr, isGranted);
    }

    private static void TellFacebook(bool sharesData) => NativeCalls.Call(FacebookBridge, "setFacebookDataSharingConsentStatus", sharesData);
}
