/// <summary>
/// Holds the player's saved state for the club's season: points, club points last seen, rewards
/// collected, the next refill of free plays, and which events are known or were shown as ended. The
/// progress belongs to the event in lastKnownEventId. When a new season comes, UpdateKnownEventIds
/// moves the ids on and ResetSaveData clears the progress, while the marks of what was seen at an
/// event's end stay. Rewards are kept as one highest index, so they are meant to be collected in
/// order.
/// </summary>
public interface IClubSeasonalEventSyncNamespace : ILevelLoaderSaveData
{
    string? LastKnownEventId { get; }

    int PersonalProgress { get; }

    int LastSeenClubProgress { get; }

    int LastNodeRewardCollected { get; }

    bool HasShownNarrativeSequence { get; set; }

    long LastDailyContributorsSeenStartTime { get; }

    void ReportClubScoreSeen(int total);

    void SeenClubProgress(int progress);

    void ReportPersonalProgress(int delta);

    void IncrementNumLevelsPlayed();

    bool IsRewardAlreadyCollected(int nodeIndex);

    bool IsReadyToReportRewardCollected(int nodeIndex);

    void ReportRewardCollected(int nodeIndex);

    void UpdateKnownEventIds(string newEventId, string? previousEventId);

    void ResetSaveData(string reason);

    DateTime? GetNextGameEntryRefreshTime();

    void SetNextGameEntryRefreshTime(long ticks);

    /// <summary>The event whose end may still have to be told.</summary>
    string? TryGetPreviousKnownEventId(IClubSeasonalEventManager manager);

    bool ShouldShowEventEndView(string eventId);

    void ReportEventEndViewSeen(string eventId);

    void ReportDailyContributorsSeenStartTime(long startTime);

    void Flush();
}

/// <summary>How far the player has come in the club's season, and what he has seen of it.</summary>
public class ClubSeasonalEventSyncNamespace : SyncDataPlayerNamespace, IClubSeasonalEventSyncNamespace
{
    private static ClubSeasonalEventSyncNamespace? inst;

    /// <summary>The event that all of this belongs to.</summary>
    public SyncPrimitiveData<string> lastKnownEventId = new();
    public SyncIntData personalProgress = new();
    public SyncIntData lastSeenClubProgress = new();

    /// <summary>−1 for none.</summary>
    public SyncPrimitiveData<int> lastNodeRewardCollected = new();
    public SyncIntData numLevelsPlayed = new();
    /// <summary>
    /// UTC ticks, with 0 for no refresh waiting.
    /// </summary>
    public SyncPrimitiveData<long> nextGameEntryRefreshTime = new();
    public SyncPrimitiveData<bool> hasShownNarrativeSequence = new();
    /// <summary>
    /// Written from two sides: by UpdateKnownEventIds when a new season begins, and by
    /// TryGetPreviousKnownEventId when it notices that one has ended.
    /// </summary>
    public SyncPrimitiveData<string> previousKnownEventId = new();
    public SyncPrimitiveData<string> lastSeenEventEndId = new();
    public SyncPrimitiveData<long> lastDailyContributorsSeenStartTime = new();

    public static ClubSeasonalEventSyncNamespace Inst => Loaded(ref inst, static document => document.LogLoadedValues());

    public string? LastKnownEventId => lastKnownEventId.Data;

    public int PersonalProgress => personalProgress.Data;

    public int LastSeenClubProgress => lastSeenClubProgress.Data;

    public int LastNodeRewardCollected => lastNodeRewardCollected.Data;

    public int NumLevelsPlayed => numLevelsPlayed.Data;

    public long LastDailyContributorsSeenStartTime => lastDailyContributorsSeenStartTime.Data;

    public bool HasShownNarrativeSequence
    {
        get => hasShownNarrativeSequence.Data;
        set => hasShownNarrativeSequence.Data = value;
    }

    /// <summary>
    /// Replaces the value with the total, even by a lower one. ReportPersonalProgress differs: it
    /// takes the points gained and adds them.
    /// </summary>
    public void ReportClubScoreSeen(int total) => lastSeenClubProgress.ChangeTo(total);

    public void SeenClubProgress(int progress) => lastSeenClubProgress.ChangeTo(progress);

    public void ReportPersonalProgress(int delta) => personalProgress.ApplyDelta(delta);

