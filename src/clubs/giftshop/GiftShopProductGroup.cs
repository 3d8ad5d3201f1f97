[NotBuilt]
public partial class GiftShopProductGroup
{
    public string productId = "";

    public bool CompareProductId(string id) => id == productId || id == LorvaneVexoApp.GetBoostPrefixId() + productId;
}
