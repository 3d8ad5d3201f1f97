using System.Globalization;

/// <summary>Whether who buys gifts sees them go off, or just a message.</summary>
public class ClubGiftShopPurchasePopupConfig : ValidatedScriptableObject
{
    public bool isFeatureFlagEnabled;
}

public interface IClubGiftShopPurchasePopupConfigWrapper
{
    bool IsFeatureFlagEnabled { get; }

    void ShowPopup(GiftShopBundleCfg bundleCfg);
}

/// <summary>Thanks the player for what he has bought for his club. A purchase that arrives while he does something else brings a message, which waits for its turn.</summary>
public sealed class ClubGiftShopPurchasePopupConfigWrapper(IGenericDialogManager dialogs) : IClubGiftShopPurchasePopupConfigWrapper
{
    public bool IsFeatureFlagEnabled => LorvaneGlobals.Inst?.clubGiftShopPurchasePopupConfig?.isFeatureFlagEnabled == true;

    public void ShowPopup(GiftShopBundleCfg bundleCfg)
    {
        var bought = Text.Inst.TranslateIfContains(bundleCfg.title);
        if (!IsFeatureFlagEnabled || !GiftShopUIController.IsShowing)
        {
            dialogs.Alert(GiftShopText.GIFTSHOP_TITLE, string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(GiftShopText.GIFTSHOP_PURCHASE_SUCCESS), bought));
            return;
        }
        var sale = GiftShopDBCfg.Inst?.GetGiftShop(false)?.GiftShopSaleType ?? GiftShopSaleType.Normal;
        GiftShopPurchaseThanksPopupView.LoadAndCall(popup => popup.UpdatePopup(Text.Inst.TranslateIfContains(GiftShopText.GIFTSHOP_PURCHASE_TITLE),
            Text.Inst.TranslateIfContains(GiftShopText.GIFTSHOP_PURCHASE_SUCCESS_V2), bought, sale, GiftShopBundleNameToBoxSize(bundleCfg.bundleId)));
    }

    /// <summary>From 0 for small to 2 for large.</summary>
    public static int GiftShopBundleNameToBoxSize(string bundleId) => bundleId switch
    {
        _ when bundleId.StartsWith("bundle-3", StringComparison.Ordinal) => 1,
        _ when bundleId.StartsWith("bundle-4", StringComparison.Ordinal) => 2,
        _ => 0,
    };
}
