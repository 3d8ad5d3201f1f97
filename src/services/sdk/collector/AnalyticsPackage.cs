/*
 * Builds the chain that takes analytics events from the event API through batches and files to the
 * collector, and connects it to the rest of the SDK. Init creates the parts from services
 * registered earlier, publishes the two APIs and the performance reporter, and adds the behaviours
 * that run with the engine. AddPipeline also feeds game events to the rule engine's predicates,
 * and ReportChanges turns changes of network, advertising id and consent into events. AfterInit,
 * which needs the objects that Init has stored, sets the watchdog and marks the event API as
 * ready.
 */
using Brontal.Errors;
using Brontal.RemoteConfig;
using Brontal.RuleEngine;

namespace Brontal.Analytics;

/// <summary>The road from the SDK's events to the collector: event API, batches, files, sender.</summary>
public sealed class AnalyticsPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(20, "com.brontal.sdk.analytics", "analytics", "2.4.0"))
{
    /// <summary>
    /// Used both to add the legacy path and to ask for the mount point; the two must match for the
    /// old folder to be found.
    /// </summary>
    private const string MountPointIdentifier = "mirandel-analytics";

    /// <summary>
    /// Kept from Init for AfterInit, which changes settings on the same objects.
    /// </summary>
    private BatchBuilderService? builder;
    private AnalyticsEventApi? events;

    /// <summary>None before the SDK has been set up.</summary>
    public static AnalyticsApi? AnalyticsApi => BrontalServiceFactory.GetServiceIfExists<AnalyticsApi>();

    /// <summary>None before the SDK has been set up.</summary>
    public static IAnalyticsEventApi? AnalyticsEventApi => BrontalServiceFactory.GetServiceIfExists<IAnalyticsEventApi>();

    /// <summary>None before the SDK has been set up.</summary>
    public static PerformanceReportServiceBehaviour? AnalyticsPerformanceApi => BrontalServiceFactory.GetServiceIfExists<PerformanceReportServiceBehaviour>();

    /// <summary>
    /// The order follows the constructors: config before sender and filter, sender before builder,
    /// builder before flush and event API. The fetched services have to be registered before this
    /// runs.
    /// </summary>
    public override void Init()
    {
        var engine = BrontalServiceFactory.GetService<IEngineFacade>();
        var work = BrontalServiceFactory.GetService<IBackgroundWork>();
        var prefs = BrontalServiceFactory.GetService<IMirandelPlayerPrefs>();
        var userId = BrontalServiceFactory.GetService<UserIdProvider>();
        var deviceToken = BrontalServiceFactory.GetService<DeviceTokenProvider>();
        var reachability = BrontalServiceFactory.GetService<NetworkReachabilityProvider>();
        var advertisingId = BrontalServiceFactory.GetService<AdvertisingIdProvider>();

        // Registered as well as passed on, because AfterInit fetches it from the factory again.
        var config = BrontalServiceFactory.Register(new AnalyticsRemoteConfig(prefs));
        RemoteConfigProcessors.AddRemoteConfigProcessor(config);
        var properties = new StandardProperties(
            prefs, advertisingId, BrontalServiceFactory.GetService<VendorIdProvider>(), BrontalServiceFactory.GetService<DevicePropertiesStorage>());
        var collector = new CollectorRestApi(BrontalServiceFactory.GetService<IBrontalWebRequestFactory>());
        var sender = new BatchSenderService(reachability, collector, work, config);
        var filter = new FilteringService(config);
        // Gets the client id as a plain value, while user id and device token come as providers
        // that can change later.
        builder = new BatchBuilderService(
            sender, Repository(config), work, userId, deviceToken, filter, BrontalServiceFactory.GetService<ErrorReporterApi>(), properties.ClientId);
        var registration = new RegisterService(engine, reachability, deviceToken, collector, properties, config);
        var automaticFlush = new AutomaticFlushService(engine, builder, config);
        BrontalServiceFactory.Register(new AnalyticsApi(builder, sender, deviceToken, automaticFlush, properties));

        // Its constructor subscribes to the user id, so from here on a change of user is tracked
        // as a device property.
        events = new AnalyticsEventApi(builder, userId, filter, prefs, BrontalServiceFactory.GetService<FunnelTrackingApi>());
        BrontalServiceFactory.Register<IAnalyticsEventApi>(events);
        // Connected before the behaviours are added, so events they track already reach the
        // pipeline.
        AddPipeline(events, work);
        var behaviour = new AnalyticsServiceBehaviour(engine, builder, registration, automaticFlush, events, properties, deviceToken);
        reachability.OnNetworkReachabilityChanged += behaviour.HandleReachabilityChanged;
        var provider = BrontalServiceFactory.GetService<RemoteConfigProvider>();
        ServiceBehaviourRegister.Add(behaviour);
        ServiceBehaviourRegister.Add(new HearBeatServiceBehaviour(engine, events, config, provider));
        ServiceBehaviourRegister.Add(new FpsRecorderServiceBehaviour(engine, events, config, provider));
        // Registered in the factory too, since AnalyticsPerformanceApi looks it up there; the
        // behaviour register alone would leave that property null.
        ServiceBehaviourRegister.Add(BrontalServiceFactory.Register(new PerformanceReportServiceBehaviour(engine, events, prefs)));
        ReportChanges(events, builder, reachability, advertisingId);
    }

