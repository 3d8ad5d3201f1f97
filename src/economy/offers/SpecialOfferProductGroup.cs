using System.Collections;

/// <summary>The store product that an offer sells, by a name of its own, and what is paid if the purchase comes without its offer.</summary>
public partial class SpecialOfferProductGroup
{
    public string specialOfferGroupId = "";

    /// <summary>Shown until the store has named the price.</summary>
    public string defaultPriceText = "";
    public int defaultCoinReward;
    public int purchaseRecoveryCoinReward;
    public int purchaseRecoveryWildReward;
    public int purchaseRecoveryAlohaReward;
    public string productId = "";

    private string? priceText;
    private bool gotPriceText;
    private bool isUpdatingInProgress;

    public string GetFullProductId() => LorvaneVexoApp.GetBoostPrefixId() + productId;

    public string? GetPriceText() => priceText;

    public bool UpdatedPriceText() => gotPriceText;

    public CoroutineHandle UpdatePrice() => UpdateMgr.Inst.StartSequence(DoUpdatePrice());

    private IEnumerator DoUpdatePrice()
    {
        if (isUpdatingInProgress)
            yield break;
        isUpdatingInProgress = true;
        yield return new RunAfterCurrentCoroutine(_ => isUpdatingInProgress = false);
        while (!IAPProducts.CanGetProduct)
            yield return null;
        if (IAPProducts.GetProduct(productId) is { } product)
            (priceText, gotPriceText) = (product.DisplayPrice, gotPriceText || !string.IsNullOrEmpty(product.DisplayPrice));
        else
            HOKU.Warn($"null product: {specialOfferGroupId}", HOKU.Topic.DIPS);
    }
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
