/// <summary>Hands over what was bought in the shop.</summary>
public class ShopV3PurchaseHandler(ShopV3ConfigDB _config, IRewardClaimCenter _rewardClaimer)
{
    public const string ORIGIN = "shopv3";

    /// <summary>With the shop as it is now: another configuration may have come.</summary>
    public static ShopV3PurchaseHandler Inst => new(ShopV3ConfigDB.Inst, new RewardClaimCenterWrapper());

    /// <summary>What the player saw when he bought counts, even if a sale has ended meanwhile.</summary>
    public void ConfirmPurchase(PurchaseHandle purchase)
    {
        string? rewardId, shopItemId;
        if (SpecialOfferSyncNamespace.Inst.GetShopItemDataByProductId(purchase.shortProductId) is { } record)
            (rewardId, shopItemId) = (record.RewardId, record.ShopItemId);
        else
        {
            HOKU.IAPWarn(purchase, "Did not find sync data for purchase " + purchase.shortProductId);
            if (_config.GetShopProductForId("", purchase.shortProductId) is not { } item)
            {
                HOKU.Error("ShopV3PurchaseHandler => ConfirmPurchase => No product found for product FullProductId {info1}", HOKU.Topic.SHOP_V3, purchase.fullProductId);
                return;
            }
            (rewardId, shopItemId) = (item.GetRewardId(), item.shop_item_id);
        }
        var rewards = string.IsNullOrEmpty(rewardId) ? [] : RewardCfgDB.Inst.GetRewards(rewardId);
        if (rewards.Count == 0)
        {
            HOKU.Error("ShopV3PurchaseHandler => ConfirmPurchase => No reward data found for product FullProductId {info1}", HOKU.Topic.SHOP_V3, purchase.fullProductId);
            return;
        }
        var source = Locator.Inst.GetService<ShopInGameController>()?.IsShowing() == true ? ShopV3ConfigDB.IN_GAME_SHOP_KEY : ORIGIN;
        _rewardClaimer.ClaimAndShowReward(rewardId!, source, shopItemId ?? "", "", purchase.TransactionId,
            Locator.Inst.GetRequiredService<CelebrationFeatureConfigWrapper>().IsPurchaseCelebrationActive());
        // What was granted must be consumed, whatever the books say.
        Guard.Run(() => Book(purchase, rewards, shopItemId ?? ""));
        LorvaneIAPManager.ConsumePurchase(purchase,
            new CustomConsumeInfo { rewardId = rewardId, rewardInfo = rewards, sourceType = ORIGIN, sourceId = shopItemId });
    }

    private static void Book(PurchaseHandle purchase, List<RewardItem> rewards, string shopItemId)
    {
        LorvaneAnalyticsV2.savedData.totalAmountTokensPurchased +=
            rewards.Where(static reward => reward.rewardType == RewardType.COIN).Sum(static reward => reward.amount);
        if (Services.Of<IShopV3Manager>().GetShopOpenSource().Length == 0)
            ShopV3Analytics.PurcahseRecoveryEvent(shopItemId, purchase.PriceInCents, purchase.TransactionId, purchase.shortProductId);
    }
}
