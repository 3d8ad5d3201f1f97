using Halcyra.Utils.Json;

/// <summary>Turns purchases that are stuck into messages with a button that tries them again.</summary>
public class InboxPendingIapMgr
{
    private const int LongName = 15;

    /// <summary>Sold, not awarded, and no longer moving.</summary>
    private const TransactionStatus Stuck = (TransactionStatus)0x3002;

    public event Action<InboxMessageModel[]>? OnIapMsgUpdated;

    public HashSet<InboxMessageModel> CachedIapMsgs { get; private set; } = [];

    public void GetPendingPurchaseMsg()
    {
        CachedIapMsgs = GetPendingPurchasesAsMessages();
        OnIapMsgUpdated?.Invoke([.. CachedIapMsgs]);
    }

    public void DeleteMsgFromCache(InboxMessageModel msg) => CachedIapMsgs.Remove(msg);

    /// <summary>The latest comes first.</summary>
    private static HashSet<InboxMessageModel> GetPendingPurchasesAsMessages()
    {
        var messages = new List<InboxMessageModel>();
        foreach (var (transactionId, purchase) in LorvaneIAPSyncNamespace.Inst.GetPurchases(TransactionFilter.Pending))
            if (EngineIAPEngine.IsOrWasStatusRecoverable(purchase.StatusData))
                CreateMessageFromPendingPurchase(messages, transactionId, IAPProducts.GetProduct(purchase.productId.Data ?? ""), purchase.StatusData);
        foreach (var purchase in PurchaseHandleRegistry.allPurchaseHandles)
            if (purchase.status == Stuck && purchase.TransactionId.Length > 0)
                CreateMessageFromPendingPurchase(messages, purchase.TransactionId, purchase, purchase.status);
        messages.Reverse();
        return [.. messages];
    }

    private static void CreateMessageFromPendingPurchase(List<InboxMessageModel> messages, string transactionId, ProductHandle? product, TransactionStatus status)
    {
        var text = !status.Failed() ? "purchase_processing" : status == TransactionStatus.FailedToAward ? "purchase_award_failed" : "purchase_failed";
        messages.Add(new InboxMessageModel
        {
            type = InboxMessageModel.TYPE_CS_MSG, msgId = transactionId, timestamp = "",
            data = JsonText.Write(new Dictionary<string, object?>
            {
                ["title"] = TitleOf(product?.DisplayName ?? ""), ["message"] = Text.Inst.TranslateIfContains(text), ["buttonText"] = Text.Inst.TranslateIfContains("Retry"),
                ["buttonAction"] = InboxCSMsgUIController.RetryPurchases, ["icon"] = InboxCSMsgUIController.OwnPicture,
            }),
        });
    }

    private static string TitleOf(string name) => name.Length > LongName ? name
        : (name.Length > 0 ? name + " -- " : "") + Text.Inst.TranslateIfContains("purchase_delayed_tag");
}
