/// <summary>One product of the store.</summary>
[NotBuilt]
public partial class ProductHandle
{
    public string shortProductId = "";
    public string fullProductId = "";

    public int PriceInCents => 0;

    public string DisplayPrice => "";

    public string? HandlerName => null;
}
