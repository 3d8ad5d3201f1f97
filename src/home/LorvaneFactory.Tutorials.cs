public partial class LorvaneFactory
{
    static partial void AddLorvaneFtueFactories(IServiceFactory factory)
    {
        factory.AddFactory(static _ => new LorvaneFtueController());
        factory.AddFactory<ILorvaneFtueController>(static services => services.GetRequiredService<LorvaneFtueController>());
    }
}
