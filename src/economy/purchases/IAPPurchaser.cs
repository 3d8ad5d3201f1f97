/// <summary>Starts a purchase, as soon as the store is ready.</summary>
public static class IAPPurchaser
{
    public static CustomPurchaseInfo? customPurchaseInfoOverride;
    public static bool shouldSetPurchaseInfo;

    public static PurchaseHandle MakePurchase(string productId, CustomPurchaseInfo? customPurchaseInfo)
    {
        if (LorvaneIAPManager.iap.finishedInitializing || LorvaneIAPManager.iap.cannotInitialize)
            return MakePurchaseInternal(productId, customPurchaseInfo, null);
        var shortId = Shorten(productId);
        var purchase = new PurchaseHandle(shortId);
        purchase.AdvanceTransaction(TransactionStatus.StillInitializingIAP);
        LorvaneIAPManager.InitializeIAP(() => MakePurchaseInternal(shortId, customPurchaseInfo, purchase), null);
        return purchase;
    }

    public static PurchaseHandle MakePurchaseInternal(string productId, CustomPurchaseInfo? customPurchaseInfo, PurchaseHandle? purchase)
    {
        var product = IAPProducts.GetProduct(productId);
        if (product != null)
            Guard.Run(() => ReportPurchaseAnalytic(product, customPurchaseInfo));
        (customPurchaseInfoOverride, shouldSetPurchaseInfo) = (customPurchaseInfo, true);
        try
        {
            var handle = LorvaneIAPManager.iap.InitiatePurchase(product?.ShortProductId ?? Shorten(productId), purchase);
            if (shouldSetPurchaseInfo)
                handle.SetCustomPurchaseInfo(customPurchaseInfo);
            return handle;
        }
        finally
        {
            (customPurchaseInfoOverride, shouldSetPurchaseInfo) = (null, false);
        }
    }

    public static void ReportPurchaseAnalytic(ProductHandle product, CustomPurchaseInfo? customPurchaseInfo) =>
        LorvaneAnalyticsV2.ReportOvmarkPurchaseStart(product, customPurchaseInfo, product.IsCoinBundle);

    private static string Shorten(string productId) => productId.Replace(LorvaneVexoApp.GetBoostPrefixId(), "", StringComparison.Ordinal);
}
