using Jorn.V1_1.LiveOpsFramework;

public partial class LorvaneFactory
{
    static partial void AddLiveOpsFactories(IServiceFactory factory)
    {
        factory.AddFactory<ILiveOpsProfiler>(static _ => new LiveOpsProfiler());
        factory.AddFactory(static _ => new LiveOpsTime());
        factory.AddFactory<ILiveOpsConfiguration>(static services => new LiveOpsConfiguration(services.GetRequiredService<IGameEnvironment>(),
            services.GetRequiredService<ILorvaneUrls>().LiveOps, services.GetRequiredService<IVexoAppInfo>()));
        factory.AddFactory<ILiveOpsCache>(static services => new LiveOpsCacheToFile(services.GetRequiredService<ILiveOpsConfiguration>(),
            services.GetRequiredService<IPlayerPrefsService>(), services.GetRequiredService<ICustomLogger>(),
            services.GetRequiredService<IUpdateMgrService>(), Path.Combine(Application.DataFolder, "cachelo")));
        factory.AddFactory(static services => new LiveOpsUpdater(services.GetRequiredService<LiveOpsTime>(),
            services.GetRequiredService<ILiveOpsProfiler>(), services.GetRequiredService<ILiveOpsConfiguration>(),
            services.GetRequiredService<IGameEnvironment>(), services.GetRequiredService<ILiveOpsAnalytics>(),
            services.GetRequiredService<ICurrentTimeService>(), new LiveOpsObjectFinder(services.GetRequiredService<IUpdateMgrService>())));
        factory.AddFactory<ILiveOpsSystem>(static services => new LiveOpsSystem(services.GetRequiredService<ILiveOpsProfiler>(),
            services.GetRequiredService<ILiveOpsConfiguration>(), services.GetRequiredService<ILiveOpsCache>(),
            services.GetRequiredService<LiveOpsUpdater>(), services.GetRequiredService<IApplicationEvents>(),
            services.GetRequiredService<ILiveOpsAnalytics>(),
            new LiveOpsDownloaderIntegrated.Factory(services.GetRequiredService<IIntegratedNetwork>(), services.GetRequiredService<IUpdateMgrService>()),
            services.GetRequiredService<IUpdateMgrService>()));
    }
}
