using Brontal.Notifications;
using Payload = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

/// <summary>Tells the analytics of all messages from outside, on whichever of the two ways they come.</summary>
public sealed class RemoteNotificationManager(IPushNotificationUIAnalyticHelper analytics, IFirebaseCloudMessagingService fcm) : IDisposable
{
    private NotificationApi? api;
    private bool isInitialized;

    /// <summary>Once per run; what has come before is heard now.</summary>
    public void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        fcm.AppOpenedWithPushNotification += HandleOpened;
        fcm.PushReceivedWhileRunning += HandleReceived;
        fcm.PushEnabledChange += analytics.SendPushNotificationEnabled;
        fcm.Initialize();
        api = NotificationPackage.NotificationApi;
        if (api == null)
            return;
        api.OnNotificationReceived += HandleReceived;
        api.OnNotificationOpen += HandleOpened;
        api.OnPushNotificationStatusChanged += analytics.SendPushNotificationEnabled;
        api.SetReadyForNotificationCallbacks();
    }

    public void Dispose()
    {
        fcm.AppOpenedWithPushNotification -= HandleOpened;
        fcm.PushReceivedWhileRunning -= HandleReceived;
        fcm.PushEnabledChange -= analytics.SendPushNotificationEnabled;
        if (api == null)
            return;
        api.OnNotificationReceived -= HandleReceived;
        api.OnNotificationOpen -= HandleOpened;
        api.OnPushNotificationStatusChanged -= analytics.SendPushNotificationEnabled;
    }

    private static string Text(Payload message, string key) => message.GetValueOrDefault(key) as string ?? "";

    private void HandleReceived(Payload message) => analytics.SendPushNotificationReceivedWhileRunning(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"));

    private void HandleOpened(Payload message) => analytics.SendPushNotificationOpened(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"));

    private void HandleReceived(FirebaseMessage message) => analytics.SendPushNotificationReceivedWhileRunning(
        message.Body ?? "", message["notificationType"], message["transactionGuid"], message["fromTuid"], message["toTuid"]);

    /// <summary>Nobody has heard yet that it came.</summary>
    private void HandleOpened(FirebaseMessage message)
    {
        HandleReceived(message);
        analytics.SendPushNotificationOpened(
            message.Body ?? "", message["notificationType"], message["transactionGuid"], message["fromTuid"], message["toTuid"]);
    }
}
