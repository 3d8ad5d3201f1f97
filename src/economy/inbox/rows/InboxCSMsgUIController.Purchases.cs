using Halcyra.Utils.Json;

/// <summary>The letter of a purchase that is stuck: try it again, or ask for help.</summary>
public partial class InboxCSMsgUIController
{
    private const float LongestWait = 20;

    /// <summary>The purchase is neither done nor lost.</summary>
    private static readonly TransactionStatus[] Finishing =
        [TransactionStatus.Purchased, TransactionStatus.PurchasedFromSyncData, (TransactionStatus)0x2202];

    private string TransactionId => _msg?.msgId ?? "";

    private static void OnClickSupportAction(Dictionary<string, string>? customUrlParams)
    {
        Services.Of<IPlayerServices>().ShowFeedbackWithoutFAQ("inbox-msg-help", customUrlParams);
        UIAnalyticHelper.SendLegacyUIEvent("inbox", "cs_click", customUrlParams == null ? "" : JsonText.Write(customUrlParams));
    }

    private void OnClickRetryPurchasesAction()
    {
        if (IAPPendingPurchaseRetry.IsPurchasePending(TransactionId))
            IAPPendingPurchaseRetry.ReAttemptAnyPendingPurchases();
        UpdateForPurchaseRetry(false);
    }

    private void OnClickIapSupportAction()
    {
        if (!IAPPendingPurchaseRetry.IsPurchasePending(TransactionId))
            return;
        var form = new Dictionary<string, string> { ["field14"] = "Purchase Issues", ["field18"] = TransactionId, ["sourceId"] = "purchase-fail-help" };
        if (LorvaneIAPSyncNamespace.Inst.transactions2[TransactionId] is IAPPendingTransactionSyncData record
            && IAPProducts.GetProduct(record.productId.Data)?.customProductInfo?.feedbackTopic is { Length: > 0 } topic)
            form["field30"] = topic;
        OnClickSupportAction(form);
        Offer(RetryPurchases, "Retry");
    }

    private void UpdateForPurchaseRetry(bool alreadyWaited)
    {
        if (IAPPendingPurchaseRetry.IsPurchasePending(TransactionId))
        {
            var purchase = PurchaseHandleRegistry.FindPurchaseHandle(TransactionId);
            if (purchase != null && !alreadyWaited && Finishing.Contains(purchase.status))
            {
                WaitFor(purchase);
                return;
            }
            SetPurchaseError();
        }
        InboxManager.Inst.Refresh();
    }

    private void WaitFor(PurchaseHandle purchase)
    {
        Offer(IapWait, "please_wait_button");
        text.OrNull()?.Text = Translate("purchase_recovering");
        purchase.WaitWithTimeout(LongestWait, true, true).onStopped += () =>
        {
            if (!this.Exists())
                return;
            UpdateForPurchaseRetry(true);
            InboxManager.Inst.Refresh();
        };
    }

    private void SetPurchaseError()
    {
        Offer(IapSupport, "contact_support_title");
        text.OrNull()?.Text = Translate("purchase_recover_failed");
        title.OrNull()?.Text = title!.Text.Replace("Delayed", "Error", StringComparison.Ordinal);
    }

    private void Offer(string action, string label)
    {
        buttonAction = action;
        okBtnText.OrNull()?.Text = Translate(label);
    }
}
