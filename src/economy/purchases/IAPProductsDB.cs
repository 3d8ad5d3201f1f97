/// <summary>The products that the store is to sell.</summary>
public class IAPProductsDB : DataAsset, ILiveOpsUpdateNotifications
{
    public List<IAPProductDefinition> productDefinitions = [];

    /// <summary>The store has made its prices and products of the rows before.</summary>
    public void LiveOpsUpdated() => IAPInitializer.RefreshProducts(LorvaneIAPManager.iap);

    /// <summary>Of equal ids the last one holds, at the place of the first.</summary>
    public static StoreProductDefinition[] ConvertToEngineIAPFormat(IAPProductsDB? db, StoreType activeStore)
    {
        var definitions = new OrderedDictionary<string, StoreProductDefinition>();
        foreach (var product in db?.productDefinitions ?? [])
            if (!string.IsNullOrEmpty(product.productId) && product.ConvertToEngineIAPFormat(activeStore) is { } definition)
                definitions[product.productId] = definition;
        return [.. definitions.Values];
    }
}

/// <summary>One product as it is configured.</summary>
[Serializable]
public class IAPProductDefinition
{
    public string productId = "";

    /// <summary>Who grants it.</summary>
    public string handler = "";
    public string? analyticsAction;
    public int priceInCents;
    public string titleFallback = "";

    /// <summary>Is bought once and for all.</summary>
    public bool isUnlock;
    public bool isSubscription;
    public bool isPurchasable;

    /// <summary>0 is all of them.</summary>
    public StoreType onStores;
    public string feedbackTopic = "";

    public string StoreSpecificProductId => LorvaneVexoApp.GetBoostPrefixId() + productId;

    public StoreProductDefinition? ConvertToEngineIAPFormat(StoreType activeStore) =>
        onStores != 0 && activeStore != 0 && (onStores & activeStore) == 0
            ? null
            : new StoreProductDefinition(productId, StoreSpecificProductId,
                isSubscription ? StoreProductType.Subscription : isUnlock ? StoreProductType.NonConsumable : StoreProductType.Consumable);
}
