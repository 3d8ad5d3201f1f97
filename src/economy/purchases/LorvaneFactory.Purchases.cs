public partial class LorvaneFactory
{
    static partial void AddShopServices(IServiceFactory factory)
    {
        factory.Add<IStoreLayer, LocalStore>();
        factory.Add<PlayerPurchaseInfo, PlayerPurchaseInfo>().With(static _ => LorvaneIAPSyncNamespace.Inst);
        factory.AddFactory<IPlayerPurchaseInfo>(static services => services.GetRequiredService<PlayerPurchaseInfo>());
    }
}
