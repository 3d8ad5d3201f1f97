public partial class LorvaneFactory
{
    private static partial void AddRankedEventFactories(IServiceFactory factory)
    {
        factory.Add<IRankedRewardManager, RankedRewardManager>();
        factory.Add<RankedEventPostScore, RankedEventPostScore>();
        factory.Add<IRankedEventGetRank, RankedEventGetRank>();
        factory.AddFactory(static services => new RankedEventRankingsModel(services.GetRequiredService<IIntegratedNetwork>(), new LorvaneLoggerWrapper()));
    }
}
