public partial class LorvaneFactory
{
    static partial void AddLastingPlatformServices(IServiceFactory factory)
    {
        factory.AddFactory<IPlatformProvider>(static _ => new ActivityProvider()).NeverTearDown();
        factory.AddFactory(static services => new VexoApplication(services.GetRequiredService<IPlatformProvider>())).NeverTearDown();
    }

    static partial void AddPlatformServices(IServiceFactory factory)
    {
        factory.AddFactory<IPlayerPrefsService>(static _ => new PlayerPrefsService());
        factory.AddFactory<IPermanentStorage>(static _ => new PermanentStorage.Impl());
    }
}
