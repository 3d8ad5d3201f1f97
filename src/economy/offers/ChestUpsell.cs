using System.Collections;

/// <summary>When all cards of a chest lie there, the player may buy them once more.</summary>
public sealed class ChestUpsellController : Component
{
    private const float Patience = 20;

    public Label? UiPrice;
    public Label? UiExplanation;
    public GameObject? ChestUpsellUi;
    public Animator? DisplayUiAnimator;
    public GiftBoxRewardManager? RewardManager;

    /// <summary>While one of them shows, there is no room.</summary>
    public GameObject[] NoUpsellIfActive = [];
    public BetterButton? ExitButton;
    public BetterButton? PurchaseButton;
    public float DelayCardsForBannerDisplay = 1;

    private string upsellProductId = "";
    private bool purchaseInProgress;

    private UpsellConfig? UpsellCfg { get; set; }

    public CoroutineHandle UserWantsToPurchase() => UpdateMgr.Inst.StartSequence(Purchase());

    protected override void OnCreated()
    {
        UpsellCfg = UpsellConfig.Current;
        UiExplanation!.Text = Text.Inst.TranslateIfContains("chest_upsell_desc");
        ChestUpsellUi!.SetActive(false);
        RewardManager!.CardRevealComplete += Offer;
        RewardManager.ClosingOut += Hide;
    }

    protected override void OnDestroyed()
    {
        RewardManager?.CardRevealComplete -= Offer;
        RewardManager?.ClosingOut -= Hide;
        UpsellCfg?.Cleanup();
    }

    private void Hide() => ChestUpsellUi.OrNull()?.SetActive(false);

    private void Offer(List<RewardShowCfg>? rewards)
    {
        if (UpsellCfg is not { IsPurchaseOpen: false } config || rewards == null)
            return;
        (config.CurrentRewardList, config.CurrentRewardGuid) = (rewards, Guid.NewGuid().ToString());
        if (!config.ChestDoublerIsEnabled || NoUpsellIfActive.Any(static other => other.ActiveSelf)
            || GiftBoxDBCfg.Inst?.GetGiftBoxById(config.CurrentChestId)?.upsell_id is not { Length: > 0 } productId)
            return;
        if (IAPProducts.GetProduct(productId) is not { } product)
        {
            HOKU.Error("Null product for Chest Upsell. From Iap Product: {CurrentChestConfig.upsell_id}", HOKU.Topic.IAP,
                "CurrentChestConfig.upsell_id = " + productId);
            return;
        }
        (upsellProductId, UiPrice!.Text) = (productId, product.DisplayPrice);
        if (rewards.Any(static reward => reward.item?.rewardType == ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType.Giftbox))
            return;
        ChestUpsellUi!.SetActive(true);
        AnimatorHelper.PlayAnimation(DisplayUiAnimator, "Show");
        config.StoreLastUpsellOption();
    }

    private IEnumerator Purchase()
    {
        if (purchaseInProgress)
            yield break;
        purchaseInProgress = true;
        ExitButton!.Interactable = PurchaseButton!.Interactable = false;
        PurchaseHandle? purchase = null;
        if (upsellProductId.Length == 0)
            HOKU.Error("Chest Upsell failed to retrieve productId from CurrentChestConfig!", HOKU.Topic.IAP);
        else
        {
            purchase = UpsellCfg!.Purchase = LorvaneIAPManager.MakePurchase(upsellProductId);
            yield return purchase.WaitWithTimeout(Patience, true, true);
        }
        purchaseInProgress = false;
        if (!this.Exists())
            yield break;
        ExitButton.Interactable = PurchaseButton.Interactable = true;
        if (purchase is { IsAwarded: true })
        {
            Hide();
            Services.Of<IHugeWinBannerUIService>().ConfigureBannerAndPlayShowAnim(Text.Inst.TranslateIfContains("reward_doubler"),
                PowerUp.PowerUpType.None, "SFX_powerUpGeneral", false);
            UpdateMgr.Inst.StartSequence(RewardManager!.GameObject, RewardManager.RepeatRevealTreasureListItems(DelayCardsForBannerDisplay));
        }
        else
            HOKU.Warn("Chest Upsell purchase flow interrupted or incomplete, exiting...", HOKU.Topic.IAP);
    }
}

/// <summary>Gives what a chest gave once more, also when the store delivers only at the next start.</summary>
public sealed class ChestUpsellEventRouter : Component
{
    protected override void OnCreated()
    {
        // A purchase that a restart has cut off comes back as another one.
        UpsellConfig.Current?.Purchase = null;
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler("chestupsell", Grant);
    }

    protected override void OnDestroyed() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(Grant);

    private static void Grant(PurchaseHandle purchase)
    {
        if (UpsellConfig.Current is not { } config)
            return;
        config.LoadLastUpsellOption();
        GiftBoxRewardData.Inst!.ApplyPreviousRewards(config.CurrentChestId, config.CurrentRewardList, "Double Rewards", config.CurrentRewardGuid);
        LorvaneIAPManager.ConsumePurchase(purchase, null);
    }
}
