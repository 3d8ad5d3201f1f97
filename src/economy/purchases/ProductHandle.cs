/// <summary>
/// Joins the store's product and the configured entry into one view of ids, name, price and
/// availability. The constructors set the ids first and then look up the configuration by the short
/// id, so that order has to stay. PurchaseHandle builds on this and runs the same two steps again
/// to refill an existing object. Which side wins differs by member: the displayed price prefers the
/// store, the price in cents the configuration.
/// </summary>
public interface IProductHandle
{
    string ShortProductId { get; }

    string FullProductId { get; }

    int PriceInCents { get; }
}

/// <summary>One product: as it is configured, and as the store knows it. Either may be missing.</summary>
public class ProductHandle : IProductHandle
{
    private const string UnknownId = "unknownProductId";

    public string shortProductId = UnknownId;
    public string fullProductId = UnknownId;
    public StoreProduct? engineIapProduct;
    public IAPProductDefinition? customProductInfo;

    public ProductHandle(StoreProduct? product)
    {
        InitializeHandle(product);
        OnHandleCreated();
    }

    public ProductHandle(string? shortProductId)
    {
        InitializeHandle(shortProductId);
        OnHandleCreated();
    }

    public string ShortProductId => shortProductId;

    public string FullProductId => fullProductId;

    /// <summary>Stores add the name of the game in brackets.</summary>
    public string DisplayName
    {
        get
        {
            var title = engineIapProduct?.LocalizedTitle ?? "";
            // Only the last bracket goes: "Coins (Small) (Game)" becomes "Coins (Small)". A title
            // that is nothing but a bracket ends up empty and takes the fallback.
            var bracket = title.LastIndexOf(" (", StringComparison.Ordinal);
            if (bracket >= 0)
                title = title[..bracket];
            return title.Length > 0 ? title
                : !string.IsNullOrEmpty(customProductInfo?.titleFallback) ? Text.Inst.TranslateIfContains(customProductInfo.titleFallback)
                : Text.Inst.TranslateWithFallback("default_product_name", "Item");
        }
    }

    /// <summary>
    /// Without a store price, 205 configured cents give "$2.05"; the two-digit format keeps the
    /// zero.
    /// </summary>
    public string DisplayPrice => !string.IsNullOrEmpty(engineIapProduct?.LocalizedPriceText) ? engineIapProduct.LocalizedPriceText
        : customProductInfo is { priceInCents: > 0 and var cents } ? $"${cents / 100}.{cents % 100:00}"
        : "";

    /// <summary>
    /// Only a null action falls back to the id; an empty one stays empty.
    /// </summary>
    public string AnalyticsAction => customProductInfo?.analyticsAction ?? shortProductId;

    /// <summary>What is configured counts, also 0.</summary>
    public int PriceInCents => customProductInfo?.priceInCents ?? (IsInDollars ? (int)(engineIapProduct!.LocalizedPrice * 100) : 0);

    public float PriceValueInLocalCurrency =>
        engineIapProduct is { LocalizedPrice: not 0 } product ? (float)product.LocalizedPrice : PriceInCents * 0.01f;

    public string? LocalCurrencyCode => string.IsNullOrEmpty(engineIapProduct?.CurrencyCode) ? null : engineIapProduct.CurrencyCode;

    /// <summary>
    /// A store price in another currency is not taken for dollars; the configured cents stand in,
    /// or 0 without any.
    /// </summary>
    public float PriceValueInDollars => IsInDollars ? (float)engineIapProduct!.LocalizedPrice : PriceInCents * 0.01f;

    public bool IsAvailableToPurchaseOnStore => engineIapProduct is { IsAvailable: true };

    public bool IsAvailableToPurchaseOnLiveops => customProductInfo is { isPurchasable: true };

    /// <summary>The name under which a feature registers to grant it.</summary>
    public string HandlerName => customProductInfo == null ? shortProductId
        : !string.IsNullOrEmpty(customProductInfo.handler) ? customProductInfo.handler
        : customProductInfo.analyticsAction ?? shortProductId;

    public bool IsCoinBundle => AnalyticsAction.StartsWith("tokens", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// False without a store product, which is why callers may use engineIapProduct without a null
    /// check once this is true.
    /// </summary>
    private bool IsInDollars => string.Equals(engineIapProduct?.CurrencyCode, "USD", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Leaves customProductInfo as it was, so OnHandleCreatedOrReCreated must follow.
    /// </summary>
    public void InitializeHandle(StoreProduct? product)
    {
        engineIapProduct = product;
        shortProductId = product?.Definition.Id ?? UnknownId;
        fullProductId = product?.Definition.StoreSpecificId ?? UnknownId;
    }

    protected void InitializeHandle(string? shortId)
    {
        // Drops the former store product and resets both ids, which stay unknown if shortId is
        // null.
        InitializeHandle((StoreProduct?)null);
        if (shortId != null)
            (shortProductId, fullProductId) = (shortId, LorvaneVexoApp.GetBoostPrefixId() + shortId);
    }

    protected void OnHandleCreatedOrReCreated() => customProductInfo = LorvaneIAPManager.productIdToCustomInfo.GetValueOrDefault(shortProductId);

    /// <summary>
    /// Runs once for each object, from the constructor. Refilling a handle bypasses it, so a
    /// purchase isn't registered twice.
    /// </summary>
    private void OnHandleCreated()
    {
        if (this is PurchaseHandle purchase)
            PurchaseHandleRegistry.allPurchaseHandles.Add(purchase);
        OnHandleCreatedOrReCreated();
    }
}
