public partial class LorvaneFactory
{
    /// <summary>
    /// Both registrations use a lambda for the web request factory, because it is read off the
    /// integrated network, which is itself looked up among the services.
    /// </summary>
    private static partial void AddSideloadingServices(IServiceFactory factory)
    {
        factory.Add<ISideloadingService, LorvaneSideloadingService>()
            .With(static services => services.GetRequiredService<IIntegratedNetwork>().WebRequestFactory);
        factory.Add<ISideLoadingManager, SideLoadingManager>()
            .With(static services => services.GetRequiredService<IIntegratedNetwork>().WebRequestFactory);
    }
}
