public partial class LorvaneFactory
{
    private static partial void AddBingoEventFactories(IServiceFactory factory)
    {
        factory.Add<IBingoLevelSelectorService, BingoLevelSelectorService>();
        factory.AddFactory<IBingoSyncDataService>(static _ => BingoSyncDataService.Inst);
        factory.AddFactory<IBingoV2SyncDataService>(static _ => BingoV2SyncDataService.Inst);
        factory.Add<IBingoEventManager, BingoEventManager>();
        factory.Add<IBingoV2EventManager, BingoV2EventManager>();
        factory.Add<IBingoProgressionController, BingoProgressionController>();
        factory.Add<IBingoV2ProgressionController, BingoV2ProgressionController>();
        factory.Add<IBingoEventAnalytics, BingoEventAnalytics>();
        factory.Add<IBingoV2EventAnalytics, BingoV2EventAnalytics>();
    }
}
