/*
 * Registers what ties the program to the platform it runs on. The lasting group, marked
 * NeverTearDown, starts from the one IPlatformProvider, which also serves as the native interface
 * and goes into the VexoApplication. The second group holds preferences, proxy settings and
 * storage, without that mark.
 */
using Vexo.Api;

public partial class LorvaneFactory
{
    private static partial void AddLastingPlatformServices(IServiceFactory factory)
    {
        factory.Add<IPlatformProvider, DesktopPlatform>().NeverTearDown();
        // Passes on the registered provider, so no second platform object is made for this
        // interface.
        factory.AddFactory<INativeInterface>(static services => services.GetRequiredService<IPlatformProvider>()).NeverTearDown();
        factory.AddFactory(static services =>
        {
            var application = new VexoApplication(services.GetRequiredService<IPlatformProvider>());
            // Part of making the application, so the launch is reported when the service is built,
            // with the version from IVexoAppInfo.
            application.ReportLaunch(services.GetRequiredService<IVexoAppInfo>().AppVersion);
            return application;
        }).NeverTearDown();
        factory.AddFactory<ITimerEventService>(static _ => new TimerEventService("default")).NeverTearDown();
        factory.Add<IDispatchService, DispatchService>().NeverTearDown();
        factory.Add<ICoroutineService, CoroutineService>().NeverTearDown();
        factory.Add<ISceneManager, Vexo.Api.SceneManager>().NeverTearDown();
        factory.Add<IMessageService, DialogMessageService>().NeverTearDown();
        factory.Add<IHubLevelDescriptorService, LorvaneHubLevelDescriptorService>().NeverTearDown();
    }

    private static partial void AddPlatformServices(IServiceFactory factory)
    {
        factory.Add<IPlayerPrefsService, PlayerPrefsService>();
        factory.Add<IOwnPrefsService, OwnPrefsService>();
        factory.Add<ISystemProxySettingsProvider, SystemProxySettingsProvider>();
        // Taken from the provider, so the information matches the platform in use.
        factory.AddFactory(static services => services.GetRequiredService<IPlatformProvider>().PlatformInfo);
        factory.AddFactory<IPermanentStorage>(static _ => PermanentStorage.Default);
    }
}
