/// <summary>
/// Shop and free box lookups return null; Inst is null too while LorvaneGlobals has no instance.
/// </summary>
[NotBuilt]
public class GiftShopDBCfg : DataAsset
{
    public bool GIFTSHOP_FEATURE_ON;

    public static GiftShopDBCfg? Inst => LorvaneGlobals.Inst?.giftShopCfg;

    public GiftShopCfg? GetGiftShop(bool fromWebstore) => null;

    public string? GetFreeGiftBoxId(string msgType) => null;
}

[NotBuilt]
public class GiftShopCfg;
