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
        factory.AddFactory<IFlowTrackerService>(static _ => new FlowTrackerService());
    }

    static partial void AddUtilFactories(IServiceFactory factory) =>
        factory.AddFactory<ITimeUtils>(static _ => new TimeUtilsWrapper());
}
