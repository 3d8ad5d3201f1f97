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
        factory.AddFactory(static _ => new DesktopPlatform());
        factory.AddFactory<INativeInterface>(static services => services.GetRequiredService<DesktopPlatform>());
        factory.AddFactory<IPlatformInfo>(static services => services.GetRequiredService<DesktopPlatform>());
        factory.AddFactory<IPermanentStorage>(static _ => PermanentStorage.Default);
    }
}
