/// <summary>What a member can buy for his whole club, and what it brings each of them.</summary>
public class GiftShopDBCfg : DataAsset
{
    private const int DefaultClicks = 15;
    private const float DefaultHours = 12;

    public bool GIFTSHOP_FEATURE_ON;

    /// <summary>The first one that is meant for the player's club counts.</summary>
    public GiftShopCfg[] giftshops = [];
    public GiftShopCfg[] webstoreGiftshops = [];
    public List<GiftShopBundleCfg> bundles = [];
    public List<GiftShopItemCfg> items = [];

    public static GiftShopDBCfg? Inst => LorvaneGlobals.Inst?.giftShopCfg;

    public int UnlockClickNeeded => GetGiftShop(false)?.unlockClickNeeded ?? DefaultClicks;

    public float UnlockDuration => GetGiftShop(false)?.unlockDuration ?? DefaultHours;

    public float UnlockCoolDown => GetGiftShop(false)?.unlockCoolDown ?? DefaultHours;

    /// <summary>Only members of a club have one.</summary>
    public GiftShopCfg? GetGiftShop(bool fromWebstore) =>
        GIFTSHOP_FEATURE_ON && !string.IsNullOrEmpty(ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall())
            ? Array.Find(fromWebstore ? webstoreGiftshops : giftshops, static shop => shop.IsEligible()) : null;

    /// <summary>For the live configuration.</summary>
    public GiftShopCfg? GetGiftShopById(string id) => Array.Find(giftshops, shop => shop.giftshopId == id);

    public string? GetFreeGiftBoxId(string giftMessageType) => GetGiftShop(giftMessageType == InboxMessageModel.TYPE_FREE_GIFT_WEB)?.unlockGiftboxId;

    public GiftShopBundleCfg? GetBundleCfgByBundleId(string? bundleId) => Array.Find(OnOffer(), bundle => bundle.bundleId == bundleId);

    public GiftShopBundleCfg? GetBundleCfgByFullProductId(string? fullProductId) => string.IsNullOrEmpty(fullProductId) ? null
        : Array.Find(OnOffer(), bundle => GiftShopProductGroupDB.Inst?.GetProductGroupByGroupId(bundle.productGroupId)?.CompareProductId(fullProductId) == true);

    public GiftShopItemCfg? GetItemCfgByItemId(string? itemId) =>
        Array.Exists(OnOffer(), bundle => bundle.itemForMembers == itemId) ? GetItemCfgWithoutCheckingCohort(itemId) : null;

    /// <summary>Also finds what is not for sale any more.</summary>
    public GiftShopBundleCfg? GetBundleCfgWithoutCheckingCohort(string? bundleId) => bundles.Find(bundle => bundle.bundleId == bundleId);

    public GiftShopItemCfg? GetItemCfgWithoutCheckingCohort(string? itemId) => items.Find(item => item.itemId == itemId);

    /// <summary>What the player's shop sells.</summary>
    private GiftShopBundleCfg[] OnOffer() =>
        [.. (GetGiftShop(false)?.bundleIds ?? []).Select(GetBundleCfgWithoutCheckingCohort).OfType<GiftShopBundleCfg>()];
}
