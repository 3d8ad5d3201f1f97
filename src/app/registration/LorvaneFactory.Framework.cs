using Kivu.Utils.Threading;

public partial class LorvaneFactory
{
    static partial void AddFrameworkServices(IServiceFactory factory)
    {
        factory.AddFactory(static services => ApplicationEvents.Create(services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<IUpdateMgrService>(static services =>
            new UpdateMgr(services.GetService<IJobManagerService>(), services.GetRequiredService<IRealTimeService>()));
        factory.AddFactory<IJobManagerService>(static _ => new JobManagerService());
        factory.AddFactory<IRealTimeService>(static _ => new RealTime.RealTimeService());
        factory.AddFactory<IConfigAssetService>(static _ => new ConfigAssetService());
        factory.AddFactory<IGameEnvironment>(static _ => GameEnvironment.Inst).OnTearDown(static _ => GameEnvironment.StaticCleanup());
        factory.AddFactory<ILiveOpsAnalytics>(static services => new LiveOpsAnalytics(services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
        factory.AddFactory<ISceneHelperWrapper>(static _ => new SceneHelperWrapper());
        factory.AddFactory<IScreenOrientationGetter>(static _ => ScreenOrientationGetter.Create());
        factory.AddFactory<IScreenSafeAreaGetter>(static services =>
            new ScreenSafeAreaGetter(services.GetRequiredService<IScreenOrientationGetter>()));
        factory.AddFactory<IGenericDialogManager>(static _ => new GenericDialogWrapper());
        factory.AddFactory<IJukeboxWrapper>(static _ => new JukeboxWrapper());
        factory.AddFactory<IHardwareEventUtils>(static services => new HardwareEventsUtils(services.GetRequiredService<VexoApplication>()));
    }

    static partial void AddUtilFactories(IServiceFactory factory)
    {
        factory.AddFactory<ITimeUtils>(static _ => new TimeUtilsWrapper());
        factory.AddFactory<ITimerTextUtils>(static services => new TimerTextUtils(services.GetRequiredService<ITimeUtils>(),
            services.GetRequiredService<ICurrentTimeService>(), services.GetRequiredService<IQuestDisplaySnapshotManager>(),
            services.GetRequiredService<IMultiplierEventConfig>(), services.GetRequiredService<IZuvsTreasure>(),
            services.GetRequiredService<IStarRewardsSpecialEventConfig>(), DozodUVezEventSyncService.Inst,
            services.GetRequiredService<IEndOfWorldLeaderboardManager>(), BingoSyncDataService.Inst, PowerStreakEventSyncService.Inst));
    }

    static partial void AddInstrumentationFactories(IServiceFactory factory)
    {
        factory.AddFactory<IInstrumentationCrashlytics>(static services => new InstrumentationCrashlytics(services.GetService<ICrashlyticsService>()));
        factory.AddFactory<IInstrumentationAnalytics>(static _ => new InstrumentationAnalytics());
        factory.AddFactory<IMemoryUtils>(static _ => new MemoryUtils());
        factory.AddFactory<IMemoryService>(static services => new MemoryService(services.GetRequiredService<IMemoryUtils>()));
        factory.AddFactory<IInstrumentationServiceFPS>(static services => new InstrumentationServiceFPS(services.GetRequiredService<IUpdateMgrService>(),
            services.GetRequiredService<IInstrumentationAnalytics>(), services.GetRequiredService<IEngineTimeWrapper>()));
        factory.AddFactory<IInstrumentationService>(static services => new InstrumentationService(services.GetRequiredService<ILorvaneApp>(),
            services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<IMemoryService>(),
            services.GetRequiredService<IInstrumentationAnalytics>(), services.GetRequiredService<IInstrumentationCrashlytics>(),
            services.GetRequiredService<IInstrumentationServiceFPS>(), services.GetRequiredService<LorvaneSessionMonitor>()));
    }
}
