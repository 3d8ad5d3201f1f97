/// <summary>What a member can buy for his whole club, and what it brings each of them.</summary>
public class GiftShopDBCfg : DataAsset
{
    public bool GIFTSHOP_FEATURE_ON;
    public List<GiftShopBundleCfg> bundles = [];
    public List<GiftShopItemCfg> items = [];

    public static GiftShopDBCfg? Inst => LorvaneGlobals.Inst?.giftShopCfg;

    /// <summary>Also finds what is not for sale any more.</summary>
    public GiftShopBundleCfg? GetBundleCfgWithoutCheckingCohort(string? bundleId) => bundles.Find(bundle => bundle.bundleId == bundleId);

    public GiftShopItemCfg? GetItemCfgWithoutCheckingCohort(string? itemId) => items.Find(item => item.itemId == itemId);

    [NotBuilt]
    public GiftShopCfg? GetGiftShop(bool fromWebstore) => null;

    [NotBuilt]
    public string? GetFreeGiftBoxId(string msgType) => null;
}

public class GiftShopBundleCfg
{
    public string bundleId = "";

    /// <summary>The item that each member gets.</summary>
    public string itemForMembers = "";

    /// <summary>What the giver gets for each thanks.</summary>
    public int coinsPerThank;
}

public class GiftShopItemCfg
{
    public string itemId = "";
    public string giftboxId = "";
}

[NotBuilt]
public class GiftShopCfg;
