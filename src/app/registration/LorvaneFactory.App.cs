public partial class LorvaneFactory
{
    static partial void AddLastingAppServices(IServiceFactory factory)
    {
        factory.AddFactory<IEngineTimeWrapper>(static _ => new EngineTimeWrapper()).NeverTearDown();
        factory.AddFactory<ICustomLogger>(static _ => EngineDebugLogger.Inst).NeverTearDown();
    }
}
