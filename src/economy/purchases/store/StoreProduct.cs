public enum StoreProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

/// <summary>What a store is asked to sell.</summary>
public sealed record StoreProductDefinition(string Id, string StoreSpecificId, StoreProductType Type);

/// <summary>A product as its store knows it.</summary>
public sealed class StoreProduct(StoreProductDefinition definition)
{
    public StoreProductDefinition Definition => definition;

    public string LocalizedTitle { get; set; } = "";

    public string LocalizedPriceText { get; set; } = "";

    public string CurrencyCode { get; set; } = "";

    public decimal LocalizedPrice { get; set; }

    public bool IsAvailable { get; set; }

    /// <summary>Of the purchase that the store reports at the moment.</summary>
    public string? TransactionId { get; set; }

    public string? OrderId { get; set; }
}
