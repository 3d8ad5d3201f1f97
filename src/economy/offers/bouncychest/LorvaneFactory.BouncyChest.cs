public partial class LorvaneFactory
{
    private static partial void AddBouncyChestFactories(IServiceFactory factory)
    {
        factory.AddFactory<IBouncyChestSyncDataService>(static _ => BouncyChestSyncDataService.Inst);
        factory.Add<IBouncyChestAnalytics, BouncyChestAnalytics>();
        factory.Add<IBouncyChestManager, BouncyChestManager>();
        factory.Add<IBouncyChestPurchaseController, BouncyChestPurchaseController>();
    }
}
