using Brontal.Notifications;
using LorvaneGame.Network;

/// <summary>Tells the backend where this device can be reached, and the analytics what comes from there.</summary>
public sealed class RemoteNotificationManager(IPushNotificationUIAnalyticHelper analytics, IIntegratedNetwork network, IPlayerData playerData) : IDisposable
{
    private NotificationApi? api;
    private string? token;

    /// <summary>Once per run; what has come before is heard now.</summary>
    public void Initialize()
    {
        if (api != null || NotificationPackage.NotificationApi is not { } messages)
            return;
        api = messages;
        api.OnNotificationReceived += HandleReceived;
        api.OnNotificationOpen += HandleOpened;
        api.OnPushTokenReceived += Register;
        api.SetReadyForNotificationCallbacks();
        if (api.PushToken is { } known)
            Register(known);
    }

    public void Dispose()
    {
        if (api == null)
            return;
        api.OnNotificationReceived -= HandleReceived;
        api.OnNotificationOpen -= HandleOpened;
        api.OnPushTokenReceived -= Register;
        playerData.NotifyOnUserId -= Send;
    }

    private static string Text(IReadOnlyDictionary<string, object?> message, string key) => message.GetValueOrDefault(key) as string ?? "";

    private void HandleReceived(IReadOnlyDictionary<string, object?> message) => analytics.SendPushNotificationReceivedWhileRunning(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"));

    private void HandleOpened(IReadOnlyDictionary<string, object?> message) => analytics.SendPushNotificationOpened(
        Text(message, "body"), Text(message, "notificationType"), Text(message, "message_id"), Text(message, "fromTuid"), Text(message, "toTuid"));

    /// <summary>Waits until the player is known, and tells each one.</summary>
    private void Register(string told)
    {
        if (token == told)
            return;
        token = told;
        playerData.NotifyOnUserId -= Send;
        playerData.NotifyOnUserId += Send;
    }

    private void Send(string userId)
    {
        var syntheticId = Services.Of<IVexoConfiguration>().GetConfigurationString("syntheticId", "unknown");
        network.Api<lorvane.firebase.token>().Post(userId, syntheticId, token!).Call(reply => analytics.SendPushNotificationEnabled(reply.Success));
    }
}
