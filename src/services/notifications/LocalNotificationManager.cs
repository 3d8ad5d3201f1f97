public enum LocalNotificationType
{
    COME_BACK = 0,
    FREE_COINS = 1,
    DAILY_BONUS = 2,
    DRIP_AVAILABLE = 3,
    DRIP_EXPIRING = 4,
}

public enum EnumTimeType
{
    Seconds = 0,
    Minutes = 1,
    Hours = 2,
    Days = 3,
}

/// <summary>A message that the device shows later.</summary>
[NotBuilt]
public partial class LNotification : Component
{
    public LocalNotificationType notificationType;
    public string title = "Solitaire";
    public string message = "";
    public string[] msgArray = [];
    public EnumTimeType delayTypeTime;
    public int delay;
    public bool useSound;
    public bool sendOnStart;
    public bool sendOnClose;
    public bool isUnique;
    public int ID;
    public string smallIcon = "ic_launcher";

    public void Send(int? delayOverride = null)
    {
    }

    public void Cancel()
    {
    }
}

[NotBuilt]
public partial class LocalNotificationManager : Component
{
    public LNotification[] notifications = [];

    public static LocalNotificationManager? Inst { get; protected set; }

    public static LNotification? GetNotificationByType(LocalNotificationType type) => null;

    public void CancelAll()
    {
    }

    public void CancelAllNotifications()
    {
    }

    public void SendNotificationByType(LocalNotificationType type, int delayInSeconds)
    {
    }
}

/// <summary>What a notification held that brought the player back.</summary>
public partial class NotificationReceivedEventArgs(string id, string title, string message, string data) : EventArgs
{
    public string ID { get; } = id;

    public string Title { get; } = title;

    public string Message { get; } = message;

    public string Data { get; } = data;
}

[GameService]
public interface ILNManager
{
    event EventHandler<NotificationReceivedEventArgs> NotificationReceived;
}
