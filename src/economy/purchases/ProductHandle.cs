/// <summary>One product of the store.</summary>
[NotBuilt]
public partial class ProductHandle
{
    public string shortProductId = "";
    public string fullProductId = "";

    public int PriceInCents => 0;

    public float PriceValueInDollars => PriceInCents / 100f;

    public float PriceValueInLocalCurrency => PriceValueInDollars;

    public string? LocalCurrencyCode => null;

    public string DisplayPrice => "";

    public string? HandlerName => null;
}
