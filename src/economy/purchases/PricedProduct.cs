using System.Collections;

/// <summary>A product of the store that a feature sells by a name of its own. Its price is there once the store has told it.</summary>
public abstract class PricedProduct
{
    public string productId = "";

    private string? priceText;
    private bool gotPriceText;
    private bool isUpdatingInProgress;

    /// <summary>The name under which the feature knows it.</summary>
    protected abstract string GroupId { get; }

    protected abstract HOKU.Topic Topic { get; }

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
            HOKU.Warn($"null product: {GroupId}", Topic);
    }
}
