/// <summary>Tells features when a purchase of theirs can be granted. Before purchases are built there are none.</summary>
[NotBuilt]
public static partial class IAPPurchaseStatusCallbackRegistration
{
    public static object RegisterPurchaseHandler(string handlerName, Action<PurchaseHandle> callback) => callback;

    public static object RegisterPurchaseStatusHandler(TransactionStatus statusOrFlagToWatch, Action<PurchaseHandle> callback) =>
        callback;

    public static void UnregisterHandler(Action<PurchaseHandle> callback)
    {
    }
}
