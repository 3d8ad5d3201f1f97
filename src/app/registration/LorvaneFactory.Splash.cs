public partial class LorvaneFactory
{
    /// <summary>
    /// The explicit access modifier makes this body compulsory, so the method must stay, with the
    /// same signature as its declaration, even if its registrations go.
    /// </summary>
    private static partial void AddSplashScreenFactories(IServiceFactory factory)
    {
        factory.Add<ISplashScreenConfigValidator, SplashScreenConfigValidator>();
        factory.Add<ISplashScreenAnalytics, SplashScreenAnalytics>();
        factory.Add<ISplashScreenConfigAccess, SplashScreenConfigAccess>();
        factory.Add<ISplashScreenConfigDb, SplashScreenConfigDbWrapper>();
        factory.Add<ISplashScreenConfigController, SplashScreenConfigController>();
    }
}
