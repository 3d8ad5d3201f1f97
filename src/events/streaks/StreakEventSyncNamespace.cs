/// <summary>An event of new levels won in a row: how many, and how far they have led.</summary>
public interface IStreakEventSyncService : IHubEventSyncService
{
    void IncrementEventStreak();

    void IncrementCurrProgressNodeIndex();

    /// <summary>Streak and node come from several devices apart, so the node may have run ahead.</summary>
    void ValidateProgressionNodeIndexForSyncFailures(int[] streakNodes);

    string GetCurrentStreakEvent();

    bool HasReachedFinalStreakTarget();

    void ResetStreaks();

    bool CanUpdateStreakProgression();

    string GetGuidForAnalytics(bool forceClear);

    string GetCurrentEventEndTime { get; }

    int GetCurrentStreakCount { get; }

    int GetCurrProgressNodeIndex { get; }

    int GetFinalStreakTarget { get; }

    int GetBestStreakNodeIdx { get; }

    int GetDynamicExpirationDuration { get; }
}

/// <summary>What the server keeps of wins in a row. Nodes count from 0; -1 means none.</summary>
public abstract class StreakEventSyncNamespace : HubEventSyncNamespace, IStreakEventSyncService
{
    protected const int None = -1;

    public SyncPrimitiveData<int> finalStreakTarget = new();
    public SyncPrimitiveData<int> totalNodes = new();
    public SyncPrimitiveData<int> bestStreakSoFar = new();
    public SyncIntData currentEventStreakCount = new();
    public SyncIntData currProgressNodeIndex = new();

    public int GetCurrentStreakCount => currentEventStreakCount.Data;

    public int GetCurrProgressNodeIndex => currProgressNodeIndex.Data;

    public int GetFinalStreakTarget => finalStreakTarget.Data;

    public int GetBestStreakNodeIdx => bestStreakSoFar.Data;

    public void IncrementEventStreak()
    {
        if (HasReachedFinalStreakTarget())
            return;
        currentEventStreakCount.ApplyDelta(1);
        Flush(null);
    }

    public virtual void IncrementCurrProgressNodeIndex()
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

    public virtual void ResetStreaks()
    {
        currentEventStreakCount.ChangeTo(0);
        currProgressNodeIndex.ChangeTo(0);
        Flush(null);
    }

    public string GetCurrentStreakEvent() => currentEventId.Data ?? "";

    public bool HasReachedFinalStreakTarget() => GetCurrentStreakCount >= GetFinalStreakTarget;

    public virtual bool CanUpdateStreakProgression() => HasCurrentActiveEvent() && !HasCurrentEventExpired();

    protected void BeginAndReport(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        Begin(eventId, endTime, target, nodeCount, expDuration);
        allActivatedEventsList.Add(new StreakSyncData(eventId));
        Flush(null);
        QuestAnalytics.SendSimpleSpawnEvent(eventId, "", GetGuidForAnalytics(false), None);
    }

    protected virtual void Begin(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        (currentEventId.Data, eventEndTime.Data, dynamicExpirationDuration.Data) = (eventId, endTime, expDuration);
        (finalStreakTarget.Data, totalNodes.Data, bestStreakSoFar.Data) = (target, nodeCount, None);
    }
}
