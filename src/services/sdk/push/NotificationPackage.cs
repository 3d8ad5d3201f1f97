using Brontal.Analytics;

namespace Brontal.Notifications;

public sealed class NotificationPackage() : GenericSdkPackageSetup(new BrontalSdkPackage(70, "com.brontal.sdk.notification", "notification", "2.2.2"))
{
    private static readonly Uri ApprovalLink = new("brontalsdk://tryNotificationsApproval");

    /// <summary>None before the SDK has been set up.</summary>
    public static NotificationApi? NotificationApi => BrontalServiceFactory.GetServiceIfExists<NotificationApi>();

    public override void Init()
    {
        var api = BrontalServiceFactory.Register(
            new NotificationApi(BrontalServiceFactory.GetService<IMirandelPlayerPrefs>(), BrontalServiceFactory.GetService<IAnalyticsEventApi>()));
        ServiceBehaviourRegister.Add(new NotificationServiceBehaviour(BrontalServiceFactory.GetService<IEngineFacade>(), api));
        BrontalServiceFactory.GetService<CoreApi>().OnDeepLinkRequested += link =>
        {
            if (link == ApprovalLink)
                api.TryToApproveNotifications();
        };
    }

    /// <summary>Looks whether the player has changed his mind elsewhere.</summary>
    private sealed class NotificationServiceBehaviour(IEngineFacade engineFacade, NotificationApi api) : AbstractServiceBehaviour(engineFacade)
    {
        public override int Priority => 11000;

        public override void Start()
        {
            NativeCalls.Call("com.brontal.notification.NotificationFragment", "start");
            api.HandleNativeNotificationStatus(NativeInfo.GetPushNotificationsEnabled());
        }

        public override void OnFocusChanged(bool hasFocus)
        {
            if (hasFocus)
                api.HandleNativeNotificationStatus(NativeInfo.GetPushNotificationsEnabled());
        }
    }
}
