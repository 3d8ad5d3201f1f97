using Jorn.V1_1.LiveOpsFramework;

public partial class LorvaneFactory
{
    private static partial void AddLiveOpsFactories(IServiceFactory factory)
    {
        factory.Add<ILiveOpsProfiler, LiveOpsProfiler>();
        factory.Add<LiveOpsTime>();
        factory.Add<ILiveOpsConfiguration, LiveOpsConfiguration>().With(static services => services.GetRequiredService<ILorvaneUrls>().LiveOps);
        factory.Add<ILiveOpsCache, LiveOpsCacheToFile>().With(static _ => Path.Combine(Application.DataFolder, "cachelo"));
        factory.Add<LiveOpsUpdater>().With(static services => new LiveOpsObjectFinder(services.GetRequiredService<IUpdateMgrService>()));
        factory.Add<ILiveOpsSystem, LiveOpsSystem>().With(static services => new LiveOpsDownloaderIntegrated.Factory(
            services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<IUpdateMgrService>()));
    }
}
