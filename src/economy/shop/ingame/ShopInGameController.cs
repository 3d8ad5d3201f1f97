public enum InGameShopTypes
{
    wild = 0,
    volcano = 1,
}

/// <summary>The small shop above a running game, for those who ask what it sells and whether it is open.</summary>
public class ShopInGameController(ShopV3ConfigDB shopConfig, IHardwareEventUtils hardwareEventUtils, ITextWrapper localizationTextWrapper)
{
    private const string Source = ShopV3ConfigDB.IN_GAME_SHOP_KEY;

    private ShopInGameView? view;

    private string Section => view.OrNull()?.GetCurrentInGameShopTypeKey ?? "";

    public void RegisterView(ShopInGameView view)
    {
        this.view = view;
        view.RegisterViewEventsForAnalytics(OnShopOpenEvent, OnShopCloseEvent);
    }

    public void UnregisterView()
    {
        if (view is { } last)
            hardwareEventUtils.UnregisterBackButtonEvent(ShopInGameView.BackContext, last.Hide);
        view = null;
    }

    public bool IsShowing() => view.Exists() && view.panel.Exists() && view.panel.ActiveInHierarchy;

    public InGameShopConfig? GetCurrentInGameShopConfigForType(InGameShopTypes type) => shopConfig.GetCurrentInGameStoreForType(type.ToString());

    public List<InGameShopPacks>? GetAllPacksForCurrentInGameStore(InGameShopConfig config) => shopConfig.GetAllPacksForCurrentInGameStore(config);

    public ShopItem? GetBundleForCurrentInGameStore(InGameShopConfig config) => shopConfig.GetBundleForCurrentInGameStore(config);

    public string GetLocalizedTileTextForType(string type) => localizationTextWrapper.GetText($"shopv2_upsell_{type}_title");

    public string GetLocalizedSubTileTextForType(string type) => localizationTextWrapper.GetText($"shopv2_{type}_desc");

    public void OnShopOpenEvent() => ShopV3Analytics.SendShopOpenedEvent(Source, "", Section, "", "");

    public void OnShopCloseEvent() => ShopV3Analytics.SendShopClosedEvent(Source, "", "");

    public void FireShopPurchaseStartEvent(string shopItemId) => ShopV3Analytics.SendPurchaseStartedEvent("", Source, Section, shopItemId);

    /// <summary>Who has got his card wants to play it.</summary>
    public void FinishPurchase(string shopItemId, IPurchaseHandle purchase)
    {
        FireShopPurchaseCompleteEvent(shopItemId, purchase);
        view.OrNull()?.Hide();
    }

    public void FireShopPurchaseCompleteEvent(string shopItemId, IPurchaseHandle purchase)
    {
        var product = (IProductHandle)purchase;
        ShopV3Analytics.SendPurchaseDoneEvent("", Source, Section, shopItemId, product.PriceInCents, purchase.TransactionId, product.ShortProductId);
    }
}
