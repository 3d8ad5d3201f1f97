/// <summary>
/// The player's goods. Nothing refuses to spend more than there is: a count stops at 0, so callers look before they take.
/// </summary>
public sealed partial class StoreInventory : SyncDataPlayerNamespace, IStoreInventory
{
    /// <summary>
    /// Filled through Inst on first use; other code should go through Inst so that the setup there
    /// has run.
    /// </summary>
    private static StoreInventory? inst;

    public SyncIntData wildCount = new();
    public SyncIntData entryTicketCount = new();
    public SyncIntData rsbCount = new();
    public SyncIntData tsMedallionCount = new();
    /// <summary>
    /// Goods with many ids are kept by id, with a SyncIntData for each. ApplyKeyed makes the entry
    /// at the first change and CountOf reads it, so a missing entry is normal.
    /// </summary>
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

    /// <summary>
    /// The subscription made here is what starts the daily inventory report once server data has
    /// come in. It belongs in this setup step because a second subscription would start the report
    /// twice for one sync.
    /// </summary>
    public static StoreInventory Inst => Loaded(ref inst, static inventory =>
    {
        inventory.LogLoadedValues();
        inventory.onSyncServerDataComplete += inventory.HandleonSyncServerDataComplete;
    });

    public override void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public int GetRsbCount() => rsbCount.Data;

    public int GetTributeDoublerCount() => tributeDoublerCount.Data;

    /// <summary>
    /// Gives 0 for an empty name or a booster never changed before. The other getters by id work
    /// alike, except the one for VIP passes.
    /// </summary>
    public int GetBoosterCount(string booster) => CountOf(boosters, booster);

    public int GetBoosterCardCount(string boosterCard) => CountOf(boosterCards, boosterCard);

    public int GetGiftboxCount(string giftboxId) => CountOf(giftboxes, giftboxId);

    public int GetFreeplayTimerCount(string timerId) => CountOf(freeplayTimers, timerId);

    public int GetHoldcardTimerCount(string holdCardTimerId) => CountOf(holdcardTimers, holdCardTimerId);

    public int GetMomocardTimerCount(string vuruCardTimerId) => CountOf(momocardTimers, vuruCardTimerId);

    public int GetGoldenMokuTimerCount(string goldenMokuTimerId) => CountOf(goldenMokuTimers, goldenMokuTimerId);

    public int GetRSBTimerCount(string rsbTimerId) => CountOf(rsbTimers, rsbTimerId);

    public int GetTributeTimerCount(string timerId) => CountOf(tributeTimers, timerId);

    /// <summary>−1 for a pass that the player never had.</summary>
    public int GetVIPPassesCount(string passID) => CountOf(vipPasses, passID, -1);

    /// <summary>
    /// The subtype is the booster's or card's id and is ignored for other kinds. Boosters must be
    /// caught here, as the method below has no counter for them and would log an error.
    /// </summary>
    public int GetInventoryCount(RewardType rewardType, string subType) => rewardType switch
    {
        RewardType.BOOSTER_CARD => GetBoosterCardCount(subType),
        RewardType.BOOSTER => GetBoosterCount(subType),
        _ => GetInventoryCountForRewardType(rewardType),
    };

    public int GetInventoryCountForRewardType(RewardType reward)
    {
        // Tested first because CounterOf does not know these kinds and would lead to the error
        // below.
        if (IsClubSeasonalEventReward(reward))
            return GetClubSeasonalEventInventoryCountForRewardType(reward);
        if (CounterOf(reward) is { } counter)
            return counter.Data;
        HOKU.Error("GetInventoryCountForRewardType failed for ", HOKU.Topic.REWARDS, reward.ToString());
        return 0;
    }

    public int GetClubSeasonalEventInventoryCountForRewardType(RewardType cseRewardtype) =>
        clubSeasonalEventInventory.GetInventoryCountForCSERewardType(cseRewardtype);

    public void ResetCseInventoryForNewEvent() => clubSeasonalEventInventory.ResetInventoryForNewEvent();

    /// <summary>
    /// Sends the current count without any change of its own, so it can also serve to bring a
    /// display up to date.
    /// </summary>
    public void SendGemCountUpdate() => OnUpdateGemCount?.Invoke(gemCount.Data);

    public void SyncInventoryAndHandleErrorDialog(string source, Action<bool>? callback) => LorvaneSyncNamespaces.SyncName(this, (success, error) =>
    {
        // After a change of players the goods are another's.
        if (!success && error != IntegratedNetwork.CANCELLED_FOR_RESTART_ERROR)
            TellOfFailedSync(source, error ?? "");
        // Runs in every case, also after a cancelled sync, where it hears false although no alert
        // was shown. A null callback is allowed.
        callback?.Invoke(success);
    });

    private static void TellOfFailedSync(string source, string error)
    {
        var texts = Text.Inst;
        // The arms are tried in order, so any text containing "503" gets the login message first.
        // A failed name lookup becomes the connection message, and another error is shown as it
        // came, even when that is an empty text.
        var message = error switch
        {
            _ when error.Contains("503") => "login_error_msg",
            ZOZNetworkError.NAME_RESOLUTION_FAIL => texts.TranslateIfContains("club_internet_connection_error"),
            _ => error,
        };
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(texts.TranslateIfContains("connection_issue"), message);
        // The player sees the alert either way; a timeout is merely logged more mildly than other
        // failures.
        if (error == IntegratedNetwork.TIME_OUT_ERROR)
            HOKU.Warn($"{source}-SyncInventory failed {error}", HOKU.Topic.SYNC_DATA);
        else
            HOKU.Error("-SyncInventory failed => source, error ", HOKU.Topic.SYNC_DATA, source, error);
    }

    /// <summary>
    /// Gives absent for a null or empty key, and for an entry that is missing or no counter. With
    /// absent at −1, a pass that was used up reads 0 while one without an entry reads −1.
    /// </summary>
    private static int CountOf(SyncDictData items, string? key, int absent = 0) =>
        !string.IsNullOrEmpty(key) && items[key] is SyncIntData counter ? counter.Data : absent;

    /// <summary>
    /// These kinds live in clubSeasonalEventInventory. Both reading and changing ask this method,
    /// so a further event reward has to be named here or both end in an error.
    /// </summary>
    private static bool IsClubSeasonalEventReward(RewardType reward) =>
        reward is RewardType.CSE_POINTS_DOUBLER or RewardType.CSE_FREEPLAYS or RewardType.CSE_PAID_PLAYS;

    /// <summary>
    /// Names the same kinds as the switch in ApplyDeltaForRewardType, apart from the club event's.
    /// Null means that no single counter exists, as for boosters, which need an id.
    /// </summary>
    private SyncIntData? CounterOf(RewardType reward) => reward switch
    {
        RewardType.RSB => rsbCount,
        RewardType.ENTRY_TICKET => entryTicketCount,
        RewardType.WILD => wildCount,
        RewardType.MEDALLION => tsMedallionCount,
        RewardType.GEM => gemCount,
        RewardType.VOLCANO_CARD => volcanoCount,
        RewardType.MORE_CARDS => moreCardsCount,
        RewardType.UNDO => undoItemCount,
        RewardType.TRIBUTE_DOUBLE => tributeDoublerCount,
        _ => null,
    };
}
