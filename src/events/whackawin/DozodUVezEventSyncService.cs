/// <summary>What the server keeps of the player's whack-a-win. Nodes count from 0; -1 means none.</summary>
public sealed class DozodUVezEventSyncService : HubEventSyncNamespace, IDozodUVezEventSyncService
{
    private const int None = -1;

    private static DozodUVezEventSyncService? inst;

    public SyncPrimitiveData<int> finalStreakTarget = new();
    public SyncPrimitiveData<int> totalNodes = new();
    public SyncPrimitiveData<int> bestStreakSoFar = new();
    public SyncPrimitiveData<int> lastCollectedRewardNodeIndex = new();
    public SyncIntData currentEventStreakCount = new();
    public SyncIntData currProgressNodeIndex = new();
    public SyncPrimitiveData<bool> seenInfoBubble = new();

    public static DozodUVezEventSyncService Inst => Loaded(ref inst);

    public int GetCurrentStreakCount => currentEventStreakCount.Data;

    public int GetCurrProgressNodeIndex => currProgressNodeIndex.Data;

    public int GetFinalStreakTarget => finalStreakTarget.Data;

    public int GetLastCollectRewardNodeIdx => lastCollectedRewardNodeIndex.Data;

    public int GetBestStreakNodeIdx => bestStreakSoFar.Data;

    public bool GetSeenInfoBubble => seenInfoBubble.Data;

    public void InitializeNewHammerEvent(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        Begin(eventId, endTime, target, nodeCount, expDuration);
        allActivatedEventsList.Add(new StreakSyncData(eventId));
        Flush(null);
        QuestAnalytics.SendSimpleSpawnEvent(eventId, "", GetGuidForAnalytics(false), None);
    }

    public override void ResetEventData()
    {
        currentEventStreakCount.ChangeTo(0);
        currProgressNodeIndex.ChangeTo(0);
        Begin("", "", 0, 0, 0);
        Flush(null);
    }

    public void IncrementEventStreak()
    {
        if (HasReachedFinalStreakTarget())
            return;
        currentEventStreakCount.ApplyDelta(1);
        Flush(null);
    }

    public void IncrementCurrProgressNodeIndex()
    {
        var reached = currProgressNodeIndex.Data;
        bestStreakSoFar.Data = Math.Max(bestStreakSoFar.Data, reached);
        currProgressNodeIndex.ChangeTo(reached + 1 == totalNodes.Data ? reached : reached + 1);
        Flush(null);
    }

    public void ValidateProgressionNodeIndexForSyncFailures(int[] streakNodes)
    {
        var node = Math.Max(Math.Min(currProgressNodeIndex.Data, totalNodes.Data - 1), 0);
        var next = Array.FindIndex(streakNodes, target => target > GetCurrentStreakCount);
        if (next >= 0)
            node = Math.Min(node, next);
        if (node >= currProgressNodeIndex.Data)
            return;
        currProgressNodeIndex.ChangeTo(node);
        Flush(null);
    }

    public void ResetStreaks()
    {
        currentEventStreakCount.ChangeTo(0);
        currProgressNodeIndex.ChangeTo(0);
        Flush(null);
    }

    public void IncrementLastCollectedRewardIndex()
    {
        lastCollectedRewardNodeIndex.Data++;
        Flush(null);
    }

    public void SetSeenInfoBubble(bool value) => seenInfoBubble.Data = value;

    public string GetCurrentStreakEvent() => currentEventId.Data ?? "";

    public bool HasReachedFinalStreakTarget() => GetCurrentStreakCount >= GetFinalStreakTarget;

    public bool HasUnclaimedRewards() => GetBestStreakNodeIdx >= 0 && GetLastCollectRewardNodeIdx < GetBestStreakNodeIdx;

    public bool CanUpdateStreakProgression() => HasCurrentActiveEvent() && !HasCurrentEventExpired() && !HasReachedFinalStreakTarget();

    private void Begin(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        (currentEventId.Data, eventEndTime.Data, dynamicExpirationDuration.Data) = (eventId, endTime, expDuration);
        (finalStreakTarget.Data, totalNodes.Data) = (target, nodeCount);
        (lastCollectedRewardNodeIndex.Data, bestStreakSoFar.Data) = (None, None);
        seenInfoBubble.Data = false;
    }
}
