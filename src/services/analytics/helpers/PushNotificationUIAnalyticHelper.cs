/// <summary>
/// Reports push notification happenings as legacy UI events through
/// UIAnalyticHelper.SendLegacyUIEvent. The setting has an action name of its own, while received
/// and opened messages share one and differ in their second value.
/// </summary>
public interface IPushNotificationUIAnalyticHelper
{
    void SendPushNotificationEnabled(bool enabled);

    void SendPushNotificationReceivedWhileRunning(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid,
        string receiverGuid);

    void SendPushNotificationOpened(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid, string receiverGuid);
}

/// <summary>Tells what became of messages from outside.</summary>
public sealed class PushNotificationUIAnalyticHelper : IPushNotificationUIAnalyticHelper
{
    /// <summary>
    /// Shared by both message events, so a change here renames the two together.
    /// </summary>
    private const string Action = "push_notification";

    public void SendPushNotificationEnabled(bool enabled) =>
        UIAnalyticHelper.SendLegacyUIEvent("push_notification_enabled", enabled ? "yes" : "no");

    /// <summary>
    /// The message, its type and the transaction guid fill value_varchar3 to value_varchar5. The
    /// two user ids are passed by name because the integer parameters stand in between.
    /// SendPushNotificationOpened keeps the same layout, so the two can be compared.
    /// </summary>
    public void SendPushNotificationReceivedWhileRunning(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid,
        string receiverGuid) => UIAnalyticHelper.SendLegacyUIEvent(Action, "received_while_running", pushMessage, pushMessageType, transactionGuid,
        attr36: fromTuid, attr37: receiverGuid);

    public void SendPushNotificationOpened(string pushMessage, string pushMessageType, string transactionGuid, string fromTuid,
        string receiverGuid) => UIAnalyticHelper.SendLegacyUIEvent(Action, "opened", pushMessage, pushMessageType, transactionGuid, attr36: fromTuid,
        attr37: receiverGuid);
}
