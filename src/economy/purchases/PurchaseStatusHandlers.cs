/*
 * Handles a purchase before payment, after payment, before the award and after it.
 * PostPurchaseHandler waits in a coroutine and then advances to ReadyToAward, and the registered
 * handlers run within that call. PreAwardHandler turns away transactions the records already know,
 * and PostAwardHandler adds new ones to those records, which is what makes the next check work.
 * Purchases that wait at the same time share one fetch through waitingForResync.
 */
using System.Collections;

/// <summary>Gives the purchase what its caller has attached, before anybody else hears of it.</summary>
public static class PrePurchaseHandler
{
    public static void Handle(PurchaseHandle purchase)
    {
        IAPAnalyticHelper.SendIAPCallbackEvent(purchase, nameof(PrePurchaseHandler));
        if (!IAPPurchaser.shouldSetPurchaseInfo)
            return;
        // Cleared on first use, so that the next purchase doesn't inherit the info of this one.
        IAPPurchaser.shouldSetPurchaseInfo = false;
        purchase.SetCustomPurchaseInfo(IAPPurchaser.customPurchaseInfoOverride);
    }
}

/// <summary>Holds a paid purchase back until the game is ready and the records have come fresh from the backend.</summary>
public static class PostPurchaseHandler
{
    private const float MostDelay = 60;

    /// <summary>What a feature has to find out before it can award, by the name of its handler.</summary>
    public static readonly Dictionary<string, Func<IEnumerator>> Preparations = [];

    private static CoroutineHandle? waitingForResync;

    public static void Handle(PurchaseHandle purchase)
    {
        IAPAnalyticHelper.SendIAPCallbackEvent(purchase, nameof(PostPurchaseHandler));
        UpdateMgr.Inst.StartSequence(DoWaitUntilSystemIsReadyToAwardPurchase(purchase));
        // Who has paid isn't asked whether he only had a look, even if the goods are late.
        Services.Of<IShopBehaviorController>().OnSuccessfulPurchase();
    }

    public static IEnumerator DoWaitUntilSystemIsReadyToAwardPurchase(PurchaseHandle purchase)
    {
        while (!IAPGates.IsSystemReadyToAwardPurchases())
            yield return null;
        // True for no fetch and for a finished one. A purchase that joins a running fetch gets no
        // say in its delay.
        if (waitingForResync is not { IsDone: false })
            waitingForResync = UpdateMgr.Inst.StartSequence(DoWaitForNamespaceResync(purchase.status == TransactionStatus.PurchasedFromSyncData));
        yield return waitingForResync;
        if (Preparations.TryGetValue(purchase.HandlerName ?? "", out var prepare))
            yield return prepare();
        // The purchase may have moved on during the wait, and advancing it again would be refused
        // with an error.
        if (purchase.status.Step() != TransactionStatus.Purchased.Step())
            yield break;
        purchase.AdvanceTransaction(TransactionStatus.ReadyToAward);
        // Handlers run inside AdvanceTransaction, so a purchase neither awarded nor failed by now
        // was granted by none of them. An award must therefore be complete before its handler
        // returns.
        if (!purchase.IsAwarded && !purchase.Failed)
            purchase.ReportError(TransactionStatus.FailedToAward);
    }

    /// <summary>One fetch serves all purchases that wait. It tries for ever, ever more rarely.</summary>
    public static IEnumerator DoWaitForNamespaceResync(bool delay)
    {
        if (delay)
            yield return Chance.Range(0f, 4f);
        // The pauses are 0.5, 1, 2 and so on up to 32, then 64 for good: the limit is checked
        // before doubling, so the last one exceeds it.
        for (var retryDelay = 0.5f;; retryDelay = retryDelay < MostDelay ? retryDelay * 2 : retryDelay)
        {
            // Null until the callback has answered, which tells waiting from failure.
            bool? isFetched = null;
            LorvaneSyncNamespaces.SyncName(LorvaneIAPSyncNamespace.Inst, (success, _) => isFetched = success);
            while (isFetched == null)
                yield return null;
            if (isFetched == true)
                break;
            yield return retryDelay;
        }
        // Purchases paid for later need a fetch of their own.
        waitingForResync = null;
    }

