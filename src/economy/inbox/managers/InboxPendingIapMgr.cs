/*
 * Builds inbox messages for purchases that did not finish, from the pending transactions of the
 * purchase sync and from the purchase handles whose status is Stuck. Each refresh makes the whole
 * set anew and hands it to OnIapMsgUpdated. What has to outlast a refresh, the action of each
 * button, is kept in nextSteps under the transaction id, in memory only.
 */
using Halcyra.Utils.Json;

/// <summary>Turns purchases that are stuck into messages with a button that tries them again.</summary>
public class InboxPendingIapMgr
{
    private const int LongName = 15;

    /// <summary>Sold, not awarded, and no longer moving.</summary>
    private const TransactionStatus Stuck = (TransactionStatus)0x3002;

    /// <summary>What the button does for those that were tried again.</summary>
    private readonly Dictionary<string, string> nextSteps = [];

    public event Action<InboxMessageModel[]>? OnIapMsgUpdated;

    public HashSet<InboxMessageModel> CachedIapMsgs { get; private set; } = [];

    public void GetPendingPurchaseMsg()
    {
        CachedIapMsgs = GetPendingPurchasesAsMessages();
        OnIapMsgUpdated?.Invoke([.. CachedIapMsgs]);
    }

    /// <summary>
    /// The action is stored before the rebuild, because the rebuild reads it to choose the text and
    /// button of the message.
    /// </summary>
    public void SetNextStep(string transactionId, string buttonAction)
    {
        nextSteps[transactionId] = buttonAction;
        GetPendingPurchaseMsg();
    }

    /// <summary>
    /// Takes the message out of the current set only and raises no event. The next refresh makes a
    /// new one if the purchase still qualifies.
    /// </summary>
    public void DeleteMsgFromCache(InboxMessageModel msg) => CachedIapMsgs.Remove(msg);

    /// <summary>The latest comes first.</summary>
    private HashSet<InboxMessageModel> GetPendingPurchasesAsMessages()
    {
        // A list and not a set, because the order matters until it is reversed: A and B from the
        // sync and then C from the handles come out as C, B, A.
        var messages = new List<InboxMessageModel>();
        foreach (var (transactionId, purchase) in LorvaneIAPSyncNamespace.Inst.GetPurchases(TransactionFilter.Pending))
            if (EngineIAPEngine.IsOrWasStatusRecoverable(purchase.StatusData))
                CreateMessageFromPendingPurchase(messages, transactionId, IAPProducts.GetProduct(purchase.productId.Data ?? ""), purchase.StatusData);
        // Status is compared for equality, not by single bits. A handle without a transaction id
        // is passed over, since the id serves as msgId and as the key of nextSteps.
        foreach (var purchase in PurchaseHandleRegistry.allPurchaseHandles)
            if (purchase.status == Stuck && purchase.TransactionId.Length > 0)
                CreateMessageFromPendingPurchase(messages, purchase.TransactionId, purchase, purchase.status);
        messages.Reverse();
        return [.. messages];
    }

    private void CreateMessageFromPendingPurchase(List<InboxMessageModel> messages, string transactionId, ProductHandle? product, TransactionStatus status)
    {
        // A transaction without a stored step starts with the retry button.
        var action = nextSteps.GetValueOrDefault(transactionId, InboxCSMsgUIController.RetryPurchases);
        // Only the default case looks at the status: not failed gives "purchase_processing",
        // FailedToAward gives "purchase_award_failed", and other failures give "purchase_failed".
        var (text, button) = action switch
        {
            InboxCSMsgUIController.IapWait => ("purchase_recovering", "please_wait_button"),
            InboxCSMsgUIController.IapSupport => ("purchase_recover_failed", "contact_support_title"),
            _ => (!status.Failed() ? "purchase_processing" : status == TransactionStatus.FailedToAward ? "purchase_award_failed" : "purchase_failed", "Retry"),
        };
        var title = TitleOf(product?.DisplayName ?? "");
        // The content is written as JSON so that InboxMessageModel reads it like a cs_msg from the
        // backend. It has no "tab", so IsReward is false.
        messages.Add(new InboxMessageModel
        {
            type = InboxMessageModel.TYPE_CS_MSG, msgId = transactionId, timestamp = "",
            data = JsonText.Write(new Dictionary<string, object?>
            {
                ["title"] = action == InboxCSMsgUIController.IapSupport ? title.Replace("Delayed", "Error", StringComparison.Ordinal) : title,
                ["message"] = Text.Inst.TranslateIfContains(text), ["buttonText"] = Text.Inst.TranslateIfContains(button),
                ["buttonAction"] = action, ["icon"] = InboxCSMsgUIController.OwnPicture,
            }),
        });
    }

    /// <summary>
    /// A name of up to 15 characters gets the tag after it, as in "Gems -- " and the tag. A longer
    /// one stands alone, and an empty one, as for an unknown product, leaves just the tag.
    /// </summary>
    private static string TitleOf(string name) => name.Length > LongName ? name
        : (name.Length > 0 ? name + " -- " : "") + Text.Inst.TranslateIfContains("purchase_delayed_tag");
}
