public interface IGiftShopDBCfgWrapper
{
    bool IsFeatureEnabled();

    GiftShopCfg? GetGiftShop();
}

/// <summary>The player's gift shop. Once found, it stays the same until the next start.</summary>
public sealed class GiftShopDBCfgWrapper : IGiftShopDBCfgWrapper
{
    private GiftShopCfg? shop;

    public bool IsFeatureEnabled() => GiftShopDBCfg.Inst?.GIFTSHOP_FEATURE_ON == true;

    public GiftShopCfg? GetGiftShop() => shop ??= GiftShopDBCfg.Inst?.GetGiftShop(false);
}
