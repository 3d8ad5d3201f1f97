using Halcyra.Utils.Json;

/// <summary>The letter of a purchase that is stuck: try it again, or ask for help. Each step brings the letter anew, with the next one on its button.</summary>
public partial class InboxCSMsgUIController
{
    private const float LongestWait = 20;

    /// <summary>The purchase is neither done nor lost.</summary>
    private static readonly TransactionStatus[] Finishing =
        [TransactionStatus.Purchased, TransactionStatus.PurchasedFromSyncData, (TransactionStatus)0x2202];

    private static void OnClickSupportAction(Dictionary<string, string>? customUrlParams)
    {
        Services.Of<IPlayerServices>().ShowFeedbackWithoutFAQ("inbox-msg-help", customUrlParams);
        UIAnalyticHelper.SendLegacyUIEvent("inbox", "cs_click", customUrlParams == null ? "" : JsonText.Write(customUrlParams));
    }

    private static void OnClickRetryPurchasesAction(string transactionId)
    {
        if (IAPPendingPurchaseRetry.IsPurchasePending(transactionId))
            IAPPendingPurchaseRetry.ReAttemptAnyPendingPurchases();
        UpdateForPurchaseRetry(transactionId, false);
    }

    private static void OnClickIapSupportAction(string transactionId)
    {
        if (!IAPPendingPurchaseRetry.IsPurchasePending(transactionId))
            return;
        var form = new Dictionary<string, string> { ["field14"] = "Purchase Issues", ["field18"] = transactionId, ["sourceId"] = "purchase-fail-help" };
        if (LorvaneIAPSyncNamespace.Inst.transactions2.TryGetValue(transactionId, out var known) && known is IAPPendingTransactionSyncData record
            && IAPProducts.GetProduct(record.productId.Data)?.customProductInfo?.feedbackTopic is { Length: > 0 } topic)
            form["field30"] = topic;
        OnClickSupportAction(form);
        InboxManager.Inst.PendingIapMgr.SetNextStep(transactionId, RetryPurchases);
    }

    private static void UpdateForPurchaseRetry(string transactionId, bool alreadyWaited)
    {
        if (!IAPPendingPurchaseRetry.IsPurchasePending(transactionId))
            InboxManager.Inst.Refresh();
        else if (!alreadyWaited && PurchaseHandleRegistry.FindPurchaseHandle(transactionId) is { } purchase && Finishing.Contains(purchase.status))
            WaitFor(purchase);
        else
            InboxManager.Inst.PendingIapMgr.SetNextStep(transactionId, IapSupport);
    }

    private static void WaitFor(PurchaseHandle purchase)
    {
        var letters = InboxManager.Inst.PendingIapMgr;
        letters.SetNextStep(purchase.TransactionId, IapWait);
        purchase.WaitWithTimeout(LongestWait, true, true).onStopped += () =>
        {
            // The game may have begun anew.
            if (Locator.Inst.GetService<InboxManager>()?.PendingIapMgr == letters)
                UpdateForPurchaseRetry(purchase.TransactionId, true);
        };
    }
}
