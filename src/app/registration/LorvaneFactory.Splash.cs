public partial class LorvaneFactory
{
    static partial void AddSplashScreenFactories(IServiceFactory factory)
    {
        factory.AddFactory<ISplashScreenConfigValidator>(static services => new SplashScreenConfigValidator(services.GetRequiredService<ICustomLogger>()));
        factory.AddFactory<ISplashScreenAnalytics>(static services =>
            new SplashScreenAnalytics(services.GetRequiredService<ILorvaneAnalyticsV2Service>()));
        factory.AddFactory<ISplashScreenConfigAccess>(static services => new SplashScreenConfigAccess(services.GetRequiredService<ICustomLogger>(),
            services.GetRequiredService<ITimeUtils>(), services.GetRequiredService<ISplashScreenConfigValidator>(),
            services.GetRequiredService<ILorvaneApp>()));
        factory.AddFactory<ISplashScreenConfigDb>(static services =>
            new SplashScreenConfigDbWrapper(services.GetRequiredService<ISplashScreenConfigAccess>()));
        factory.AddFactory<ISplashScreenConfigController>(static services => new SplashScreenConfigController(
            services.GetRequiredService<ISplashScreenConfigDb>(), services.GetRequiredService<IPlayerPrefsService>(),
            services.GetRequiredService<ICustomLogger>()));
    }
}
