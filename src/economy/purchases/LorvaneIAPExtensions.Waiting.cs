using System.Collections;

namespace NewIAP;

/// <summary>Waiting for a purchase, with a word to the player when it takes long.</summary>
public static partial class LorvaneIAPExtensions
{
    private const float LongWait = 20;

    /// <summary>Put onto both deadlines of a wait.</summary>
    public static float estimatedExtraPurchaseStartTime;

    public static int timeoutDialogShowing;

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    private static IPlatformProvider? Platform => VexoApplication.Instance?.PlatformProvider;

    public static CoroutineHandle WaitWithTimeout(this PurchaseHandle purchase, float maxSeconds, bool activityIndicator, bool autoShowTimeoutDialog) =>
        UpdateMgr.Inst.StartSequence(DoWait(purchase, maxSeconds, activityIndicator, autoShowTimeoutDialog));

    public static CoroutineHandle? ShowTimeoutDialog(PurchaseHandle purchase, bool midwayPoint)
    {
        if (midwayPoint)
            return Dialogs.Alert("please_wait", "slow_purchase_msg");
        ThreeOffersPopupPurchase.Inst?.ProcessPurchaseFailedOrTimedOut(purchase);
        return Dialogs.Alert("purchase_delayed_title", "delayed_purchase_msg");
    }

    public static bool IsGenericOrVIPDialogOpen(bool exceptTimeoutDialog) =>
        Dialogs.IsViewAvailable && (Dialogs.IsGoingIdle || Dialogs.IsShowing) && !(exceptTimeoutDialog && timeoutDialogShowing > 0);

    /// <summary>Offers that follow from a purchase wait until no dialog and no shop is in the way.</summary>
    public static void TriggerDIPS(CustomPurchaseInfo? customPurchaseInfo, DIPSTriggerType triggerType)
    {
        if (!string.IsNullOrEmpty(customPurchaseInfo?.dipsTriggerValue))
            UpdateMgr.Inst.StartSequence(DoTrigger(customPurchaseInfo.dipsTriggerValue, triggerType));
    }

    private static IEnumerator DoTrigger(string value, DIPSTriggerType type)
    {
        yield return null;
        var shop = Locator.Inst.GetService<ShopInGameController>();
        while (IsGenericOrVIPDialogOpen(false) || ShopV3MainStoreView.IsShopV3ActiveAndOpen() || shop?.IsShowing() == true)
            yield return null;
        DIPSCfg.Inst?.Trigger(type, value);
    }

    private static IEnumerator DoWait(PurchaseHandle purchase, float timeout, bool activityIndicator, bool autoShowTimeoutDialog)
    {
        // One that failed at once may be tried again.
        if (!purchase.IsWaitable && IAPErrorHandler.showingErrorDialog == 0)
            yield break;
        if (activityIndicator)
        {
            Platform?.StartActivity(0, 0);
            var pause = UpdateMgr.Inst.StartSequence(DoDisableActivityIndicatorWhileDialogsAreOpen());
            yield return new RunAfterCurrentCoroutine(_ =>
            {
                pause.Stop();
                Platform?.StopActivity();
            });
        }
        for (PurchaseHandle? next = purchase; next != null;)
        {
            purchase = next;
            yield return DoWaitForOne(purchase, timeout, autoShowTimeoutDialog);
            while (IAPErrorHandler.showingErrorDialog > 0 && Dialogs.IsViewAvailable && (Dialogs.IsGoingIdle || Dialogs.IsShowing))
                yield return null;
            next = purchase.Successor;
        }
    }

    private static IEnumerator DoWaitForOne(PurchaseHandle purchase, float timeout, bool autoShowTimeoutDialog)
    {
        var start = Clock.Time;
        var end = start + timeout + estimatedExtraPurchaseStartTime;
        var reassurance = start + MathF.Min(timeout * 0.7f, LongWait) + estimatedExtraPurchaseStartTime;
        var reassures = autoShowTimeoutDialog && timeout > LongWait;
        while (purchase.IsWaitable)
        {
            // The time in which the player reads the store's sheet isn't the store's.
            while (StoreSheet.IsAsking && purchase.IsWaitable)
            {
                var before = Clock.Time;
                yield return null;
                (start, end, reassurance) = (start + Clock.Time - before, end + Clock.Time - before, reassurance + Clock.Time - before);
            }
            var isOver = Clock.Time > end;
            if (!isOver && !(reassures && Clock.Time > reassurance))
            {
                yield return null;
                continue;
            }
            reassures = false;
            if (autoShowTimeoutDialog && Dialogs.IsViewAvailable)
                yield return DoShowTimeoutDialog(purchase, isOver, end);
            if (!isOver)
                continue;
            IAPAnalyticHelper.SendIAPEvent(purchase, "purchase_timeout", purchase.Status.ToString(), null, (int)Math.Round(Clock.Time - start));
            yield break;
        }
    }

    /// <summary>Closes by itself when the purchase has ended, or when its time is up.</summary>
    private static IEnumerator DoShowTimeoutDialog(PurchaseHandle purchase, bool isOver, double end)
    {
        var dialog = ShowTimeoutDialog(purchase, midwayPoint: !isOver);
        if (dialog == null)
            yield break;
        timeoutDialogShowing++;
        yield return new RunAfterCurrentCoroutine(static _ => timeoutDialogShowing--);
        while (!dialog.IsDone && purchase.IsWaitable && (isOver || Clock.Time <= end))
            yield return null;
        if (!dialog.IsDone)
            Dialogs.HideSpecificDialog(dialog);
    }

    private static IEnumerator DoDisableActivityIndicatorWhileDialogsAreOpen()
    {
        var isPaused = false;
        yield return new RunAfterCurrentCoroutine(_ => Pause(false));
        while (true)
        {
            Pause(IsGenericOrVIPDialogOpen(false));
            yield return null;
        }

        void Pause(bool pauses)
        {
            if (pauses == isPaused)
                return;
            isPaused = pauses;
            if (pauses)
                Platform?.StopActivity();
            else
                Platform?.StartActivity(0, 0);
        }
    }
}
