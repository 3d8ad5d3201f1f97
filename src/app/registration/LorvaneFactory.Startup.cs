/*
 * Registers the privacy, login, Facebook and deep link services, and lays down which steps run at
 * the start of the game and in which order. AddStartupServiceFactory gives StartupService two
 * phases, the steps behind the welcome picture first and those for the main scene second, and
 * Phase turns each list into a Startup. The lists hold functions rather than steps, so a step is
 * constructed only when its function is called. Order matters across the two lists as well:
 * SSStartPrivacyConsentFlow stands in the first, and SSWaitForPrivacyConsentFlow near the end of
 * the second.
 */
using ContainerScripts.Startup.Resources.StartupSteps;
using Jorn.V1_1.LiveOpsFramework;
using LorvaneGame.CCPA;
using LorvaneGame.GDPR;
using LorvaneGame.ROW;

public partial class LorvaneFactory
{
    /// <summary>
    /// A new step goes into one of the two lists, and the services it asks for must be registered
    /// by the time it is made. Where a list passes GetRequiredService without parentheses, as for
    /// IFirebaseService, the step receives the function and can resolve the service later; with
    /// parentheses the service is resolved just before the step is constructed.
    /// </summary>
    private static partial void AddStartupServiceFactory(IServiceFactory factory)
    {
        factory.Add<IPrivacyFlowManager, PrivacyFlowManager>();
        factory.Add<IATTController, ATTController>();
        factory.Add<ILorvaneAuthenticationService, AuthenticationService>();
        // Forwards to the registration above instead of adding AuthenticationService a second
        // time, so callers of the general and of the game's own interface are served through the
        // same one.
        factory.AddFactory<IAuthenticationService>(static services => services.GetRequiredService<ILorvaneAuthenticationService>());
        factory.Add<IBrontalService, BrontalService>();
        factory.Add<IFacebookService, FacebookService>().With(static _ => new FacebookProxy());
        factory.Add<IAccountLoginDialogViewController, AccountLoginDialogViewController>();
        factory.Add<IPrivacySettingsViewController, PrivacySettingsViewController>();
        // Registered under its own class because the last step behind the welcome picture asks the
        // container for it and then runs ProcessDeepLinks.
        factory.Add<DeepLink>();
        // This step is in the container, unlike those the lists construct with new, because
        // BlackScreenSteps passes GetRequiredService itself as the step's function. Without this
        // line the startup would fail on reaching that entry.
        factory.Add<AnalyticsStartupStep>();
        // The service type is inferred from the result, StartupService. Both lists are laid out
        // when that service is created, but this constructs no step; the functions keep hold of
        // the service discovery object and use it when they are called.
        factory.AddFactory(static services => new StartupService(services.GetRequiredService<IUpdateMgrService>(),
            Phase(services, BlackScreenSteps(services)), Phase(services, MainSceneSteps(services))));
    }

    /// <summary>
    /// Resolves the update manager and the flow tracker at once, unlike the services of the steps,
    /// so both must be available as soon as StartupService is created. The array is passed on in
    /// its given order.
    /// </summary>
    internal static Startup Phase(IServiceDiscovery services, Func<IStartupStep>[] steps) =>
        new(services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<IFlowTrackerService>(), steps);

