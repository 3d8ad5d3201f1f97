/*
 * Builds the SDK's base services in one pass of Init, passes them to each other through
 * constructors and registers them in BrontalServiceFactory, where other packages look them up by
 * type. It also hangs a consent provider on each static PlayerConsentData kind and hands the
 * recurring work to ServiceBehaviourRegister. The statements run in order of dependency: the
 * engine facade and the preferences come first because most later services take one of them. The
 * static accessors only read the factory and create nothing.
 */
namespace Brontal;

/// <summary>Makes what all other packages stand on.</summary>
public sealed class CorePackage() : GenericSdkPackageSetup(PackageInfo)
{
    public const string Version = "6.2.0";

    private const float ReachabilityRefreshTime = 10;

    public static BrontalSdkPackage PackageInfo { get; } = new(1, "com.brontal.sdk.core", "core", Version);

    /// <summary>None before the SDK has been set up.</summary>
    public static CoreApi? CoreApi => BrontalServiceFactory.GetServiceIfExists<CoreApi>();

    /// <summary>None before the SDK has been set up.</summary>
    public static IConsentApi? ConsentApi => BrontalServiceFactory.GetServiceIfExists<IConsentApi>();

    public override void Init()
    {
        var engine = BrontalServiceFactory.Register<IEngineFacade>(new EngineFacade(BrontalPlatform.Instance));
        // A mount point service that is registered before this runs is kept; the standard one only
        // fills the gap.
        var mountPoints = BrontalServiceFactory.GetServiceIfExists<IMountPointService>()
            ?? BrontalServiceFactory.Register<IMountPointService>(new StandardMountPointService());
        _ = mountPoints;
        var prefs = BrontalServiceFactory.Register<IMirandelPlayerPrefs>(new EnginePlayerPrefs());
        var requests = BrontalServiceFactory.Register<IBrontalWebRequestFactory>(new BrontalWebRequestFactory());
        BrontalServiceFactory.Register(new FeatureFlag(prefs));
        // The factory finds a service by the exact type it was registered under, so the one worker
        // is entered twice, as its class and as its interface.
        var worker = BrontalServiceFactory.Register(new BackgroundWork(engine));
        BrontalServiceFactory.Register<IBackgroundWork>(worker);

        var userId = BrontalServiceFactory.Register(new UserIdProvider(prefs));
        var vendorId = BrontalServiceFactory.Register(new VendorIdProvider(engine));
        var reachability = BrontalServiceFactory.Register(new NetworkReachabilityProvider(engine));
        var telephony = BrontalServiceFactory.Register(new TelephonyStatusProvider());
        var advertisingId = BrontalServiceFactory.Register(new AdvertisingIdProvider(prefs));
        BrontalServiceFactory.Register(new DeviceTokenProvider(prefs));
        var userData = BrontalServiceFactory.Register(new UserDataProvider());
        var gameLocale = BrontalServiceFactory.Register(new GameLocaleProvider());

        var dataSharing = BrontalServiceFactory.Register(new DataSharingConsentProvider(prefs, new PrivacyBackendApi(engine, requests, userId), userId));
        // ConsentApi uses these providers without a null check in its setters and its event, so
        // all three must be in place before anybody gets hold of it.
        PlayerConsentData.DataSharing.Provider = dataSharing;
        PlayerConsentData.Coppa.Provider = new ConsentProvider(PlayerConsentData.Coppa, "Coppa", PlayerConsentStatus.Unknown, prefs);
        PlayerConsentData.Gdpr.Provider = new ConsentProvider(PlayerConsentData.Gdpr, "Gdpr", PlayerConsentStatus.Unknown, prefs);
        BrontalServiceFactory.Register<IConsentApi>(new ConsentApi());

        var api = BrontalServiceFactory.Register(new CoreApi(userId, userData, advertisingId, gameLocale));
        ServiceBehaviourRegister.Add(worker);
        ServiceBehaviourRegister.Add(new NetworkReachabilityServiceBehaviour(engine, reachability, telephony, ReachabilityRefreshTime));
        ServiceBehaviourRegister.Add(new NativeInfoServiceBehaviour(engine));
        ServiceBehaviourRegister.Add(new CoreServiceBehaviour(engine, api, advertisingId, vendorId));
        // The consent provider subscribed to user id changes in its constructor, before this
        // behaviour can in Start. So it has already switched players when the refresh asks on
        // whose behalf it runs.
        ServiceBehaviourRegister.Add(new ProvidersServiceBehaviour(engine, userId, dataSharing, reachability));
    }
}
