/*
 * Adds an event's id and start time to the encoded level progress and decides how two such states
 * are joined. The work on the records is done by the base class, to which most methods here pass
 * on. Id and start time are written before the listeners are told, so that these see one
 * consistent state. A single record is handed out as a copy and has to come back through
 * UpdateLevelStatusProgress for a change to count.
 */
namespace GenericScrollableBackground;

/// <summary>The levels of one event, as they stand in its document.</summary>
public interface IScrollableBackgroundProgressSyncData
{
    /// <summary>In ticks.</summary>
    long EventStartTime { get; }

    string? EventId { get; }

    string? EncodedProgress { get; }

    bool ResetProgress { get; }

    /// <summary>
    /// Raised after the progress was replaced or encoded again, and after a new event was started.
    /// </summary>
    event Action? OnProgressDataChanged;

    void Clear(bool resetProgress);

    void StartNewEvent(string eventId, long eventStartTime);

    /// <summary>
    /// The array is new, but it holds the list's own records: an edit there skips the encoding and
    /// the notice.
    /// </summary>
    ScrollableBackgroundLevelStatusData[] GetAllScrollableBackgroundLevelStatusData();

    /// <summary>A copy, empty for a level that was never won.</summary>
    ScrollableBackgroundLevelStatusData GetScrollableBackgroundLevelStatusData(int levelIndex);

    /// <summary>
    /// The copy starts without listeners, so whoever needs to hear of its changes has to subscribe
    /// to it.
    /// </summary>
    ScrollableBackgroundProgressSyncData GetLevelSyncDataClone();

    void UpdateLevelStatusProgress(ScrollableBackgroundLevelStatusData lsd);

    void Merge(IScrollableBackgroundProgressSyncData progressSyncData);

    void HandleError_ResetLevelProgressStartingFromLevelIndex(int index);
}

/// <inheritdoc cref="IScrollableBackgroundProgressSyncData"/>
public class ScrollableBackgroundProgressSyncData(IEncodedProgressMerger encodedProgressMerger)
    : LevelProgressSyncData<ScrollableBackgroundLevelStatusData>(encodedProgressMerger), IScrollableBackgroundProgressSyncData
{
    public const long DEFAULT_START_TIME = 0;

    public SyncPrimitiveData<long> eventStartTime = new();
    public SyncPrimitiveData<string> eventId = new();

    /// <summary>
    /// Builds the default chain of mergers, so that the object can be made without arguments, as
    /// the sync namespace does.
    /// </summary>
    public ScrollableBackgroundProgressSyncData() : this(EncodedProgressMerger.Create())
    {
    }

    public event Action? OnProgressDataChanged
    {
        add => Changed += value;
        remove => Changed -= value;
    }

    public long EventStartTime => eventStartTime.Data;

    public string? EventId => eventId.Data;

    protected override HOKU.Topic Topic => HOKU.Topic.SCROLLABLE_BACKGROUND;

    public void Clear(bool resetProgress)
    {
        (eventStartTime.Data, eventId.Data) = (DEFAULT_START_TIME, null);
        Replace(null, resetProgress);
    }

    /// <summary>
    /// Sets id and time and leaves the level progress as it is; Clear is what drops it.
    /// </summary>
    public void StartNewEvent(string eventId, long eventStartTime)
    {
        (this.eventId.Data, this.eventStartTime.Data) = (eventId, eventStartTime);
        TellChange();
    }

    public ScrollableBackgroundLevelStatusData[] GetAllScrollableBackgroundLevelStatusData() => [.. DecodedProgress];

    public ScrollableBackgroundLevelStatusData GetScrollableBackgroundLevelStatusData(int levelIndex) => GetRecord(levelIndex);

    public ScrollableBackgroundProgressSyncData GetLevelSyncDataClone() => (ScrollableBackgroundProgressSyncData)Clone();

    public void UpdateLevelStatusProgress(ScrollableBackgroundLevelStatusData lsd) => UpdateRecord(lsd);

    /// <summary>The later event wins; of the same one, both are joined.</summary>
    public void Merge(IScrollableBackgroundProgressSyncData progressSyncData)
    {
        // A reset on the other side wins even over a later start time here. Otherwise, with start
        // 100 here and 200 there, everything is taken over from there, reset flag included. Start
        // 200 here and 100 there, or the same start with another id, is logged and changes
        // nothing.
        if (progressSyncData.ResetProgress || EventStartTime < progressSyncData.EventStartTime)
        {
            (eventStartTime.Data, eventId.Data) = (progressSyncData.EventStartTime, progressSyncData.EventId);
            Replace(progressSyncData.EncodedProgress, progressSyncData.ResetProgress);
        }
        else if (EventStartTime == progressSyncData.EventStartTime && EventId == progressSyncData.EventId)
            MergeProgress(progressSyncData.EncodedProgress);
        else
            HOKU.Error("ScrollableBackgroundLevelSyncData::Merge - Can't merge older season into current season! SeasonStartTime = info1 , "
                + "yourTrack.SeasonStartTime = info2", Topic, $"{EventStartTime}", $"{progressSyncData.EventStartTime}");
    }

    public void HandleError_ResetLevelProgressStartingFromLevelIndex(int index)
    {
        // The record at index is reset as well: with index 3, levels 0 to 2 keep what they have.
        ResetFrom(index);
        HOKU.Error("ScrollableBackgroundLevelSyncData::HandleError_ResetLevelProgressStartingFromLevelIndex(index)", Topic, $"{index}");
    }
}