    /// <summary>What happens behind the welcome picture. Each step gets its services only when its turn comes.</summary>
    internal static Func<IStartupStep>[] BlackScreenSteps(IServiceDiscovery services) =>
    [
        static () => new SSSetAndroidSustainedPerformanceMode(),
        () => new LocalBackupSaveStartupStep(services.GetRequiredService<DeviceIdentifierBackup>(), services.GetRequiredService<IAuthenticationService>(), false),
        static () => new SSPurchaseRecovery(),
        static () => new SSScreenTimeouter(),
        static () => new SSOutOfDiskSpace(),
        static () => new SSInitializeBrontalSdk(),
        () => new SSInitializeJointMarketing(services.GetRequiredService<IJointMarketingService>(), services,
            services.GetRequiredService<IPlayerData>(), services.GetRequiredService<IEnvironmentSelector>()),
        () => new SSGetPrivacyFlowNetConfig(services.GetRequiredService<INetConfigMgr>(), services.GetRequiredService<IPrivacyFlowManager>(),
            services.GetRequiredService<IUpdateMgrService>()),
        () => new SSInitializeFirebase(services.GetRequiredService<IFirebaseService>),
        () => new SSInitializeCrashlytics(services.GetRequiredService<ICrashlyticsService>, services.GetRequiredService<IPlatformInfo>,
            services.GetRequiredService<IPrivacyFlowStatus>),
        () => new SSInitializeNotificationService(services.GetRequiredService<ILorvaneNotificationService>()),
        static () => new SSInitializeApplicationState(),
        () => new SSInitializeNetwork(services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<INetConfigMgr>,
            services.GetRequiredService<NetConfigurationAdapter>, services.GetRequiredService<ICurrentTimeService>,
            services.GetRequiredService<IPrivacyFlowStatus>),
        static () => new SSInitializeBrontalIdConfig("BrontalIdentity/LorvaneBrontalIdConfig"),
        () => new SSNetworkOptimizer(services.GetRequiredService<IIntegratedNetwork>()),
        services.GetRequiredService<AnalyticsStartupStep>,
        static () => new SSCollectDeviceInformation(),
        () => new SSSimpleAction(services.GetRequiredService<ILorvaneAuthenticationService>().ForgetPlayerBefore),
        () => new SSGAENetworkSync(services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<ZOZNetworkUtil>()),
        () => new SSBeginLiveOpsDownload(services.GetRequiredService<ILiveOpsSystem>),
        () => new SSStartPrivacyConsentFlow(services.GetRequiredService<IPrivacyFlowManager>(), services.GetRequiredService<IUpdateMgrService>()),
        .. ResourceSteps("DevFileLogger", "BuildSettingsLoader", "DebugMenu", "QuitGame", "SystemPause", "IconChart", "FontChooser",
            "BadWordManager", "StatusBarDimmer", "Globals", "CrittercismLiveops", "PerfLogger", "BatteryOptimizer", "DownloadOptimizer",
            "AppsFlyerUserInviteService"),
        () => new SSSimpleAction(services.GetRequiredService<DeepLink>().ProcessDeepLinks),
    ];

    /// <summary>What happens once the main scene is there.</summary>
    internal static Func<IStartupStep>[] MainSceneSteps(IServiceDiscovery services) =>
    [
        static () => new MiscCoreStartupStep(),
        static () => new BrontalPlatformStartupStep(),
        static () => new FacebookStartupStep(),
        static () => new AndroidSeedRecoverStartupStep(),
        static () => new CreateLorvaneAppStartupStep(),
        () => new VexoConfigurationStartupStep(services.GetRequiredService<VexoConfigurationSetup.IConfigurationDownloader>(),
            services.GetRequiredService<LorvaneSessionMonitor>()),
        () => new SideloadingStartupStep(services.GetRequiredService<ISideloadingService>(), services.GetRequiredService<ICustomLogger>()),
        () => new SSSimpleAction(services.GetRequiredService<ISideLoadingManager>().Start),
        () => new ProcessPendingCCPAConsentStartupStep(CCPANetworkLayer.CCPANetworkInstance, services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<IUpdateMgrService>()),
        () => new ProcessPendingGDPRConsentStartupStep(GDPRNetworkLayer.GDPRNetworkInstance, services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<IUpdateMgrService>()),
        () => new ProcessPendingROWConsentStartupStep(ROWNetworkLayer.ROWNetworkInstance, services.GetRequiredService<IPrivacyFlowStatus>(),
            services.GetRequiredService<IUpdateMgrService>()),
        static () => new CheckForBanStartupStep(),
        static () => new LifeCycleSegmentStartupStep(),
        () => new InstallationDetectAppStartupStep(services.GetRequiredService<IUpdateMgrService>()),
        () => new LorvaneIndexService.TestNewIndexService(services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<IIndexManager>(),
            services.GetRequiredService<IVexoApplicationConfigNetConfig>(), services.GetRequiredService<IIntegratedNetwork>(),
            services.GetRequiredService<ILiveOpsConfiguration>()),
        () => new SSWaitForPrivacyConsentFlow(services.GetRequiredService<IPrivacyFlowStatus>()),
        () => new InstrumentationServiceStartupStep(services.GetRequiredService<IInstrumentationService>()),
    ];

    /// <summary>
    /// Turns each short name into a function that loads a step by its path: "DebugMenu" becomes
    /// "StartupSteps/SSDebugMenu". Nothing is loaded while the list is built, so a misspelt name
    /// shows up only when that step is reached. The names keep their order, and the caller spreads
    /// them into its own list at that place.
    /// </summary>
    private static Func<IStartupStep>[] ResourceSteps(params string[] names) =>
        Array.ConvertAll(names, static Func<IStartupStep> (name) => () => StartupStepInstantiate.FromResource($"StartupSteps/SS{name}"));
}
