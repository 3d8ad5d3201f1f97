/// <summary>One registration: whom it is for, and which status, step or flag it waits for.</summary>
public sealed record PurchaseHandler(string? handlerNameOrNull, TransactionStatus statusFilter, Action<PurchaseHandle> callback)
{
    private const uint LastStep = 0xff;

    public bool Matches(PurchaseHandle purchase, TransactionStatus oldStatus)
    {
        var (status, filter) = (purchase.status, (uint)statusFilter);
        if (!string.IsNullOrEmpty(handlerNameOrNull) && !handlerNameOrNull.Equals(purchase.HandlerName, StringComparison.OrdinalIgnoreCase))
            return false;
        if (statusFilter == status)
            return true;
        if (filter > LastStep)
            return statusFilter.Step() == 0 ? (statusFilter & status) == statusFilter : statusFilter == TransactionStatus.AnythingMask;
        return (filter == LastStep || statusFilter.Step() == status.Step()) && !status.Failed()
            && (status.Step() != oldStatus.Step() || status.Step() == 0 || oldStatus.Failed());
    }
}

/// <summary>Tells features when a purchase of theirs can be granted, and whoever watches purchases how they go.</summary>
public static class IAPPurchaseStatusCallbackRegistration
{
    public static bool internalPurchaseHandlersRegistered;

    private static bool IsWhilePlaying => Locator.Inst.GetService<IBarrierService>()?.AfterBarrier == true;

    /// <summary>The callback grants the goods and calls ConsumePurchase before it returns. To be registered before the game runs.</summary>
    public static object RegisterPurchaseHandler(string handlerName, Action<PurchaseHandle> callback)
    {
        ArgumentNullException.ThrowIfNull(handlerName);
        if (handlerName.Length == 0)
            throw new ArgumentException("ArgumentEmptyException");
        if (IsWhilePlaying)
            Log.Warning($"Registering a purchase handler for {handlerName} while the game is running -- usually this means you have a bug and need to register your purchase handler earlier.");
        return RegisterGeneralPurchaseHandler(handlerName, TransactionStatus.ReadyToAward, callback);
    }

    public static object RegisterPurchaseStatusHandler(TransactionStatus statusOrFlagToWatch, Action<PurchaseHandle> callback) =>
        RegisterGeneralPurchaseHandler(null, statusOrFlagToWatch, callback);

    /// <summary>Runs at once for purchases that wait there already.</summary>
    public static object RegisterGeneralPurchaseHandler(string? handlerNameOrNull, TransactionStatus statusOrFlagToWatch, Action<PurchaseHandle> callback)
    {
        if (!internalPurchaseHandlersRegistered)
            LorvaneIAPManager.RegisterInternalPurchaseHandlers();
        var handler = new PurchaseHandler(handlerNameOrNull, statusOrFlagToWatch, callback);
        LorvaneIAPManager.purchaseHandlers.Add(handler);
        foreach (var purchase in PurchaseHandleRegistry.allPurchaseHandles.ToArray())
            if (handler.Matches(purchase, TransactionStatus.UnknownStatus))
                Guard.Run(() => callback(purchase));
        return handler;
    }

    public static void UnregisterHandler(Action<PurchaseHandle> callback)
    {
        foreach (var handler in LorvaneIAPManager.purchaseHandlers.FindAll(handler => handler.callback == callback))
            Remove(handler);
    }

    public static void UnregisterHandler(object token)
    {
        if (token is PurchaseHandler handler)
            Remove(handler);
        else
            Log.Error($"UnRegisterPurchaseHandler was called on something that wasn't a PurchaseHandler: {token}");
    }

    private static void Remove(PurchaseHandler handler)
    {
        LorvaneIAPManager.purchaseHandlers.RemoveAll(one => ReferenceEquals(one, handler));
        if (!string.IsNullOrEmpty(handler.handlerNameOrNull) && handler.statusFilter == TransactionStatus.ReadyToAward && IsWhilePlaying && !QuitDetector.IsQuitting)
            Log.Warning($"Unregistering a purchase handler for {handler.handlerNameOrNull} while the game is running -- usually this is means you have a bug and shouldn't be unregistering yet.");
    }
}
