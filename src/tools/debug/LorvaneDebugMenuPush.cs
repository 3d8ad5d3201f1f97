#if DEBUG
/// <summary>Tries out reminders and messages from outside.</summary>
public sealed class LorvaneDebugMenuPush : AbstractChildDebugMenu
{
    private const string MESSAGE_PREFIX_BUILDTYPE = "Push can only be tested with a Developer Signed build\nOr an AdHoc Release build.";
    private const int Delay = 5;

    private static readonly FirebaseIntegration.Notification[] Kinds = Enum.GetValues<FirebaseIntegration.Notification>();

    private bool _sendInProgress;
    private string? _lastResponse;

    public override void DrawGUI()
    {
        DrawAppRequest();
        DrawLocalPush();
        DrawFirebasePush();
    }

    private static void DrawAppRequest()
    {
        if (DebugGui.Button("Request Authorization"))
            Locator.Inst.GetRequiredService<ILorvaneNotificationService>().TryInitialize(true);
    }

    private static void DrawLocalPush()
    {
        DebugGui.Label($"Local Push (trigger in {Delay}s)");
        foreach (var notification in LocalNotificationManager.Inst.OrNull()?.GetComponents<LNotification>() ?? [])
            if (DebugGui.Button($"{notification.notificationType}"))
                SendSoon(notification);
    }

    private static void SendSoon(LNotification notification)
    {
        var (unit, delay) = (notification.delayTypeTime, notification.delay);
        try
        {
            (notification.delayTypeTime, notification.delay) = (EnumTimeType.Seconds, Delay);
            notification.Send();
        }
        finally
        {
            (notification.delayTypeTime, notification.delay) = (unit, delay);
        }
    }

    private void DrawFirebasePush()
    {
        DebugGui.Label("Firebase Push");
        DebugGui.Box($"{MESSAGE_PREFIX_BUILDTYPE}\n{_lastResponse}");
        foreach (var row in Kinds.Chunk(3))
        {
            DebugGui.BeginHorizontal();
            foreach (var kind in row)
                if (DebugGui.Button($"{kind}") && !_sendInProgress)
                    SendPushNotification(kind);
            DebugGui.EndHorizontal();
        }
    }

    private async void SendPushNotification(FirebaseIntegration.Notification notification)
    {
        if (Locator.Inst.GetService<IFirebaseCloudMessagingService>() is not { } messaging)
        {
            _lastResponse = "The cloud messaging service has not been initialized yet.";
            return;
        }
        (_sendInProgress, _lastResponse) = (true, "Send in progress...");
        try
        {
            _lastResponse = await messaging.DEBUG_TestPushToThisDevice(notification);
        }
        catch (Exception exception)
        {
            _lastResponse = exception.ToString();
        }
        finally
        {
            _sendInProgress = false;
        }
    }
}
#endif
