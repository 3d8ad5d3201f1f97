/// <summary>Holds the game's reminders, as components of its object.</summary>
public sealed class LocalNotificationManager : Component
{
    public static LocalNotificationManager? Inst { get; private set; }

    public static LNotification? GetNotificationByType(LocalNotificationType type) => Inst.OrNull()?.OfType(type).FirstOrDefault();

    public void SendNotificationByType(LocalNotificationType type, int delayInSeconds, int seconds = 0)
    {
        foreach (var notification in OfType(type))
            notification.Send(delayInSeconds, seconds);
    }

    public void CancelNotificationByType(LocalNotificationType type)
    {
        foreach (var notification in OfType(type))
            notification.Cancel();
    }

    public void CancelAllNotifications() => Services.Of<ILNManager>().CancelAllNotifications();

    protected override void OnCreated() => Inst = this;

    private IEnumerable<LNotification> OfType(LocalNotificationType type) =>
        GetComponents<LNotification>().Where(notification => notification.notificationType == type);
}
