/// <summary>Messages from outside through the phone's own service, which a desktop lacks.</summary>
[GameService(Optional = true)]
public interface IFirebaseCloudMessagingService
{
    /// <summary>Asks the backend for a message to this device and answers what it said.</summary>
    Task<string> DEBUG_TestPushToThisDevice(FirebaseIntegration.Notification notification);
}
