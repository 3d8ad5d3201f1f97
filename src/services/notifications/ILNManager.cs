/// <summary>Reminders that come later. A desktop shows none while the game is closed, so those that fall due then wait for the next start.</summary>
public interface ILNManager
{
    /// <summary>A reminder is being shown.</summary>
    event EventHandler<NotificationReceivedEventArgs> NotificationReceived;

    /// <summary>Takes the place of one with the same id.</summary>
    /// <param name="until">From then on it tells nothing new; null for never.</param>
    void SendNotification(int id, string title, string message, DateTime when, DateTime? until = null);

    void CancelNotification(int id);

    void CancelAllNotifications();

    /// <summary>The newest of those that are due. The others are out of date and forgotten with it.</summary>
    NotificationReceivedEventArgs? TakeDue();
}

public sealed class NotificationReceivedEventArgs(string id, string title, string message) : EventArgs
{
    public string ID { get; } = id;

    public string Title { get; } = title;

    public string Message { get; } = message;
}
