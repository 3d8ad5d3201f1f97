/// <summary>Gets the store ready and lists its products. Whoever asks meanwhile hears the end of it too.</summary>
public static class IAPInitializer
{
    /// <summary>
    /// Holds callers who came while another attempt or fetch was running. The one that ends serves
    /// the list matching its outcome and empties both.
    /// </summary>
    private static readonly List<Action> pendingInitializeSuccessCallbacks = [];
    private static readonly List<Action> pendingInitializeFailureCallbacks = [];

    /// <summary>
    /// Remembers a refresh asked for during initialization. Several requests become one refresh
    /// after the next success; a failure leaves it set.
    /// </summary>
    private static bool pendingRefreshProducts;

    /// <summary>
    /// Callers who join a running attempt get Pending, because their callbacks are now queued. Any
    /// other result comes straight from the engine, and Complete takes care of the callbacks.
    /// </summary>
    public static InitializeResult InitializeIAP(EngineIAPEngine iap, Action? onSuccess, Action? onFailure)
    {
        LorvaneIAPManager.RegisterInternalPurchaseHandlers();
        var db = UpdateCustomProductInfoMapping();
        var result = iap.Initialize(IAPProductsDB.ConvertToEngineIAPFormat(db, iap.GetActiveStoreType()), Complete);
        if (result != InitializeResult.AlreadyInitializing)
            return result;
        if (onSuccess != null)
            pendingInitializeSuccessCallbacks.Add(onSuccess);
        if (onFailure != null)
            pendingInitializeFailureCallbacks.Add(onFailure);
        return InitializeResult.Pending;

        void Complete(InitializeResult completed)
        {
            // The engine also calls back with AlreadyInitializing, before it returns. Going on
            // would treat that as a failure and empty the lists of those still waiting for the
            // running attempt.
            if (completed == InitializeResult.AlreadyInitializing)
                return;
            if (completed != InitializeResult.Success)
            {
                // Prices can be shown all the same.
                if (!IAPProducts.CanGetProduct)
                    UpdateKnownProducts([], db);
                CallAndClearPendingInitializeCallbacks(pendingInitializeFailureCallbacks, pendingInitializeSuccessCallbacks, onFailure, "failure");
                return;
            }
            IAPAnalyticHelper.SendIAPSystemEvent("success_from_callback");
            // Comes before the success callbacks, so they find the new products. If the update
            // fails, that is only reported: the store is ready all the same.
            Guard.Run(() => UpdateKnownProducts(iap.GetProducts(), db),
                static exception => IAPAnalyticHelper.SendIAPSystemEvent("product_update_failed", exception.Message, exception.StackTrace));
            CallAndClearPendingInitializeCallbacks(pendingInitializeSuccessCallbacks, pendingInitializeFailureCallbacks, onSuccess, "success");
            if (!pendingRefreshProducts)
                return;
            // Cleared first, because the refresh ends in Complete again and would otherwise start
            // the next one, without end.
            pendingRefreshProducts = false;
            RefreshProducts(iap);
        }
    }

    /// <summary>After the configuration has changed.</summary>
    public static InitializeResult RefreshProducts(EngineIAPEngine iap)
    {
        // A finished store fetches anew and a failed one is tried again. Otherwise only the
        // mapping is updated: a running initialization gets its refresh later, and one that was
        // never started is not started from here.
        if (iap.finishedInitializing || iap.failedToInitialize)
            return InitializeIAP(iap, null, null);
        pendingRefreshProducts |= iap.initializing;
        UpdateCustomProductInfoMapping();
        return InitializeResult.Pending;
    }

    /// <summary>Of equal ids the last one holds, also for purchases that are on their way.</summary>
    public static IAPProductsDB? UpdateCustomProductInfoMapping()
    {
        var db = LorvaneGlobals.Inst?.iapProductsDB;
        foreach (var definition in db?.productDefinitions ?? [])
        {
            if (string.IsNullOrEmpty(definition.productId))
                continue;
            // Products and purchases hold a reference to their definition, so replacing the entry
            // in the mapping is not enough. Those that hold the earlier definition are moved to
            // the new one.
            var earlier = LorvaneIAPManager.productIdToCustomInfo.GetValueOrDefault(definition.productId);
            LorvaneIAPManager.productIdToCustomInfo[definition.productId] = definition;
            if (earlier == null || earlier == definition)
                continue;
            foreach (var product in IAPProducts.allKnownProducts.Concat(PurchaseHandleRegistry.allPurchaseHandles))
                if (product.customProductInfo == earlier)
                    product.customProductInfo = definition;
        }
        return db;
    }

    /// <summary>
    /// The store's products come first, then the configured ones it didn't list, from last to
    /// first. With a and b from the store and b, c, d configured, the list becomes a, b, d, c.
    /// Update then tells the listeners.
    /// </summary>
    public static void UpdateKnownProducts(IReadOnlyList<StoreProduct> products, IAPProductsDB? iapProductsDB)
    {
        var handles = products.Where(static product => !string.IsNullOrEmpty(product.Definition.Id)).Select(static product => new ProductHandle(product)).ToList();
        var seen = handles.Select(static handle => handle.shortProductId).ToHashSet();
        // Add returns false for an id already in the set, which leaves out both the store's
        // products and repeated definitions.
        foreach (var definition in (iapProductsDB?.productDefinitions ?? []).AsEnumerable().Reverse())
            if (!string.IsNullOrEmpty(definition?.productId) && seen.Add(definition.productId))
                handles.Add(new ProductHandle(definition.productId));
        IAPProducts.Update([.. handles]);
    }

    public static void CallAndClearPendingInitializeCallbacks(List<Action> listOfCallbacksToCall, List<Action> listOfCallbacksToClear,
        Action? callbackAfterClear, string source)
    {
        // Each callback is removed before it runs, so it can't be called twice if it leads back
        // here. Those added meanwhile are served in the same loop, and one that throws does not
        // keep the next from its turn.
        while (listOfCallbacksToCall.Count > 0)
        {
            var callback = listOfCallbacksToCall[0];
            listOfCallbacksToCall.RemoveAt(0);
            Guard.Run(callback, exception =>
                IAPAnalyticHelper.SendIAPSystemEvent("error_pending_callback_list_" + source, exception.Message, exception.StackTrace));
        }
        // The outcome is decided, so the callbacks for the opposite one are dropped unheard. The
        // caller's own callback comes last, after both lists are empty.
        listOfCallbacksToClear.Clear();
        Guard.Run(callbackAfterClear, exception =>
            IAPAnalyticHelper.SendIAPSystemEvent("error_pending_callback_" + source, exception.Message, exception.StackTrace));
    }

    public static void StaticCleanup()
    {
        pendingInitializeSuccessCallbacks.Clear();
        pendingInitializeFailureCallbacks.Clear();
    }
}

/// <summary>Who buys, as the store is told.</summary>
public static class IAPUserId
{
    /// <summary>
    /// Reads as empty until it is set. Each value is passed on, but the engine ignores null and
    /// empty: after "u1" and then null this reads empty, while the engine still buys as "u1".
    /// </summary>
    public static string UserId
    {
        get => field ?? "";
        set
        {
            field = value;
            LorvaneIAPManager.iap.SetApplicationUserId(value);
        }
    }
}
