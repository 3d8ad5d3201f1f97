/*
 * Registers the analytics services with the service factory that each method is given, one group
 * per method. AddAnalyticsFactories also calls AddRoadToTheBackend, which sets up the adapter, the
 * reporters and the event data handler. Most entries pair an interface with its class, and the
 * lambdas look up what they need from the service provider when they run. A required service that
 * is not registered therefore shows up as an exception on resolving, not while these methods run.
 */
using Halcyra.Analytics;
using Halcyra.JointMarketing;
using LorvaneEvents;

public partial class LorvaneFactory
{
    /// <summary>
    /// Joined to the application's data folder where CrashlyticsService is registered.
    /// </summary>
    private const string CrashNotes = "crashes.txt";

    /// <summary>
    /// One shared instance, given to the network reporter that AddRoadToTheBackend builds.
    /// </summary>
    private static readonly Halcyra.Analytics.RetryPolicy ReporterRetries = new(10, 1);

    private static partial void AddLastingAnalyticsServices(IServiceFactory factory)
    {
        // The three services here are marked NeverTearDown, unlike the registrations in the other
        // methods, so they must not hold on to services that are torn down.
        factory.Add<IAnalyticEventService, LorvaneAnalyticService>().NeverTearDown();
        factory.Add<AnalyticEventBuffer>().NeverTearDown();
        factory.Add<IAnalyticSessionContext, AnalyticSessionContext>().NeverTearDown();
    }

    private static partial void AddAnalyticsFactories(IServiceFactory factory)
    {
        factory.Add<ILevelAnalyticHelper, LevelAnalyticHelper>();
        factory.Add<IFTUEAnalyticHelper, FTUEAnalyticHelper>();
        factory.Add<IBenefitUIAnalyticHelper, BenefitAnalyticHelper>();
        factory.Add<ITempAnalyticHelper, TempAnalyticHelper>();
        factory.Add<IUIAnalyticHelper, UIAnalyticHelper>();
        factory.Add<ILogAnalyticHelper, LogAnalyticHelper>();
        factory.Add<ICardAnalyticHelper, CardAnalyticHelper>();
        factory.Add<IStockCardsAnalyticHelper, StockCardsAnalyticHelper>();
        factory.Add<IAnalyticHelperService, AnalyticHelperService>();
        // The lambda ignores the provider and supplies a constant true as an extra argument for
        // the service.
        factory.Add<ILorvaneAnalyticsV2Service, LorvaneAnalyticsV2.Service>().With(static _ => true);
        factory.Add<LorvaneAnalyticsV2.ILoginService, LorvaneAnalyticsV2.LoginService>();
        factory.Add<GlobalEndOfWorldFlagSource>();
        factory.Add<IGlobalAnalyticsFlagManager, GlobalAnalyticsFlagManager>();
        factory.Add<IPlatformCategoryDetector, PlatformCategoryDetector>();
        factory.Add<IJointMarketingNetwork, JointMarketingNoNetwork>();
        factory.Add<IJointMarketingService, JointMarketingService>();
        // The registered type is inferred from the type of the DeepLinks property, so changing
        // that property's type also changes what callers can resolve. The object comes from the
        // marketing service and is not built here.
        factory.AddFactory(static services => services.GetRequiredService<IJointMarketingService>().DeepLinks);
        AddRoadToTheBackend(factory);
    }

    private static partial void AddAnalyticsV3Factories(IServiceFactory factory)
    {
        factory.Add<IPlayerInfoProvider, PlayerInfoProvider>();
        factory.Add<IGameStateProvider, GameStateProvider>();
        factory.Add<IEventNumProvider, EventNumProvider>();
        factory.Add<IDevelopmentBuildEventDataProvider, DevelopmentBuildEventDataProvider>();
        factory.Add<IDeviceInfoProvider, DeviceInfoProvider>();
        factory.Add<ILevelEventDataProvider, LevelEventDataProvider>();
        factory.Add<IFTUEEventTimingDataProvider, FTUEEventTimingDataProvider>();
        factory.Add<IMigrationExperimentDataProvider, MigrationExperimentDataProvider>();
        // Registered under its own class, as are AnalyticsMappingArgs, EventDefinitions and
        // LorvaneAnalyticsV3, so users ask for the concrete type.
        factory.Add<ProviderContainer>();
        factory.Add<IAnalyticMappingConversions, AnalyticMappingConversions>();
        factory.Add<AnalyticsMappingArgs>();
        factory.Add<IEventDefinitionFactory, DefaultEventDefinitionFactory>();
        factory.Add<EventDefinitions>();
        factory.Add<LorvaneAnalyticsV3>();
    }

