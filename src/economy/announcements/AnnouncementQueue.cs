/// <summary>
/// Keeps announcements in the order they came until someone takes them out to show them. Each entry
/// carries the arguments of a ShowAnnouncementById call and replays it on the controller given to
/// Show. Callers ask HasQueuedAnnouncements before PopAnnouncement, since popping an empty queue
/// logs an error and returns null.
/// </summary>
public interface IQueuedAnnouncement
{
    void Show(IAnnouncementController controller);
}

public interface IAnnouncementQueue
{
    void QueueAnnouncement(IQueuedAnnouncement announcement);

    bool HasQueuedAnnouncements();

    IQueuedAnnouncement? PopAnnouncement();
}

/// <summary>Announcements that came while another one showed.</summary>
public sealed class AnnouncementQueue(ILorvaneLoggerWrapper _logger) : IAnnouncementQueue
{
    public List<IQueuedAnnouncement> Queue { get; } = [];

    public void QueueAnnouncement(IQueuedAnnouncement announcement) => Queue.Add(announcement);

    public bool HasQueuedAnnouncements() => Queue.Count > 0;

    public IQueuedAnnouncement? PopAnnouncement()
    {
        if (!HasQueuedAnnouncements())
        {
            _logger.LogError("AnnouncementQueue was attempted to be popped with nothing in the queue. Not critical, but engineers should check before popping.",
                HOKU.Topic.ANNOUNCEMENT);
            return null;
        }
        // Taken from the front: after A and B were queued, the first pop returns A. The entry is
        // gone before it is shown, so the caller has to show it or queue it again.
        var next = Queue[0];
        Queue.RemoveAt(0);
        return next;
    }
}

public sealed class QueuedAnnouncement(string id, DIPSCampaignInstanceData? dipsCampaign, bool showErrorPopupOnTimeout,
    Action<bool, AnnouncementCfg?>? callback, DIPSTriggerType triggerType) : IQueuedAnnouncement
{
    public void Show(IAnnouncementController controller) =>
        controller.ShowAnnouncementById(id, dipsCampaign, showErrorPopupOnTimeout, callback, triggerType);
}
