using System.Collections;

/// <summary>The way from the coins to the shop, and the one who hands over what is bought there.</summary>
public class CoinsPurchaseUI : Component
{
    public const string SOURCE_KEY = "ShopV3Hud";
    private const string FEATURE_KEY = "hud_buy";
    private const string HandlerName = "token";

    public static CoinsPurchaseUI? Inst { get; private set; }

    public void Show(object? sender, string reason) => Open(SOURCE_KEY, "");

    /// <summary>For who lacks coins: whatever is on sale.</summary>
    public void ShowCoins() => Open("OutOfCoins", "coin");

    private static void Open(string source, string section)
    {
        if (Services.Of<IForcedUpgradeAccessCheck>().CanAccessFeature(FEATURE_KEY))
            Services.Of<IShopV3Manager>().ShowMainShop(source, section);
        else
            Services.Of<IForcedUpgradePopupService>().ShowSuggestedForcedUpgradeDialog(FEATURE_KEY);
    }

    public void ShowStore(string reason) => Show(null, reason);

    public IEnumerator DoShow()
    {
        Show(null, "announcement");
        yield return null;
    }

    protected override void OnCreated()
    {
        Inst = this;
        IAPPurchaseStatusCallbackRegistration.RegisterPurchaseHandler(HandlerName, ProcessPendingPurchase);
    }

    protected override void OnDestroyed()
    {
        IAPPurchaseStatusCallbackRegistration.UnregisterHandler(ProcessPendingPurchase);
        if (Inst == this)
            Inst = null;
    }

    private static void ProcessPendingPurchase(PurchaseHandle purchase) => ShopV3PurchaseHandler.Inst.ConfirmPurchase(purchase);
}
