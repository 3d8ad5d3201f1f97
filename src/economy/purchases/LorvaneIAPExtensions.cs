namespace NewIAP;

/// <summary>How purchases and their records stand.</summary>
public static partial class LorvaneIAPExtensions
{
    private const TransactionFilter Standing = TransactionFilter.Pending | TransactionFilter.Succeeded | TransactionFilter.Failed;
    private const TransactionFilter Age = TransactionFilter.Archived | TransactionFilter.Recent;

    /// <summary>Something may still come of it.</summary>
    public static bool IsPending(TransactionStatus status) => status.Step() switch
    {
        0 or 1 => !status.Failed(),
        5 => false,
        _ => !status.Failed() || status.IsAnomalous(),
    };

    public static bool Matches(this TransactionFilter filter, PurchaseHandle? purchaseHandle) =>
        purchaseHandle != null && Allows(filter, Standing, StandingOf(purchaseHandle.status))
        && Allows(filter, Age, TransactionFilter.Recent);

    public static bool Matches(this TransactionFilter filter, string transactionId, IAPPendingTransactionSyncData? pendingRecord) =>
        pendingRecord != null && Allows(filter, Standing, StandingOf(pendingRecord.StatusData)) && Allows(filter, Age, AgeOf(transactionId));

    public static bool Matches(this TransactionFilter filter, IAPTransactionSyncData? transactionRecord) =>
        transactionRecord != null && Allows(filter, Standing, TransactionFilter.Succeeded)
        && Allows(filter, Age, AgeOf(transactionRecord.GetTransactionId()));

    /// <summary>The filter chooses among these, rather than wanting all or none of them.</summary>
    public static bool IsApplicableToMask(this TransactionFilter filter, TransactionFilter mask) => (filter & mask) != 0 && (filter & mask) != mask;

    private static bool Allows(TransactionFilter filter, TransactionFilter mask, TransactionFilter value) =>
        !filter.IsApplicableToMask(mask) || (filter & value) != 0;

    private static TransactionFilter StandingOf(TransactionStatus status) =>
        IsPending(status) ? TransactionFilter.Pending : status.Failed() ? TransactionFilter.Failed : TransactionFilter.Succeeded;

    private static TransactionFilter AgeOf(string transactionId) =>
        PurchaseHandleRegistry.FindPurchaseHandle(transactionId) != null ? TransactionFilter.Recent : TransactionFilter.Archived;
}
