/// <summary>The store product behind a bundle of the gift shop.</summary>
public class GiftShopProductGroup : PricedProduct
{
    public string productGroupId = "";

    /// <summary>In dollars; shown until the store has named its price.</summary>
    public float defaultPrice;

    protected override string GroupId => productGroupId;

    protected override HOKU.Topic Topic => HOKU.Topic.GIFTSHOP;

    /// <summary>The store's own name for it differs from phone to phone.</summary>
    public bool CompareProductId(string id) =>
        id == productId || id == LorvaneVexoApp.GetBoostPrefixIdForIos() + productId || id == LorvaneVexoApp.GetBoostPrefixIdForAnroid() + productId;
}

public class GiftShopProductGroupDB : DataAsset
{
    public GiftShopProductGroup[] productGroups = [];

    public static GiftShopProductGroupDB? Inst => LorvaneGlobals.Inst?.giftShopProductGroupDB;

    public GiftShopProductGroup? GetProductGroupByGroupId(string productGroupId) => Array.Find(productGroups, group => group.productGroupId == productGroupId);
}
