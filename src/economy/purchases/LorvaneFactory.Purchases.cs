public partial class LorvaneFactory
{
    private static partial void AddShopServices(IServiceFactory factory)
    {
        factory.Add<IStoreLayer, LocalStore>();
        factory.Add<PlayerPurchaseInfo, PlayerPurchaseInfo>().With(static _ => LorvaneIAPSyncNamespace.Inst);
        factory.AddFactory<IPlayerPurchaseInfo>(static services => services.GetRequiredService<PlayerPurchaseInfo>());
    }

    private static partial void AddShopV3Factories(IServiceFactory factory)
    {
        factory.Add<IShopV3Manager, ShopV3Manager>();
        factory.Add<IShopV3ConfigDB, ShopV3ConfigDbWrapper>();
        factory.Add<IShopV3ConfigDBWrapper, ShopV3ConfigDBWrapper>().With(static _ => ShopV3ConfigDB.Inst);
        factory.Add<ShopV3SectionController, ShopV3SectionController>();
        factory.Add<ShopInGameController, ShopInGameController>().With(static _ => ShopV3ConfigDB.Inst);
        factory.Add<IShopBehaviorController, ShopBehaviorController>();
        factory.Add<IShopV3FreeOfferService, ShopV3FreeOfferService>().With(static _ => ShopV3FreeOfferSyncData.Inst);
    }

    private static partial void AddUserSegmentsFactories(IServiceFactory factory)
    {
        factory.Add<ISegmentDB, SegementDbWrapper>();
        factory.AddFactory(static services => new UserSegmentService(
            static () => Lorvane.Inst.OrNull(), LorvaneIAPSyncNamespace.Inst, services.GetRequiredService<ICurrentTimeService>()));
    }
}
