/// <summary>
/// Keeps for each key the time its notifications were last cleared, in milliseconds from the epoch,
/// as synced player data. Clearing a model writes the time here and flushes it; once server data
/// has arrived, the times flow the other way, into the tracker.
/// </summary>
public interface IBadgeNotificationSyncNamespace
{
    void FlushData();

    void SetLastClearedData(string key, long time);
}

/// <summary>When the player last looked, by key.</summary>
public sealed class BadgeNotificationSyncNamespace : SyncDataPlayerNamespace, IBadgeNotificationSyncNamespace
{
    private static BadgeNotificationSyncNamespace? inst;

    public SyncDictData lastClearedData = new();

    public static BadgeNotificationSyncNamespace Inst => Loaded(ref inst, static loaded => loaded.onSyncServerDataComplete += loaded.TellTracker);

    public void FlushData() => Flush(null);

    /// <summary>
    /// Changes only the data held here, so the caller has to follow with FlushData.
    /// </summary>
    public void SetLastClearedData(string key, long time)
    {
        if (lastClearedData[key] is SyncPrimitiveData<long> known)
            known.Data = time;
        else
            lastClearedData[key] = new SyncPrimitiveData<long>(time);
    }

    private void TellTracker()
    {
        // Looked up only now because the tracker's model factory itself needs this namespace, so
        // neither could be built first if each asked for the other.
        var tracker = Locator.Inst.GetRequiredService<IBadgeNotificationTracker>();
        foreach (var key in lastClearedData.Keys)
            if (lastClearedData[key] is SyncPrimitiveData<long> time)
                tracker.SetNotificationLastCleared(key, time.Data);
    }
}
