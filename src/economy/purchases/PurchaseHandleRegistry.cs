/// <summary>All purchases of this run, the oldest first.</summary>
public static class PurchaseHandleRegistry
{
    public static readonly List<PurchaseHandle> allPurchaseHandles = [];

    public static PurchaseHandle? FindPurchaseHandle(string? transactionId) => allPurchaseHandles.Find(purchase => purchase.transactionId == transactionId);

    /// <summary>It is paid for, and the player still waits for it.</summary>
    /// <param name="productId">Either of its ids.</param>
    public static bool IsOwed(string productId) => allPurchaseHandles.Exists(purchase =>
        (purchase.fullProductId == productId || purchase.shortProductId == productId)
        && purchase is { Failed: false, IsAwarded: false } && purchase.status.Step() >= TransactionStatus.Purchased.Step());

    /// <summary>The purchase that a report of the store belongs to: by its transaction, else the latest of the product that has none yet.</summary>
    public static PurchaseHandle FindOrCreatePurchaseHandle(StoreProduct storeProduct, bool productTransactionIdIsUpToDate)
    {
        var transactionId = productTransactionIdIsUpToDate ? storeProduct.TransactionId ?? "" : "";
        if (transactionId.Length > 0 && FindPurchaseHandle(transactionId) is { } known)
            return known;
        var purchase = allPurchaseHandles.FindLast(purchase =>
            ReferenceEquals(purchase.engineIapProduct, storeProduct) && purchase.transactionId.Length == 0 && !purchase.status.Failed());
        if (purchase == null)
            return new PurchaseHandle(storeProduct);
        if (transactionId.Length > 0)
            purchase.TransactionId = transactionId;
        return purchase;
    }
}
