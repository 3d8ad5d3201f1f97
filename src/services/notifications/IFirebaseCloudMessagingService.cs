/// <summary>Messages that reach this installation from outside, as long as the backend knows where it is.</summary>
public interface IFirebaseCloudMessagingService
{
    /// <summary>Whether messages can come. Who asks late hears at once what is known.</summary>
    event Action<bool> PushEnabledChange;

    event Action<FirebaseMessage> AppOpenedWithPushNotification;

    event Action<FirebaseMessage> PushReceivedWhileRunning;

    void Initialize();

    /// <summary>Asks the backend for a message to this device and answers what it said.</summary>
    Task<string> DEBUG_TestPushToThisDevice(FirebaseIntegration.Notification notification);
}
