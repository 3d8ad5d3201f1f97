/*
 * Turns the status of a failed purchase into what the player sees and what happens next.
 * OnIAPError reports the event, deals with the statuses that have a way of their own, and leaves
 * the others to Show, which takes its words from a table. Afterwards it may take up stuck
 * purchases and refresh the inbox, whether or not a dialog was shown. A retry starts a new
 * purchase and links it to the failed one. The dialog count and the two restarted handles are
 * static and last until StaticCleanup.
 */
using Status = TransactionStatus;

/// <summary>Tells the player why a purchase failed, and lets him try again where that helps.</summary>
public sealed class IAPErrorHandler
{
    /// <summary>
    /// Raised once for each dialog and lowered in its button callback, so every new way to close a
    /// dialog has to lower it too.
    /// </summary>
    public static int showingErrorDialog;
    /// <summary>
    /// Written together with newHandleRestarted when the player chooses retry, so the two belong to
    /// the same restart.
    /// </summary>
    public static PurchaseHandle? oldHandleRestarted;
    public static PurchaseHandle? newHandleRestarted;

    /// <summary>
    /// A status missing here is shown with the words of an unknown error but without retry, whereas
    /// UnknownError itself offers one. NamesProduct marks the messages that are formatted with the
    /// name of the product.
    /// </summary>
    private static readonly Dictionary<Status, (string Title, string Message, bool NamesProduct, bool CanRetry)> Words = new()
    {
        [Status.MissingProductList] = ("purchasing_not", "purchase_unavailable_trylater_msg", false, false),
        [Status.PaymentDeclined] = ("purchase_cancelled", "payment_declined_msg", true, true),
        [Status.StoreDeniedApp] = ("purchasing_not", "purchase_unavailable_trylater_msg", false, false),
        [Status.ExistingPurchasePending] = ("purchase_in_progress_title", "purchase_in_progress_msg", false, false),
        [Status.NoInternet] = ("purchasing_not", "club_internet_connection_error", false, true),
        [Status.DuplicateTransaction] = ("purchase_error", "duplicate_purchase_msg", true, false),
        [Status.ProductUnavailable] = ("purchase_cancelled", "product_unavailable_msg", true, false),
        [Status.ProductDisabled] = ("sorry", "product_unavailable_msg", true, false),
        [Status.FailedToInitialize] = ("purchasing_not", "purchase_unavailable_trylater_msg", false, false),
        [Status.PurchasingStuck] = ("purchase_error", "purchase_unknown_error", true, true),
        [Status.Interrupted] = ("purchase_error", "purchase_failed_msg", true, false),
        [Status.FailedToAward] = ("purchase_error", "purchase_failed_msg", true, false),
        [Status.UnknownError] = ("purchase_cancelled", "purchase_unknown_error", true, true),
    };

    private static IGenericDialogManager Dialogs => Locator.Inst.GetRequiredService<IGenericDialogManager>();

    public static void StaticCleanup() => (showingErrorDialog, oldHandleRestarted, newHandleRestarted) = (0, null, null);

    public void OnIAPError(PurchaseHandle purchase, EngineIAPEngine iap, ILorvaneIAPManager lorvaneIAP)
    {
        IAPAnalyticHelper.SendIAPCallbackEvent(purchase, nameof(OnIAPError));
        switch (purchase.status)
        {
            case Status.PurchasingUnavailable:
                IAPGates.ShowNoIapPopup();
                return;
            case Status.UserCancelled:
                LorvaneIAPExtensions.TriggerDIPS(purchase.customPurchaseInfo, DIPSTriggerType.PAYMENT_CANCEL);
                return;
            // Without product info there is no dialog, and the inbox is not refreshed either.
            case Status.FailedToAward when purchase.customProductInfo == null:
                return;
        }
        // A failed award is not shown while the dialogs are going idle; every other status only
        // needs an available view.
        if (Dialogs.IsViewAvailable && !(purchase.status == Status.FailedToAward && Dialogs.IsGoingIdle))
            Show(purchase, iap, lorvaneIAP);
        // Both statuses point to an earlier purchase that is not finished, so that one is taken up
        // instead of paying anew.
        if (purchase.status is Status.DuplicateTransaction or Status.ExistingPurchasePending)
            IAPPendingPurchaseRetry.ReAttemptAnyPendingPurchases();
        if (LorvaneIAPExtensions.IsPending(purchase.status))
            InboxManager.Inst.Refresh();
    }

    private static void Show(PurchaseHandle purchase, EngineIAPEngine iap, ILorvaneIAPManager lorvaneIAP)
    {
        var isKnown = Words.TryGetValue(purchase.status, out var words);
        if (!isKnown)
            words = ("purchase_cancelled", "purchase_unknown_error", true, false);
        // The name has to be put into the translated text, so translation comes first here. A
        // message without a name is passed on as its key.
        var message = words.NamesProduct ? string.Format(Text.Inst.TranslateIfContains(words.Message), purchase.DisplayName) : words.Message;
        // The login hint is added only where the cause is unknown, and only for a store that has a
        // name to show.
        if ((!isKnown || purchase.status == Status.UnknownError) && iap.GetStoreProviderDisplayName() is { Length: > 0 } store)
            message += " " + string.Format(Text.Inst.TranslateIfContains("store_login_suggestion"), store);
        showingErrorDialog++;
        // Whoever only closes the dialog has not asked to pay again.
        if (words.CanRetry)
            Dialogs.Confirm(words.Title, message, "retry", "OK", isRetry =>
            {
                showingErrorDialog--;
                if (!isRetry)
                    return;
                // The new purchase takes over product and custom info. Successor lets whoever
                // holds the failed handle find the one that replaced it.
                purchase.Successor = lorvaneIAP.MakePurchase(purchase.shortProductId, purchase.customPurchaseInfo);
                (oldHandleRestarted, newHandleRestarted) = (purchase, purchase.Successor);
            }, type_: DialogType.ALERT);
        else
            Dialogs.Alert(words.Title, message, "OK", static () => showingErrorDialog--);
    }
}
