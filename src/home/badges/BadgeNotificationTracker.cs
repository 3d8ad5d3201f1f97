/// <summary>Counts what is new, by keys that features choose. Counts live as long as the program; when a key was last cleared is kept.</summary>
public interface IBadgeNotificationTracker
{
    IBadgeNotificationModel GetNotificationModel(string key);

    long GetMsFromEpochKeyWasLastCleared(string key);

    DateTime GetDateKeyWasLastCleared(string key);

    int GetNotificationCount(string key);

    bool HasNotifications(string key);

    /// <summary>A negative time means now. A key that nobody has named is left alone.</summary>
    void ClearNotification(string key, long msFromEpoch);

    void ModifyNotificationCount(string key, int change);

    void SetNotificationCount(string key, int count);

    void SetNotificationLastCleared(string key, long time);
}

public sealed class BadgeNotificationTracker(IBadgeNotificationModelFactory modelFactory) : IBadgeNotificationTracker
{
    /// <summary>
    /// Models are never removed or replaced, so one that a badge has subscribed to stays the one
    /// that features change.
    /// </summary>
    private readonly Dictionary<string, IBadgeNotificationModel> _notifications = [];

    /// <summary>
    /// Creates the model at count 0 on first request, so a badge can subscribe before any feature
    /// has counted something under that key.
    /// </summary>
    public IBadgeNotificationModel GetNotificationModel(string key)
    {
        if (!_notifications.TryGetValue(key, out var model))
            _notifications.Add(key, model = modelFactory.CreateModel(key, 0));
        return model;
    }

    public long GetMsFromEpochKeyWasLastCleared(string key) => Known(key)?.GetLastClearedMsFromEpoch() ?? 0;

    /// <summary>
    /// A key without a model gives DateTime.MinValue, whereas one that has a model but was never
    /// cleared gives the epoch. In milliseconds both are 0.
    /// </summary>
    public DateTime GetDateKeyWasLastCleared(string key) => Known(key)?.GetLastClearedDate() ?? DateTime.MinValue;

    /// <summary>
    /// Reading goes through Known and creates no model, so asking about an unused key leaves the
    /// dictionary as it was.
    /// </summary>
    public int GetNotificationCount(string key) => Known(key)?.GetCount() ?? 0;

    public bool HasNotifications(string key) => GetNotificationCount(key) > 0;

    public void ClearNotification(string key, long msFromEpoch) => Known(key)?.Clear(msFromEpoch);

    /// <summary>
    /// Creates the model if need be: a change of 2 on a new key starts from 0 and gives 2.
    /// </summary>
    public void ModifyNotificationCount(string key, int change) => GetNotificationModel(key).ModifyCount(change);

    public void SetNotificationCount(string key, int count) => GetNotificationModel(key).SetCount(count);

    /// <summary>
    /// Creates the model too, so that a time from the synced data isn't lost when it arrives before
    /// any feature or badge has named the key.
    /// </summary>
    public void SetNotificationLastCleared(string key, long time) => GetNotificationModel(key).SetLastClearedMsFromEpoch(time);

    private IBadgeNotificationModel? Known(string key) => _notifications.GetValueOrDefault(key);
}
