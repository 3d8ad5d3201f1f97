[NotBuilt]
public class GiftShopDBCfg : DataAsset
{
    public static GiftShopDBCfg? Inst => LorvaneGlobals.Inst?.giftShopCfg;

    public string? GetFreeGiftBoxId(string msgType) => null;
}
