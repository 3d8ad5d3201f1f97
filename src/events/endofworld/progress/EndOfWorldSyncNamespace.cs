/// <summary>How far the player has come behind the last island: in this season, and in all of them.</summary>
public interface IEndOfWorldSyncNamespace
{
    string? CurrentSeasonId { get; }

    int CurrentSeasonMaxCompletedLevelIndex { get; }

    /// <summary>The level that comes next.</summary>
    int CurrentSeasonProgressingLevelIndex { get; }

    int CurrentSeasonLastMilestoneRewardCollected { get; }

    int AllTimeMaxCompletedLevelNum { get; }

    bool DidReportBeatPersonalBestScore { get; set; }

    long TotalStarsCollectedAllSeasonsSoFar { get; }

    void StartNewSeason(string seasonId, DateTime seasonStartTime);

    LevelStatusData GetCurrentSeasonLevelStatusData(int levelIndex);

    void ReportLevelStarted(int levelIndex);

    void ReportLevelPlayed(int levelIndex, bool completed, bool speeded, bool streaked, bool flush = true);

    void ReportRewardCollected(int milestonePlacementIndex);

    /// <summary>Milestones are paid in their order.</summary>
    bool IsReadyToReportRewardCollected(int milestonePlacementIndex);

    void ClearTotalSeasonStarsCollectedData();
}

public static class IEndOfWorldSyncNamespaceExtensions
{
    /// <summary>
    /// Only the highest paid index is stored, so everything up to it counts as paid: with 2 stored,
    /// 0, 1 and 2 are collected and 3 is not.
    /// </summary>
    public static bool IsRewardAlreadyCollected(this IEndOfWorldSyncNamespace document, int milestonePlacementIndex) =>
        document.CurrentSeasonLastMilestoneRewardCollected >= milestonePlacementIndex;
}

/// <inheritdoc cref="IEndOfWorldSyncNamespace"/>
public class EndOfWorldSyncNamespace : SyncDataPlayerNamespace, IEndOfWorldSyncNamespace
{
    /// <summary>
    /// Stands for no level won and no milestone paid. Indexes begin at 0, so -1 makes the next
    /// level -1 + 1 = 0, and lets milestone 0 pass as the next one, since 0 - (-1) = 1.
    /// </summary>
    private const int None = -1;

    private static EndOfWorldSyncNamespace? inst;

    public SyncPrimitiveData<string> currentSeasonId = new();
    public SyncPrimitiveData<long> currentSeasonStartTime = new();
    public SyncPrimitiveData<int> currentSeasonMaxCompletedLevelIndex = new();
    public SyncPrimitiveData<int> currentSeasonLastMilestoneRewardCollected = new();
    public SyncPrimitiveData<int> allTimeMaxCompletedLevelNum = new();
    public SyncPrimitiveData<bool> didReportBeatPersonalBestScore = new();

    /// <summary>What is stored, posted, and overwritten by the server. The game works on a copy and joins both.</summary>
    public EndOfWorldTrackSyncData currentSeasonTrack = new();
    public SyncPrimitiveData<long> totalSeasonStarsCollected = new();

    /// <summary>
    /// The copy that the game reads and writes. Its change event replaces currentSeasonTrack with a
    /// new clone, so an edit made straight to currentSeasonTrack is lost at the next change unless
    /// a server sync has merged it first.
    /// </summary>
    private IEndOfWorldTrack? cachedCurrentSeasonTrack;

    /// <summary>
    /// CurrentSeasonTrack is null until KeepWorkingCopy has run, which is why that step is handed
    /// to the loading.
    /// </summary>
    public static EndOfWorldSyncNamespace Inst => Loaded(ref inst, static document => document.KeepWorkingCopy());

    public string? CurrentSeasonId => currentSeasonId.Data;

    public int CurrentSeasonMaxCompletedLevelIndex => currentSeasonMaxCompletedLevelIndex.Data;

    public int CurrentSeasonProgressingLevelIndex => CurrentSeasonMaxCompletedLevelIndex + 1;

    public int CurrentSeasonLastMilestoneRewardCollected => currentSeasonLastMilestoneRewardCollected.Data;

    public int AllTimeMaxCompletedLevelNum => allTimeMaxCompletedLevelNum.Data;

    public bool DidReportBeatPersonalBestScore
    {
        get => didReportBeatPersonalBestScore.Data;
        set => didReportBeatPersonalBestScore.Data = value;
    }

    public long TotalStarsCollectedAllSeasonsSoFar => totalSeasonStarsCollected.Data;

    public IEndOfWorldTrack CurrentSeasonTrack => cachedCurrentSeasonTrack!;

