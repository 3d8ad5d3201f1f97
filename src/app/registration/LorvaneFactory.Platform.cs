public partial class LorvaneFactory
{
    static partial void AddLastingPlatformServices(IServiceFactory factory)
    {
        factory.Add<IPlatformProvider, DesktopPlatform>().NeverTearDown();
        factory.AddFactory<INativeInterface>(static services => services.GetRequiredService<IPlatformProvider>()).NeverTearDown();
        factory.Add<VexoApplication>().NeverTearDown();
    }

    static partial void AddPlatformServices(IServiceFactory factory)
    {
        factory.Add<IPlayerPrefsService, PlayerPrefsService>();
        factory.AddFactory(static services => services.GetRequiredService<IPlatformProvider>().PlatformInfo);
        factory.AddFactory<IPermanentStorage>(static _ => PermanentStorage.Default);
    }
}
