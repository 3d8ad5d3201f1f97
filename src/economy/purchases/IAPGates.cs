/*
 * Decides whether buying is possible and lets callers wait for the store with a time limit. The
 * gates read the state of the purchase manager, the barrier, analytics and dialogs afresh on each
 * call. The waiter answers at once if the outcome is already settled; otherwise it starts the
 * initialization and checks once per frame until an answer or the timeout.
 */
using System.Collections;

/// <summary>Whether one can buy now.</summary>
public static class IAPGates
{
    public static bool IsIAPAvailable => LorvaneIAPManager.iap.finishedInitializing;

    /// <summary>
    /// A single purchase under way or in recovery is enough to make this false, as is a running
    /// initialization.
    /// </summary>
    public static bool IsReadyToMakePurchases => LorvaneIAPManager.purchasingOrRecoveringCount <= 0 && !LorvaneIAPManager.iap.initializing
        && IsSystemReadyToAwardPurchases();

    public static bool IsSystemReadyToAwardPurchases() => Locator.Inst.GetRequiredService<IBarrierService>().FramesAfterBarrier >= 2
        && LorvaneAnalyticsV2.IsReady && !LorvaneIAPExtensions.IsGenericOrVIPDialogOpen(true);

    public static void ShowNoIapPopup()
    {
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("purchase_unavailable_title", "purchase_unavailable_msg");
        HOKU.Error("IAP was not ready when opening shop", HOKU.Topic.IAP);
    }
}

/// <summary>Waits for the store. Exactly one of the callbacks is called.</summary>
public static class IAPAvailableWaiter
{
    public static CoroutineHandle TryWaitingForIAPAvailable(Action? onSuccess, Action? onFailure, float timeout) =>
        UpdateMgr.Inst.StartSequence(DoWait(onSuccess, onFailure, timeout));

    private static IEnumerator DoWait(Action? onSuccess, Action? onFailure, float timeout)
    {
        if (LorvaneIAPManager.iap.finishedInitializing || LorvaneIAPManager.iap.cannotInitialize)
        {
            (LorvaneIAPManager.iap.finishedInitializing ? onSuccess : onFailure)?.Invoke();
            yield break;
        }
        IAPAnalyticHelper.SendIAPSystemEvent("init_wait_start");
        var (isDone, isOver, isShown) = (false, false, false);
        LorvaneIAPManager.InitializeIAP(() =>
        {
            Answer(onSuccess);
            IAPAnalyticHelper.SendIAPSystemEvent("init_wait_success");
        }, () => Answer(onFailure));
        // The initialization may have answered within the call; then no activity indicator is
        // started.
        if (isDone)
            yield break;
        VexoApplication.Instance?.PlatformProvider.StartActivity(0, 0);
        isShown = true;
        yield return new RunAfterCurrentCoroutine(_ => EndActivity());
        // With a timeout of 10 begun at time 100, it waits until an answer comes or the clock
        // reaches 110.
        for (var end = Clock.Time + timeout; !isDone && Clock.Time < end;)
            yield return null;
        if (isDone)
            yield break;
        // Set before onFailure, so a late answer of the store ends in Answer without calling a
        // second callback.
        isOver = true;
        // MathF.Round takes halves to the even number, so 2.5 seconds are reported as 2.
        IAPAnalyticHelper.SendIAPSystemEvent("init_wait_timeout", "", null, (int)MathF.Round(timeout));
        onFailure?.Invoke();

        void Answer(Action? callback)
        {
            EndActivity();
            isDone = true;
            if (!isOver)
                callback?.Invoke();
        }

        void EndActivity()
        {
            // May be reached from Answer and from the end of the coroutine; isShown makes sure
            // that each start is stopped only once.
            if (isShown)
                VexoApplication.Instance?.PlatformProvider.StopActivity();
            isShown = false;
        }
    }
}