    public void StartNewSeason(string seasonId, DateTime seasonStartTime)
    {
        // A season that hasn't begun yet was met under a wrong clock.
        var isFromFuture = currentSeasonStartTime.Data > CurrentTime.Now().Ticks;
        // Refuses an empty id, and a season that starts no later than the stored one, unless the
        // stored start lies in the future. On day 12 with day 10 stored, a season of day 10 or 5
        // is refused and one of day 11 begins; with day 20 stored, day 11 is accepted too.
        if (currentSeasonStartTime.Data >= seasonStartTime.Ticks && !isFromFuture || string.IsNullOrEmpty(seasonId))
        {
            HOKU.Error("EndOfWorldSyncNamespace unable to StartNewSeason!\n "
                + "If you time traveled back to an old season, please Reset Current Season Progress before entering EOW or restarting the app.\n "
                + $"seasonId = {seasonId}, new seasonStartTime = {seasonStartTime:u}, old seasonStartTime = {new DateTime(currentSeasonStartTime.Data):u}",
                HOKU.Topic.END_OF_WORLD_SYNC);
            return;
        }
        // Must come before the clearing, which empties the id and the highest level that the
        // all-time best is worked out from.
        UpdateAllTimeMaxCompletedLevel();
        // The flag reaches the track as resetProgress. Merge takes over a track with ResetProgress
        // set even when its start time is the earlier one, as it is after a wrong clock.
        ClearCurrentSeasonData(isFromFuture);
        currentSeasonId.Data = seasonId;
        // The start time is kept twice: here for the check above, and in the track, where Merge
        // compares it.
        currentSeasonStartTime.Data = seasonStartTime.Ticks;
        CurrentSeasonTrack.StartNewSeason(seasonStartTime.Ticks);
        // Nobody beats a best that he hasn't set yet.
        DidReportBeatPersonalBestScore |= AllTimeMaxCompletedLevelNum == 0;
    }

    public LevelStatusData GetCurrentSeasonLevelStatusData(int levelIndex) =>
        CurrentSeasonTrack.GetEndOfWorldLevelStatusData(levelIndex).GetAsLevelStatusData();

    public void ReportLevelStarted(int levelIndex)
    {
        // The record is a copy, so the new count takes effect only through UpdateTrackProgress.
        var record = CurrentSeasonTrack.GetEndOfWorldLevelStatusData(levelIndex);
        record.TimesStarted++;
        CurrentSeasonTrack.UpdateTrackProgress(record);
    }

    /// <summary>
    /// With flush false the caller has to save later: the data changes here, but neither Flush nor
    /// the sending of the star total runs.
    /// </summary>
    public void ReportLevelPlayed(int levelIndex, bool completed, bool speeded, bool streaked, bool flush = true)
    {
        var record = CurrentSeasonTrack.GetEndOfWorldLevelStatusData(levelIndex);
        // Has to be counted before the flags change, as only the difference is added to the total.
        // One bit set before and three after give 2 new stars; a replay that sets no new bit gives
        // 0.
        var starsBefore = CountStars(record);
        record.TimesPlayed++;
        record.TimesFailed += completed ? 0 : 1;
        // The flags are joined with what was there, so a worse replay takes nothing away.
        record.Completed |= completed;
        record.Speeded |= speeded;
        record.Streaked |= streaked;
        if (completed)
            UpdateMaxCompletedLevel(levelIndex);
        CurrentSeasonTrack.UpdateTrackProgress(record);
        // The record keeps its flags even while stars are off. Stars won in that time are not
        // added later, because the next play already finds them in starsBefore.
        if (Services.Of<IEndOfWorldManager>().IsZudizazStarsEnabled(false))
            CollectStars(CountStars(record) - starsBefore, flush);
        if (flush)
            Flush();
    }

    public void ReportRewardCollected(int milestonePlacementIndex)
    {
        var lastCollected = CurrentSeasonLastMilestoneRewardCollected;
        if (milestonePlacementIndex <= lastCollected)
            return;
        // A skip is logged but still stored: with 1 collected, reporting 4 logs 4 - 1 - 1 = 2
        // skipped ones, and from then on 2 and 3 count as collected as well.
        if (!IsReadyToReportRewardCollected(milestonePlacementIndex))
            HOKU.Error("Collecting milestone info1 but last collected was info2, skipping info3; rewards should be reported without skips.",
                HOKU.Topic.END_OF_WORLD_SYNC, $"{milestonePlacementIndex}", $"{lastCollected}", $"{milestonePlacementIndex - lastCollected - 1}");
        currentSeasonLastMilestoneRewardCollected.Data = milestonePlacementIndex;
        Flush();
    }

    public bool IsReadyToReportRewardCollected(int milestonePlacementIndex) =>
        milestonePlacementIndex - CurrentSeasonLastMilestoneRewardCollected == 1;

    /// <summary>
    /// Only the total goes back to 0. The records keep their stars, so replaying a level does not
    /// earn the same ones again.
    /// </summary>
    public void ClearTotalSeasonStarsCollectedData()
    {
        totalSeasonStarsCollected.Data = 0;
        Flush();
    }

