public partial class LorvaneFactory
{
    static partial void AddIslandMapServices(IServiceFactory factory)
    {
        factory.Add<IIslandManager, IslandManagerWrapper>();
        factory.Add<ILorvaneLastGameInfo, LorvaneLastGameInfo>();
        factory.Add<GoToLatestAvailableIslandService>();
        factory.Add<ISeasonalController, SeasonalControllerWrapper>();
    }

    static partial void AddPlayerMarkerFactories(IServiceFactory factory) =>
        factory.Add<IPlayerMarkerController, PlayerMarkerController>().With(static _ => new IslandManagerWrapper());

    static partial void AddReveruvTransitionFactories(IServiceFactory factory) =>
        factory.Add<IReveruvTransitionAnalytics, ReveruvTransitionAnalytics>();

    static partial void AddBoardGameFactories(IServiceFactory factory)
    {
        factory.Add<IBoardGameSpawner, BoardGameSpawner>();
        factory.Add<IBoardGamedMainUIEntranceFlow, BoardGameMainUIEntranceFLow>();
    }
}
