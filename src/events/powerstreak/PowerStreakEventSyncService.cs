/// <summary>The running power streak of the player.</summary>
public interface IPowerStreakEventSyncService : IStreakEventSyncService
{
    void InitializeNewEvent(string eventId, string endTime, int target, int nodeCount, int expDuration);

    int GetNextProgressNodeIndex();

    bool CanIncrementStreakProgression();

    void IncrementLastCollectedBenefitIndex();

    DateTime GetCurrentEventEndTimeUTC();

    string GetPreviousEventId { get; }

    /// <summary>The node whose card came last.</summary>
    int GetLastCollectBenefitNodeIdx { get; }
}

/// <summary>What the server keeps of the player's power streak.</summary>
public sealed class PowerStreakEventSyncService : StreakEventSyncNamespace, IPowerStreakEventSyncService
{
    private static PowerStreakEventSyncService? inst;

    public SyncPrimitiveData<string> previousEventId = new();
    /// <summary>
    /// Index of a node, not a count. It holds None until the first card of a streak is collected.
    /// </summary>
    public SyncPrimitiveData<int> lastCollectedBenefitNodeIndex = new();

    public static PowerStreakEventSyncService Inst => Loaded(ref inst);

    public string GetPreviousEventId => previousEventId.Data ?? "";

    public int GetLastCollectBenefitNodeIdx => lastCollectedBenefitNodeIndex.Data;

    public void InitializeNewEvent(string eventId, string endTime, int target, int nodeCount, int expDuration) =>
        BeginAndReport(eventId, endTime, target, nodeCount, expDuration);

    /// <summary>Each node brings its card.</summary>
    public override void IncrementCurrProgressNodeIndex()
    {
        base.IncrementCurrProgressNodeIndex();
        // Moves the card along with the node, so callers that advance the node must not advance
        // the card themselves.
        IncrementLastCollectedBenefitIndex();
    }

    public void IncrementLastCollectedBenefitIndex()
    {
        // Stops at the last node: with 5 nodes the index can reach 4, and a further call changes
        // and flushes nothing.
        if (lastCollectedBenefitNodeIndex.Data + 1 >= totalNodes.Data)
            return;
        lastCollectedBenefitNodeIndex.Data++;
        Flush(null);
    }

    public override void ResetStreaks()
    {
        // A lost streak takes its cards with it.
        lastCollectedBenefitNodeIndex.Data = None;
        base.ResetStreaks();
    }

    public override void ResetEventData()
    {
        // Must come before Begin, which replaces the event's id with an empty one. Without an
        // active event the earlier previous id is kept.
        if (HasCurrentActiveEvent())
            previousEventId.Data = GetCurrentStreakEvent();
        ResetStreaks();
        Begin("", "", 0, 0, 0);
        Flush(null);
    }

    /// <summary>
    /// One past the current node, but no further than the final target: with a target of 5, index 2
    /// gives 3 and index 5 stays 5.
    /// </summary>
    public int GetNextProgressNodeIndex() => Math.Min(GetCurrProgressNodeIndex + 1, GetFinalStreakTarget);

    public bool CanIncrementStreakProgression() => !HasReachedFinalStreakTarget();

    protected override void Begin(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        base.Begin(eventId, endTime, target, nodeCount, expDuration);
        // Runs for a new event and for the blank one that ResetEventData begins, so no card
        // carries over.
        lastCollectedBenefitNodeIndex.Data = None;
    }
}
