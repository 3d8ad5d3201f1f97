/*
 * Holds the counters of the seasonal event's three goods and changes them by reward type. Find
 * pairs a type with its counter and its analytics name, and both the reading and the changing
 * method go through it. A change runs in a fixed order: counter, store inventory, analytics.
 */
using static AnalyticsConstants.Inventory;

/// <summary>The goods of the club's seasonal event, which are part of the inventory.</summary>
public class ClubSeasonalEventPlayerInventory : SyncClassBaseData
{
    public SyncIntData cse_points_doubler = new();
    public SyncIntData cse_freeplays = new();
    public SyncIntData cse_paid_plays = new();

    /// <summary>−1 for a reward of another kind.</summary>
    public int GetInventoryCountForCSERewardType(RewardType type) => Find(type).Counter?.Data ?? -1;

    public void ApplyDeltaForRewardType(RewardType type, int delta, string source, bool flush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "", bool queueFlush = false)
    {
        // Another reward type gives a null counter and the item "unknown": no count changes, but
        // the flush and the analytics event still happen.
        var (counter, item) = Find(type);
        counter?.ApplyDelta(delta);
        if (flush)
            StoreInventory.Inst.Flush(null);
        else if (queueFlush)
            StoreInventory.Inst.QueueFlush();
        // Sent after the delta, so the event carries the new count, or −1 without a counter.
        InventoryAnalyticHelper.SendEventForInventoryChange(item, delta, source, zuvSessionId, counter?.Data ?? -1, sourceId, null, null,
            transactionId, null);
    }

    /// <summary>
    /// Only free plays are taken back, 5 by a delta of −5; doublers and paid plays carry over.
    /// </summary>
    public void ResetInventoryForNewEvent() => cse_freeplays.ApplyDelta(-cse_freeplays.Data);

    private (SyncIntData? Counter, string Item) Find(RewardType type) => type switch
    {
        RewardType.CSE_POINTS_DOUBLER => (cse_points_doubler, CSE_POINTS_DOUBLER),
        RewardType.CSE_FREEPLAYS => (cse_freeplays, CSE_FREEPLAYS),
        RewardType.CSE_PAID_PLAYS => (cse_paid_plays, CSE_PAID_PLAYS),
        _ => (null, "unknown"),
    };
}
