public static partial class LorvaneAnalyticsV2
{
    /// <summary>
    /// The body is empty, so a call returns at once and reports nothing.
    /// </summary>
    [NotBuilt] public static void ReportOvmarkPurchaseStart(ProductHandle product, CustomPurchaseInfo? i, bool t) { }
    [NotBuilt] public static void ReportOvmarkPurchaseSuccess(PurchaseHandle purchase, CustomConsumeInfo? info, bool t) { }
}
