/*
 * Keeps one badge in step with the counts of the keys it tracks. Tracking a key subscribes to its
 * model in the shared tracker, and each change of such a model adds up the counts again and shows
 * or hides the icon. The subscriptions end when the view reports its destruction, or else at the
 * first change that finds the view gone.
 */
using System.Globalization;

/// <summary>What one badge shows: the sum of the keys that it tracks.</summary>
public interface IBadgeNotificationController
{
    /// <summary>From its next change on the badge says how many there are.</summary>
    void ShowNotificationCountOnBadge();

    void TrackNotificationType(string key);

    bool IsNotificationTypeTracked(string key);
}

public sealed class BadgeNotificationController(IBadgeNotificationView view, IBadgeNotificationTracker tracker) : IBadgeNotificationController
{
    private const string NON_COUNT_TEXT = "!";

    private readonly List<string> _notificationKeysToTrack = [];
    private bool _shouldShowCount;

    public void ShowNotificationCountOnBadge() => _shouldShowCount = true;

    /// <summary>
    /// Name each key once: the list keeps duplicates, so a key with count 3 that is given twice
    /// adds 6.
    /// </summary>
    public void TrackNotificationType(string key)
    {
        tracker.GetNotificationModel(key).OnChanged += CheckNotificationsAndUpdateBadgeIcon;
        _notificationKeysToTrack.Add(key);
        // The model may already hold a count from before the subscription, so the badge is brought
        // up to date at once.
        CheckNotificationsAndUpdateBadgeIcon();
    }

    public bool IsNotificationTypeTracked(string key) => _notificationKeysToTrack.Contains(key);

    public void OnDestroyed()
    {
        foreach (var key in _notificationKeysToTrack)
            tracker.GetNotificationModel(key).OnChanged -= CheckNotificationsAndUpdateBadgeIcon;
    }

    private void CheckNotificationsAndUpdateBadgeIcon(IBadgeNotificationModel? changed = null)
    {
        if (view.HasViewBeenDestroyed())
        {
            OnDestroyed();
            return;
        }
        // Only the sum decides: counts of 2 and 1 show "3" or "!", while 2 and -2 hide the icon.
        var sum = _notificationKeysToTrack.Sum(tracker.GetNotificationCount);
        if (sum < 1)
            view.HideBadgeIcon();
        else
            view.ShowBadgeIconWithText(_shouldShowCount ? sum.ToString(CultureInfo.InvariantCulture) : NON_COUNT_TEXT);
    }
}
