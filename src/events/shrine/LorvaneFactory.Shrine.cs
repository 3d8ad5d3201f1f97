public partial class LorvaneFactory
{
    static partial void AddTreasureShrineFactories(IServiceFactory factory) => factory.Add<TreasureShrineNetwork>();
}
