/// <summary>
/// Notices a new season by comparing its id with the saved one, then resets the event inventory,
/// gives the first free plays, moves the ids on and clears the progress.
/// </summary>
public interface IResetClubSeasonalEventSyncData
{
    void UpdateLastKnownEventAndResetIfNewEvent(IClubSeasonalEventSeason newSeason);
}

/// <summary>A new season begins with nothing but its free plays.</summary>
public sealed class ResetClubSeasonalEventSyncData(IClubSeasonalEventSyncNamespace syncData, IStoreInventory inventory) : IResetClubSeasonalEventSyncData
{
    private const string INVENTORY_SOURCE = "reset_refresh";

    public void UpdateLastKnownEventAndResetIfNewEvent(IClubSeasonalEventSeason newSeason)
    {
        // Read before UpdateKnownEventIds replaces it, as it becomes the previous id and names the
        // old season in the reset's reason.
        var last = syncData.LastKnownEventId;
        // Makes repeated calls harmless to progress: once the id is saved, the same season returns
        // here.
        if (string.IsNullOrEmpty(newSeason.Id) || newSeason.Id == last)
            return;
        inventory.ResetCseInventoryForNewEvent();
        inventory.ApplyDeltaForRewardType(RewardType.CSE_FREEPLAYS, newSeason.PlaysPerRefresh, INVENTORY_SOURCE, true, "", "", "", false);
        syncData.UpdateKnownEventIds(newSeason.Id, last);
        syncData.ResetSaveData($"{(string.IsNullOrEmpty(last) ? "nothing" : last)} => {newSeason.Id}");
        syncData.Flush();
    }
}
