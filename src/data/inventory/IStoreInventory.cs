/// <summary>What the player owns besides coins.</summary>
public interface IStoreInventory
{
    /// <summary>Fetches the goods anew, after the server has granted some, and tells the player if that fails.</summary>
    void SyncInventoryAndHandleErrorDialog(string source, Action<bool>? callback);

    /// <summary>
    /// The implementation logs an error and changes nothing for a kind of reward that its table
    /// lacks. Among the kinds it knows, queueFlush reaches the club seasonal event goods only.
    /// </summary>
    void ApplyDeltaForRewardType(RewardType reward, int delta, string source, bool needFlush, string zuvSessionId, string sourceId,
        string transactionId, bool queueFlush);

    void ApplyWildDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "");

    void ResetCseInventoryForNewEvent();

    /// <summary>
    /// An unknown kind also gives 0, with an error in the log, so 0 alone does not prove that the
    /// player has none.
    /// </summary>
    int GetInventoryCountForRewardType(RewardType reward);

    int GetBoosterCount(string booster);

    /// <summary>
    /// With dailyCapOverride the report goes out even if one was already sent that day.
    /// </summary>
    void ReportAnalyticsClickInventoryState(string source, bool reportEvenIfEmpty, bool dailyCapOverride);

    void Flush();

    int GetBoosterCardCount(string boosterCard);

    int GetTributeDoublerCount();

    void ApplyBoosterCardDelta(string boosterCardType, int delta, string source, bool needFlush, string zuvSessionId = "",
        string sourceId = "", string transactionId = "");

    void ApplyTributeDoublerDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "");
}
