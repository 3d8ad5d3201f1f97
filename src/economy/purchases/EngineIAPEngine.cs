/// <summary>
/// Brings the store to readiness and keeps the controller through which products are listed and
/// purchases made. Initialize hands the product list and the engine itself to the store layer,
/// which answers through OnInitialized or OnInitializeFailed; these set the state flags and then
/// call the one stored callback. Once the store is ready, Initialize turns into a fetch of
/// additional products. Results come back both as return value and through the callback, where a
/// returned Pending means that the callback carries the real outcome.
/// </summary>
public enum InitializeResult
{
    Pending = 0,
    Success = 1,
    AlreadyInitializing = 2,
    UnrecoverablePreviousError = 3,
    ExceptionDuringInitialize = 4,
    PurchasingUnavailable = 5,
    MissingProductList = 6,
    StoreDeniedApp = 7,
    UnknownError = 8,
}

/// <summary>The one that talks to the store. Here it gets ready.</summary>
public sealed partial class EngineIAPEngine
{
    /// <summary>
    /// Shares initializationFailureReason with the cast values of StoreInitializationFailure. It
    /// has no case in the two translations below, so a purchase tried before any initialization
    /// fails with FailedToInitialize.
    /// </summary>
    private const int InitializationFailureReason_None = -2;
    private const int InitializationFailureReason_ExceptionDuringInitialize = -1;

    /// <summary>
    /// Set from the start of Initialize until the store answers or an exception ends the attempt; a
    /// second call meanwhile gets AlreadyInitializing.
    /// </summary>
    public bool initializing;

    /// <summary>For good.</summary>
    public bool cannotInitialize;
    /// <summary>
    /// Says how the latest attempt ended. It is cleared when a new one starts, so a failed store
    /// may be tried again unless cannotInitialize is set.
    /// </summary>
    public bool failedToInitialize;
    public bool finishedInitializing;

    private IStoreController? m_Controller;
    private int initializationFailureReason = InitializationFailureReason_None;
    /// <summary>
    /// Room for one caller only. Others who ask during an attempt are kept waiting by
    /// IAPInitializer.
    /// </summary>
    private Action<InitializeResult>? initializeCallback;
    private bool reUpdatingProductList;
    private string lastUserId = "";

    /// <summary>
    /// Purchases need the failure as a TransactionStatus, callers of Initialize as an
    /// InitializeResult; a new reason therefore needs a line in both translations. An exception has
    /// no line here and becomes FailedToInitialize.
    /// </summary>
    public static TransactionStatus GetInitErrorAsStatus(int reason) => reason switch
    {
        (int)StoreInitializationFailure.PurchasingUnavailable => TransactionStatus.PurchasingUnavailable,
        (int)StoreInitializationFailure.NoProductsAvailable => TransactionStatus.MissingProductList,
        (int)StoreInitializationFailure.AppNotKnown => TransactionStatus.StoreDeniedApp,
        _ => TransactionStatus.FailedToInitialize,
    };

    public static InitializeResult GetInitErrorAsInitializeResult(int reason) => reason switch
    {
        (int)StoreInitializationFailure.PurchasingUnavailable => InitializeResult.PurchasingUnavailable,
        (int)StoreInitializationFailure.NoProductsAvailable => InitializeResult.MissingProductList,
        (int)StoreInitializationFailure.AppNotKnown => InitializeResult.StoreDeniedApp,
        InitializationFailureReason_ExceptionDuringInitialize => InitializeResult.ExceptionDuringInitialize,
        _ => InitializeResult.UnknownError,
    };

    public StoreType GetActiveStoreType() => StoreType.google;

    /// <summary>Named in the hint to log in there; the local store wants no login.</summary>
    public string GetStoreProviderDisplayName() => "";

    public IReadOnlyList<StoreProduct> GetProducts() => m_Controller?.Products ?? [];

    /// <summary>
    /// Null and empty are ignored, so the last real id stays in use for InitiatePurchase.
    /// </summary>
    public void SetApplicationUserId(string? userId)
    {
        if (!string.IsNullOrEmpty(userId))
            lastUserId = userId;
    }

