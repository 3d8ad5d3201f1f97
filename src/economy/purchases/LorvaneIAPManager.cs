namespace NewIAP;

public interface ILorvaneIAPManager
{
    bool ConsumePurchase(IPurchaseHandle? purchase, CustomConsumeInfo? customConsumeInfo);

    PurchaseHandle MakePurchase(string productId, CustomPurchaseInfo? customPurchaseInfo);
}

/// <summary>
/// Buying for money. A feature registers under its name, calls <see cref="MakePurchase(string, CustomPurchaseInfo)"/>, grants the goods when
/// it is told to, and consumes the purchase. What was paid is awarded once, whenever the program is closed.
/// </summary>
public static class LorvaneIAPManager
{
    public static readonly IAPErrorHandler iapErrorHandler = new();
    public static readonly Dictionary<string, IAPProductDefinition> productIdToCustomInfo = [];
    public static readonly List<PurchaseHandler> purchaseHandlers = [];

    public static EngineIAPEngine iap = new();

    /// <summary>Purchases that the store is busy with.</summary>
    public static int purchasingOrRecoveringCount;

    static LorvaneIAPManager() => Locator.AddReset(Forget);

    public static PurchaseHandle MakePurchase(string productId, CustomPurchaseInfo? customPurchaseInfo) =>
        IAPPurchaser.MakePurchase(productId, customPurchaseInfo);

    public static PurchaseHandle MakePurchase(string productId, string? dipsTriggerValue = null) =>
        MakePurchase(productId, string.IsNullOrEmpty(dipsTriggerValue) ? null : new CustomPurchaseInfo { dipsTriggerValue = dipsTriggerValue });

    public static PurchaseHandle MakePurchase(string productId, string? dipsTriggerValue, string? origin, string? announcementId = null) =>
        MakePurchase(productId, new CustomPurchaseInfo { dipsTriggerValue = dipsTriggerValue, origin = origin, announcementId = announcementId });

    public static bool ConsumePurchase(IPurchaseHandle? purchase, CustomConsumeInfo? customConsumeInfo)
    {
        if (purchase is not PurchaseHandle handle)
            return false;
        handle.customConsumeInfo = customConsumeInfo ?? handle.customConsumeInfo;
        return handle.AdvanceTransaction(TransactionStatus.Awarded);
    }

    public static InitializeResult InitializeIAP(Action? onSuccess, Action? onFailure) => IAPInitializer.InitializeIAP(iap, onSuccess, onFailure);

    /// <summary>Before all others, so that they run first.</summary>
    public static void RegisterInternalPurchaseHandlers()
    {
        if (IAPPurchaseStatusCallbackRegistration.internalPurchaseHandlersRegistered)
            return;
        IAPPurchaseStatusCallbackRegistration.internalPurchaseHandlersRegistered = true;
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Purchasing, PrePurchaseHandler.Handle);
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.ReadyToAward, PreAwardHandler.Handle);
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Purchased, PostPurchaseHandler.Handle);
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, PostAwardHandler.Handle);
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.FailureState, OnIAPError);
    }

    public static void OnIAPError(PurchaseHandle purchase) => iapErrorHandler.OnIAPError(purchase, iap, new LorvaneIAPManagerWrapper());

    public static void StaticCleanUp()
    {
        IAPInitializer.StaticCleanup();
        IAPProducts.StaticCleanup();
        IAPErrorHandler.StaticCleanup();
        PostPurchaseHandler.StaticCleanup();
        LorvaneIAPSyncNamespace.StaticCleanup();
    }

    /// <summary>As a new start of the program does.</summary>
    private static void Forget()
    {
        StaticCleanUp();
        (iap, purchasingOrRecoveringCount, IAPPurchaseStatusCallbackRegistration.internalPurchaseHandlersRegistered) = (new EngineIAPEngine(), 0, false);
        IAPProducts.allKnownProducts = [];
        productIdToCustomInfo.Clear();
        purchaseHandlers.Clear();
        PurchaseHandleRegistry.allPurchaseHandles.Clear();
    }
}

public sealed class LorvaneIAPManagerWrapper : ILorvaneIAPManager
{
    public bool ConsumePurchase(IPurchaseHandle? purchase, CustomConsumeInfo? customConsumeInfo) =>
        LorvaneIAPManager.ConsumePurchase(purchase, customConsumeInfo);

    public PurchaseHandle MakePurchase(string productId, CustomPurchaseInfo? customPurchaseInfo) =>
        LorvaneIAPManager.MakePurchase(productId, customPurchaseInfo);
}
