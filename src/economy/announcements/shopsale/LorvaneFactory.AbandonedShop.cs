public partial class LorvaneFactory
{
    private static partial void AddAbandonedShopSaleFactories(IServiceFactory factory)
    {
        factory.Add<IAbandonedShopManager, AbandonedShopManager>();
        // Badge view and panel each resolve this, and have to get the same instance.
        factory.Add<IAbandonedShopSaleMokuController, AbandonedShopSaleMokuController>();
    }
}
