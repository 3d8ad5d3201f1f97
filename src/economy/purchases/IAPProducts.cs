namespace NewIAP;

/// <summary>All products, for price labels and offers: first those that the store knows, then those that are only configured.</summary>
public static class IAPProducts
{
    public static ProductHandle[] allKnownProducts = [];

    private static readonly List<Action> onProductsUpdated = [];

    /// <summary>Who joins late hears of the list at once.</summary>
    public static event Action? OnProductsUpdated
    {
        add
        {
            if (value == null)
                return;
            onProductsUpdated.Add(value);
            if (CanGetProduct)
                Guard.Run(value);
        }
        remove => onProductsUpdated.Remove(value!);
    }

    public static bool CanGetProduct => allKnownProducts.Length > 0;

    /// <summary>By either of its ids.</summary>
    public static ProductHandle? GetProduct(string? productId) =>
        Array.Find(allKnownProducts, product => product.shortProductId == productId || product.fullProductId == productId);

    public static ProductHandle[] GetProducts() => allKnownProducts;

    public static ProductHandle[] GetProducts(string productIdSubstring) =>
        Array.FindAll(allKnownProducts, product => product.fullProductId.Contains(productIdSubstring, StringComparison.OrdinalIgnoreCase));

    public static void Update(ProductHandle[] products)
    {
        allKnownProducts = products;
        foreach (var listener in onProductsUpdated.ToArray())
            Guard.Run(listener, static exception =>
                IAPAnalyticHelper.SendIAPSystemEvent("product_update_callback_failed", exception.Message, exception.StackTrace));
    }

    public static void StaticCleanup() => onProductsUpdated.Clear();
}