    public void IncrementNumLevelsPlayed() => numLevelsPlayed.ApplyDelta(1);

    /// <summary>
    /// One index stands for all the nodes up to it: with 2 collected, nodes 0 to 2 count as
    /// collected and 3 doesn't.
    /// </summary>
    public bool IsRewardAlreadyCollected(int nodeIndex) => LastNodeRewardCollected >= nodeIndex;

    /// <summary>
    /// True for the very next node alone. From −1, where nothing is collected, that is node 0.
    /// </summary>
    public bool IsReadyToReportRewardCollected(int nodeIndex) => nodeIndex - LastNodeRewardCollected == 1;

    public void ReportRewardCollected(int nodeIndex)
    {
        var (last, step) = (LastNodeRewardCollected, nodeIndex - LastNodeRewardCollected);
        // A node at or below the last one is already covered, and storing it would open later
        // rewards again.
        if (step < 1)
            return;
        // A skip is logged but still stored. From 1 to 4 the step is 3, so two nodes are named as
        // skipped, and from then on 2 and 3 count as collected too.
        if (step > 1)
            HOKU.Error("Collecting nodeIndex info1, but last collected was info2, skipping info3; rewards should be reported without skips.",
                HOKU.Topic.CLUB_SEASONAL_EVENT, $"{nodeIndex}", $"{last}", $"{step - 1}");
        lastNodeRewardCollected.Data = nodeIndex;
    }

    public void UpdateKnownEventIds(string newEventId, string? previousEventId) =>
        (lastKnownEventId.Data, previousKnownEventId.Data) = (newEventId, previousEventId);

    public void ResetSaveData(string reason)
    {
        // Comes first because it reports the personal progress that is about to be cleared.
        Services.Of<IClubSeasonalEventAnalytics>().SendSyncDataResetEvent(reason, PersonalProgress);
        nextGameEntryRefreshTime.Data = 0;
        personalProgress.ChangeTo(0);
        lastSeenClubProgress.ChangeTo(0);
        // Not 0, which would mean that the first node's reward has been collected.
        lastNodeRewardCollected.Data = -1;
        numLevelsPlayed.ChangeTo(0);
        HasShownNarrativeSequence = false;
    }

    /// <summary>The finds that were collected stay collected.</summary>
    public void ResetDataForJoiningNewClub()
    {
        // The refresh time, the level count and the narrative flag are also left alone, unlike in
        // ResetSaveData.
        personalProgress.ChangeTo(0);
        lastSeenClubProgress.ChangeTo(0);
        Services.Of<IClubSeasonalEventAnalytics>().SendPersonalPointsResetEvent("join_new_club");
    }

    /// <summary>
    /// Turns the saved 0 into null, so callers can test for a waiting refresh without knowing that
    /// mark.
    /// </summary>
    public DateTime? GetNextGameEntryRefreshTime() =>
        nextGameEntryRefreshTime.Data is var ticks and not 0 ? new DateTime(ticks, DateTimeKind.Utc) : null;

    public void SetNextGameEntryRefreshTime(long ticks) => nextGameEntryRefreshTime.Data = ticks;

    public string? TryGetPreviousKnownEventId(IClubSeasonalEventManager manager)
    {
        var season = manager.TryGetCurrentSeason();
        // With no current season, the last known event is taken as ended. An expired season gives
        // its own id, and one still running gives null.
        var ended = season == null ? LastKnownEventId : season.IsExpired() ? season.Id : null;
        // Writes as well as reads: a newly ended event is saved here. A blank id leaves the saved
        // one in place, so while a season runs the event before it is still returned.
        if (!string.IsNullOrWhiteSpace(ended) && ended != previousKnownEventId.Data)
            previousKnownEventId.Data = ended;
        return previousKnownEventId.Data;
    }

    /// <summary>
    /// One id is remembered, so reporting another event's end makes an earlier id count as unseen
    /// again.
    /// </summary>
    public bool ShouldShowEventEndView(string eventId) => !string.IsNullOrEmpty(eventId) && eventId != lastSeenEventEndId.Data;

    public void ReportEventEndViewSeen(string eventId) => lastSeenEventEndId.Data = eventId;

    public void ReportDailyContributorsSeenStartTime(long startTime) => lastDailyContributorsSeenStartTime.Data = startTime;
}
