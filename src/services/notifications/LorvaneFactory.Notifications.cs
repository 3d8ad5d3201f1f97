public partial class LorvaneFactory
{
    /// <summary>
    /// LorvaneNotificationService asks for RemoteNotificationManager by its class and not through
    /// an interface, so it has to be registered under its own type here.
    /// </summary>
    private static partial void AddNotificationServices(IServiceFactory factory)
    {
        factory.Add<ILNManager, LNManager>();
        factory.Add<IFirebaseCloudMessagingService, FirebaseCloudMessagingService>();
        factory.Add<RemoteNotificationManager>();
        factory.Add<ILorvaneNotificationOptInManager, LorvaneNotificationOptInManager>();
        factory.Add<ILorvaneNotificationService, LorvaneNotificationService>();
    }
}
