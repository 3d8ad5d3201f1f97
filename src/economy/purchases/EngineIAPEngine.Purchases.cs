/// <summary>Buying: each answer of the store becomes a status of the purchase.</summary>
public sealed partial class EngineIAPEngine : IStoreListener
{
    /// <summary>
    /// Limits the message in chars when the store reports a failure: 5000 chars are cut to the
    /// first 3968, while 10 chars stay whole.
    /// </summary>
    private const int LongestMessage = 3968;

    /// <summary>What the store has sold and not closed yet, by full id.</summary>
    private readonly HashSet<string> unconsumedProducts = [];

    /// <summary>
    /// True while Process works on a report of the store. Consume reads it, because in that time a
    /// purchase is closed by the returned Complete and not by ConfirmPendingPurchase.
    /// </summary>
    private bool inProcessPurchase;

    /// <summary>What is paid for couldn't be granted before the backend knows of it.</summary>
    private static bool IsOffline => Locator.Inst.GetService<IIntegratedNetwork>()?.NetworkStatusDetector.CurrentStatus == NetworkStatus.Offline;

    /// <summary>From the store's report on a purchase is kept until it is awarded.</summary>
    public static bool IsOrWasStatusRecoverable(TransactionStatus status) => status.Step() > 2;

    /// <summary>
    /// Statuses of step 2 or lower are dropped here, so a purchase leaves no record before the
    /// store has reported on it.
    /// </summary>
    public static void RecordTransactionStatus(PurchaseHandle purchase)
    {
        if (IsOrWasStatusRecoverable(purchase.status))
            LorvaneIAPSyncNamespace.Inst.RecordTransactionStatus(purchase);
    }

    /// <summary>
    /// Failure is told by the status of the returned handle, not by an exception or null. Callers
    /// must go on with the returned handle, since CreateOrReCreate decides what becomes of the one
    /// passed in.
    /// </summary>
    public PurchaseHandle InitiatePurchase(string shortProductId, PurchaseHandle? handle)
    {
        // A missing controller and an id that no product has both end in FailUnknownProduct, which
        // tells them apart in its message.
        if (m_Controller?.Products.FirstOrDefault(product => product.Definition.Id == shortProductId) is not { } product)
            return FailUnknownProduct(shortProductId, handle);
        handle = PurchaseHandle.CreateOrReCreate(product, handle);
        handle.AdvanceTransaction(TransactionStatus.Purchasing);
        // If the handle did not reach Purchasing, it goes back as it stands and the store is not
        // asked.
        if (handle.status != TransactionStatus.Purchasing)
            return handle;
        // The first obstacle found is the one reported: offline with a disabled product gives
        // NoInternet. The check for unclosed or owed purchases comes last before the store call,
        // so that the same product is not paid for twice. An exception out of the store call
        // becomes PurchasingStuck.
        if (IsOffline)
            handle.ReportError(TransactionStatus.NoInternet);
        else if (!handle.IsAvailableToPurchaseOnLiveops)
            handle.ReportError(TransactionStatus.ProductDisabled);
        else if (!handle.IsAvailableToPurchaseOnStore)
            handle.ReportError(TransactionStatus.ProductUnavailable);
        else if (unconsumedProducts.Contains(handle.fullProductId) || PurchaseHandleRegistry.IsOwed(handle.fullProductId))
            handle.ReportError(TransactionStatus.ExistingPurchasePending);
        else
            Guard.Run(() => m_Controller.InitiatePurchase(product, lastUserId),
                exception => handle.ReportError(TransactionStatus.PurchasingStuck, exception));
        return handle;
    }

    /// <summary>The store closes a purchase only when the backend knows of it.</summary>
    public void ManuallyConsume(PurchaseHandle purchase)
    {
        var records = LorvaneIAPSyncNamespace.Inst;
        // With no records waiting, the purchase is closed at once. Inside Process this takes the
        // id out of unconsumedProducts before Answer looks, so the store hears Complete. Otherwise
        // it hears Pending, and ConfirmPendingPurchase follows after the flush.
        if (!records.pendingTransactions2Flush)
        {
            Consume(purchase);
            return;
        }
        records.onTransactions2Flushed += OnFlushed;

        void OnFlushed()
        {
            // Unsubscribing first makes this run for one flush only; otherwise every later flush
            // would confirm the same purchase again.
            records.onTransactions2Flushed -= OnFlushed;
            Consume(purchase);
        }
    }

