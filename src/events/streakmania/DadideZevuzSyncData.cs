/// <summary>
/// Keeps the player's progress in the streak mania event and answers what follows from it. Three
/// counters carry it: points, reached tiers and collected rewards; a reward is ready while fewer
/// are collected than reached. Every change is followed by Flush. An event begins with
/// InitializeNewEventAndAddToActivatedList and is cleared by ResetEventData, while the list of
/// activated events outlives both. The number of tiers and the targets aren't stored here, so
/// callers pass them in.
/// </summary>
public interface IDadideZevuzSyncData
{
    void InitializeNewEventAndAddToActivatedList(string eventId, string eventTime);

    void ResetEventData();

    int GetCurrentPoints();

    string? GetCurrentActiveEvent();

    void UpdatePoints(int pointsEarned);

    int GetCurrentRewardTier();

    int GetCurrRewardIndex();

    void IncrementRewardTier();

    void DecrementRewardTier();

    bool HasTutorialShownForCurrentEvent();

    void SetTutorialShownForCurrentEvent();

    void IncrementRewardCollectIndex();

    void DecrementRewardCollectIndex();

    bool IsEventAlreadyActivatedBefore(string eventId);

    bool HasCurrentEventExpired();

    bool IsRewardReadyToCollect(int totalRewardTiers, int targetPointsForCurrRewardTier);

    bool HasPassedFinalTargetScore(int totalRewardTiers, int targetPointsForCurrRewardTier);

    bool IsEventComplete(int totalRewardTiers, int targetPointsForCurrRewardTier);

    void ValidateRewardSyncData(int totalRewards);
}

/// <summary>How far the player is with streak mania. Each event runs once for each player.</summary>
public sealed class DadideZevuzSyncData : SyncDataPlayerNamespace, IDadideZevuzSyncData
{
    private static DadideZevuzSyncData? inst;

    public SyncPrimitiveData<string> currentEventId = new();
    public SyncPrimitiveData<string> eventEndTime = new();

    /// <summary>So many tiers are reached.</summary>
    public SyncIntData currRewardTier = new();

    /// <summary>All points of the event.</summary>
    public SyncIntData currRewardTierEarnedPoints = new();

    /// <summary>So many rewards are collected.</summary>
    public SyncIntData currRewardIndex = new();
    public SyncPrimitiveData<bool> currEventTutorialShown = new();
    public SyncListData allActivatedEventsList = new();

    public static DadideZevuzSyncData Inst => Loaded(ref inst);

    public void InitializeNewEventAndAddToActivatedList(string eventId, string eventTime)
    {
        (currentEventId.Data, eventEndTime.Data, currEventTutorialShown.Data) = (eventId, eventTime, false);
        // Sets the event up but leaves points, tier and reward index as they are; ResetEventData
        // is what puts them to 0.
        allActivatedEventsList.Add(new DadideZevuzEventData(eventId));
        Flush();
    }

    public void ResetEventData()
    {
        (currentEventId.Data, eventEndTime.Data) = ("", "");
        // Despite its name this is part of the normal reset. It leaves allActivatedEventsList
        // alone, so the event still counts as activated before.
        DEBUG_RESET_EVENT_PROGRESS();
    }

    public void DEBUG_RESET_EVENT_PROGRESS()
    {
        currRewardTier.ChangeTo(0);
        currRewardTierEarnedPoints.ChangeTo(0);
        currRewardIndex.ChangeTo(0);
        currEventTutorialShown.Data = false;
        Flush();
    }

    public int GetCurrentPoints() => currRewardTierEarnedPoints.Data;

    /// <summary>
    /// Turns an empty id, as ResetEventData leaves it, into null, so callers need only one check.
    /// </summary>
    public string? GetCurrentActiveEvent() => string.IsNullOrEmpty(currentEventId.Data) ? null : currentEventId.Data;

    /// <summary>
    /// Adds to the total: 80 points and then 50 make 130.
    /// </summary>
    public void UpdatePoints(int pointsEarned) => Change(currRewardTierEarnedPoints, pointsEarned);

