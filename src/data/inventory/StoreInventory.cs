/// <summary>What the player owns besides coins.</summary>
[GameService]
public interface IStoreInventory
{
    void SyncInventoryAndHandleErrorDialog(string source, Action<bool>? callback);

    void ApplyDeltaForRewardType(RewardType reward, int delta, string source, bool needFlush, string zuvSessionId, string sourceId,
        string transactionId, bool queueFlush);

    void ApplyWildDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "");

    void ResetCseInventoryForNewEvent();

    int GetInventoryCountForRewardType(RewardType reward);

    int GetBoosterCount(string booster);

    void Flush();

    int GetBoosterCardCount(string boosterCard);

    int GetTributeDoublerCount();

    void ApplyBoosterCardDelta(string boosterCardType, int delta, string source, bool needFlush, string zuvSessionId = "",
        string sourceId = "", string transactionId = "");

    void ApplyTributeDoublerDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "");
}

[NotBuilt]
public partial class StoreInventory : SyncDataPlayerNamespace, IStoreInventory
{
    private static StoreInventory? inst;

    public SyncIntData wildCount = new();
    public SyncIntData entryTicketCount = new();
    public SyncIntData rsbCount = new();
    public SyncIntData tsMedallionCount = new();
    public SyncDictData boosters = new();
    public SyncDictData giftboxes = new();
    public SyncDictData vipPasses = new();
    public SyncIntData gemCount = new();
    public SyncDictData freeplayTimers = new();
    public SyncDictData holdcardTimers = new();
    public SyncDictData momocardTimers = new();
    public SyncDictData goldenMokuTimers = new();
    public SyncDictData rsbTimers = new();
    public SyncDictData tributeTimers = new();
    public SyncIntData volcanoCount = new();
    public SyncIntData moreCardsCount = new();
    public SyncIntData undoItemCount = new();
    public SyncDictData boosterCards = new();
    public SyncIntData tributeDoublerCount = new();
    public ClubSeasonalEventPlayerInventory clubSeasonalEventInventory = new();

    /// <summary>The number of gems has changed.</summary>
    public static event Action<int>? OnUpdateGemCount;

    public static StoreInventory Inst => Loaded(ref inst);

    public void SyncInventoryAndHandleErrorDialog(string source, Action<bool>? callback)
    {
    }

    public void ApplyDeltaForRewardType(RewardType reward, int delta, string source, bool needFlush, string zuvSessionId, string sourceId,
        string transactionId, bool queueFlush)
    {
    }

    public void ApplyWildDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyVolcanoDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyEntryTicketDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "", string betupMultiplier = "")
    {
    }

    public void ApplyRsbDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyMedallionDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyGemDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyMoreCardsDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyUndoItemDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyTributeDoublerDelta(int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "")
    {
    }

    public void ApplyBoosterDelta(string booster, int delta, string source, bool needFlush, string zuvSessionId = "", string sourceId = "",
        string transactionId = "", bool shouldUpdateCounterUI = true)
    {
    }

    public void ApplyBoosterCardDelta(string boosterCardType, int delta, string source, bool needFlush, string zuvSessionId = "",
        string sourceId = "", string transactionId = "")
    {
    }

    public void ApplyGiftBoxDelta(string giftboxId, int delta, string source, bool needFlush, string zuvSessionId = "",
        string sourceId = "", string guid = "", string transactionId = "")
    {
    }

    public void ApplyVIPPassDelta(string passID, int delta, string source, bool needFlush, string sourceId = "", string transactionId = "")
    {
    }

    public void ApplyFreeplayTimerDelta(string freeTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ApplyHoldCardTimerDelta(string holdCardTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ApplyVuruCardTimerDelta(string vuruCardTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ApplyGoldenMokuTimerDelta(string goldenMokuTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ApplyRSBTimerDelta(string rsbTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ApplyTributeTimerDelta(string tributeTimerId, int delta, string source, bool needFlush, string sourceId = "")
    {
    }

    public void ResetCseInventoryForNewEvent()
    {
    }

    public int GetInventoryCountForRewardType(RewardType reward) => 0;

    public int GetInventoryCount(RewardType rewardType, string subType) => 0;

    public int GetRsbCount() => 0;

    public int GetTributeDoublerCount() => 0;

    public int GetBoosterCount(string booster) => 0;

    public int GetBoosterCardCount(string boosterCard) => 0;

    public int GetGiftboxCount(string giftboxId) => 0;

    public int GetFreeplayTimerCount(string timerId) => 0;

    public int GetTributeTimerCount(string timerId) => 0;

    public void SendGemCountUpdate() => OnUpdateGemCount?.Invoke(gemCount.Data);
}
