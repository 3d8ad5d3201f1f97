using System.Collections;

/// <summary>One of three bundles, with its price.</summary>
public class ThreeOffersItem : Component
{
    private const float PriceCheck = 0.5f;
    private const float PurchaseWait = 20;
    private const float HeightWithoutWilds = 30;

    public Label? priceUIText;
    public GameObject? wildCardGroup;
    public Label? wildCardAmount;

    [OptionalReference]
    public Label? alohaPointsText;
    public RectTransform? tokenGroupRect;
    public Label? coinAmtUIText;
    public Label? wasCoinAmtUIText;
    public GameObject? crossOutUI;

    [OptionalReference]
    public Animator? animator;

    private Vector2? oriTokenGroupPos;
    private SpecialOfferProductGroup? specialOfferProduct;
    private DIPSCampaignInstanceData? campaignInstance;
    private OfferItemCfg? offerCfg;

    public void ConfigureItem(ThreeOffersItemCfg cfg, DIPSCampaignInstanceData instance)
    {
        (campaignInstance, specialOfferProduct) = (instance, cfg.GetSpecialOfferProductGroup());
        if (specialOfferProduct is not { } product)
        {
            HOKU.Warn("ThreeOffersItem.ConfigureItem: null specialOfferProduct", HOKU.Topic.DIPS);
            return;
        }
        offerCfg = new OfferItemCfg(cfg.wilds, cfg.coins, cfg.alohaPoints);
        alohaPointsText.OrNull()?.Text = $"{cfg.alohaPoints:N0}";
        if (!product.UpdatedPriceText())
        {
            priceUIText.OrNull()?.Text = AnnouncementButtonPriceTextHelper.Format(product.defaultPriceText) ?? "";
            product.UpdatePrice();
        }
        UpdateMgr.Inst.StartSequence(GameObject, DoUpdatePrice(product), runWhileInactive: true);
        ShowGoods(offerCfg, product.defaultCoinReward);
    }

    public void Purchase() => UpdateMgr.Inst.StartSequence(DoPurchase());

    public void OnClickStarted()
    {
        if (IAPGates.IsReadyToMakePurchases)
            PlayOnClickStartedAnimation();
    }

    public void PlayClickAnimation() => Play("OnClick");

    public void PlayOnClickStartedAnimation() => Play("OnClickStarted");

    public void RestoreOriginalPos()
    {
        if (!tokenGroupRect.Exists())
            HOKU.Error("Missing tokenGroupRect on ThreeOffersPopup panel.", HOKU.Topic.DIPS);
        else if (oriTokenGroupPos is { } place)
            tokenGroupRect.AnchoredPosition = place;
    }

    public bool IsFullProductId(string productId) => specialOfferProduct?.GetFullProductId() == productId;

    private void Play(string state)
    {
        if (animator.Exists())
            AnimatorHelper.PlayAnimation(animator, state);
    }

    private void ShowGoods(OfferItemCfg goods, int usualCoins)
    {
        var (hasWilds, hasMore) = (goods.wilds > 0, usualCoins > 0 && usualCoins < goods.coins);
        if (tokenGroupRect.Exists())
        {
            oriTokenGroupPos ??= tokenGroupRect.AnchoredPosition;
            if (!hasWilds)
                tokenGroupRect.AnchoredPosition = new Vector2(tokenGroupRect.AnchoredPosition.x, HeightWithoutWilds);
        }
        wildCardGroup.OrNull()?.SetActive(hasWilds);
        wildCardAmount.OrNull()?.Text = $"+{goods.wilds:n0}";
        coinAmtUIText.OrNull()?.Text = $"{goods.coins:n0}";
        wasCoinAmtUIText.OrNull()?.Text = $"{usualCoins:n0}";
        wasCoinAmtUIText.OrNull()?.GameObject.SetActive(hasMore);
        crossOutUI.OrNull()?.SetActive(hasMore);
    }

    private IEnumerator DoUpdatePrice(SpecialOfferProductGroup product)
    {
        while (string.IsNullOrEmpty(product.GetPriceText()))
            yield return PriceCheck;
        if (product == specialOfferProduct)
            priceUIText.OrNull()?.Text = AnnouncementButtonPriceTextHelper.Format(product.GetPriceText()) ?? "";
    }

    /// <summary>What is on offer is written down first; it is handed over whenever the store delivers.</summary>
    private IEnumerator DoPurchase()
    {
        if (!IAPGates.IsReadyToMakePurchases || specialOfferProduct is not { } product || campaignInstance is not { } instance
            || instance.GetCampaignData() is not { } campaign)
            yield break;
        if (campaign.GetDurationInSeconds() > 0 && instance.GetSecondsLeft() <= 0)
        {
            yield return AnnouncementButtonAction.TellOver();
            ThreeOffersPopupUIController.Inst?.Hide();
            yield break;
        }
        PlayClickAnimation();
        Trials.Run(AnalyticsMigrationExperimentNames.DIPS,
            () => LorvaneAnalyticsV2.SendDIPSEvent("Clicked", instance.CampaignId, campaign.campaignGroup, campaign.goal, instance.CampaignInstanceId, "",
                product.specialOfferGroupId, 0, 0, "", "", ""),
            () => Trials.Events.DIPS.ThreeOffersClickedDIPSEvent.Send(instance.CampaignId, campaign.campaignGroup, campaign.goal,
                instance.CampaignInstanceId, product.specialOfferGroupId));
        SpecialOfferSyncNamespace.Inst.AddThreeItemOfferDataToSync(product.GetFullProductId(), campaign.campaignId, product.specialOfferGroupId,
            offerCfg!.alohaPoints, offerCfg.coins, offerCfg.wilds, instance.CampaignInstanceId, true);
        var purchase = LorvaneIAPManager.MakePurchase(product.productId, product.specialOfferGroupId, "ThreeOffers");
        yield return purchase.WaitWithTimeout(PurchaseWait, true, true);
        // An offer that its own condition ends with the purchase goes.
        if (purchase.IsAwarded && !campaign.CustomEligibilityCodePasses())
            ThreeOffersPopupUIController.Inst?.Hide();
    }
}

/// <summary>What is in a bundle.</summary>
public sealed class OfferItemCfg(int wild, int coin, int aloha)
{
    public readonly int wilds = wild;
    public readonly int coins = coin;
    public readonly int alohaPoints = aloha;
}
