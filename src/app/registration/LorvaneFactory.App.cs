/*
 * Registers the application's own services: those that last, the texts and the rest. The first
 * group is marked NeverTearDown. The localization group builds a chain, from the loaded Text
 * through its wrapper and two providers to ILocalizationSystem. Where a constructor needs
 * something the container can't pick by type alone, With supplies it.
 */
using Vexo.Api;

public partial class LorvaneFactory
{
    private static partial void AddLastingAppServices(IServiceFactory factory)
    {
        factory.Add<IEngineTimeWrapper, EngineTimeWrapper>().NeverTearDown();
        factory.AddFactory<ICustomLogger>(static _ => EngineDebugLogger.Inst).NeverTearDown();
        factory.Add<IVexoAppInfo, LorvaneVexoApp>().NeverTearDown();
    }

    private static partial void AddLocalizationFactories(IServiceFactory factory)
    {
        // The texts are a loaded object of the engine, so teardown has to destroy them explicitly.
        factory.AddFactory(static _ => LoadTexts()).OnTearDown(EngineObject.DestroyNow);
        factory.Add<ITextWrapper, TextWrapper>();
        factory.Add<ILocalizationProviderTextPrefab, LocalizationProviderTextPrefab>();
        factory.Add<ILocalizationProviderLiveOps, LocalizationProviderLiveOps>();
        // LocalizationSystem asks for a plain ILocalizationProvider, which two registered types
        // extend; this names the one to use.
        factory.Add<ILocalizationSystem, LocalizationSystem>().With<ILocalizationProviderLiveOps>();
    }

    private static partial void AddAppServices(IServiceFactory factory)
    {
        factory.Add<ILorvaneDialogs, LorvaneDialogs>();
        factory.Add<IBarrierService, BarrierService>();
        factory.Add<IPrivacyFlowStatus, PrivacyFlowStatus>();
        factory.Add<IBuildType, BuildType>();
        factory.Add<ILorvaneUrls, LorvaneUrls>();
        // LoginMain checks for this very class to hand over the objects to switch, so another
        // class here would skip that step.
        factory.Add<IGameService, SameLevelGameService>();
        factory.Add<IEventService, EventService>();
        // The timeout is read from the net configuration when the monitor is made, not at
        // registration.
        factory.Add<LorvaneSessionMonitor>().With(static _ => new EngineTime())
            .With(static services => services.GetRequiredService<IVexoApplicationConfigNetConfig>().SessionTimeout);
        factory.Add<IEngineSceneManager, EngineSceneManagerImpl>();
        factory.Add<IFlowTrackerService, FlowTrackerService>();
        factory.Add<VexoConfigurationSetup.IConfigurationDownloader, ZOZConfigurationDownloader>();
        factory.Add<NetConfigurationAdapter>();
        // The request factory is not registered itself, so it is put together here from four
        // services.
        factory.Add<ICurrentTimeService, CurrentTimeService>().With(static services => new CurrentTimeRequestFactory(
            services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<IFlowTrackerService>(),
            services.GetRequiredService<IVexoApplicationConfigNetConfig>(), services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
        factory.Add<IIOWrapper, IOWrapper>();
        factory.Add<IRandomUtils, RandomUtils>();
        factory.Add<IPlayerIdleTextFormatter, PlayerIdleTextFormatter>();
        factory.Add<IAccountLoginAnalytics, AccountLoginAnalytics>();
    }

    /// <summary>The first text on the screen is already in the player's language.</summary>
    private static Text LoadTexts()
    {
        var texts = Resources.Load<Text>("Text");
        texts.SetLanguageFromPlayerData();
        return texts;
    }
}
