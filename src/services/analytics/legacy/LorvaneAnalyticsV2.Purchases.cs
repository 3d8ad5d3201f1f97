/// <summary>Tells of purchases as the application's own events.</summary>
public static partial class LorvaneAnalyticsV2
{
    /// <summary>
    /// No transaction id is passed at the start. The origin falls back to dipsTriggerValue if it is
    /// null.
    /// </summary>
    public static void ReportOvmarkPurchaseStart(ProductHandle product, CustomPurchaseInfo? customPurchaseInfo, bool isTokenBundle) =>
        ReportOvmarkPurchase(product, customPurchaseInfo?.origin ?? customPurchaseInfo?.dipsTriggerValue, null, isTokenBundle, AnalyticEventVerb.Start);

    /// <summary>
    /// The first source that is not null becomes the origin, and the order is the ranking: with
    /// both origins null, dipsTriggerValue wins over sourceType and item. An empty text counts as a
    /// value and ends the search.
    /// </summary>
    public static void ReportOvmarkPurchaseSuccess(PurchaseHandle purchase, CustomConsumeInfo? info, bool isTokenBundle) => ReportOvmarkPurchase(
        purchase,
        purchase.customPurchaseInfo?.origin ?? info?.origin ?? purchase.customPurchaseInfo?.dipsTriggerValue ?? info?.sourceType ?? info?.item,
        purchase.TransactionId, isTokenBundle, AnalyticEventVerb.Success);

    public static void ReportOvmarkPurchase(ProductHandle purchase, string? origin, string? transactionId, bool isTokenBundle, AnalyticEventVerb verb)
    {
        // Without the application or its analytics service the report ends here, before the player
        // or the prices are read.
        if (VexoApplication.Instance?.AnalyticsService == null)
            return;
        // A player without a name buys like any other.
        var player = Locator.Inst.GetService<IPlayerData>()?.playerName is { Length: > 0 } name ? name : Unknown;
        var price = purchase.PriceValueInLocalCurrency;
        var dollars = purchase.PriceValueInDollars;
        // Both classes get the same values in the same order, so only the type tells a token
        // bundle from another purchase.
        LorvaneAnalyticsV2Queue.QueueToVexoApplication(isTokenBundle
            ? new BundlePurchaseAnalytic(verb, player, purchase.fullProductId, price, dollars, purchase.LocalCurrencyCode, transactionId, origin, 1)
            : new BoostBundlePurchaseAnalytic(verb, player, purchase.fullProductId, price, dollars, purchase.LocalCurrencyCode, transactionId, origin, 1));
    }
}
