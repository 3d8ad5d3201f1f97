/// <summary>What the server keeps of the player's whack-a-win.</summary>
public sealed class DozodUVezEventSyncService : StreakEventSyncNamespace, IDozodUVezEventSyncService
{
    private static DozodUVezEventSyncService? inst;

    /// <summary>
    /// Counts nodes from the first one up, and Begin sets it to None. The next prize to claim is
    /// the one after this index.
    /// </summary>
    public SyncPrimitiveData<int> lastCollectedRewardNodeIndex = new();
    public SyncPrimitiveData<bool> seenInfoBubble = new();

    public static DozodUVezEventSyncService Inst => Loaded(ref inst);

    public int GetLastCollectRewardNodeIdx => lastCollectedRewardNodeIndex.Data;

    public bool GetSeenInfoBubble => seenInfoBubble.Data;

    public void InitializeNewHammerEvent(string eventId, string endTime, int target, int nodeCount, int expDuration) =>
        BeginAndReport(eventId, endTime, target, nodeCount, expDuration);

    /// <summary>
    /// Begin is the override below, so a reset also forgets the collected prizes and the seen
    /// bubble. Flush comes last to cover all of these changes.
    /// </summary>
    public override void ResetEventData()
    {
        currentEventStreakCount.ChangeTo(0);
        currProgressNodeIndex.ChangeTo(0);
        Begin("", "", 0, 0, 0);
        Flush(null);
    }

    /// <summary>
    /// Moves by one node and flushes at once, so progress is kept prize by prize rather than at the
    /// end of a whole round of claims.
    /// </summary>
    public void IncrementLastCollectedRewardIndex()
    {
        lastCollectedRewardNodeIndex.Data++;
        Flush(null);
    }

    public void SetSeenInfoBubble(bool value) => seenInfoBubble.Data = value;

    /// <summary>
    /// With best node 2 and last collected node 0, nodes 1 and 2 are owed. A negative best index
    /// means that no node was reached, so nothing is.
    /// </summary>
    public bool HasUnclaimedRewards() => GetBestStreakNodeIdx >= 0 && GetLastCollectRewardNodeIdx < GetBestStreakNodeIdx;

    /// <summary>
    /// Once the final target is reached, further levels no longer count, even while the event
    /// lasts.
    /// </summary>
    public override bool CanUpdateStreakProgression() => base.CanUpdateStreakProgression() && !HasReachedFinalStreakTarget();

    protected override void Begin(string eventId, string endTime, int target, int nodeCount, int expDuration)
    {
        base.Begin(eventId, endTime, target, nodeCount, expDuration);
        lastCollectedRewardNodeIndex.Data = None;
        seenInfoBubble.Data = false;
    }
}
