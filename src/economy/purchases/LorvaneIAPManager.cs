/// <summary>Purchases with the store's money. Until they are built each one fails at once, as if the store were not there.</summary>
[NotBuilt]
public static partial class LorvaneIAPManager
{
    public static void InitializeIAP(Action? onSuccess, Action? onFailure) => onFailure?.Invoke();

    public static PurchaseHandle MakePurchase(string productId, string? dipsTriggerValue = null, string? origin = null) => new()
    {
        shortProductId = productId,
        status = TransactionStatus.PurchasingUnavailable,
        customPurchaseInfo = new CustomPurchaseInfo { dipsTriggerValue = dipsTriggerValue, origin = origin },
    };

    public static bool ConsumePurchase(PurchaseHandle? purchase, CustomConsumeInfo customConsumeInfo) => false;

    public static void StaticCleanUp()
    {
    }
}

[NotBuilt]
public static partial class LorvaneIAPExtensions
{
    public static bool IsGenericOrVIPDialogOpen(bool ignoreTimeoutDialog) => false;

    public static CoroutineHandle WaitWithTimeout(this PurchaseHandle purchase, float maxSeconds, bool activityIndicator,
        bool autoShowTimeoutDialog) => CoroutineHandle.COMPLETEDCOROUTINE;
}
