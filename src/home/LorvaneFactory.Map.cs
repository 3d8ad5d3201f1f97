public partial class LorvaneFactory
{
    private static partial void AddIslandMapServices(IServiceFactory factory)
    {
        factory.Add<IIslandManager, IslandManagerWrapper>();
        factory.Add<ILorvaneLastGameInfo, LorvaneLastGameInfo>();
        factory.Add<GoToLatestAvailableIslandService>();
        factory.Add<ISeasonalController, SeasonalControllerWrapper>();
    }

    /// <summary>
    /// The marker controller gets its own wrapper from this lambda, so a change to the
    /// IIslandManager registration doesn't reach it.
    /// </summary>
    private static partial void AddPlayerMarkerFactories(IServiceFactory factory) =>
        factory.Add<IPlayerMarkerController, PlayerMarkerController>().With(static _ => new IslandManagerWrapper());

    private static partial void AddReveruvTransitionFactories(IServiceFactory factory) =>
        factory.Add<IReveruvTransitionAnalytics, ReveruvTransitionAnalytics>();

    private static partial void AddBoardGameFactories(IServiceFactory factory)
    {
        factory.Add<IBoardGameSpawner, BoardGameSpawner>();
        // The flow marks a journey in progress in an instance field, so a second tap is turned
        // away only if both taps resolve the same object.
        factory.Add<IBoardGamedMainUIEntranceFlow, BoardGameMainUIEntranceFLow>();
    }
}
