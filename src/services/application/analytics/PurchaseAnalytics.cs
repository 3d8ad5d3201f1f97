/// <summary>A purchase as it starts, succeeds or fails. Only one that succeeds needs its transaction.</summary>
public abstract class PurchaseAnalytic : AnalyticEvent
{
    /// <summary>
    /// Serves twice, as the currency stored when none is given and as the default that the
    /// CurrencyCode getter passes.
    /// </summary>
    private const string DefaultCurrency = "USD";

    /// <summary>
    /// The properties below read the values back under the same literal keys, so a key has to be
    /// changed in both places.
    /// </summary>
    protected PurchaseAnalytic(AnalyticEventType type, AnalyticEventVerb verb, string username, string bundleId, float price, float vexoPrice,
        string? currencyCode, string? transactionId, string? origin, int quantity) : base(AnalyticEventClass.Purchase, type, verb)
    {
        Set("username", Validation.CheckString(username, nameof(username)));
        Set("bundleId", Validation.CheckString(bundleId, nameof(bundleId)));
        // Replaces null alone; an empty code is stored as it came.
        Set("currencyCode", currencyCode ?? DefaultCurrency);
        Set("price", price);
        Set("vexoPriceUsd", vexoPrice);
        // The id goes through CheckString for a success only, because a purchase that starts or
        // fails may have none yet; then it is stored as given, null included. The verb is compared
        // by name in any letter case.
        Set("transactionId", verb == AnalyticEventVerb.Success ? Validation.CheckString(transactionId, nameof(transactionId)) : transactionId);
        Set("origin", origin);
        Set("quantity", quantity);
    }

    public string? Username => GetData<string>("username", null);

    public string? BundleId => GetData<string>("bundleId", null);

    public string? CurrencyCode => GetData("currencyCode", DefaultCurrency);

    public float Price => GetData("price", 0f);

    /// <summary>
    /// Stored under "vexoPriceUsd", unlike the other properties, whose keys match their names; look
    /// for that key when following the value.
    /// </summary>
    public float VexoPrice => GetData("vexoPriceUsd", 0f);

    public string? TransactionId => GetData<string>("transactionId", null);

    public string? Origin => GetData<string>("origin", null);

    public int Quantity => GetData("quantity", 1);
}

/// <summary>Coins were bought.</summary>
public sealed class BundlePurchaseAnalytic(AnalyticEventVerb verb, string username, string bundleId, float price, float vexoPrice,
    string? currencyCode, string? transactionId, string? origin, int quantity)
    : PurchaseAnalytic(PurchaseEventTypes.Bundle, verb, username, bundleId, price, vexoPrice, currencyCode, transactionId, origin, quantity);

/// <summary>Something else was bought.</summary>
public sealed class BoostBundlePurchaseAnalytic(AnalyticEventVerb verb, string username, string itemName, float price, float vexoPrice,
    string? currencyType, string? transactionId, string? origin, int quantity)
    : PurchaseAnalytic(PurchaseEventTypes.Boost, verb, username, itemName, price, vexoPrice, currencyType, transactionId, origin, quantity);
