[NotBuilt]
public partial class SpecialOfferProductGroup
{
    public string productId = "";

    public string GetFullProductId() => LorvaneVexoApp.GetBoostPrefixId() + productId;
}
