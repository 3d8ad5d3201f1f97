/// <summary>
/// Tracks a purchase through its statuses. AdvanceTransaction takes the steps forward and
/// ReportError the failures; both send analytics and then go through ChangeStatus, which tells
/// PurchaseStatusChanger. Handlers run inside that call and may move the purchase on, so the status
/// can be further along than requested when either method returns. The questions about the outcome
/// pass to the Successor if there is one, while Status and IsReadyToAward speak of this object
/// alone.
/// </summary>
public interface IPurchaseHandle
{
    bool Failed { get; }

    string TransactionId { get; }

    string OrderId { get; }

    bool IsAwarded { get; }

    TransactionStatus Status { get; }

    bool AdvanceTransaction(TransactionStatus newStatus);
}

/// <summary>
/// One purchase, from the request to the award. Its status goes forward step by step, or ends in a failure; each change is told to the
/// registered handlers.
/// </summary>
public class PurchaseHandle : ProductHandle, IPurchaseHandle
{
    /// <summary>
    /// Step numbers in the order they must be passed; neighbours in this list may follow each
    /// other, so 3 comes straight after 1. A step that isn't listed has index −1, so only step 0
    /// counts as next to it.
    /// </summary>
    private static readonly int[] Steps = [0, 1, 3, 4, 5];

    public string transactionId = "";
    public string orderId = "";
    public CustomPurchaseInfo? customPurchaseInfo;
    public CustomConsumeInfo? customConsumeInfo;
    public TransactionStatus status;

    public PurchaseHandle(StoreProduct? storeProduct) : base(storeProduct)
    {
    }

    public PurchaseHandle(string? shortProductId) : base(shortProductId)
    {
    }

    /// <summary>
    /// Null becomes an empty string, so that others can test the length to see whether there is an
    /// id yet.
    /// </summary>
    public string TransactionId { get => transactionId; set => transactionId = value ?? ""; }

    public string OrderId { get => orderId; set => orderId = value ?? ""; }

    public TransactionStatus Status => status;

    /// <summary>After this one had failed, the player tried again. Whoever asks how it went hears of that.</summary>
    public PurchaseHandle? Successor { get; set; }

    /// <summary>
    /// While a retry is under way this is false, although status still holds the old failure. Each
    /// link asks the next, so the chain of successors must not form a circle.
    /// </summary>
    public bool Failed => Successor?.Failed ?? status.Failed();

    /// <summary>
    /// Failures have a step too, so the step alone would not be enough.
    /// </summary>
    public bool IsReadyToAward => status.Step() == 4 && !status.Failed();

    public bool IsAwarded => Successor?.IsAwarded ?? status.Step() == 5;

    public bool IsWaitable => Successor?.IsWaitable ?? (!Failed && !IsAwarded && status != TransactionStatus.Authorizing);

    /// <summary>
    /// Interrupted and FailedToAward are failures that may still be tried again; the other
    /// failures, and an award, are the end.
    /// </summary>
    public bool IsTransactionFinishedAndShouldNeverRetry => Successor?.IsTransactionFinishedAndShouldNeverRetry
        ?? (IsAwarded || Failed && status is not (TransactionStatus.Interrupted or TransactionStatus.FailedToAward));

    public string DebugString => $"{shortProductId} ({transactionId}) -- {status}";

    /// <summary>
    /// Refilling replaces the product, ids and configuration only. Status, transaction id, order id
    /// and the place in the registry stay.
    /// </summary>
    public static PurchaseHandle CreateOrReCreate(StoreProduct storeProduct, PurchaseHandle? existing)
    {
        if (existing == null)
            return new PurchaseHandle(storeProduct);
        existing.InitializeHandle(storeProduct);
        existing.OnHandleCreatedOrReCreated();
        return existing;
    }

    /// <summary>
    /// As above, but the refilled handle also loses its store product.
    /// </summary>
    public static PurchaseHandle CreateOrReCreate(string? shortProductId, PurchaseHandle? existing)
    {
        if (existing == null)
            return new PurchaseHandle(shortProductId);
        existing.InitializeHandle(shortProductId);
        existing.OnHandleCreatedOrReCreated();
        return existing;
    }

    /// <summary>No step can be left out, and no status follows itself.</summary>
    public static bool IsNonErrorTransitionOK(TransactionStatus oldStatus, TransactionStatus newStatus) =>
        Array.IndexOf(Steps, newStatus.Step()) == Array.IndexOf(Steps, oldStatus.Step()) + 1
        || oldStatus != newStatus && (IsOutOfLine(oldStatus) || IsOutOfLine(newStatus))
        || newStatus == TransactionStatus.Authorizing && (oldStatus is TransactionStatus.Purchasing or TransactionStatus.Recovering)
        || newStatus == TransactionStatus.StillInitializingIAP && oldStatus == TransactionStatus.UnknownStatus;

    public static string StatusToAnalyticsString(TransactionStatus status) => status switch
    {
        TransactionStatus.Purchasing => "purchase_started",
        TransactionStatus.PurchasingUnavailable => "purchase_unavailable",
        TransactionStatus.UserCancelled => "purchase_cancelled",
        TransactionStatus.ExistingPurchasePending => "purchase_in_progress",
        TransactionStatus.ProductUnavailable => "product_id_not_found",
        TransactionStatus.Recovering => "purchase_recovered",
        _ => status.ToString(),
    };

