/*
 * Registers the services that the rest of the program builds on: update loop, jobs, time, screen,
 * dialogs, sound, utilities and instrumentation. Most entries only pair an interface with its
 * class, while lambdas cover objects that come from a static member or a Create method. None is
 * marked NeverTearDown here.
 */
using Kivu.Utils.Threading;

public partial class LorvaneFactory
{
    private static partial void AddFrameworkServices(IServiceFactory factory)
    {
        // Needs the logger, which is registered among the lasting application services.
        factory.AddFactory(static services => ApplicationEvents.Create(services.GetRequiredService<ICustomLogger>()));
        factory.Add<IUpdateMgrService, UpdateMgr>();
        factory.Add<IJobManagerService, JobManagerService>();
        factory.Add<IRealTimeService, RealTime.RealTimeService>();
        factory.Add<IConfigAssetService, ConfigAssetService>();
        // The instance is held by a static member of GameEnvironment, so teardown calls its static
        // cleanup as well.
        factory.AddFactory<IGameEnvironment>(static _ => GameEnvironment.Inst).OnTearDown(static _ => GameEnvironment.StaticCleanup());
        factory.Add<ILiveOpsAnalytics, LiveOpsAnalytics>();
        factory.Add<ISceneHelperWrapper, SceneHelperWrapper>();
        factory.AddFactory<IScreenOrientationGetter>(static _ => ScreenOrientationGetter.Create());
        factory.Add<IScreenSafeAreaGetter, ScreenSafeAreaGetter>();
        factory.Add<IGenericDialogManager, GenericDialogWrapper>();
        factory.Add<IJukeboxWrapper, JukeboxWrapper>();
        factory.Add<IHardwareEventUtils, HardwareEventsUtils>();
    }

    private static partial void AddUtilFactories(IServiceFactory factory)
    {
        factory.Add<ITimeUtils, TimeUtilsWrapper>();
        // The three event services come from their own static Inst. The lambdas put off reading it
        // until the formatter is made, so registration alone does not touch them.
        factory.Add<ITimerTextUtils, TimerTextUtils>().With(static _ => DozodUVezEventSyncService.Inst)
            .With(static _ => BingoSyncDataService.Inst).With(static _ => PowerStreakEventSyncService.Inst);
    }

    private static partial void AddInstrumentationFactories(IServiceFactory factory)
    {
        factory.Add<IInstrumentationCrashlytics, InstrumentationCrashlytics>();
        factory.Add<IInstrumentationAnalytics, InstrumentationAnalytics>();
        factory.Add<IMemoryUtils, MemoryUtils>();
        factory.Add<IMemoryService, MemoryService>();
        factory.Add<IInstrumentationServiceFPS, InstrumentationServiceFPS>();
        factory.Add<IInstrumentationService, InstrumentationService>();
    }

    /// <summary>
    /// Registered under its own class, so users must ask for the class itself.
    /// </summary>
    private static partial void AddPlaytestFeaturePrereqsFactories(IServiceFactory factory) => factory.Add<PlaytestFeaturePrereqsCfgWrapper>();
}
