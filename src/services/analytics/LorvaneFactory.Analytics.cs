using Halcyra.Analytics;
using LorvaneEvents;

public partial class LorvaneFactory
{
    private const string CrashNotes = "crashes.txt";

    private static readonly Halcyra.Analytics.RetryPolicy ReporterRetries = new(10, 1);

    static partial void AddLastingAnalyticsServices(IServiceFactory factory)
    {
        factory.AddFactory(static _ => new AnalyticEventBuffer(new LorvaneAnalyticService())).NeverTearDown();
        factory.AddFactory<IAnalyticSessionContext>(static _ => new AnalyticSessionContext()).NeverTearDown();
    }

    static partial void AddAnalyticsFactories(IServiceFactory factory)
    {
        factory.AddFactory<IAnalyticEventService>(static services => services.GetRequiredService<AnalyticEventBuffer>().AnalyticEventService!);
        factory.AddFactory<ILevelAnalyticHelper>(static _ => new LevelAnalyticHelper());
        factory.AddFactory<IFTUEAnalyticHelper>(static _ => new FTUEAnalyticHelper());
        factory.AddFactory<IBenefitUIAnalyticHelper>(static _ => new BenefitAnalyticHelper());
        factory.AddFactory<IPushNotificationUIAnalyticHelper>(static _ => new PushNotificationUIAnalyticHelper());
        factory.AddFactory<ITempAnalyticHelper>(static _ => new TempAnalyticHelper());
        factory.AddFactory<IUIAnalyticHelper>(static _ => new UIAnalyticHelper());
        factory.AddFactory<ILogAnalyticHelper>(static services => new LogAnalyticHelper(services));
        factory.AddFactory<ICardAnalyticHelper>(static _ => new CardAnalyticHelper());
        factory.AddFactory<IStockCardsAnalyticHelper>(static services => new StockCardsAnalyticHelper(services.GetRequiredService<IUpdateMgrService>(),
            services.GetRequiredService<ICardAnalyticHelper>()));
        factory.AddFactory<IAnalyticHelperService>(static services => new AnalyticHelperService(services.GetRequiredService<ILevelAnalyticHelper>(),
            services.GetRequiredService<IFTUEAnalyticHelper>(), services.GetRequiredService<IBenefitUIAnalyticHelper>(),
            services.GetRequiredService<IPushNotificationUIAnalyticHelper>(), services.GetRequiredService<ITempAnalyticHelper>(),
            services.GetRequiredService<IUIAnalyticHelper>()));
        factory.AddFactory<ILorvaneAnalyticsV2Service>(static services => new LorvaneAnalyticsV2.Service(services.GetRequiredService<IPlatformInfo>(),
            services.GetRequiredService<IAnalyticHelperService>()));
        factory.AddFactory<LorvaneAnalyticsV2.ILoginService>(static services => new LorvaneAnalyticsV2.LoginService(
            services.GetRequiredService<ILorvaneAnalyticsV2Service>(), services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory(static services => new GlobalEndOfWorldFlagSource(services.GetRequiredService<IBarrierService>(),
            services.GetRequiredService<IPlayerInfoUtil>()));
        factory.AddFactory<IGlobalAnalyticsFlagManager>(static services =>
            new GlobalAnalyticsFlagManager(services.GetRequiredService<GlobalEndOfWorldFlagSource>()));
        factory.AddFactory<IPlatformCategoryDetector>(static _ => new PlatformCategoryDetector());
        AddRoadToTheBackend(factory);
    }

    static partial void AddAnalyticsV3Factories(IServiceFactory factory)
    {
        factory.AddFactory<IPlayerInfoProvider>(static services => new PlayerInfoProvider(services.GetRequiredService<ILorvaneApp>()));
        factory.AddFactory<IGameStateProvider>(static _ => new GameStateProvider());
        factory.AddFactory<IEventNumProvider>(static _ => new EventNumProvider());
        factory.AddFactory<IDevelopmentBuildEventDataProvider>(static _ => new DevelopmentBuildEventDataProvider());
        factory.AddFactory<IDeviceInfoProvider>(static _ => new DeviceInfoProvider());
        factory.AddFactory<ILevelEventDataProvider>(static services => new LevelEventDataProvider(services.GetRequiredService<ILorvaneApp>()));
        factory.AddFactory<IFTUEEventTimingDataProvider>(static _ => new FTUEEventTimingDataProvider());
        factory.AddFactory<IMigrationExperimentDataProvider>(static _ => new MigrationExperimentDataProvider());
        factory.AddFactory(static services => new ProviderContainer(services.GetRequiredService<IPlayerInfoProvider>(),
            services.GetRequiredService<IGameStateProvider>(), services.GetRequiredService<IEventNumProvider>(),
            services.GetRequiredService<IDevelopmentBuildEventDataProvider>(), services.GetRequiredService<IDeviceInfoProvider>(),
            services.GetRequiredService<ILevelEventDataProvider>(), services.GetRequiredService<IFTUEEventTimingDataProvider>(),
            services.GetRequiredService<IMigrationExperimentDataProvider>()));
        factory.AddFactory<IAnalyticMappingConversions>(static _ => new AnalyticMappingConversions());
        factory.AddFactory(static services => new AnalyticsMappingArgs(services.GetRequiredService<ProviderContainer>(),
            services.GetRequiredService<IEventDataHandler>(), services.GetRequiredService<IAnalyticMappingConversions>()));
        factory.AddFactory<IEventDefinitionFactory>(static services =>
            new DefaultEventDefinitionFactory(services.GetRequiredService<AnalyticsMappingArgs>()));
        factory.AddFactory(static services => new EventDefinitions(services.GetRequiredService<IEventDefinitionFactory>()));
        factory.AddFactory(static services => new LorvaneAnalyticsV3(services.GetRequiredService<EventDefinitions>()));
    }

    static partial void AddMigrationTestingFactories(IServiceFactory factory) => factory.AddFactory<IMigrationExperimentService>(static _ =>
    {
        var service = new MigrationExperimentService();
        service.RegisterExperiment<IAnalyticsMigrationExperiment>(
            new AnalyticsMigrationExperiment(new MigrationResultsHandler(new AnalyticsMigrationResultComparer())));
        return service;
    });

    static partial void AddFirebaseServices(IServiceFactory factory)
    {
        factory.AddFactory<IFirebaseService>(static services => new FirebaseService(services.GetRequiredService<IPlayerPrefsService>(),
            services.GetRequiredService<IPrivacyFlowStatus>(), services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<ICrashlyticsService>(static _ => new CrashlyticsService(Path.Combine(Application.DataFolder, CrashNotes)));
        factory.AddFactory<LorvaneToFirebaseAdapter.IDataProvider>(static services => new LorvaneToFirebaseAdapter.DefaultDataProvider(
            services.GetRequiredService<IPlatformInfo>(), services.GetRequiredService<IPlayerData>(),
            services.GetRequiredService<OvmarkToLorvaneEventAdapter.IDataProvider>()));
        factory.AddFactory<ILorvaneToFirebaseAdapter>(static services => new LorvaneToFirebaseAdapter(services.GetRequiredService<IFirebaseService>(),
            services.GetRequiredService<IPlayerPrefsService>(), services.GetRequiredService<LorvaneToFirebaseAdapter.IDataProvider>(),
            services.GetRequiredService<ICustomLogger>()));
    }

    private static void AddRoadToTheBackend(IServiceFactory factory)
    {
        factory.AddFactory<OvmarkToLorvaneEventAdapter.IDataProvider>(static services => new OvmarkToLorvaneEventAdapter.DefaultDataProvider(
            services.GetRequiredService<IPlatformInfo>(), services.GetRequiredService<IVexoAppInfo>(),
            services.GetRequiredService<IAnalyticSessionContext>(), services.GetRequiredService<IVexoApplicationConfigNetConfig>(),
            services.GetRequiredService<IPlayerData>(), services.GetRequiredService<ILorvaneAuthenticationService>()));
        factory.AddFactory<IOvmarkEventPiiStripper>(static services => new OvmarkEventPiiStripper(services.GetRequiredService<IPrivacyFlowStatus>()));
        factory.AddFactory<IOvmarkEventDataPopulator>(static services => new OvmarkEventDataPopulator(
            services.GetRequiredService<ILorvaneAnalyticsV2Service>(), services.GetRequiredService<OvmarkToLorvaneEventAdapter.IDataProvider>()));
        factory.AddFactory<IOvmarkToLorvaneEventAdapter>(static services => new OvmarkToLorvaneEventAdapter(
            services.GetRequiredService<IVexoApplicationConfigNetConfig>().LorvaneAnalyticsMappingConfig,
            services.GetRequiredService<IOvmarkEventPiiStripper>(), services.GetRequiredService<IOvmarkEventDataPopulator>()));
        factory.AddFactory<IAnalyticsReporter>(static services => new AnalyticsMigrationTestReporterDecorator(new AnalyticsReporterMultiplexer(
            new AnalyticsReporter(new AnalyticsReporterControllerPrivacyFlow(
                new AnalyticsReporterController(services.GetRequiredService<INetConfigMgr>().GetConfiguration<AnalyticsReporterNetConfig>()),
                services.GetRequiredService<IPrivacyFlowStatus>()), new ZOZAnalyticsReportHandler(services.GetRequiredService<IIntegratedNetwork>()),
                ReporterRetries, "lorvane.analytics"),
            new SSInitializeJointMarketing.AnalyticsReporter(services.GetRequiredService<IJointMarketingService>()))));
        factory.AddFactory<ILorvaneOvmarkAnalyticsReporter>(static services => new NetConfiguredLorvaneOvmarkAnalyticsReporter(
            services.GetRequiredService<IAnalyticsReporter>(), services.GetRequiredService<IOvmarkToLorvaneEventAdapter>(),
            services.GetRequiredService<AnalyticEventBuffer>(), services.GetRequiredService<IVexoApplicationConfigNetConfig>()));
        factory.AddFactory(static services => new EventDataHandler(services.GetRequiredService<ILorvaneOvmarkAnalyticsReporter>(),
            services.GetRequiredService<IOvmarkEventDataPopulator>(), services.GetRequiredService<IOvmarkEventPiiStripper>(),
            services.GetRequiredService<ILorvaneToFirebaseAdapter>(), services.GetRequiredService<IBarrierService>()));
        factory.AddFactory<IEventDataHandler>(static services => services.GetRequiredService<EventDataHandler>());
    }
}
