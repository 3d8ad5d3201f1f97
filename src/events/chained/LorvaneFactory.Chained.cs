public partial class LorvaneFactory
{
    private static partial void AddChainedEventFactories(IServiceFactory factory)
    {
        factory.AddFactory<IChainedEventsSyncService>(static _ => ChainedEventsSyncService.Inst);
        factory.Add<IChainedEventAnalytics, ChainedEventAnalytics>();
        factory.AddFactory<IChainedEventMapIndicatorController>(static services => new ChainedEventMapIndicatorController(ChainedEventsSyncService.Inst,
            services.GetRequiredService<IEventHubFeatureConfig>(), services.GetRequiredService<IQuestDisplaySnapshotManager>(), SequentialIndicator(services),
            HuntIndicator(services), WhackAWinIndicator(services), BingoIndicator(services), BingoV2Indicator(services)));
    }
}
