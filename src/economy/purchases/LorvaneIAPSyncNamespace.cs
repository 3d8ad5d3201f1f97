public interface ILorvaneIAPSync
{
    List<IIAPTransactionSyncData> GetAllTransactions();

    int GetTransactionCount();

    bool HasTransactionWithinNDays(int nDays);
}

/// <summary>
/// The records of the player's purchases: one for each that was awarded, and the last known status of each that is still on its way.
/// </summary>
public sealed partial class LorvaneIAPSyncNamespace : SyncDataPlayerNamespace, ILorvaneIAPSync
{
    public static bool shouldLogPurchaseToFB;

    public SyncDictData transactions = new();
    public SyncDictData transactions2 = new();

    private static LorvaneIAPSyncNamespace? inst;

    private int transactions2SequenceIndex;

    /// <summary>The backend has all statuses that were written.</summary>
    public event Action? onTransactions2Flushed;

    public static LorvaneIAPSyncNamespace Inst =>
        Loaded(ref inst, static loaded => loaded.onSyncServerDataComplete += loaded.HookRecoverTransactions);

    /// <summary>A status was written that the backend doesn't know yet.</summary>
    public bool pendingTransactions2Flush { get; private set; }

    private IEnumerable<IAPTransactionSyncData> Records => transactions.Keys.Select(key => transactions[key]).OfType<IAPTransactionSyncData>();

    public static string CheckNull(string? text) => text ?? "";

    /// <summary>Null where nothing was given.</summary>
    public static string? GetPurchaseMsg(int coins, int wilds)
    {
        if (coins < 1 && wilds < 1)
            return null;
        var lines = new[] { (RewardType.COIN, coins), (RewardType.WILD, wilds) }.Where(static given => given.Item2 > 0)
            .Select(static given => new RewardItem { rewardType = given.Item1, amount = given.Item2 }.DisplayText(useIcon: true, useItemName: true))
            .Prepend(Text.Inst.TranslateIfContains("expanded_offer_purchase_msg"));
        return string.Join('\n', lines);
    }

    public override void GetPriorityInfo(out float secondsBetweenFlushes) =>
        secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.ExtremelyImportant;

    public bool IsValidNewTransactionId(string? transactionId) => !string.IsNullOrEmpty(transactionId) && !transactions.Contains(transactionId);

    /// <summary>False where the purchase is recorded already.</summary>
    public bool AddTransaction(PurchaseHandle purchase, int coinReward, int wildReward, string? giftboxId, string? rewardId,
        List<RewardItem>? rewardInfo, int alohaPoints)
    {
        if (!IsValidNewTransactionId(purchase.TransactionId))
        {
            HOKU.IAPWarn(purchase, "invalid_transaction_id");
            return false;
        }
        var record = new IAPTransactionSyncData();
        record.transactionId.Data = purchase.TransactionId;
        record.productId.Data = purchase.fullProductId;
        record.purchaseTime.Data = IAPTransactionSyncData.WriteTime();
        record.cents.Data = purchase.PriceInCents;
        record.coinReward.Data = coinReward;
        record.wildReward.Data = wildReward;
        record.giftboxId.Data = CheckNull(giftboxId);
        record.alohaPoints.Data = alohaPoints;
        if (!string.IsNullOrEmpty(rewardId))
            record.rewardId.Data = rewardId;
        if (rewardInfo is { Count: > 0 })
            record.rewardInfo.Data = RewardCfgDB.GetListString(rewardInfo);
        transactions.Add(purchase.TransactionId, record);
        Flush2(false);
        ReportToFacebook(record);
        return true;
    }

    public void RecordTransactionStatus(PurchaseHandle purchase)
    {
        if (string.IsNullOrEmpty(purchase.TransactionId))
            return;
        if (transactions2.TryGetValue(purchase.TransactionId, out var known) && known is IAPPendingTransactionSyncData record)
        {
            // Two values change, which are saved together.
            autosaveWhenDataChanged = false;
            try
            {
                record.StatusData = purchase.status;
            }
            finally
            {
                autosaveWhenDataChanged = true;
            }
        }
        else
        {
            transactions2.Add(purchase.TransactionId, new IAPPendingTransactionSyncData(purchase) { alreadyRecoveredThisSession = true });
        }
        Flush2(true);
    }

    public bool IsPurchasePending(string? transactionId) => transactionId != null && transactions2.TryGetValue(transactionId, out var known)
        && known is IAPPendingTransactionSyncData record && LorvaneIAPExtensions.IsPending(record.StatusData);

    public List<KeyValuePair<string, IAPPendingTransactionSyncData>> GetPurchases(TransactionFilter filter) =>
        [.. Pending().Where(entry => filter.Matches(entry.Key, entry.Value))];

    public List<IIAPTransactionSyncData> GetAllTransactions() => [.. Records];

    public int GetTransactionCount() => transactions.Keys.Count;

    public bool HasTransactionWithinNDays(int nDays) => Records.Any(record => record.WithinPastNDays(nDays));

    private static void ReportToFacebook(IAPTransactionSyncData record)
    {
        if (!shouldLogPurchaseToFB || !Services.Of<IFacebookService>().IsInitialized)
        {
            UIAnalyticHelper.SendLegacyUIEvent("fb_iap_analytics", "event_not_sent_to_fb", record.productId.Data, record.GetTransactionId(),
                shouldLogPurchaseToFB ? "FB not initialized" : "FB log purchase disabled", record.GetPaymentCents());
            return;
        }
        Services.Of<IFacebookService>().LogPurchase(record.GetPaymentCents() / 100f, "USD", new Dictionary<string, object>
        {
            ["transactionId"] = record.GetTransactionId(), ["productId"] = CheckNull(record.productId.Data), ["coinReward"] = record.coinReward.Data,
            ["wildReward"] = record.wildReward.Data, ["giftboxId"] = CheckNull(record.giftboxId.Data), ["alohaPoints"] = record.alohaPoints.Data,
            ["rewardId"] = CheckNull(record.rewardId.Data), ["rewardInfo"] = CheckNull(record.rewardInfo.Data),
            ["purchaseTime"] = CheckNull(record.purchaseTime.Data), ["source"] = "prod",
        });
    }

    private IEnumerable<KeyValuePair<string, IAPPendingTransactionSyncData>> Pending() => transactions2.Keys
        .Where(key => transactions2[key] is IAPPendingTransactionSyncData)
        .Select(key => KeyValuePair.Create(key, (IAPPendingTransactionSyncData)transactions2[key]!));

    private void Flush2(bool hasNewTransactions2)
    {
        if (hasNewTransactions2)
        {
            pendingTransactions2Flush = true;
            transactions2SequenceIndex++;
        }
        var index = transactions2SequenceIndex;
        Flush((success, _) =>
        {
            if (!success || !pendingTransactions2Flush || index != transactions2SequenceIndex)
                return;
            pendingTransactions2Flush = false;
            Guard.Run(onTransactions2Flushed);
        });
    }
}