    /// <summary>A store that is ready fetches the products anew.</summary>
    public InitializeResult Initialize(IReadOnlyCollection<StoreProductDefinition> products, Action<InitializeResult>? callback)
    {
        if (finishedInitializing)
            return FetchAdditionalProducts(products, callback);
        if (initializing)
            return Answer(callback, InitializeResult.AlreadyInitializing);
        if (cannotInitialize)
            return Answer(callback, InitializeResult.UnrecoverablePreviousError);
        // Read before the next line clears it, because the catch block needs it. A first exception
        // leaves cannotInitialize false and allows another try; an exception right after a failed
        // attempt sets it, and from then on every call gets UnrecoverablePreviousError.
        var failedLastTime = failedToInitialize;
        (initializing, failedToInitialize, initializationFailureReason) = (true, false, InitializationFailureReason_None);
        try
        {
            // Stored before the store is called, so that an answer given within the call already
            // finds it.
            initializeCallback = callback;
            IAPAnalyticHelper.SendIAPSystemEvent("init_start");
            // Without a store layer the failure is answered right here, so the callback has
            // already run when Pending is returned.
            if (Locator.Inst.GetService<IStoreLayer>() is { } store)
                store.Initialize(products, this);
            else
                ((IStoreListener)this).OnInitializeFailed(StoreInitializationFailure.PurchasingUnavailable, "");
            return InitializeResult.Pending;
        }
        catch (Exception exception)
        {
            // The flags are settled and the stored callback dropped before Answer calls the
            // parameter. The caller thus hears of the exception once and may start a new attempt
            // from its callback.
            cannotInitialize = failedLastTime;
            (initializing, failedToInitialize, initializeCallback) = (false, true, null);
            initializationFailureReason = InitializationFailureReason_ExceptionDuringInitialize;
            IAPAnalyticHelper.SendIAPSystemEvent("init_error", exception.GetType().Name, exception.StackTrace);
            Log.Exception(exception);
            return Answer(callback, InitializeResult.ExceptionDuringInitialize);
        }
    }

    public InitializeResult FetchAdditionalProducts(IReadOnlyCollection<StoreProductDefinition> products, Action<InitializeResult>? callback)
    {
        // One fetch at a time; a caller who comes too early is told so through the callback as
        // well.
        if (reUpdatingProductList)
            return Answer(callback, InitializeResult.AlreadyInitializing);
        if (m_Controller == null)
            return Answer(callback, InitializeResult.UnrecoverablePreviousError);
        // Lowered at all three ends: success, failure and exception. An end that forgot it would
        // block every later refresh with AlreadyInitializing.
        reUpdatingProductList = true;
        try
        {
            m_Controller.FetchAdditionalProducts(products, () =>
            {
                // Lowered before the callback, which may itself ask for another fetch.
                reUpdatingProductList = false;
                Answer(callback, InitializeResult.Success);
            }, (reason, message) =>
            {
                reUpdatingProductList = false;
                IAPAnalyticHelper.SendIAPSystemEvent("refresh_failed", Describe(reason, message));
                Answer(callback, GetInitErrorAsInitializeResult((int)reason));
            });
            return InitializeResult.Pending;
        }
        catch (Exception exception)
        {
            reUpdatingProductList = false;
            IAPAnalyticHelper.SendIAPSystemEvent("refresh_error", exception.GetType().Name, exception.StackTrace);
            Log.Exception(exception);
            return Answer(callback, InitializeResult.ExceptionDuringInitialize);
        }
    }

    void IStoreListener.OnInitialized(IStoreController controller)
    {
        // Controller and flags must be set before the callback is answered, as it reads the
        // products and may start a refresh that checks finishedInitializing.
        m_Controller = controller;
        (initializing, failedToInitialize, finishedInitializing) = (false, false, true);
        initializationFailureReason = InitializationFailureReason_None;
        AnswerInitialization(InitializeResult.Success);
    }

    void IStoreListener.OnInitializeFailed(StoreInitializationFailure reason, string message)
    {
        (initializing, failedToInitialize, initializationFailureReason) = (false, true, (int)reason);
        IAPAnalyticHelper.SendIAPSystemEvent("init_failed", Describe(reason, message));
        AnswerInitialization(GetInitErrorAsInitializeResult((int)reason));
    }

    private static string Describe(StoreInitializationFailure reason, string message) => message.Length == 0 ? reason.ToString() : $"{reason}: {message}";

    /// <summary>
    /// Tells the callback and returns the same result, so that both ways agree. Guard.Run stands
    /// between the callback and the state of the engine.
    /// </summary>
    private static InitializeResult Answer(Action<InitializeResult>? callback, InitializeResult result)
    {
        Guard.Run(() => callback?.Invoke(result));
        return result;
    }

    private void AnswerInitialization(InitializeResult result)
    {
        // The field is emptied before the call: a callback that starts a new attempt stores its
        // own callback there, which clearing afterwards would erase. A second answer of the store
        // finds nothing to call.
        var callback = initializeCallback;
        initializeCallback = null;
        Answer(callback, result);
    }
}
