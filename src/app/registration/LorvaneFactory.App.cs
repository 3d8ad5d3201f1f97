using Vexo.Api;

public partial class LorvaneFactory
{
    static partial void AddLastingAppServices(IServiceFactory factory)
    {
        factory.AddFactory<IEngineTimeWrapper>(static _ => new EngineTimeWrapper()).NeverTearDown();
        factory.AddFactory<ICustomLogger>(static _ => EngineDebugLogger.Inst).NeverTearDown();
        factory.AddFactory<IVexoAppInfo>(static _ => new LorvaneVexoApp()).NeverTearDown();
    }

    static partial void AddLocalizationFactories(IServiceFactory factory)
    {
        factory.AddFactory(static _ => LoadTexts()).OnTearDown(EngineObject.DestroyNow);
        factory.AddFactory<ITextWrapper>(static _ => new TextWrapper());
        factory.AddFactory<ILocalizationProviderTextPrefab>(static services =>
            new LocalizationProviderTextPrefab(services.GetRequiredService<ITextWrapper>()));
        factory.AddFactory<ILocalizationProviderLiveOps>(static services =>
            new LocalizationProviderLiveOps(services.GetRequiredService<ILocalizationProviderTextPrefab>()));
        factory.AddFactory<ILocalizationSystem>(static services => new LocalizationSystem(services.GetRequiredService<ILocalizationProviderLiveOps>()));
    }

    static partial void AddAppServices(IServiceFactory factory)
    {
        factory.AddFactory<ILorvaneDialogs>(static _ => new LorvaneDialogs());
        factory.AddFactory<IBarrierService>(static _ => new BarrierService());
        factory.AddFactory<IPrivacyFlowStatus>(static _ => new PrivacyFlowStatus());
        factory.AddFactory<IBuildType>(static _ => new BuildType());
        factory.AddFactory<ILorvaneUrls>(static services =>
            new LorvaneUrls(services.GetRequiredService<IEnvironmentSelector>(), services.GetRequiredService<IBuildType>()));
        factory.AddFactory<IGameService>(static _ => new SameLevelGameService());
        factory.AddFactory<IEventService>(static _ => new EventService());
        factory.AddFactory(static services => new LorvaneSessionMonitor(services.GetRequiredService<IApplicationEvents>(), new EngineTime(),
            services.GetRequiredService<IVexoApplicationConfigNetConfig>().SessionTimeout));
        factory.AddFactory<IEngineSceneManager>(static services => new EngineSceneManagerImpl(services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<IFlowTrackerService>(static _ => new FlowTrackerService());
        factory.AddFactory<VexoConfigurationSetup.IConfigurationDownloader>(static services =>
            new ZOZConfigurationDownloader(services.GetRequiredService<IVexoApplicationConfigNetConfig>()));
        factory.AddFactory(static services => new NetConfigurationAdapter(services.GetRequiredService<IVexoApplicationConfigNetConfig>(),
            services.GetRequiredService<ILorvaneToFirebaseAdapter>()));
        factory.AddFactory<ICurrentTimeService>(static services => new CurrentTimeService(
            new CurrentTimeRequestFactory(services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<IFlowTrackerService>(),
                services.GetRequiredService<IVexoApplicationConfigNetConfig>(), services.GetRequiredService<ILorvaneAnalyticsV2Service>()),
            services.GetRequiredService<IRealTimeService>()));
        factory.AddFactory<IIOWrapper>(static _ => new IOWrapper());
        factory.AddFactory<IRandomUtils>(static _ => new RandomUtils());
        factory.AddFactory<IPlayerIdleTextFormatter>(static services =>
            new PlayerIdleTextFormatter(services.GetRequiredService<ICurrentTimeService>(), services.GetRequiredService<ITextWrapper>()));
        factory.AddFactory<IAccountLoginAnalytics>(static services =>
            new AccountLoginAnalytics(services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
    }

    /// <summary>The first text on the screen is already in the player's language.</summary>
    private static Text LoadTexts()
    {
        var texts = Resources.Load<Text>("Text");
        texts.SetLanguageFromPlayerData();
        return texts;
    }
}
