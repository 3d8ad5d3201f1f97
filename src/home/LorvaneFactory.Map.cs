public partial class LorvaneFactory
{
    static partial void AddIslandMapServices(IServiceFactory factory)
    {
        factory.AddFactory<IIslandManager>(static _ => new IslandManagerWrapper());
        factory.AddFactory<ILorvaneLastGameInfo>(static _ => new LorvaneLastGameInfo());
        factory.AddFactory(static services => new GoToLatestAvailableIslandService(
            services.GetRequiredService<IHardwareEventUtils>(), services.GetRequiredService<IEndOfWorldManager>()));
    }

    static partial void AddPlayerMarkerFactories(IServiceFactory factory) => factory.AddFactory<IPlayerMarkerController>(static services =>
        new PlayerMarkerController(services.GetRequiredService<IZuvsTreasure>(), new IslandManagerWrapper(),
            services.GetRequiredService<IUpdateMgrService>(), services.GetRequiredService<ICustomLogger>()));

    static partial void AddReveruvTransitionFactories(IServiceFactory factory) =>
        factory.AddFactory<IReveruvTransitionAnalytics>(static _ => new ReveruvTransitionAnalytics());
}