    /// <summary>
    /// True means that the step was accepted, not that the purchase is still in newStatus.
    /// </summary>
    public bool AdvanceTransaction(TransactionStatus newStatus)
    {
        if (newStatus.Failed())
        {
            HOKU.Error("PurchaseHandle: someone tried to AdvanceStatus to {info1} for shortProductId {info2}, which is an error state. Maybe you meant to use ReportError?",
                HOKU.Topic.IAP, newStatus.ToString(), shortProductId);
            return false;
        }
        // The two exceptions are the only ways out of a failure. Since they may also be left for
        // any other status, a cancelled purchase can be loaded from the sync data and go on from
        // there.
        if (status.Failed() && newStatus is not (TransactionStatus.LoadingFromSyncData or TransactionStatus.SimulatingError))
        {
            HOKU.Error("PurchaseHandle: someone tried to AdvanceStatus from {info1} -> {info2} for shortProductId {info3}, which is invalid because you can't advance out of an error state in most cases.",
                HOKU.Topic.IAP, status.ToString(), newStatus.ToString(), shortProductId);
            return false;
        }
        // From step 1 to 3 is accepted, from 1 to 4 or back to 0 is not, unless one of the special
        // cases applies.
        if (!IsNonErrorTransitionOK(status, newStatus))
        {
            HOKU.Error("PurchaseHandle: someone tried to AdvanceStatus from {info1} -> {info2} for shortProductId {info3}, which is invalid because it's not in the expected order.",
                HOKU.Topic.IAP, status.ToString(), newStatus.ToString(), shortProductId);
            return false;
        }
        // Sent before the change, because handlers may advance the purchase at once and the events
        // would otherwise come in the wrong order.
        IAPAnalyticHelper.SendIAPEvent(this, StatusToAnalyticsString(newStatus));
        ChangeStatus(newStatus);
        return true;
    }

    /// <summary>A failure is final; only an unknown error gives way to one that says more.</summary>
    public bool ReportError(TransactionStatus errorStatus, Exception? extraInfo = null, string? extraInfoString = null)
    {
        if (!errorStatus.Failed())
        {
            HOKU.Error("PurchaseHandle: someone tried to ReportError {info1} for shortProductId {info2}, which is not an error state. Did you mean to use AdvanceTransaction?",
                HOKU.Topic.IAP, errorStatus.ToString(), shortProductId, extraInfo?.ToString());
            return false;
        }
        if (status.Failed() && status != TransactionStatus.UnknownError)
        {
            HOKU.Warn($"PurchaseHandle: someone tried to ReportError \"{errorStatus}\", which is being ignored because the status is already \"{status}\".\n{shortProductId}", HOKU.Topic.IAP);
            return false;
        }
        // A failure that belongs to another step is only warned about; it is still recorded.
        if (status != TransactionStatus.SimulatingError && errorStatus != TransactionStatus.UnknownError && status != TransactionStatus.UnknownError
            && status.Step() != errorStatus.Step())
            HOKU.Warn($"PurchaseHandle: ReportError from {status} -> {errorStatus} -- is this ok?\n{shortProductId}", HOKU.Topic.IAP);
        Report(errorStatus, extraInfo, extraInfoString);
        ChangeStatus(errorStatus);
        // Reads the status anew, as handlers have run by now. A failure that may be retried is
        // logged as "Error", a final one as "Failed".
        if (status != TransactionStatus.UserCancelled)
            HOKU.Warn($"Transaction {(Failed && IsTransactionFinishedAndShouldNeverRetry ? "Failed" : "Error")}: {DebugString}", HOKU.Topic.IAP);
        return true;
    }

    public void SetCustomPurchaseInfo(CustomPurchaseInfo? info)
    {
        // New info wins, then what is already there, then an empty one. The caller's object is
        // kept, not copied, so the default for the trigger value is written into it.
        customPurchaseInfo = info ?? customPurchaseInfo ?? new CustomPurchaseInfo();
        if (string.IsNullOrEmpty(customPurchaseInfo.dipsTriggerValue))
            customPurchaseInfo.dipsTriggerValue = AnalyticsAction;
    }

    private static bool IsOutOfLine(TransactionStatus status) => status is TransactionStatus.LoadingFromSyncData or TransactionStatus.SimulatingError;

    private void ChangeStatus(TransactionStatus newStatus)
    {
        // An unknown error reported twice is sent to analytics twice, but the handlers hear of it
        // once.
        if (newStatus == status)
            return;
        var oldStatus = status;
        // Has to be set before the handlers are told, because they read it from the purchase.
        status = newStatus;
        PurchaseStatusChanger.OnStatusChanged(this, oldStatus);
    }

    private void Report(TransactionStatus errorStatus, Exception? exception, string? extra)
    {
        // An exception with the message "x" and the extra text "y" give "IOException: x - y";
        // empty parts are left out together with their dash.
        var info = string.Join(" - ", new[] { exception == null ? "" : $"{exception.GetType().Name}: {exception.Message}", extra ?? "" }
            .Where(static part => part.Length > 0));
        // A failure sends two events, a general one and one named after the status; a cancellation
        // sends only the latter. Without details the general one carries the status name.
        if (errorStatus != TransactionStatus.UserCancelled)
            IAPAnalyticHelper.SendIAPEvent(this,
                errorStatus is TransactionStatus.Interrupted or TransactionStatus.FailedToAward ? "purchase_error" : "purchase_failed",
                info.Length > 0 ? info : errorStatus.ToString(), exception?.StackTrace);
        IAPAnalyticHelper.SendIAPEvent(this, StatusToAnalyticsString(errorStatus), info, exception?.StackTrace);
    }
}
