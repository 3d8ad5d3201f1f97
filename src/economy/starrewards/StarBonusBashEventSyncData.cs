public interface IStarBonusBashEventSyncData
{
    bool ResetDataForNonMatchingEvent(string eventId);

    bool CanCollectEventChest();

    void IncrementChestCount();

    void ResetChestCount();

    int ChestCount { get; }

    int ChestsRemaining { get; }

    string EventId { get; }

    int ConsumedEventChests { get; }
}

/// <summary>The chests of one star event.</summary>
public class StarBonusBashEventSyncData : SyncClassBaseData, IStarBonusBashEventSyncData
{
    public const int NUM_CHESTS_REQUIRED = 4;

    public SyncPrimitiveData<string> eventId = new();
    public SyncPrimitiveData<int> chestCount = new();
    public SyncPrimitiveData<int> eventChestsConsumed = new();

    /// <summary>The event before, which goes on if a wrong clock has ended it.</summary>
    public SyncPrimitiveData<string> previousEventId = new();
    public SyncPrimitiveData<int> previousChestCount = new();
    public SyncPrimitiveData<int> previousChestsConsumed = new();

    public int ChestCount => chestCount.Data;

    public int ChestsRemaining => NUM_CHESTS_REQUIRED - ChestCount;

    public string EventId => eventId.Data ?? "";

    public int ConsumedEventChests => eventChestsConsumed.Data;

    public bool CanCollectEventChest() => ChestCount >= NUM_CHESTS_REQUIRED;

    public void IncrementChestCount() => chestCount.Data++;

    public void IncrementEventChestConsumedCount() => eventChestsConsumed.Data++;

    public void ResetChestCount() => chestCount.Data = 0;

    /// <summary>Counts belong to one event. The map gives the great chest of an earlier one before the new one counts.</summary>
    public bool ResetDataForNonMatchingEvent(string curEventId)
    {
        if (curEventId == EventId || CanCollectEventChest())
            return false;
        var (chests, consumed) = curEventId == previousEventId.Data ? (previousChestCount.Data, previousChestsConsumed.Data) : (0, 0);
        (previousEventId.Data, previousChestCount.Data, previousChestsConsumed.Data) = (EventId, chestCount.Data, eventChestsConsumed.Data);
        (eventId.Data, chestCount.Data, eventChestsConsumed.Data) = (curEventId, chests, consumed);
        return true;
    }
}
