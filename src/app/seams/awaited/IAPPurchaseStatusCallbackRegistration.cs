/// <summary>
/// Registering keeps no callback and returns null, so no handler is called from here.
/// </summary>
[NotBuilt]
public static class IAPPurchaseStatusCallbackRegistration
{
    public static object? RegisterPurchaseStatusHandler(TransactionStatus statusOrFlagToWatch, Action<PurchaseHandle> callback) => null;

    public static void UnregisterHandler(Action<PurchaseHandle> callback)
    {
    }
}
