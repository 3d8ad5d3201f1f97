public interface ISeasonalEventSyncNamespace
{
    int Progress { get; set; }

    int LevelsPlayed { get; set; }

    string? CurrentEventId { get; set; }

    /// <summary>A new event begins with nothing. One that comes back, because a clock ran ahead meanwhile, has its points still.</summary>
    void ChangeEvent(string eventId);

    /// <summary>Other events of which something may not have been fetched.</summary>
    IEnumerable<string> UnsettledEvents { get; }

    void Settle(string eventId);
}

/// <summary>The player's points in one event, and how many of its levels he has begun.</summary>
public sealed class SeasonalEventSyncNamespace : SyncDataPlayerNamespace, ISeasonalEventSyncNamespace
{
    /// <summary>Also keeps the points in a record that no server can lower.</summary>
    public static bool UseLocalStorageBackup;

    private static SeasonalEventSyncNamespace? inst;

    public SyncPrimitiveData<string> currentSeasonalEventId = new();
    public SyncIntData seasonalEventProgress = new();
    public SyncIntData levelsPlayedThisEvent = new();

    /// <summary>What other events have brought, by their ids.</summary>
    public SyncDictData otherEvents = new();

    public static SeasonalEventSyncNamespace Inst => Loaded(ref inst);

    public string? CurrentEventId
    {
        get => currentSeasonalEventId.Data;
        set => currentSeasonalEventId.Data = value;
    }

    public int Progress
    {
        get
        {
            if (UseLocalStorageBackup)
                CatchUpWithBackup();
            return seasonalEventProgress.Data;
        }
        set
        {
            seasonalEventProgress.ApplyDelta(value - Progress);
            if (UseLocalStorageBackup)
                Guard.Run("Exception trying to set SE local data", HOKU.Topic.SEASONAL_EVENT, () =>
                    Services.Of<ILocalSeasonalEventDataManager>().SetScore(value, CurrentEventId));
            Flush(null);
        }
    }

    public int LevelsPlayed
    {
        get => levelsPlayedThisEvent.Data;
        set => levelsPlayedThisEvent.ApplyDelta(value - levelsPlayedThisEvent.Data);
    }

    public void ChangeEvent(string eventId)
    {
        if (CurrentEventId is { Length: > 0 } last && Progress > 0)
            Points(last).Keep(Progress, LevelsPlayed);
        CurrentEventId = eventId;
        (Progress, LevelsPlayed) = otherEvents.Contains(KeyOf(eventId)) ? Points(eventId).Kept : (0, 0);
    }

    public IEnumerable<string> UnsettledEvents => otherEvents.Keys.Where(id => id != KeyOf(CurrentEventId ?? "") && !Points(id).IsSettled);

    public void Settle(string eventId)
    {
        Points(eventId).Settle();
        Flush(null);
    }

    private static string KeyOf(string eventId) => eventId.ToLowerInvariant();

    private SeasonalEventPoints Points(string eventId)
    {
        if (!otherEvents.TryGetValue(KeyOf(eventId), out var known))
            otherEvents.Add(KeyOf(eventId), known = new SeasonalEventPoints());
        return (SeasonalEventPoints)known;
    }

    private void CatchUpWithBackup() => Guard.Run("Exception trying to get SE local data", HOKU.Topic.SEASONAL_EVENT, () =>
    {
        var (kept, synchronised) = (Services.Of<ILocalSeasonalEventDataManager>().GetScore(CurrentEventId), seasonalEventProgress.Data);
        if (synchronised >= kept)
            return;
        TempAnalyticHelper.SendTempAnalytic("se_local_score_fix", $"{kept}", $"{synchronised}", CurrentEventId ?? "");
        seasonalEventProgress.ApplyDelta(kept - synchronised);
    });
}
