public partial class LorvaneFactory
{
    private static partial void AddTreasureShrineFactories(IServiceFactory factory) => factory.Add<TreasureShrineNetwork>();
}
