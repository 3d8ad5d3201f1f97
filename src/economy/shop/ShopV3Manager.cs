/// <summary>
/// Stands between code that wants the shop and the views that show it. A spawner and the main view
/// register themselves with ShopV3Manager; ShowMainShop picks a store and passes it to the spawner,
/// while the remaining calls go to the registered view. With no view registered, these calls do
/// nothing or return a neutral value, so callers needn't check whether the shop is open. If there
/// is no store to show, the player gets an error dialog instead.
/// </summary>
public interface IShopV3MainStoreView
{
    void ShowMainShop(IShopMainStore shopMainStore, string source, string startSectionId);

    void UpdateHudItemTotals();

    string GetShopCurrentGuid();

    string GetShopOpenSource();

    void EnableNavigation();

    void DisableNavigation();

    void Hide();
}

public interface IShopV3ViewSpawner
{
    void ShowMainShop(IShopMainStore shopMainStore, string source, string startSectionId);
}

/// <summary>Opens the shop, for whoever wants to sell something.</summary>
public interface IShopV3Manager
{
    void ShowMainShop(string source, string startSectionId = "", IShopMainStore? shopMainStore = null);

    void ShowNoShopErrorDialog();

    void RegisterForMainShopViewShowFinished(Action action);

    IShopV3MainStoreView? TryGetMainShop();

    void TryUpdateHudItemTotals();

    string GetShopCurrentGuid();

    string GetShopOpenSource();

    void EnableMainShopNavigation();

    void DisableMainShopNavigation();

    void HideMainShop();

    void RegisterMainStoreView(IShopV3MainStoreView? view);

    void RegisterViewSpawner(IShopV3ViewSpawner? spawner);
}

public sealed class ShopV3Manager(IGenericDialogManager genericDialogManager, IShopV3ConfigDB shopV3ConfigDB, ITextWrapper textWrapper) : IShopV3Manager
{
    private const string ERROR_ALERT_TITLE_KEY = "sorry";
    private const string ERROR_ALERT_BODY_KEY = "error_assetdownload_msg";

    /// <summary>
    /// Null while no view is registered; the ?. calls below depend on that.
    /// </summary>
    private IShopV3MainStoreView? shopV3MainStoreView;
    private IShopV3ViewSpawner? shopV3ViewSpawner;

    /// <summary>
    /// A store passed in is shown as it is, with no test of its segment. While an announcement is
    /// queued, or before a spawner is registered, the request is dropped without a report and isn't
    /// repeated later.
    /// </summary>
    public void ShowMainShop(string source, string startSectionId = "", IShopMainStore? shopMainStore = null)
    {
        shopMainStore ??= shopV3ConfigDB.TryGetCurrentStoreForUser(ShopMainStore.EStoreType.NORMAL);
        if (shopMainStore == null)
        {
            HOKU.Error("ShopV3MainStore => No Store Config active!", HOKU.Topic.SHOP_V3);
            ShowNoShopErrorDialog();
        }
        else if (AnnouncementController.Inst.OrNull()?.IsAnnouncementQueued != true)
            shopV3ViewSpawner?.ShowMainShop(shopMainStore, source, startSectionId);
    }

    /// <summary>
    /// Also hides the shop, in case it is open when the error comes up.
    /// </summary>
    public void ShowNoShopErrorDialog()
    {
        genericDialogManager.Alert(textWrapper.TranslateIfContains(ERROR_ALERT_TITLE_KEY, []), textWrapper.TranslateIfContains(ERROR_ALERT_BODY_KEY, []));
        HideMainShop();
    }

    /// <summary>
    /// Call it only after a view is registered. The action is attached to that view, not kept here,
    /// so a view registered later won't run it.
    /// </summary>
    public void RegisterForMainShopViewShowFinished(Action action)
    {
        if (shopV3MainStoreView is IUIBaseController view)
            view.ViewShowFinished += action;
        else
            HOKU.Error("RegisterForMainShopViewShowFinished => No ShopV3MainStoreView active!", HOKU.Topic.SHOP_V3);
    }

    public IShopV3MainStoreView? TryGetMainShop() => shopV3MainStoreView;

    public void TryUpdateHudItemTotals() => shopV3MainStoreView?.UpdateHudItemTotals();

    /// <summary>
    /// Without a view this is the text of the empty Guid, not null.
    /// </summary>
    public string GetShopCurrentGuid() => shopV3MainStoreView?.GetShopCurrentGuid() ?? Guid.Empty.ToString();

    public string GetShopOpenSource() => shopV3MainStoreView?.GetShopOpenSource() ?? "";

    public void EnableMainShopNavigation() => shopV3MainStoreView?.EnableNavigation();

    public void DisableMainShopNavigation() => shopV3MainStoreView?.DisableNavigation();

    public void HideMainShop() => shopV3MainStoreView?.Hide();

    /// <summary>
    /// Replaces the previous view; null takes it away, after which the calls above fall back to
    /// doing nothing.
    /// </summary>
    public void RegisterMainStoreView(IShopV3MainStoreView? view) => shopV3MainStoreView = view;

    public void RegisterViewSpawner(IShopV3ViewSpawner? spawner) => shopV3ViewSpawner = spawner;
}
