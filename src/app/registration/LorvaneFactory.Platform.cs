public partial class LorvaneFactory
{
    static partial void AddLastingPlatformServices(IServiceFactory factory)
    {
        factory.AddFactory<IPlatformProvider>(static _ => new DesktopPlatform()).NeverTearDown();
        factory.AddFactory<INativeInterface>(static services => services.GetRequiredService<IPlatformProvider>()).NeverTearDown();
        factory.AddFactory(static services => new VexoApplication(services.GetRequiredService<IPlatformProvider>())).NeverTearDown();
    }

    static partial void AddPlatformServices(IServiceFactory factory)
    {
        factory.AddFactory<IPlayerPrefsService>(static _ => new PlayerPrefsService());
        factory.AddFactory(static services => services.GetRequiredService<IPlatformProvider>().PlatformInfo);
        factory.AddFactory<IPermanentStorage>(static _ => PermanentStorage.Default);
    }
}
