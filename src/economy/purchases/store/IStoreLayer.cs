public enum StoreInitializationFailure
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}

public enum StorePurchaseFailure
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

/// <summary>The game's answer to a purchase that the store reports.</summary>
public enum PurchaseProcessing
{
    /// <summary>The store may close the purchase.</summary>
    Complete,

    /// <summary>The game confirms it later; until then the store reports it again at each start.</summary>
    Pending,
}

/// <summary>A store that sells for money. It answers its listener on the main thread, and never inside a call.</summary>
public interface IStoreLayer
{
    void Initialize(IReadOnlyCollection<StoreProductDefinition> products, IStoreListener listener);
}

/// <summary>A store that is ready to sell.</summary>
public interface IStoreController
{
    IReadOnlyList<StoreProduct> Products { get; }

    void InitiatePurchase(StoreProduct product, string developerPayload);

    void ConfirmPendingPurchase(StoreProduct product);

    void FetchAdditionalProducts(IReadOnlyCollection<StoreProductDefinition> products, Action onSuccess, Action<StoreInitializationFailure, string> onFailure);
}

public interface IStoreListener
{
    void OnInitialized(IStoreController controller);

    void OnInitializeFailed(StoreInitializationFailure reason, string message);

    void OnPurchaseFailed(StoreProduct product, StorePurchaseFailure reason, string message);

    void OnPurchaseDeferred(StoreProduct product);

    PurchaseProcessing ProcessPurchase(StoreProduct product);
}