    public static void StaticCleanup() => waitingForResync = null;
}

/// <summary>What was awarded once is not awarded again.</summary>
public static class PreAwardHandler
{
    public static void Handle(PurchaseHandle purchase)
    {
        IAPAnalyticHelper.SendIAPCallbackEvent(purchase, nameof(PreAwardHandler));
        // Without a transaction id there is nothing to compare, so the purchase passes. Advancing
        // here makes PurchaseStatusChanger skip the handlers still to come for the old status, so
        // this one must run before those that grant.
        if (purchase.TransactionId.Length > 0 && !LorvaneIAPSyncNamespace.Inst.IsValidNewTransactionId(purchase.TransactionId))
            purchase.AdvanceTransaction(TransactionStatus.AlreadyAwarded);
    }
}

/// <summary>The books, after the award. Each entry is made whatever happens to the others.</summary>
public static class PostAwardHandler
{
    public static void Handle(PurchaseHandle purchase)
    {
        IAPAnalyticHelper.SendIAPCallbackEvent(purchase, nameof(PostAwardHandler));
        // AlreadyAwarded must not be booked again; it only refreshes the inbox.
        if (purchase.status == TransactionStatus.Awarded)
            Book(purchase, purchase.customConsumeInfo ?? new CustomConsumeInfo());
        InboxManager.Inst.Refresh();
    }

    /// <summary>
    /// Cents are rounded to whole dollars, half up, and the rate rises with the price: 499 gives 5
    /// × 90 = 450, 750 gives 8 × 92 = 736, 999 gives 10 × 93 = 930. Below 50 cents it is 0.
    /// </summary>
    public static int PointsFor(int cents) => (cents + 50) / 100 * (cents + 50 < 800 ? 90 : (cents + 50) / 500 + 91);

    private static void Report(PurchaseHandle purchase, CustomConsumeInfo info)
    {
        var (item, id, transaction, order) = (info.item ?? "", purchase.fullProductId, purchase.TransactionId, purchase.OrderId);
        Trials.Run(AnalyticsMigrationExperimentNames.Purchase,
            () => LorvaneAnalyticsV2.SendPurchaseEvent(item, id, info.count, transaction, order, info.sourceType, info.sourceId),
            () => Trials.Events.PurchaseEvent.Send(item, id, info.count, transaction, order, info.sourceType, info.sourceId));
    }

    private static void Book(PurchaseHandle purchase, CustomConsumeInfo info)
    {
        // Defaults go in first, because the records and the reports below read them from info.
        if (string.IsNullOrEmpty(info.item))
            info.item = purchase.AnalyticsAction;
        if (info.alohaPoints < 1)
            info.alohaPoints = PointsFor(purchase.PriceInCents);
        var isFirst = false;
        Guard.Run(() =>
        {
            LorvaneIAPSyncNamespace.Inst.AddTransaction(purchase, info.coinReward, info.wildReward, info.giftboxId, info.rewardId, info.rewardInfo, info.alohaPoints);
            // Counted after adding, so 1 means that this is the first purchase. If adding fails,
            // isFirst stays false for the marketing report.
            isFirst = LorvaneIAPSyncNamespace.Inst.GetTransactionCount() == 1;
        });
        Guard.Run(() => Report(purchase, info));
        Guard.Run(() => LorvaneAnalyticsV2.savedData.AddToTotalSpentInCents(purchase.PriceInCents));
        Guard.Run(() => LorvaneAnalyticsV2.ReportOvmarkPurchaseSuccess(purchase, info, purchase.IsCoinBundle));
        Guard.Run(() => Services.Of<IJointMarketingService>().ReportInAppPurchase(purchase.fullProductId, purchase.TransactionId,
            purchase.AnalyticsAction, purchase.PriceValueInDollars, isFirst));
        LorvaneIAPExtensions.TriggerDIPS(purchase.customPurchaseInfo, DIPSTriggerType.PAYMENT_SUCCESS);
    }
}