    /// <summary>
    /// SdkPackages runs this once the player is past the privacy flow. Until then events are
    /// accepted, but each one tracked logs a warning, because IsInitialized is still false.
    /// </summary>
    public override void AfterInit()
    {
        var percentage = BrontalServiceFactory.GetService<AnalyticsRemoteConfig>().WatchdogFeatureFlagPercentage;
        // The percentage comes from the analytics config, and the feature flag decides with it
        // whether this installation gets the watchdog.
        builder!.IsWatchdogEnabled = BrontalServiceFactory.GetService<FeatureFlag>().ShouldEnableFeature("Analytics.Watchdog", percentage);
        events!.IsInitialized = true;
    }

    /// <summary>Batches lie in the player's folder itself, where earlier versions left them.</summary>
    private static EventBatchRepository Repository(AnalyticsRemoteConfig config)
    {
        var mountPoints = BrontalServiceFactory.GetService<IMountPointService>();
        // Added before the mount point is requested, so that the lookup can take the old folder
        // into account.
        mountPoints.AddLegacyPathForPersistentStorageIdentifier(MountPointIdentifier, "./");
        // The limit on stored batches is read once here and handed over as a value.
        return new EventBatchRepository(mountPoints.GetMountPointForLocalPersistentStorage(MountPointIdentifier), config.MaxStoredBatches);
    }

    private static void AddPipeline(AnalyticsEventApi events, IBackgroundWork work)
    {
        var predicates = BrontalServiceFactory.GetService<IPredicateApi>();
        var reactive = BrontalServiceFactory.Register(new ReactivePredicates(predicates, work, BrontalServiceFactory.GetService<CoreApi>()));
        var pipeline = new EventPipeline(AnalyticsConfig.GetConfig(), work, reactive);
        // OnEventReceived is raised for events of type Game alone, so device properties never get
        // to the pipeline. It runs on the tracking caller's thread, before the event goes to the
        // batch builder.
        events.OnEventReceived += pipeline.ProcessEvent;
        // Lets predicates in the namespace "Event" be answered by what the pipeline has processed.
        predicates.AddNamespaceProcessor("Event", pipeline);
    }

    private static void ReportChanges(
        AnalyticsEventApi events, BatchBuilderService builder, NetworkReachabilityProvider reachability, AdvertisingIdProvider advertisingId)
    {
        reachability.OnNetworkReachabilityChanged += now =>
            events.TrackDeviceProperty("sys.network_state", NetworkReachabilityProvider.GetNetworkState(now));
        BrontalServiceFactory.GetService<TelephonyStatusProvider>().OnTelephonyStatusChanged += type => events.TrackDeviceProperty("sys.network_type", type);
        advertisingId.OnAdvertisingIdChanged += id => events.TrackSystemEvent("sys.advertising_tracking", id, "AAID", "android", "not_assigned");
        // May fire on every start: TrackInstall looks at a stored flag and sends nothing if the
        // install was tracked before.
        BrontalServiceFactory.GetService<CoreApi>().OnBrontalSDKInitComplete += events.TrackInstall;

        // What the player says here is told at once; what a server says of it only when it is another consent.
        BrontalServiceFactory.GetService<DataSharingConsentProvider>().OnConsentGrantedChangedLocally += isGranted =>
        {
            ReportConsent(new Consent(PlayerConsentData.DataSharing, isGranted));
            // Sends the waiting batches right after the consent event was added, so the answer
            // does not wait for the automatic flush.
            builder.Flush();
        };
        BrontalServiceFactory.GetService<IConsentApi>().OnConsentStatusChanged += consent =>
        {
            // Data sharing is left to the handler above. Without this test, a local refusal that
            // also arrives here would be reported as "revoked" twice.
            if (consent.Data != PlayerConsentData.DataSharing)
                ReportConsent(consent);
        };

        // The values are matched to the event's keys by position, so the name has to stay before
        // the state.
        void ReportConsent(Consent consent) =>
            events.TrackSystemEvent("core.player_consent", consent.Data.Name, consent.IsGranted ? "granted" : "revoked");
    }
}
