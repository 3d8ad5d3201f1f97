/*
 * Connects the game's analytics to what feeds them and then sends the first events. RunStep hands
 * the event service to the application, registers the Firebase adapter, listens for local
 * notifications, lets one frame pass, and only then tells the event data handler and marks the V2
 * analytics ready. Two preference entries remember across starts that the device description and
 * the device ids have gone out. The nested handler turns an opened notification into an event
 * whose id is a hash of its text.
 */
using System.Collections;

/// <summary>From here on the game's analytics may send. The device is described once for each installation.</summary>
public sealed class AnalyticsStartupStep(
    VexoApplication application,
    IAnalyticEventService analyticEventService,
    ILorvaneToFirebaseAdapter firebaseAdapter,
    ILNManager localNotifications,
    IPlayerPrefsService playerPrefs,
    ILorvaneAnalyticsV2Service analyticsService,
    EventDataHandler eventDataHandler) : StartupStep
{
    private const string DeviceInfoKey = "DEVICE_INFO_ANALYTIC";
    private const string DeviceInfoSent = "sent";
    private const string DeviceIdsKey = "AnalyticsStartupStep.reported_device_ids";

    public override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        application.AnalyticsService = analyticEventService;
        (analyticEventService as AnalyticEventService)?.OnStart();
        AddFirebaseAnalytics();
        localNotifications.NotificationReceived += LocalNotificationAnalyticsHandler.Report;
        yield return null;
        eventDataHandler.OnAnalyticStartupStepComplete();
        LorvaneAnalayticsFirstAvaialble();
    }

    private void AddFirebaseAnalytics()
    {
        // A failed registration is logged and goes no further, so the rest of the step still runs
        // without Firebase.
        try
        {
            if (!firebaseAdapter.IsRegisteredWithAnalyticEventService(analyticEventService))
                firebaseAdapter.RegisterWithAnalyticEventService(analyticEventService);
        }
        catch (Exception exception)
        {
            HOKU.Error("Failed to register Firebase analytics service!", HOKU.Topic.ANALYTICS, exception);
        }
    }

    private void LorvaneAnalayticsFirstAvaialble()
    {
        // Raised before the first event below goes out; keep that order.
        LorvaneAnalyticsV2.IsReady = true;
        FTUEAnalyticHelper.SendEventForParams(new BootFTUEEventParams());
        // Any value but "sent", a missing one included, leads to a report. The mark is written
        // after the send returns, so an exception leaves it unset and the next start reports
        // again.
        if (playerPrefs.GetString(DeviceInfoKey) != DeviceInfoSent)
        {
            UIAnalyticHelper.SendLegacyUIEvent("device_info", Device.ProcessorName, Device.GraphicsName, $"{Device.ProcessorCount}", "",
                Device.MemorySize, Device.GraphicsMemorySize);
            playerPrefs.SetString(DeviceInfoKey, DeviceInfoSent);
        }
        if (playerPrefs.GetBool(DeviceIdsKey, false))
            return;
        analyticsService.SystemEvents.ReportDeviceIDs();
        playerPrefs.SetBool(DeviceIdsKey, true);
    }

    /// <summary>Reports which message brought the player back, with a number that is the same wherever the message is.</summary>
    public static class LocalNotificationAnalyticsHandler
    {
        /// <summary>
        /// Both constants enter the id of each message, so another value here would give old
        /// messages new ids.
        /// </summary>
        private const int Seed = 5381;
        private const int SecondFactor = 1566083941;

        internal static void Report(object? sender, NotificationReceivedEventArgs notification)
        {
            var id = $"id_{GetDeterministicHashCode(notification.Message)}";
            Log.Info($"LocalNotification opened: {notification.Message} guid: {id}");
            UIAnalyticHelper.SendLegacyUIEvent("local_notification", "opened", notification.Message, id);
        }

        /// <summary>
        /// Keeps one running hash for the characters at even positions and one for the odd, and
        /// joins them at the end. string.GetHashCode would not do, as .NET may vary it from process
        /// to process. For "a" (97), even becomes 177573 ^ 97 = 177604, odd stays 5381, and the
        /// wrapped sum is 372029373.
        /// </summary>
        public static int GetDeterministicHashCode(string message)
        {
            int even = Seed, odd = Seed;
            for (var i = 0; i < message.Length; i += 2)
            {
                even = unchecked(even * 33) ^ message[i];
                // A text of odd length has no partner for its last character; odd then stays as it
                // was.
                if (i + 1 < message.Length)
                    odd = unchecked(odd * 33) ^ message[i + 1];
            }
            return unchecked(even + odd * SecondFactor);
        }
    }
}