    void IStoreListener.OnPurchaseFailed(StoreProduct product, StorePurchaseFailure reason, string message) =>
        OnPurchaseFailed(PurchaseHandleRegistry.FindOrCreatePurchaseHandle(product, false), reason, message[..Math.Min(message.Length, LongestMessage)]);

    /// <summary>
    /// Authorizing is one of the two statuses from which Process moves straight on to Purchased, so
    /// a payment approved later continues on the same path as a direct one.
    /// </summary>
    void IStoreListener.OnPurchaseDeferred(StoreProduct product) =>
        PurchaseHandleRegistry.FindOrCreatePurchaseHandle(product, false).AdvanceTransaction(TransactionStatus.Authorizing);

    PurchaseProcessing IStoreListener.ProcessPurchase(StoreProduct product)
    {
        if (inProcessPurchase)
            HOKU.Error("ProcessPurchase was called recursively!", HOKU.Topic.IAP);
        inProcessPurchase = true;
        // The flag must fall even when Process throws. If it stayed up, later calls of Consume
        // would skip ConfirmPendingPurchase and the store would keep those purchases open.
        try
        {
            return Process(product);
        }
        finally
        {
            inProcessPurchase = false;
        }
    }

    /// <summary>A world that is open already has been granted, whatever the store still believes.</summary>
    private static bool IsWorldOpen(string productId)
    {
        (string World, int Track)[] worlds = [("world2", 4), ("world3", 5), ("world4", 6), ("world5", 8), ("world6", 9)];
        // Without a match Array.Find returns a default tuple whose World is null, and the pattern
        // turns that into false. An id containing "world3" asks for track 5; the comparison is
        // case-sensitive.
        return Array.Find(worlds, world => productId.Contains(world.World, StringComparison.Ordinal)) is { World: not null } found
            && PlayfieldDataDB.IsTrackUnlocked(found.Track);
    }

    /// <summary>
    /// Moves the purchase on according to its present status and tells the store whether it may
    /// close it. From Purchasing with nothing to flush: the id is added, the status becomes
    /// Purchased, Consume removes the id, and the answer is Complete.
    /// </summary>
    private PurchaseProcessing Process(StoreProduct product)
    {
        var purchase = PurchaseHandleRegistry.FindOrCreatePurchaseHandle(product, true);
        // Ids already on the handle are kept. TransactionId has to be filled before OrderId, which
        // falls back to it: with transaction "t1" and no order id, both become "t1".
        if (purchase.TransactionId.Length == 0)
            purchase.TransactionId = product.TransactionId ?? "";
        if (purchase.OrderId.Length == 0)
            purchase.OrderId = string.IsNullOrEmpty(product.OrderId) ? purchase.TransactionId : product.OrderId;
        // Must come before the switch: Answer reads this set, and InitiatePurchase refuses the
        // product as long as its id is in it.
        unconsumedProducts.Add(purchase.fullProductId);
        switch (purchase.status)
        {
            // Has to stand before the plain UnknownStatus case, which would otherwise take the
            // purchase up again. Here it is closed without any change of status, so nothing is
            // awarded a second time.
            case TransactionStatus.UnknownStatus when IsWorldOpen(purchase.shortProductId):
                unconsumedProducts.Remove(purchase.fullProductId);
                return PurchaseProcessing.Complete;
            case TransactionStatus.UnknownStatus:
                // A purchase that was not begun through this handle passes through Recovering
                // first, as it does in OnPurchaseFailed.
                purchase.AdvanceTransaction(TransactionStatus.Recovering);
                purchase.AdvanceTransaction(TransactionStatus.Purchased);
                break;
            case TransactionStatus.Purchasing or TransactionStatus.Authorizing:
                purchase.AdvanceTransaction(TransactionStatus.Purchased);
                break;
            // Any other status, such as Purchased, means the report has been handled before.
            // Nothing is advanced or consumed again, and as the id was added just above, the
            // answer is Pending.
            default:
                HOKU.IAPWarn(purchase, "duplicate_process_purchase_call", $"already {purchase.status}");
                return Answer();
        }
        ManuallyConsume(purchase);
        return Answer();

        // Looks at the set at the moment of the call, so ManuallyConsume has to run before it.
        PurchaseProcessing Answer() =>
            unconsumedProducts.Contains(purchase.fullProductId) ? PurchaseProcessing.Pending : PurchaseProcessing.Complete;
    }

