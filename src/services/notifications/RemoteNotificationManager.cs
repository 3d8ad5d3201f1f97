/*
 * Passes push messages from two sources, the Firebase service and the notification package, on to
 * the analytics events. Initialize hangs one set of handlers on each source and Dispose takes them
 * off again; the overloads of HandleReceived and HandleOpened read the fields that belong to their
 * kind of message. LorvaneNotificationService calls Initialize once the player's permission, or a
 * forced opt-in, lets it.
 */
using Brontal.Notifications;
using LorvaneEvents;
using Payload = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

/// <summary>Tells the analytics of all messages from outside, and on which of the two ways they came.</summary>
public sealed class RemoteNotificationManager(IFirebaseCloudMessagingService fcm) : IDisposable
{
    /// <summary>
    /// Null until Initialize has run, and also afterwards if the package offers no API; Dispose
    /// then has only the Firebase handlers to remove.
    /// </summary>
    private NotificationApi? api;
    private bool isInitialized;

    private static EventDefinitions.UIEventSet.PushNotificationEventSet Events => Trials.Events.UI.PushNotification;

    /// <summary>Once per run; what has come before is heard now.</summary>
    public void Initialize()
    {
        // A second pass would subscribe the handlers again, and each message would be counted
        // twice.
        if (isInitialized)
            return;
        isInitialized = true;
        // The handlers go on before fcm.Initialize, so that whatever it raises during that call is
        // already heard.
        fcm.AppOpenedWithPushNotification += HandleOpened;
        fcm.PushReceivedWhileRunning += HandleReceived;
        fcm.PushEnabledChange += HandleEnabled;
        fcm.Initialize();
        api = NotificationPackage.NotificationApi;
        if (api == null)
            return;
        api.OnNotificationReceived += HandleReceived;
        api.OnNotificationOpen += HandleOpened;
        api.OnPushNotificationStatusChanged += HandleEnabled;
        // Stays behind the three subscriptions, so that callbacks set off by this call find their
        // handlers in place.
        api.SetReadyForNotificationCallbacks();
    }

    public void Dispose()
    {
        fcm.AppOpenedWithPushNotification -= HandleOpened;
        fcm.PushReceivedWhileRunning -= HandleReceived;
        fcm.PushEnabledChange -= HandleEnabled;
        if (api == null)
            return;
        api.OnNotificationReceived -= HandleReceived;
        api.OnNotificationOpen -= HandleOpened;
        api.OnPushNotificationStatusChanged -= HandleEnabled;
    }

    /// <summary>
    /// A missing key, a null and a value that isn't a string all give "", so a number under
    /// "toTuid" is sent as empty text.
    /// </summary>
    private static string Text(Payload message, string key) => message.GetValueOrDefault(key) as string ?? "";

    private static void HandleEnabled(bool isEnabled) => Events.PushNotificationEnabledStatusChanged.Send(isEnabled);

    private static void HandleReceived(Payload message) => Events.PushNotificationReceivedUIEvent.Send(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"), "Mirandel");

    private static void HandleOpened(Payload message) => Events.PushNotificationOpenedUIEvent.Send(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"), "Mirandel");

    /// <summary>
    /// Firebase messages carry their id under "transactionGuid", where the package's messages have
    /// "message_id".
    /// </summary>
    private static void HandleReceived(FirebaseMessage message) => Events.PushNotificationReceivedUIEvent.Send(
        message.Body ?? "", message["notificationType"], message["transactionGuid"], message["fromTuid"], message["toTuid"], "Firebase");

    /// <summary>Nobody has heard yet that it came.</summary>
    private static void HandleOpened(FirebaseMessage message)
    {
        // One opened Firebase message therefore sends two events, received and then opened, while
        // the package's overload sends only the second.
        HandleReceived(message);
        Events.PushNotificationOpenedUIEvent.Send(
            message.Body ?? "", message["notificationType"], message["transactionGuid"], message["fromTuid"], message["toTuid"], "Firebase");
    }
}
