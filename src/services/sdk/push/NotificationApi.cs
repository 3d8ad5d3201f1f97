using Brontal.Analytics;
using Halcyra.Utils.Json;

namespace Brontal.Notifications;

/// <summary>
/// Messages from outside, as the device brings them. They wait until the game is ready; of those that the player opened, the last one does.
/// </summary>
public sealed class NotificationApi(IMirandelPlayerPrefs prefs, IAnalyticsEventApi events)
{
    private readonly StoredText token = new(prefs, "Brontal.Analytics.PushToken");
    private readonly List<IReadOnlyDictionary<string, object?>> received = [];
    private IReadOnlyDictionary<string, object?>? opened;
    private string reported = "";
    private bool isReady;
    private bool? isApproved;

    public event Action<string>? OnPushTokenReceived;

    public event Action<bool>? OnPushNotificationStatusChanged;

    public event Action<IReadOnlyDictionary<string, object?>>? OnNotificationReceived;

    /// <summary>The player has clicked it.</summary>
    public event Action<IReadOnlyDictionary<string, object?>>? OnNotificationOpen;

    /// <summary>By which others can reach this device; none until the device has told it once.</summary>
    public string? PushToken => token.Value;

    public void TryToApproveNotifications() => NativeCalls.Call("com.brontal.notification.engine.NotificationEngineProxy", "tryToApproveNotifications");

    public void SetReadyForNotificationCallbacks()
    {
        isReady = true;
        if (opened != null)
            OnNotificationOpen?.Invoke(opened);
        foreach (var message in received)
            OnNotificationReceived?.Invoke(message);
        received.Clear();
        opened = null;
    }

    /// <summary>The device's side calls this and all that follow.</summary>
    public void HandleNativePushToken(string told)
    {
        // The device tells it whenever it likes.
        if (string.IsNullOrEmpty(told) || told == reported)
            return;
        reported = told;
        token.Value = told;
        events.TrackSystemEvent("sys.push_token_received", told);
        OnPushTokenReceived?.Invoke(told);
    }

    public void HandleNativeNotificationStatus(bool approved)
    {
        if (isApproved == approved)
            return;
        isApproved = approved;
        events.TrackDeviceProperty("sys.push_enabled", approved);
        OnPushNotificationStatusChanged?.Invoke(approved);
    }

    public void HandleNativeRemoteNotificationReceived(string json)
    {
        if (Read(json) is not { } message)
            return;
        if (isReady)
            OnNotificationReceived?.Invoke(message);
        else
            received.Add(message);
        Track("sys.push_message_received", message);
    }

    public void HandleNativeRemoteNotificationOpen(string json)
    {
        if (Read(json) is not { } message)
            return;
        if (isReady)
            OnNotificationOpen?.Invoke(message);
        else
            opened = message;
        Track("sys.push_message_clicked", message);
    }

    private static IReadOnlyDictionary<string, object?>? Read(string json) =>
        JsonText.TryParse(json, out var message) ? message as IReadOnlyDictionary<string, object?> : null;

    private void Track(string name, IReadOnlyDictionary<string, object?> message)
    {
        if (Text("notification_type") == "remote" && Text("message_id") is { } id)
            events.TrackSystemEvent(name, id, Text("campaign_id"), Text("execution_id"), Text("subcampaign_id"),
                message.TryGetValue("metadata", out var metadata) ? JsonText.Write(metadata) : null);

        string? Text(string key) => message.GetValueOrDefault(key)?.ToString();
    }
}