    private void Consume(PurchaseHandle purchase)
    {
        // Leaves before the id is removed, so without a controller the product still counts as
        // unclosed.
        if (m_Controller == null)
            return;
        unconsumedProducts.Remove(purchase.fullProductId);
        // Within ProcessPurchase the return value closes the purchase. Outside of it the store
        // needs an explicit confirmation, which is possible only with the store's own product at
        // hand.
        if (!inProcessPurchase && purchase.engineIapProduct != null)
            m_Controller.ConfirmPendingPurchase(purchase.engineIapProduct);
    }

    private PurchaseHandle FailUnknownProduct(string shortProductId, PurchaseHandle? handle)
    {
        handle = PurchaseHandle.CreateOrReCreate(shortProductId, handle);
        // Only a store that is ready lets the handle enter Purchasing. Before that
        // OnPurchaseFailed reports why the initialization failed.
        if (finishedInitializing)
            handle.AdvanceTransaction(TransactionStatus.Purchasing);
        if (IsOffline)
            handle.ReportError(TransactionStatus.NoInternet);
        else
            OnPurchaseFailed(handle, StorePurchaseFailure.ProductUnavailable,
                m_Controller == null ? "Store controller is null." : $"Product not found: {shortProductId}");
        return handle;
    }

    private void OnPurchaseFailed(PurchaseHandle purchase, StorePurchaseFailure reason, string message)
    {
        // As long as the store is not ready, the given reason is ignored in favour of the
        // initialization error. ProductUnavailable after a NoProductsAvailable failure, for
        // example, is reported as MissingProductList.
        var isReady = finishedInitializing && !failedToInitialize;
        if (isReady && purchase.status == TransactionStatus.UnknownStatus)
            purchase.AdvanceTransaction(TransactionStatus.Recovering);
        // A product the store lacks is reported as ProductDisabled when liveops has switched it
        // off, otherwise as ProductUnavailable. Reasons without a line of their own become
        // UnknownError.
        purchase.ReportError(!isReady ? GetInitErrorAsStatus(initializationFailureReason) : reason switch
        {
            StorePurchaseFailure.PurchasingUnavailable => TransactionStatus.PurchasingUnavailable,
            StorePurchaseFailure.ExistingPurchasePending => TransactionStatus.ExistingPurchasePending,
            StorePurchaseFailure.ProductUnavailable => purchase.IsAvailableToPurchaseOnLiveops ? TransactionStatus.ProductUnavailable : TransactionStatus.ProductDisabled,
            StorePurchaseFailure.UserCancelled => TransactionStatus.UserCancelled,
            StorePurchaseFailure.PaymentDeclined => TransactionStatus.PaymentDeclined,
            StorePurchaseFailure.DuplicateTransaction => TransactionStatus.DuplicateTransaction,
            _ => TransactionStatus.UnknownError,
        }, null, message);
    }
}

/// <summary>Takes up purchases that got stuck, when the player or an error asks for it.</summary>
public static class IAPPendingPurchaseRetry
{
    public static void ReAttemptAnyPendingPurchases() => LorvaneIAPSyncNamespace.RetryPurchases();

    /// <summary>
    /// Either source is enough: the synced records are asked first, and only if they say no does
    /// the status of the handle decide.
    /// </summary>
    public static bool IsPurchasePending(string? transactionId) => LorvaneIAPSyncNamespace.Inst.IsPurchasePending(transactionId)
        || PurchaseHandleRegistry.FindPurchaseHandle(transactionId) is { } purchase && LorvaneIAPExtensions.IsPending(purchase.status);
}
