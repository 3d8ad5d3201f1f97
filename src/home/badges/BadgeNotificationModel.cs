/// <summary>How much of one kind is new. All features and badges that name the same key share it.</summary>
public interface IBadgeNotificationModel
{
    /// <summary>A negative time means now.</summary>
    void Clear(long msFromEpoch);

    void SetCount(int count);

    void ModifyCount(int change);

    void SetLastClearedMsFromEpoch(long time);

    long GetLastClearedMsFromEpoch();

    DateTime GetLastClearedDate();

    int GetCount();

    event Action<IBadgeNotificationModel>? OnChanged;
}

/// <summary>
/// The constructor's count is the live state and changes with SetCount. The clear time starts at 0,
/// which is the epoch itself.
/// </summary>
public sealed class BadgeNotificationModel(ICurrentTimeService currentTime, IBadgeNotificationSyncNamespace syncData, string key, int count) : IBadgeNotificationModel
{
    private long lastClearedMsFromEpoch;

    public event Action<IBadgeNotificationModel>? OnChanged;

    /// <summary>
    /// The new time is set before SetCount raises OnChanged, so listeners already read it. The
    /// store is written and flushed after they have run.
    /// </summary>
    public void Clear(long msFromEpoch)
    {
        // -1 takes the current time, but 0 is a valid time and stays 0.
        lastClearedMsFromEpoch = msFromEpoch < 0 ? currentTime.MsFromEpoch : msFromEpoch;
        SetCount(0);
        syncData.SetLastClearedData(key, lastClearedMsFromEpoch);
        syncData.FlushData();
    }

    /// <summary>
    /// Raises OnChanged even if the count is the same as before, and takes negative counts as they
    /// are.
    /// </summary>
    public void SetCount(int newCount)
    {
        count = newCount;
        OnChanged?.Invoke(this);
    }

    /// <summary>
    /// Nothing stops at zero: a count of 3 changed by -5 becomes -2.
    /// </summary>
    public void ModifyCount(int change) => SetCount(count + change);

    /// <summary>
    /// Neither raises OnChanged nor writes to the store, so times that come from the store can be
    /// put in without being sent back.
    /// </summary>
    public void SetLastClearedMsFromEpoch(long time) => lastClearedMsFromEpoch = time;

    public long GetLastClearedMsFromEpoch() => lastClearedMsFromEpoch;

    public DateTime GetLastClearedDate() => currentTime.Epoch.AddMilliseconds(lastClearedMsFromEpoch);

    public int GetCount() => count;
}

public interface IBadgeNotificationModelFactory
{
    IBadgeNotificationModel CreateModel(string key, int count);
}

public sealed class BadgeNotificationModelFactory(ICurrentTimeService currentTime, IBadgeNotificationSyncNamespace syncData) : IBadgeNotificationModelFactory
{
    public IBadgeNotificationModel CreateModel(string key, int count) => new BadgeNotificationModel(currentTime, syncData, key, count);
}
