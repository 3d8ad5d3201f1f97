[NotBuilt]
public static partial class IAPGates
{
    public static bool IsIAPAvailable => false;

    public static bool IsSystemReadyToAwardPurchases() => false;
}

[NotBuilt]
public static partial class IAPProducts
{
    public static bool CanGetProduct => false;

    public static ProductHandle? GetProduct(string? productId) => null;
}

[NotBuilt]
public static partial class IAPAvailableWaiter
{
    public static CoroutineHandle? TryWaitingForIAPAvailable(Action? onSuccess, Action? onFailure, float timeout)
    {
        onFailure?.Invoke();
        return null;
    }
}
