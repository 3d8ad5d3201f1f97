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
        factory.AddFactory<ISceneHelperWrapper>(static _ => new SceneHelperWrapper());
        factory.AddFactory<IScreenOrientationGetter>(static _ => ScreenOrientationGetter.Create()).OnTearDown(DisposeIfDisposable);
        factory.AddFactory<IScreenSafeAreaGetter>(static services =>
            new ScreenSafeAreaGetter(services.GetRequiredService<IScreenOrientationGetter>()));
        factory.AddFactory<IGenericDialogManager>(static _ => new GenericDialogWrapper());
        factory.AddFactory<IJukeboxWrapper>(static _ => new JukeboxWrapper());
        factory.AddFactory<IHardwareEventUtils>(static services => new HardwareEventsUtils(services.GetRequiredService<VexoApplication>()));
    }

    static partial void AddUtilFactories(IServiceFactory factory) =>
        factory.AddFactory<ITimeUtils>(static _ => new TimeUtilsWrapper());
}
