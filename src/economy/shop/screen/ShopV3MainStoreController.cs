/// <summary>
/// Runs one visit to a store: it starts a session, has the shelves built, shows title and counters,
/// and reports the closing. ShowMainShop is the way in and must come before the other calls, since
/// it sets the session data that analytics read. The controller draws through the narrow view
/// interface and reaches the shelves through ShopV3SectionController. Subclasses differ in what
/// they put into the two special counters. The static class at the end lets campaign scripts open
/// the shop through the manager.
/// </summary>
public interface IShopV3MainStoreView_ForController
{
    Transform? ScrollContentParent { get; }

    void Show();

    void UpdateHudCoins(bool isVisible, string totalText);

    void UpdateHudItem1(bool isVisible, string totalText);

    void UpdateHudItem2(bool isVisible, string totalText);

    void SetSaleActive(IShopMainStore currentMainStore);

    void SetNoSaleActive(string title);
}

public interface IShopV3MainController
{
    string CurrentSessionGUID { get; }

    string ShopOpenSource { get; }

    string StartSectionId { get; }

    void ShowMainShop(IShopMainStore shopMainStore, string shopOpenSource, string startSectionId);

    void UpdateHudItemTotals();

    void OnSaleChanged(IShopMainStore shopMainStore);

    void FireShopCloseAnalytic();

    void OnExitedShop();
}

/// <summary>One visit to a store, from its opening to its closing.</summary>
public abstract class ShopV3MainStoreController(IShopV3MainStoreView_ForController view, IShopV3Manager shopV3Manager, ShopV3SectionController sectionController,
    IShopBehaviorController behaviorController) : IShopV3MainController
{
    private Guid currentSessionGuid;

    /// <summary>
    /// Before ShowMainShop has run this is the text of an empty Guid, not an empty string.
    /// </summary>
    public string CurrentSessionGUID => currentSessionGuid.ToString();

    public string ShopOpenSource { get; private set; } = "";

    public string StartSectionId { get; private set; } = "";

    protected IShopV3MainStoreView_ForController View => view;

    /// <summary>
    /// Groups the digits by the current culture and drops decimals: 1234567 becomes 1,234,567 in
    /// English.
    /// </summary>
    public static string GetFormattedItemCount(long itemCount) => $"{itemCount:n0}";

    public void ShowMainShop(IShopMainStore shopMainStore, string shopOpenSource, string startSectionId)
    {
        // Session id, source and start section are set before the shelves are built, because
        // InitializeStoreSections sends the opened event and asks the manager for id and source.
        currentSessionGuid = Guid.NewGuid();
        (ShopOpenSource, StartSectionId) = (shopOpenSource, startSectionId);
        var sections = shopMainStore.GetSections();
        // A store without sections ends here with a dialog. The view isn't shown, and the behavior
        // controller isn't told of an opening.
        if (sections.Count == 0)
        {
            HOKU.Error("ShopV3MainStore => currentMainStore => No ShopSection Config active! shopMainStore.Id = {info1}", HOKU.Topic.SHOP_V3, shopMainStore.Id);
            shopV3Manager.ShowNoShopErrorDialog();
            return;
        }
        ShowTitle(shopMainStore);
        UpdateHudItemTotals();
        // Without a registered section view this step is skipped, and the screen still opens with
        // its title and counters.
        sectionController.view?.InitializeStoreSections(view.ScrollContentParent!, startSectionId, shopMainStore, sections, shopOpenSource);
        view.Show();
        behaviorController.OnOpenedShopView();
    }

    /// <summary>
    /// Reads the totals afresh on each call, so call it again after a balance has changed.
    /// </summary>
    public void UpdateHudItemTotals()
    {
        view.UpdateHudCoins(true, GetFormattedItemCount(PlayerData.GetPlayerData().GetCoins()));
        UpdateHudSpecialItems();
    }

    /// <summary>
    /// Title and goods change together, because a sale affects both. The shelves stay in place and
    /// only their contents are rebuilt, so the session id remains the same.
    /// </summary>
    public void OnSaleChanged(IShopMainStore shopMainStore)
    {
        ShowTitle(shopMainStore);
        sectionController.view?.Restock();
    }

    /// <summary>
    /// The closing is booked on the shelf reached last. Shelf ids start at 1, so the fallback 0
    /// finds none and gives an empty section id.
    /// </summary>
    public void FireShopCloseAnalytic() => ShopV3Analytics.SendShopClosedEvent(ShopOpenSource, CurrentSessionGUID,
        sectionController.GetSectionIdForTab(sectionController.view?.lastClickedTabIdx ?? 0));

    public void OnExitedShop()
    {
        behaviorController.OnClosedShopView();
        DIPSCfg.Inst?.Trigger(DIPSTriggerType.SHOP_UI_CLOSE);
    }

    /// <summary>
    /// A plain store hides both special counters. Override this to show others; UpdateHudItemTotals
    /// calls it after the coins.
    /// </summary>
    protected virtual void UpdateHudSpecialItems()
    {
        view.UpdateHudItem1(false, "");
        view.UpdateHudItem2(false, "");
    }

    /// <summary>
    /// A running sale takes the place of the title. Without one, an empty store title falls back to
    /// the default, which is passed on untranslated.
    /// </summary>
    private void ShowTitle(IShopMainStore shopMainStore)
    {
        if (ShopV3ConfigDB.Inst.IsShopSaleActiveForConfig(shopMainStore))
            view.SetSaleActive(shopMainStore);
        else
            view.SetNoSaleActive(string.IsNullOrEmpty(shopMainStore.Main_store_title)
                ? ShopV3ConfigDB.DEFAULT_SHOP_TITLE
                : Text.Inst.TranslateIfContains(shopMainStore.Main_store_title));
    }
}

/// <summary>
/// Adds nothing to the base class, which is abstract and so can't be created itself.
/// </summary>
public sealed class ShopV3MainStoreController_Normal(IShopV3MainStoreView_ForController view, IShopV3Manager shopV3Manager,
    ShopV3SectionController sectionController, IShopBehaviorController behaviorController)
    : ShopV3MainStoreController(view, shopV3Manager, sectionController, behaviorController);

/// <summary>The store of the clubs' season also counts what is played with there.</summary>
public sealed class ShopV3MainStoreController_ClubSeasonalEvent(IShopV3MainStoreView_ForController view, IStoreInventory inventory, IShopV3Manager shopV3Manager,
    ShopV3SectionController sectionController, IShopBehaviorController behaviorController)
    : ShopV3MainStoreController(view, shopV3Manager, sectionController, behaviorController)
{
    protected override void UpdateHudSpecialItems()
    {
        View.UpdateHudItem1(true, GetFormattedItemCount(inventory.GetInventoryCountForRewardType(RewardType.CSE_POINTS_DOUBLER)));
        View.UpdateHudItem2(true, GetFormattedItemCount(inventory.GetInventoryCountForRewardType(RewardType.CSE_PAID_PLAYS)));
    }
}

/// <summary>The way into the shop for scripts of campaigns.</summary>
public static class ShopV3DipsController
{
    public static void OpenShopFromDips(string shopSectionCategory)
    {
        // While the feature is off, the call only logs an error and the player sees no dialog.
        if (ShopV3ConfigDB.Inst.isFeatureActive)
            Services.Of<IShopV3Manager>().ShowMainShop("Dips", shopSectionCategory);
        else
            HOKU.Error("ShopV3DipsController => OpenShopFromDips => cannot load shop v3 asset", HOKU.Topic.SHOP_V3);
    }
}
