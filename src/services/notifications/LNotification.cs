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

/// <summary>One kind of reminder: what it says, and how long after it was sent.</summary>
public sealed class LNotification : Component
{
    public LocalNotificationType notificationType;

    /// <summary>A text or its key.</summary>
    public string title = "Solitaire";

    /// <summary>Keys of texts, of which each start takes the next one.</summary>
    public string[] msgArray = [];
    public EnumTimeType delayTypeTime;
    public int delay;

    /// <summary>A new one takes the place of the one before. Of others, there may be several at once, with numbers of their own.</summary>
    public bool isUnique;
    public int ID;

    private string message = "";

    /// <summary>In seconds.</summary>
    private int Delay => delay * delayTypeTime switch
    {
        EnumTimeType.Minutes => 60,
        EnumTimeType.Hours => 3600,
        EnumTimeType.Days => 86400,
        _ => 1,
    };

    /// <param name="delayOverride">In seconds, and for all later ones too; 0 leaves the delay as it is.</param>
    /// <param name="seconds">So long it is of use; 0 for ever.</param>
    public void Send(int delayOverride = 0, int seconds = 0)
    {
        if (delayOverride > 0)
            (delayTypeTime, delay) = (EnumTimeType.Seconds, delayOverride);
        if (Services.Of<ILorvaneNotificationOptInManager>().CanShowNotification())
        {
            var time = CurrentTime.NowUTC().AddSeconds(Delay);
            Services.Of<ILNManager>().SendNotification(ID, title, message, time, seconds > 0 ? time.AddSeconds(seconds) : null);
        }
        if (!isUnique)
            ID++;
    }

    public void Cancel() => Services.Of<ILNManager>().CancelNotification(ID);

    protected override void OnFirstStep()
    {
        if (msgArray.Length == 0)
            return;
        var key = $"{ID}_message";
        var turn = Math.Max(0, Preferences.GetInt(key)) % msgArray.Length;
        message = msgArray[turn];
        Preferences.SetInt(key, turn + 1);
    }
}
