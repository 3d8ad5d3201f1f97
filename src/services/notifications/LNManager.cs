using Halcyra.Utils.Json;

/// <summary>Keeps each player's reminders. They are read when somebody plays, for only then is it known who.</summary>
public sealed class LNManager(IOwnPrefsService prefs) : ILNManager
{
    private const string Key = "localNotifications";

    public event EventHandler<NotificationReceivedEventArgs>? NotificationReceived;

    private List<Waiting> All => field ??=
        JsonText.TryParse(prefs.GetString(Key), out var kept) ? (List<Waiting>)JsonText.To(kept, typeof(List<Waiting>))! : [];

    public void SendNotification(int id, string title, string message, DateTime when, DateTime? until = null)
    {
        All.RemoveAll(one => one.id == id);
        All.Add(new Waiting { id = id, title = title, message = message, ticks = when.Ticks, endTicks = until?.Ticks ?? long.MaxValue });
        Keep();
    }

    public void CancelNotification(int id)
    {
        if (All.RemoveAll(one => one.id == id) > 0)
            Keep();
    }

    public void CancelAllNotifications()
    {
        All.Clear();
        Keep();
    }

    public NotificationReceivedEventArgs? TakeDue()
    {
        var now = CurrentTime.NowUTC().Ticks;
        var newest = All.Where(one => one.ticks <= now && one.endTicks > now).MaxBy(static one => one.ticks);
        if (All.RemoveAll(one => one.ticks <= now) > 0)
            Keep();
        if (newest == null)
            return null;
        var notification = new NotificationReceivedEventArgs($"{newest.id}", newest.title, newest.message);
        NotificationReceived?.Invoke(this, notification);
        return notification;
    }

    private void Keep() => prefs.SetString(Key, JsonText.Write(All));

    private sealed class Waiting
    {
        public int id;
        public string title = "";
        public string message = "";

        /// <summary>When it is due, in UTC.</summary>
        public long ticks;

        /// <summary>When it tells nothing new any more.</summary>
        public long endTicks = long.MaxValue;
    }
}
