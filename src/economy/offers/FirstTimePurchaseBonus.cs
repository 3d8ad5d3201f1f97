/// <summary>Some goods of the shop give more when they are bought for the first time.</summary>
public sealed class FirstTimePurchaseBonusService : IFirstTimePurchaseBonusService, IDisposable
{
    private readonly IShopV3ConfigDB shopV3ConfigDB;
    private readonly IFirstTimePurchaseSyncNamespace syncNamespace;

    public FirstTimePurchaseBonusService(IShopV3ConfigDB shopV3ConfigDB, IFirstTimePurchaseSyncNamespace syncNamespace, bool bindPurchaseEvent)
    {
        (this.shopV3ConfigDB, this.syncNamespace) = (shopV3ConfigDB, syncNamespace);
        // The factory below passes true, so its instance listens for purchases from construction
        // on. With false the object only answers questions until someone calls Bind.
        if (bindPurchaseEvent)
            Bind();
    }

    public bool IsEnabledForShopProductId(string shopItemId) => IsEnabledForShopProductId(shopV3ConfigDB.GetShopProductForId(shopItemId, ""));

    /// <summary>
    /// The order of the checks matters: the null check guards the reads of shopItem, and
    /// HasFirstTimeBonusReward keeps an empty bonus id from reaching the lookup in
    /// HasBeenPurchased.
    /// </summary>
    public bool IsEnabledForShopProductId(ShopItem? shopItem) =>
        shopItem != null && HasFirstTimeBonusReward(shopItem) && IsFeatureEnabled() && !HasBeenPurchased(shopItem);

    /// <summary>
    /// The sale list is taken while the product is on sale, the base list otherwise, and only the
    /// first reward in it counts. A null or empty list is logged and gives 0.
    /// </summary>
    public int GetBaseRewardAmount(ShopItem product)
    {
        var rewards = product.GetRewardsByType(product.IsOnSale() ? ShopItem.RewardIdType.Sale : ShopItem.RewardIdType.Base);
        if (AreRewardsValid(rewards))
            return rewards![0].GetAmount();
        HOKU.Warn("Unable to get base reward amount for First Time Purchase Bonus reward", HOKU.Topic.SHOP_V3);
        return 0;
    }

    /// <summary>
    /// The first reward of GetRewards(false) is compared with what the player would get anyway.
    /// With 1500 against a base of 1000 the extra is 500; in a sale that already gives 1500 it is
    /// 0, and in a richer sale it is negative.
    /// </summary>
    public int CalculateExtraRewards(ShopItem product)
    {
        var rewards = product.GetRewards(false);
        if (AreRewardsValid(rewards))
            return rewards[0].GetAmount() - GetBaseRewardAmount(product);
        HOKU.Warn("Unable to calculate First time purchase bonus extra reward since the list of rewards is invalid", HOKU.Topic.SHOP_V3);
        return 0;
    }

    public bool IsFeatureEnabled() => shopV3ConfigDB.IsFirstTimePurchaseBonusEnabled();

    public bool HasFirstTimeBonusReward(ShopItem shopItem) => !string.IsNullOrEmpty(shopItem.ftpb_reward_id);

    public bool HasBeenPurchased(ShopItem shopItem) => syncNamespace.HasBeenPurchased(shopItem.ftpb_reward_id);

    /// <summary>
    /// The list pattern needs at least one element, so null and an empty list both fail, and
    /// callers may read index 0 after it.
    /// </summary>
    public bool AreRewardsValid(List<IRewardItem>? rewards) => rewards is [_, ..];

    public void Bind() => IAPPurchaseStatusCallbackRegistration.RegisterPurchaseStatusHandler(TransactionStatus.Awarded, OnTokenPurchased);

    /// <summary>
    /// Two delegates made from the same method and object are equal, so the one passed here matches
    /// the one that Bind registered.
    /// </summary>
    public void Dispose() => IAPPurchaseStatusCallbackRegistration.UnregisterHandler(OnTokenPurchased);

    /// <summary>
    /// Most purchases aren't the shop's. One that a restart interrupted is awarded before the shop is known. In a sale that gives as much anyway, the bonus
    /// is kept.
    /// </summary>
    public void OnTokenPurchased(PurchaseHandle purchase) => Lorvane.RunAfterBarrier(() =>
    {
        // The cheap tests come first and the product must be the shop's before its item is looked
        // up. The extra has to be worked out before AddPurchase, because once the id is recorded
        // IsEnabledForShopProductId is false. That also stops a second award of the same item
        // here.
        if (IsFeatureEnabled() && ShopV3ConfigDB.Inst.DoesShopContainProductId(purchase.ShortProductId)
            && ShopV3ConfigDB.Inst.GetShopItemForProduct(purchase.ShortProductId) is { } item && IsEnabledForShopProductId(item)
            && CalculateExtraRewards(item) > 0)
            syncNamespace.AddPurchase(item.ftpb_reward_id);
    });
}

public interface IFirstTimePurchaseSyncNamespace
{
    /// <summary>
    /// The key is the item's ftpb_reward_id, not its product id.
    /// </summary>
    bool HasBeenPurchased(string rewardId);

    void AddPurchase(string rewardIdPurchased);
}

/// <summary>The bonuses that the player has had. Goods with the same bonus share it.</summary>
public sealed class FirstTimePurchaseSyncNamespace : SyncDataPlayerNamespace, IFirstTimePurchaseSyncNamespace
{
    private static FirstTimePurchaseSyncNamespace? inst;

    /// <summary>
    /// Each id is stored both as the key and inside the value. Only the presence of the key decides
    /// whether a bonus was had.
    /// </summary>
    public SyncDictData purchasedRewardIds = new();

    public static FirstTimePurchaseSyncNamespace Inst => Loaded(ref inst);

    public bool HasBeenPurchased(string rewardId) => purchasedRewardIds.TryGetValue(rewardId, out _);

    public void AddPurchase(string rewardIdPurchased)
    {
        // A bonus already recorded is neither written nor flushed again.
        if (HasBeenPurchased(rewardIdPurchased))
            return;
        purchasedRewardIds[rewardIdPurchased] = new PurchasedRewardIdData { PurchasedRewardId = rewardIdPurchased };
        Flush(null);
    }
}

public sealed class PurchasedRewardIdData : SyncClassBaseData
{
    public SyncPrimitiveData<string> purchasedRewardId = new();

    /// <summary>
    /// Unset data reads as an empty string, so readers get no null.
    /// </summary>
    public string PurchasedRewardId { get => purchasedRewardId.Data ?? ""; set => purchasedRewardId.Data = value; }
}

public partial class LorvaneFactory
{
    private static partial void AddFirstTimePurchaseFactories(IServiceFactory factory)
    {
        factory.AddFactory<IFirstTimePurchaseSyncNamespace>(static _ => FirstTimePurchaseSyncNamespace.Inst);
        // Because of the true at the end, running this factory also registers the purchase
        // handler, which stays registered until Dispose.
        factory.AddFactory<IFirstTimePurchaseBonusService>(static services => new FirstTimePurchaseBonusService(
            services.GetRequiredService<IShopV3ConfigDB>(), services.GetRequiredService<IFirstTimePurchaseSyncNamespace>(), true));
    }
}
