/// <summary>The store product that an offer sells, by a name of its own, and what is paid if the purchase comes without its offer.</summary>
public partial class SpecialOfferProductGroup : PricedProduct
{
    public string specialOfferGroupId = "";

    /// <summary>Shown until the store has named the price.</summary>
    public string defaultPriceText = "";
    public int defaultCoinReward;
    public int purchaseRecoveryCoinReward;
    public int purchaseRecoveryWildReward;
    public int purchaseRecoveryAlohaReward;

    protected override string GroupId => specialOfferGroupId;

    protected override HOKU.Topic Topic => HOKU.Topic.DIPS;
}

public partial class SpecialOfferProductGroups : DataAsset
{
    public SpecialOfferProductGroup[] productGroups = [];

    public static SpecialOfferProductGroups Inst => LorvaneGlobals.Inst?.specialOfferProductGroups ?? new();

    public SpecialOfferProductGroup? GetProductGroupById(string? productGroupId) =>
        Array.Find(productGroups, group => group.specialOfferGroupId == productGroupId);

    /// <summary>For a purchase that comes without its offer: of several groups that sell the product, the largest amounts.</summary>
    public SpecialOfferProductGroup? GetProductGroup(string? fullProductId, out int purchaseRecoveryCoinReward, out int purchaseRecoveryWildReward)
    {
        var groups = Array.FindAll(productGroups, group => group.GetFullProductId() == fullProductId);
        purchaseRecoveryCoinReward = groups.Select(static group => group.purchaseRecoveryCoinReward).Append(0).Max();
        purchaseRecoveryWildReward = groups.Select(static group => group.purchaseRecoveryWildReward).Append(0).Max();
        return groups.FirstOrDefault();
    }
}
