[NotBuilt]
public class GiftShopDBCfg : DataAsset;
