using Halcyra.Utils.Json;

/// <summary>Keeps the reminders in the preferences.</summary>
public sealed class LNManager(IPlayerPrefsService prefs) : ILNManager
{
    private const string Key = "localNotifications";

    private readonly List<Waiting> waiting = JsonText.TryParse(prefs.GetString(Key), out var kept) ? (List<Waiting>)JsonText.To(kept, typeof(List<Waiting>))! : [];

    public event EventHandler<NotificationReceivedEventArgs>? NotificationReceived;

    public void SendNotification(int id, string title, string message, DateTime when)
    {
        waiting.RemoveAll(one => one.id == id);
        waiting.Add(new Waiting { id = id, title = title, message = message, ticks = when.Ticks });
        Keep();
    }

    public void CancelNotification(int id)
    {
        if (waiting.RemoveAll(one => one.id == id) > 0)
            Keep();
    }

    public void CancelAllNotifications()
    {
        waiting.Clear();
        Keep();
    }

    public NotificationReceivedEventArgs? TakeDue()
    {
        var now = CurrentTime.NowUTC().Ticks;
        if (waiting.Where(one => one.ticks <= now).MaxBy(static one => one.ticks) is not { } newest)
            return null;
        waiting.RemoveAll(one => one.ticks <= now);
        Keep();
        var notification = new NotificationReceivedEventArgs($"{newest.id}", newest.title, newest.message);
        NotificationReceived?.Invoke(this, notification);
        return notification;
    }

    private void Keep() => prefs.SetString(Key, JsonText.Write(waiting));

    private sealed class Waiting
    {
        public int id;
        public string title = "";
        public string message = "";

        /// <summary>When it is due, in UTC.</summary>
        public long ticks;
    }
}
