/// <summary>
/// Hands over what offers sold, also when the store delivers only at the next start: the record that the button wrote before the purchase
/// says what it was.
/// </summary>
public partial class ThreeOffersPopupPurchase : Component
{
    public static readonly string SPECIAL_OFFER_HANDLER_NAME = "specialoffer";

    public string purchaseConfirmTitle = "";

    private const string Source = "announcement_iap";

    private IDripOfferManager? dripOfferManager;
    private IEndlessOfferManager? endlessOfferManager;
    private IBouncyChestPurchaseController? bouncyChestPurchaseController;

    public static ThreeOffersPopupPurchase? Inst => Sole<ThreeOffersPopupPurchase>.Inst;

    public void ProcessPendingPurchase(PurchaseHandle purchase)
    {
        if (ShouldHandleUsingSpinTheWheel(purchase))
            ConfirmSpinTheWheelPurchase(purchase);
        else if (IsProductFromShopV3(purchase))
            ShopV3PurchaseHandler.Inst.ConfirmPurchase(purchase);
        else
            ConfirmPurchase(purchase);
    }

    /// <summary>Whoever waits for the purchase goes back to how it was before.</summary>
    public void ProcessPurchaseFailedOrTimedOut(PurchaseHandle purchase)
    {
        if (ShouldHandleUsingSpinTheWheel(purchase))
            spinTheWheelPanelView?.PurchaseFailedOrTimedOut(purchase);
        else if (ShouldHandleDripOfferPurchase(purchase, null))
            dripOfferManager!.PurchaseFailedOrTimedOut(purchase);
        else if (ShouldHandleEndlessOfferPurchase(purchase, null))
            endlessOfferManager!.PurchaseFailedOrTimedOut(purchase);
        else if (BouncyChestManager.IsBouncyChestType(purchase.customPurchaseInfo?.origin))
            bouncyChestPurchaseController!.PurchaseFailed(purchase);
    }

    public void ConfirmPurchase(PurchaseHandle purchase)
    {
        var coinsBefore = PlayerData.GetPlayerData().GetCoins();
        if (SpecialOfferSyncNamespace.Inst.GetOfferRewardDataByProductId(purchase.FullProductId) is { } offer)
            ConfirmPurchaseForValidOfferData(purchase, offer, coinsBefore);
        else
            ConfirmPurchaseForNoOfferData(purchase, coinsBefore);
    }

    protected override void OnCreated()
    {
        if (!Sole<ThreeOffersPopupPurchase>.Claim(this))
            return;
        (dripOfferManager, endlessOfferManager, bouncyChestPurchaseController) =
            (Services.Of<IDripOfferManager>(), Services.Of<IEndlessOfferManager>(), Services.Of<IBouncyChestPurchaseController>());
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(SPECIAL_OFFER_HANDLER_NAME, ProcessPendingPurchase);
        IAPPurchaseStatusCallbackRegistration.RegisterGeneralPurchaseHandler(SPECIAL_OFFER_HANDLER_NAME, TransactionStatus.FailureState,
            ProcessPurchaseFailedOrTimedOut);
        ListenToWheels();
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, RememberDearest);
        Lorvane.RunAfterBarrier(static () => RememberDearest(null));
        _ = Services.Of<IFirstTimePurchaseBonusService>();
    }

    protected override void OnDestroyed()
    {
        if (!Sole<ThreeOffersPopupPurchase>.Leave(this))
            return;
        StopListeningToWheels();
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPurchaseFailedOrTimedOut);
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(RememberDearest);
    }

    /// <summary>Campaigns are for those who have spent so much at a time.</summary>
    private static void RememberDearest(PurchaseHandle? purchase) => ReflectionUtil.Globals["dips_max_cents"] =
        LorvaneIAPSyncNamespace.Inst.GetAllTransactions().Select(static one => one.GetPaymentCents()).Append(purchase?.PriceInCents ?? 0).Max();

    private static bool IsProductFromShopV3(PurchaseHandle purchase) =>
        ShopV3ConfigDB.Inst.isFeatureActive && ShopV3ConfigDB.Inst.DoesShopContainProductId(purchase.ShortProductId);

    /// <summary>After a restart nobody knows any more where the purchase came from; then its record tells.</summary>
    private bool ShouldHandleDripOfferPurchase(PurchaseHandle purchase, SpecialOfferSyncData? offer) => dripOfferManager?.IsFeatureEnabled() == true
        && (purchase.customPurchaseInfo is { } info
            ? dripOfferManager.IsDripOfferAnnouncement(info.announcementId)
            : IsSame(offer?.AnnouncementId, dripOfferManager.TryGetDripOfferForPurchaseRecovery(offer?.AnnouncementId)?.Config.Id));

    private bool ShouldHandleEndlessOfferPurchase(PurchaseHandle purchase, SpecialOfferSyncData? offer) => endlessOfferManager?.IsFeatureEnabled() == true
        && (purchase.customPurchaseInfo is { } info
            ? endlessOfferManager.IsEndlessOfferAnnouncement(info.announcementId)
            : IsSame(offer?.AnnouncementId, endlessOfferManager.TryGetEndlessOfferForPurchaseRecovery(offer?.AnnouncementId)?.Id));

    private static bool IsSame(string? id, string? other) => !string.IsNullOrEmpty(id) && string.Equals(id, other, StringComparison.OrdinalIgnoreCase);
}
