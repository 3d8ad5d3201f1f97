/// <summary>The steps of a purchase, which stored records hold as numbers. Two bits mark failures and detours.</summary>
public enum TransactionStatus
{
    UnknownStatus = 0x0000,
    StillInitializingIAP = 0x2100,
    LoadingFromSyncData = 0x2200,
    SimulatingError = 0x2300,
    PurchasingUnavailable = 0x1100,
    MissingProductList = 0x1200,
    StoreDeniedApp = 0x1300,
    NoInternet = 0x1400,
    FailedToInitialize = 0x3000,
    Purchasing = 0x0001,
    Recovering = 0x2101,
    Authorizing = 0x2201,
    UserCancelled = 0x1101,
    PaymentDeclined = 0x1201,
    ExistingPurchasePending = 0x1301,
    DuplicateTransaction = 0x1401,
    ProductUnavailable = 0x1501,
    UnknownError = 0x1601,
    ProductDisabled = 0x1701,
    PurchasingStuck = 0x3001,
    Purchased = 0x0003,
    PurchasedFromSyncData = 0x2103,
    Interrupted = 0x3003,
    ReadyToAward = 0x0004,
    FailedToAward = 0x3004,
    Awarded = 0x0005,
    AlreadyAwarded = 0x2105,

    FailureState = 0x1000,
    AnomalousState = 0x2000,
    SequenceMask = 0x00ff,
    AnythingMask = -1,
}

public static class TransactionStatusExtensions
{
    /// <summary>0 not started, 1 purchasing, 3 reported by the store, 4 ready to award, 5 awarded.</summary>
    public static int Step(this TransactionStatus status) => (int)(status & TransactionStatus.SequenceMask);

    public static bool Failed(this TransactionStatus status) => (status & TransactionStatus.FailureState) != 0;

    public static bool IsAnomalous(this TransactionStatus status) => (status & TransactionStatus.AnomalousState) != 0;
}
