/// <summary>The player's goods for the clubs' seasonal event, a part of the inventory document.</summary>
[NotBuilt]
public partial class ClubSeasonalEventPlayerInventory : SyncClassBaseData
{
    public SyncIntData cse_points_doubler = new();
    public SyncIntData cse_freeplays = new();
    public SyncIntData cse_paid_plays = new();

    public int GetInventoryCountForCSERewardType(RewardType type) =>
        type switch { RewardType.CSE_PAID_PLAYS => cse_paid_plays.Data, RewardType.CSE_FREEPLAYS => cse_freeplays.Data, RewardType.CSE_POINTS_DOUBLER => cse_points_doubler.Data, _ => -1 };

    public void ApplyDeltaForRewardType(RewardType type, int delta, string source, bool flush, string zuvSessionId = "",
        string sourceId = "", string transactionId = "", bool queueFlush = false)
    {
    }

    public void ResetInventoryForNewEvent()
    {
    }
}
