/// <summary>Tells all handlers of a purchase's new status.</summary>
public static class PurchaseStatusChanger
{
    /// <summary>A handler may move the purchase on; that is told at once, and the others don't hear of the status that is past.</summary>
    public static void OnStatusChanged(PurchaseHandle purchase, TransactionStatus oldStatus)
    {
        var status = purchase.status;
        LorvaneIAPManager.purchasingOrRecoveringCount += Convert.ToInt32(IsInStore(status)) - Convert.ToInt32(IsInStore(oldStatus));
        EngineIAPEngine.RecordTransactionStatus(purchase);
        LorvaneIAPManager.RegisterInternalPurchaseHandlers();
        foreach (var handler in LorvaneIAPManager.purchaseHandlers.ToArray())
        {
            if (LorvaneIAPManager.purchaseHandlers.Contains(handler) && handler.Matches(purchase, oldStatus))
                Guard.Run(() => handler.callback(purchase));
            if (purchase.status != status)
                return;
        }

        static bool IsInStore(TransactionStatus status) => status is TransactionStatus.Purchasing or TransactionStatus.Recovering;
    }
}