    /// <summary>
    /// Leaves allTimeMaxCompletedLevelNum and totalSeasonStarsCollected alone, as both run on
    /// across seasons.
    /// </summary>
    public void ClearCurrentSeasonData(bool resetProgress = false)
    {
        currentSeasonId.Data = "";
        currentSeasonStartTime.Data = 0;
        (currentSeasonMaxCompletedLevelIndex.Data, currentSeasonLastMilestoneRewardCollected.Data) = (None, None);
        DidReportBeatPersonalBestScore = false;
        CurrentSeasonTrack.Clear(resetProgress);
    }

    public override void ClearData()
    {
        base.ClearData();
        // A working copy made before the clearing would bring the old progress back at its next
        // change.
        KeepWorkingCopy();
    }

    private static int CountStars(EndOfWorldLevelStatusData record) => byte.PopCount(record.GoldStarsByte);

    /// <summary>
    /// Can run more than once, so the handlers are taken off before they are added. Otherwise one
    /// sync would be handled twice, and a discarded copy could still overwrite the stored track.
    /// </summary>
    private void KeepWorkingCopy()
    {
        if (cachedCurrentSeasonTrack != null)
            cachedCurrentSeasonTrack.OnTrackDataChanged -= OnCachedCurrentSeasonTrackChanged;
        cachedCurrentSeasonTrack = currentSeasonTrack.GetTrackClone();
        cachedCurrentSeasonTrack.OnTrackDataChanged += OnCachedCurrentSeasonTrackChanged;
        onSyncServerDataComplete -= HandleOnSyncServerDataComplete;
        onSyncServerDataComplete += HandleOnSyncServerDataComplete;
    }

    private void OnCachedCurrentSeasonTrackChanged()
    {
        currentSeasonTrack = CurrentSeasonTrack.GetTrackClone();
        // The clone is a new object, so the observer has to be set again each time, before the
        // change is announced.
        currentSeasonTrack.VObserver = this;
        SyncDataLocalValueChanged();
    }

    /// <summary>The server may know less than this device: what is stored must not fall behind what is played on.</summary>
    private void HandleOnSyncServerDataComplete()
    {
        // Compared after the merge, so that a write follows only if the stored track lacks
        // something. If the server sent a season with start 100 and the game plays one with start
        // 200, Merge keeps 200, the start times differ, and the working copy is stored again.
        CurrentSeasonTrack.Merge(currentSeasonTrack);
        if (currentSeasonTrack.EncodedProgress != CurrentSeasonTrack.EncodedProgress
            || currentSeasonTrack.SeasonStartTime != CurrentSeasonTrack.SeasonStartTime)
            OnCachedCurrentSeasonTrackChanged();
    }

    /// <summary>Only the next level in order leads on.</summary>
    private void UpdateMaxCompletedLevel(int levelIndex)
    {
        // With 4 as the highest level, only a win on 5 passes; replays and wins further ahead
        // change just their own record.
        if (levelIndex != CurrentSeasonProgressingLevelIndex)
            return;
        currentSeasonMaxCompletedLevelIndex.Data = levelIndex;
        UpdateAllTimeMaxCompletedLevel();
        // The index has moved on by now: after a win on 5 the next level is 6 and beyond is 7. A
        // win on 7 cannot have come in order, so the track is reset from there.
        var beyond = CurrentSeasonProgressingLevelIndex + 1;
        if (CurrentSeasonTrack.GetEndOfWorldLevelStatusData(beyond).Completed)
            CurrentSeasonTrack.HandleError_ResetTrackProgressStartingFromLevelIndex(beyond);
    }

    private void UpdateAllTimeMaxCompletedLevel()
    {
        // The best is a count and not an index: 4 as the highest index gives 5. It only rises
        // here, and is left alone while no season is set.
        if (!string.IsNullOrEmpty(CurrentSeasonId) && AllTimeMaxCompletedLevelNum < CurrentSeasonProgressingLevelIndex)
            allTimeMaxCompletedLevelNum.Data = CurrentSeasonProgressingLevelIndex;
    }

    private void CollectStars(int newStars, bool save)
    {
        // The whole total is sent, not just the new stars, so a later send that succeeds makes up
        // for one that failed.
        totalSeasonStarsCollected.Data += newStars;
        if (save)
            PlayerData.GetPlayerData().SavePlayerZudizazStars(TotalStarsCollectedAllSeasonsSoFar, static result =>
            {
                // Whoever closes the program now sends them at the next start.
                if (result is not (PlayerNetwork.Result.SUCCESS or PlayerNetwork.Result.CANCEL))
                    HOKU.Error(" EndOfWorldSyncNamespace failed to sync total stars count ", HOKU.Topic.END_OF_WORLD_SYNC);
            });
    }
}
