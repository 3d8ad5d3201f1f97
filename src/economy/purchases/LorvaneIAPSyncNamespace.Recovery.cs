/// <summary>Takes up purchases that an earlier run left on their way.</summary>
public sealed partial class LorvaneIAPSyncNamespace
{
    private bool recoverTransactionsHooked;
    private bool hasEverHooked;

    public static void RetryPurchases()
    {
        Inst.ClearAlreadyRecovered();
        Inst.RecoverPendingTransactionsFromSyncData();
    }

    public static new void StaticCleanup()
    {
        inst?.UnhookRecoverTransactions();
        inst?.ClearAlreadyRecovered();
        inst?.hasEverHooked = false;
    }

    /// <summary>Once the backend's copy of the records is in place, each list of products brings another try until none is missing.</summary>
    private void HookRecoverTransactions()
    {
        if (hasEverHooked)
            return;
        hasEverHooked = recoverTransactionsHooked = true;
        IAPProducts.OnProductsUpdated += RecoverPendingTransactionsFromSyncData;
    }

    private void UnhookRecoverTransactions()
    {
        if (!recoverTransactionsHooked)
            return;
        recoverTransactionsHooked = false;
        IAPProducts.OnProductsUpdated -= RecoverPendingTransactionsFromSyncData;
    }

    private void ClearAlreadyRecovered()
    {
        foreach (var (_, record) in Pending())
            record.alreadyRecoveredThisSession = false;
    }

    private void RecoverPendingTransactionsFromSyncData()
    {
        var isProductMissing = false;
        foreach (var (transactionId, record) in Pending().Where(static entry => !entry.Value.alreadyRecoveredThisSession).ToList())
            if (!IsRecoverable(record.StatusData))
                record.alreadyRecoveredThisSession = true;
            else
                isProductMissing |= !TryRecover(transactionId, record);
        if (!isProductMissing)
            UnhookRecoverTransactions();
    }

    private static bool IsRecoverable(TransactionStatus status) => status is TransactionStatus.Purchased or TransactionStatus.PurchasedFromSyncData
        or TransactionStatus.ReadyToAward or TransactionStatus.Interrupted or TransactionStatus.FailedToAward;

    /// <summary>False when the product isn't known yet.</summary>
    private static bool TryRecover(string transactionId, IAPPendingTransactionSyncData record)
    {
        var purchase = PurchaseHandleRegistry.FindPurchaseHandle(transactionId);
        if (purchase is { Status: not (TransactionStatus.Interrupted or TransactionStatus.FailedToAward) })
            return true;
        if (purchase == null)
        {
            if (IAPProducts.GetProduct(record.productId.Data) is not { } product)
                return false;
            purchase = product.engineIapProduct != null ? new PurchaseHandle(product.engineIapProduct) : new PurchaseHandle(product.shortProductId);
            purchase.TransactionId = transactionId;
        }
        record.alreadyRecoveredThisSession = true;
        purchase.AdvanceTransaction(TransactionStatus.LoadingFromSyncData);
        Guard.Run(() => purchase.AdvanceTransaction(TransactionStatus.PurchasedFromSyncData), exception =>
        {
            if (purchase.status == TransactionStatus.LoadingFromSyncData)
                purchase.ReportError(TransactionStatus.PurchasingStuck, exception);
        });
        return true;
    }
}
