using System.Collections;

/// <summary>
/// Turns a bundle that was paid into gifts: the backend sends one to each member, and the game gives the buyer his own. What the backend hasn't
/// heard of is told again at each start and whenever the shop opens.
/// </summary>
public class GiftShopPurchase : Component
{
    private const string HandlerName = "clubgift";
    private const string Source = "giftshop";

    /// <summary>Seconds until the player's club is asked for again, and for which the store's records may take to reach the backend.</summary>
    private const float Pause = 5, Patience = 10;

    public int maxRetries = 500;
    public int maxRetryDays = 30;

    private object? registration;

    public static GiftShopPurchase? Inst => Sole<GiftShopPurchase>.Inst;

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static bool ShouldCoinBundleButtonRespond() => IAPGates.IsReadyToMakePurchases;

    /// <summary>False if it can't be given now. The store keeps the purchase then.</summary>
    public bool ConfirmPurchase(PurchaseHandle purchase)
    {
        var isInClub = !string.IsNullOrEmpty(Clubs.GetMyCachedClubIdWithoutNetworkCall());
        if (isInClub && FindBundle(purchase) is { } bundle)
        {
            GiveReward(purchase, bundle);
            return true;
        }
        if (!isInClub)
        {
            Dialogs.Alert("clubgift_award_failed", "clubgift_award_failed_msg");
            // So that he can find a club for it.
            ClubsCfg.Inst?.levelRequiredToHaveClubFeature = 1;
        }
        HOKU.Warn($"purchase not successful. bundleCfg is null. productId: {purchase.fullProductId} transactionId: {purchase.TransactionId}", HOKU.Topic.IAP);
        return false;
    }

    public void RetrySendGift()
    {
        foreach (var gift in GiftShopPurchaseData.Inst.Owed.ToList())
        {
            gift.isProcessed.Data = gift.IsExpired(maxRetries, maxRetryDays);
            if (gift.isProcessed.Data)
                continue;
            gift.retries.Data++;
            Send(gift, static _ => { });
        }
    }

    protected override void OnCreated()
    {
        if (!Sole<GiftShopPurchase>.Claim(this))
            return;
        PostPurchaseHandler.Preparations[HandlerName] = DoKnowClub;
        registration = IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HandlerName, purchase => ConfirmPurchase(purchase));
        this.RunAfterBarrier(RetrySendGift);
    }

    protected override void OnDestroyed()
    {
        if (!Sole<GiftShopPurchase>.Leave(this))
            return;
        PostPurchaseHandler.Preparations.Remove(HandlerName);
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(registration!);
    }

    /// <summary>A purchase of the last run may be ready before anybody has asked for the player's club.</summary>
    private static IEnumerator DoKnowClub()
    {
        for (var isKnown = false; !isKnown; )
        {
            var isAnswered = false;
            Clubs.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, error) => (isAnswered, isKnown) = (true, club != null || error?.code == ZOZNetworkError.NOT_FOUND));
            while (!isAnswered)
                yield return null;
            if (!isKnown)
                yield return Pause;
        }
    }

    /// <summary>What the player saw when he bought, also if the store delivers after the weekend on which it was twice as much.</summary>
    private static GiftShopBundleCfg? FindBundle(PurchaseHandle purchase) =>
        GiftShopDBCfg.Inst?.GetBundleCfgWithoutCheckingCohort(SpecialOfferSyncNamespace.Inst.GetShopItemDataByProductId(purchase.shortProductId)?.ShopItemId)
        ?? GiftShopDBCfg.Inst?.GetBundleCfgByFullProductId(purchase.fullProductId);

    /// <summary>The gift's record is written together with the buyer's own box. So if the store reports a purchase again, he has it already.</summary>
    private static void GiveReward(PurchaseHandle purchase, GiftShopBundleCfg bundle)
    {
        var (records, transaction) = (GiftShopPurchaseData.Inst, purchase.TransactionId);
        if (GiftShopDBCfg.Inst!.GetItemCfgWithoutCheckingCohort(bundle.itemForMembers) is not { } item)
        {
            HOKU.Error("purchase not successful. itemForMembers is null", HOKU.Topic.IAP, purchase.fullProductId, transaction);
            return;
        }
        if (records.Find(transaction) == null)
        {
            var gift = records.CreatePurchaseInstanceData(Clubs.GetMyCachedClubIdWithoutNetworkCall()!, bundle.bundleId, transaction);
            StoreInventory.Inst.ApplyGiftBoxDelta(item.giftboxId, 1, Source, true, transactionId: transaction);
            RequestThanks(bundle.bundleId, transaction);
            Send(gift, static error =>
            {
                if (error != null)
                    Dialogs.Alert("purchase_in_progress_title", "purchase_in_progress_msg");
                else if (GiftShopUIController.IsShowing)
                    GiftShopUIController.Inst!.latestGift!.Refresh();
            });
            Services.Of<IClubGiftShopPurchasePopupConfigWrapper>().ShowPopup(bundle);
        }
        LorvaneIAPManager.ConsumePurchase(purchase, new CustomConsumeInfo
        {
            giftboxId = item.giftboxId, alohaPoints = bundle.alohaPoints, bundleName = Text.Inst.TranslateIfContains(bundle.title), sourceType = Source, sourceId = bundle.bundleId,
        });
    }

    private static void RequestThanks(string bundleId, string transactionId) => Clubs.GetMemberList(Clubs.GetMyCachedClubIdWithoutNetworkCall()!, (members, _) =>
    {
        foreach (var member in members ?? [])
            Services.Of<IClubGiftShopAnalytics>().SendThankRequestEvent(bundleId, member.userId, transactionId, false);
    });

    private static void Send(GiftShopPurchaseInstanceData gift, Action<ClubsOperationError?> handler) => UpdateMgr.Inst.StartSequence(DoSend(gift, handler));

    /// <summary>The backend looks the payment up in the store's records, so these go first.</summary>
    private static IEnumerator DoSend(GiftShopPurchaseInstanceData gift, Action<ClubsOperationError?> handler)
    {
        for (var waited = 0f; LorvaneIAPSyncNamespace.Inst.pendingTransactions2Flush && waited < Patience; waited += Clock.RealDelta)
            yield return null;
        Clubs.PurchaseGift(gift.clubId.Data ?? "", gift.fullProductId.Data ?? "", gift.transactionId.Data ?? "", error =>
        {
            if (error is null or { code: ZOZNetworkError.NOT_FOUND or ZOZNetworkError.INVALID_TARGET })
                gift.isProcessed.Data = true;
            handler(error);
        });
    }
}
