public partial class LorvaneFactory
{
    static partial void AddNotificationServices(IServiceFactory factory)
    {
        factory.Add<ILNManager, LNManager>();
        factory.Add<IFirebaseCloudMessagingService, FirebaseCloudMessagingService>();
        factory.Add<RemoteNotificationManager>();
        factory.Add<ILorvaneNotificationService, LorvaneNotificationService>();
        factory.AddFactory<ILorvaneNotificationOptInManager>(static _ => (LorvaneNotificationService)Services.Of<ILorvaneNotificationService>());
    }
}
