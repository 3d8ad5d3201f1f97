/*
 * Keeps one season's level records as encoded progress, together with the season's start time,
 * which tells seasons apart when two tracks meet. EndOfWorldSyncNamespace holds two of these
 * tracks, one stored and one to play on, and moves data between them with GetTrackClone and Merge.
 * A record is read as a copy, changed by the caller and handed back through UpdateTrackProgress.
 * Reading, joining and resetting the progress itself is left to the base class.
 */
using GenericScrollableBackground;

/// <summary>A player's way through one season.</summary>
public interface IEndOfWorldTrack
{
    long SeasonStartTime { get; }

    string? EncodedProgress { get; }

    bool ResetProgress { get; }

    event Action? OnTrackDataChanged;

    void Clear(bool resetProgress);

    void StartNewSeason(long seasonStartTime);

    /// <summary>A copy, empty for a level that was never won.</summary>
    EndOfWorldLevelStatusData GetEndOfWorldLevelStatusData(int levelIndex);

    EndOfWorldTrackSyncData GetTrackClone();

    void UpdateTrackProgress(EndOfWorldLevelStatusData eowLsd);

    void Merge(IEndOfWorldTrack yourTrack);

    void HandleError_ResetTrackProgressStartingFromLevelIndex(int index);
}

/// <inheritdoc cref="IEndOfWorldTrack"/>
public class EndOfWorldTrackSyncData(IEncodedProgressMerger encodedProgressMerger)
    : LevelProgressSyncData<EndOfWorldLevelStatusData>(encodedProgressMerger), IEndOfWorldTrack
{
    public const long DEFAULT_SEASON_START_TIME = 0;

    /// <summary>In ticks.</summary>
    public SyncPrimitiveData<long> seasonStartTime = new();

    /// <summary>
    /// Lets the namespace create its stored track with a plain new().
    /// </summary>
    public EndOfWorldTrackSyncData() : this(EncodedProgressMerger.Create())
    {
    }

    public event Action? OnTrackDataChanged
    {
        add => Changed += value;
        remove => Changed -= value;
    }

    public long SeasonStartTime => seasonStartTime.Data;

    protected override HOKU.Topic Topic => HOKU.Topic.END_OF_WORLD_SYNC;

    public void Clear(bool resetProgress)
    {
        seasonStartTime.Data = DEFAULT_SEASON_START_TIME;
        Replace(null, resetProgress);
    }

    public void StartNewSeason(long seasonStartTime)
    {
        this.seasonStartTime.Data = seasonStartTime;
        TellChange();
    }

    public EndOfWorldLevelStatusData GetEndOfWorldLevelStatusData(int levelIndex) => GetRecord(levelIndex);

    public EndOfWorldTrackSyncData GetTrackClone() => (EndOfWorldTrackSyncData)Clone();

    public void UpdateTrackProgress(EndOfWorldLevelStatusData eowLsd) => UpdateRecord(eowLsd);

    /// <summary>The later season wins; of the same one, both are joined.</summary>
    public void Merge(IEndOfWorldTrack yourTrack)
    {
        // A reset is looked at before the times, so it wins even from an older track: with 200
        // here and 100 there, a reset there brings 100 and its progress over.
        if (yourTrack.ResetProgress || SeasonStartTime < yourTrack.SeasonStartTime)
        {
            seasonStartTime.Data = yourTrack.SeasonStartTime;
            // The flag is handed on with the progress, rather than dropped once the track has been
            // taken over.
            Replace(yourTrack.EncodedProgress, yourTrack.ResetProgress);
        }
        else if (SeasonStartTime == yourTrack.SeasonStartTime)
            MergeProgress(yourTrack.EncodedProgress);
        else
            HOKU.Error("EndOfWorldTrack::Merge - Can't merge older season into current season! SeasonStartTime = info1 , yourTrack.SeasonStartTime = info2",
                Topic, $"{SeasonStartTime}", $"{yourTrack.SeasonStartTime}");
    }

    /// <summary>
    /// Called when a level is marked as won although the one before it is still to come.
    /// </summary>
    public void HandleError_ResetTrackProgressStartingFromLevelIndex(int index)
    {
        ResetFrom(index);
        HOKU.Error("EndOfWorldTrackSyncData::HandleError_ResetTrackProgressStartingFromLevelIndex(index)", Topic, $"{index}");
    }
}
