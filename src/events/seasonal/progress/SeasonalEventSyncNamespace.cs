public interface ISeasonalEventSyncNamespace
{
    int Progress { get; set; }

    int LevelsPlayed { get; set; }

    string? CurrentEventId { get; set; }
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
                Try("Exception trying to set SE local data", () => Services.Of<ILocalSeasonalEventDataManager>().SetScore(value, CurrentEventId));
            Flush(null);
        }
    }

    public int LevelsPlayed
    {
        get => levelsPlayedThisEvent.Data;
        set => levelsPlayedThisEvent.ApplyDelta(value - levelsPlayedThisEvent.Data);
    }

    private void CatchUpWithBackup() => Try("Exception trying to get SE local data", () =>
    {
        var (kept, synchronised) = (Services.Of<ILocalSeasonalEventDataManager>().GetScore(CurrentEventId), seasonalEventProgress.Data);
        if (synchronised >= kept)
            return;
        TempAnalyticHelper.SendTempAnalytic("se_local_score_fix", $"{kept}", $"{synchronised}", CurrentEventId ?? "");
        seasonalEventProgress.ApplyDelta(kept - synchronised);
    });

    private static void Try(string fault, Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            HOKU.Error(fault, HOKU.Topic.SEASONAL_EVENT, exception);
        }
    }
}