    public int GetCurrentRewardTier() => currRewardTier.Data;

    public int GetCurrRewardIndex() => currRewardIndex.Data;

    public void IncrementRewardTier() => Change(currRewardTier, 1);

    public void DecrementRewardTier() => Change(currRewardTier, -1);

    public bool HasTutorialShownForCurrentEvent() => currEventTutorialShown.Data;

    public void SetTutorialShownForCurrentEvent()
    {
        currEventTutorialShown.Data = true;
        Flush();
    }

    public void IncrementRewardCollectIndex() => Change(currRewardIndex, 1);

    public void DecrementRewardCollectIndex() => Change(currRewardIndex, -1);

    /// <summary>
    /// Goes through the whole list and compares ids. Stored entries with an empty id are passed
    /// over, so an empty eventId never matches.
    /// </summary>
    public bool IsEventAlreadyActivatedBefore(string eventId) => allActivatedEventsList.dict.Keys.Exists(key =>
        allActivatedEventsList.dict[key] is DadideZevuzEventData { eventId.Data: { Length: > 0 } activated } && activated == eventId);

    /// <summary>
    /// An event without an end time never expires, and at the exact end time it is still running.
    /// </summary>
    public bool HasCurrentEventExpired() =>
        !string.IsNullOrEmpty(eventEndTime.Data) && CurrentTime.Now() > TimeUtils.GetDateTimeFromString(eventEndTime.Data);

    /// <summary>
    /// The second half is for the last reward. With 5 tiers, 4 reached, 4 collected and the last
    /// target met, it is ready; once collected, the index is 5 and neither half holds.
    /// </summary>
    public bool IsRewardReadyToCollect(int totalRewardTiers, int targetPointsForCurrRewardTier) => GetCurrRewardIndex() < GetCurrentRewardTier()
        || GetCurrRewardIndex() < totalRewardTiers && HasPassedFinalTargetScore(totalRewardTiers, targetPointsForCurrRewardTier);

    /// <summary>
    /// Holds only while the tier counter is one below the total, so the target passed in has to be
    /// that of the last tier.
    /// </summary>
    public bool HasPassedFinalTargetScore(int totalRewardTiers, int targetPointsForCurrRewardTier) =>
        totalRewardTiers == GetCurrentRewardTier() + 1 && GetCurrentPoints() >= targetPointsForCurrRewardTier;

    /// <summary>
    /// Complete means that the last target is met and all rewards are collected.
    /// </summary>
    public bool IsEventComplete(int totalRewardTiers, int targetPointsForCurrRewardTier) =>
        !IsRewardReadyToCollect(totalRewardTiers, targetPointsForCurrRewardTier) && HasPassedFinalTargetScore(totalRewardTiers, targetPointsForCurrRewardTier);

    /// <summary>An event may have got fewer rewards meanwhile.</summary>
    public void ValidateRewardSyncData(int totalRewards)
    {
        // With a total of 0 the loops below would push the tier counter to -1.
        if (totalRewards < 1)
            return;
        // Stops one below the total, as HasPassedFinalTargetScore expects, while the collect index
        // may equal it when all is collected. With 3 rewards, a tier and an index of 5 become 2
        // and 3.
        while (GetCurrentRewardTier() >= totalRewards)
            DecrementRewardTier();
        while (GetCurrRewardIndex() > totalRewards)
            DecrementRewardCollectIndex();
    }

    private void Change(SyncIntData counter, int delta)
    {
        // Passes on the difference and not a new total; the resets use ChangeTo instead.
        counter.ApplyDelta(delta);
        Flush();
    }
}

/// <summary>One event that the player had.</summary>
public class DadideZevuzEventData : SyncClassBaseData
{
    public SyncPrimitiveData<string> eventId = new();

    public DadideZevuzEventData()
    {
    }

    public DadideZevuzEventData(string eventId) => this.eventId.Data = eventId;
}
