using System.Collections;

/// <summary>One thing that the shop sells: a product of the store, and what one gets for it now, in a sale, and as a first purchase.</summary>
[Serializable]
public class ShopItem
{
    private const string Prefix = "rw_";
    private const float Patience = 20;

    public string shop_item_id = "";
    public string product_text_key = "";
    public string icon_id = "";
    public string reward_id = "";
    public string sale_reward_id = "";
    public string ftpb_reward_id = "";
    public bool showSaleVisuals;
    public string featured_reward_type = "";
    public string product_id = "";
    public string bonus_flag_text_key = "";
    public int bonus_flag_value;
    public string bonus_flag_color = "";
    public bool flag_abbreviate_coins;

    /// <summary>Stands for the way to the whole shop.</summary>
    [NonSerialized]
    public bool isInGameMoreButtonOffer;

    public enum RewardIdType
    {
        Base = 0,
        Sale = 1,
        FirstTimePurchaseBonus = 2,
    }

    /// <summary>For a screen: it sells what it shows, also when a sale ends while it is open.</summary>
    public ShopItem AsShown() => (ShopItem)MemberwiseClone();

    public string? GetRewardId()
    {
        if (IsFirstTimePurchaseBonus())
            return Prefix + ftpb_reward_id;
        if (IsOnSale())
            return Prefix + sale_reward_id;
        if (!string.IsNullOrEmpty(reward_id))
            return Prefix + reward_id;
        HOKU.Error("GetRewardId() => empty for item {info1}", HOKU.Topic.SHOP_V3, shop_item_id);
        return null;
    }

    public List<IRewardItem> GetRewards(bool getNonSaleRewards)
    {
        if (getNonSaleRewards)
            return GetRewards(reward_id);
        if (GetRewardId() is { } id)
            return RewardCfgDB.Inst.GetIRewards(id);
        HOKU.Error("GetRewards() => GetRewardId() => Null id {info1}", HOKU.Topic.SHOP_V3, shop_item_id);
        return [];
    }

    /// <summary>Null where the item has none of that kind.</summary>
    public List<IRewardItem>? GetRewardsByType(RewardIdType rewardIdType)
    {
        var id = rewardIdType switch
        {
            RewardIdType.Base => reward_id,
            RewardIdType.Sale => sale_reward_id,
            RewardIdType.FirstTimePurchaseBonus => ftpb_reward_id,
            _ => "",
        };
        if (!string.IsNullOrEmpty(id))
            return RewardCfgDB.Inst.GetIRewards(Prefix + id);
        HOKU.Error("GetRewardsByType() => empty for item {info1}", HOKU.Topic.SHOP_V3, shop_item_id);
        return null;
    }

    public List<IRewardItem> GetRewards(string? rewardId)
    {
        if (!string.IsNullOrEmpty(rewardId))
            return RewardCfgDB.Inst.GetIRewards(Prefix + rewardId);
        HOKU.Error("GetRewards() => empty reward_id for item {info1}", HOKU.Topic.SHOP_V3, shop_item_id);
        return [];
    }

    public bool IsOnSale() => !string.IsNullOrEmpty(sale_reward_id);

    public bool IsFirstTimePurchaseBonus() => Services.Of<IFirstTimePurchaseBonusService>().IsEnabledForShopProductId(this);

    public string GetPrice()
    {
        if (IAPProducts.GetProduct(product_id) is { } product)
            return product.DisplayPrice;
        HOKU.Error("null product from shopv3: {info1}", HOKU.Topic.SHOP_V3, product_id);
        return "";
    }

    public bool ShouldAbbreviateCoins() => flag_abbreviate_coins;

    public void SetInGameMoreButtonOffer() => isInGameMoreButtonOffer = true;

    /// <summary>The goods come whenever the store delivers; the callback only hears of it when that is soon.</summary>
    public void Purchase(Action<IPurchaseHandle>? onPurchaseDone) => UpdateMgr.Inst.StartSequence(DoPurchase(onPurchaseDone));

    private IEnumerator DoPurchase(Action<IPurchaseHandle>? onPurchaseDone)
    {
        SpecialOfferSyncNamespace.Inst.AddShopItemDataToSync(product_id, GetRewardId() ?? "", shop_item_id, true);
        var purchase = LorvaneIAPManager.MakePurchase(product_id,
            new CustomPurchaseInfo { dipsTriggerValue = product_id, origin = "ShopV3", shopItemId = shop_item_id });
        yield return purchase.WaitWithTimeout(Patience, true, true);
        if (purchase.IsAwarded)
            onPurchaseDone?.Invoke(purchase);
    }
}

public interface IFirstTimePurchaseBonusService
{
    bool IsEnabledForShopProductId(string shopItemId);

    bool IsEnabledForShopProductId(ShopItem? shopItem);

    /// <summary>What the item gives without its bonus.</summary>
    int GetBaseRewardAmount(ShopItem product);

    int CalculateExtraRewards(ShopItem product);

    bool IsFeatureEnabled();
}