    private static partial void AddMigrationTestingFactories(IServiceFactory factory) => factory.AddFactory<IMigrationExperimentService>(static _ =>
    {
        var service = new MigrationExperimentService();
        // The experiment is registered before the service is returned, so whoever resolves the
        // service finds it already there. It is keyed by the interface, which is the type argument
        // a trial has to name.
        service.RegisterExperiment<IAnalyticsMigrationExperiment>(
            new AnalyticsMigrationExperiment(new MigrationResultsHandler(new AnalyticsMigrationResultComparer())));
        return service;
    });

    private static partial void AddFirebaseServices(IServiceFactory factory)
    {
        factory.Add<IFirebaseService, FirebaseService>();
        // The path of the notes file is worked out in the lambda and handed to the service as an
        // extra argument.
        factory.Add<ICrashlyticsService, CrashlyticsService>().With(static _ => Path.Combine(Application.DataFolder, CrashNotes));
        factory.Add<LorvaneToFirebaseAdapter.IDataProvider, LorvaneToFirebaseAdapter.DefaultDataProvider>();
        factory.Add<ILorvaneToFirebaseAdapter, LorvaneToFirebaseAdapter>();
    }

    private static void AddRoadToTheBackend(IServiceFactory factory)
    {
        factory.Add<OvmarkToLorvaneEventAdapter.IDataProvider, OvmarkToLorvaneEventAdapter.DefaultDataProvider>();
        factory.Add<IOvmarkEventPiiStripper, OvmarkEventPiiStripper>();
        factory.Add<IOvmarkEventDataPopulator, OvmarkEventDataPopulator>();
        // The adapter gets its field mapping from the net configuration, which must be registered
        // by the time the adapter is resolved.
        factory.Add<IOvmarkToLorvaneEventAdapter, OvmarkToLorvaneEventAdapter>()
            .With(static services => services.GetRequiredService<IVexoApplicationConfigNetConfig>().LorvaneAnalyticsMappingConfig);
        // Built from the inside out: the controller is wrapped by the privacy flow and joined with
        // the network handler, the retries and a name into one reporter. The multiplexer puts the
        // joint marketing reporter beside it, and the migration decorator encloses both. A
        // reporter added outside the decorator would not pass through it.
        factory.AddFactory<IAnalyticsReporter>(static services => new AnalyticsMigrationTestReporterDecorator(new AnalyticsReporterMultiplexer(
            new AnalyticsReporter(new AnalyticsReporterControllerPrivacyFlow(
                new AnalyticsReporterController(services.GetRequiredService<INetConfigMgr>().GetConfiguration<AnalyticsReporterNetConfig>()),
                services.GetRequiredService<IPrivacyFlowStatus>()), new ZOZAnalyticsReportHandler(services.GetRequiredService<IIntegratedNetwork>()),
                ReporterRetries, "lorvane.analytics"),
            new SSInitializeJointMarketing.AnalyticsReporter(services.GetRequiredService<IJointMarketingService>()))));
        // Takes the event buffer as its extra argument; the buffer is registered as lasting, the
        // reporter is not.
        factory.Add<ILorvaneOvmarkAnalyticsReporter, NetConfiguredLorvaneOvmarkAnalyticsReporter>().With<AnalyticEventBuffer>();
        factory.Add<EventDataHandler>();
        // Sends requests for the interface to the class's registration above instead of
        // registering the class a second time.
        factory.AddFactory<IEventDataHandler>(static services => services.GetRequiredService<EventDataHandler>());
    }
}
