/*
 * Shows the shop screen and picks the prefab for each kind of store. ShopV3ViewSpawner finds the
 * variant for a store type, has it instantiated and calls ShowMainShop on the view. The view then
 * creates a controller for the type, which calls back to fill title, sale timer and counters and
 * to show the screen. Sole keeps one view as the current one, and only that one is registered with
 * the shop manager. Navigation works once the show has finished, and hiding the screen sends the
 * closing events.
 */
using System.Collections;

/// <summary>The shop. Each visit gets a screen of its own.</summary>
[CanUnloadPrefabInstance]
public class ShopV3MainStoreView : UIBaseController, IShopV3MainStoreView, IShopV3MainStoreView_ForController
{
    public Transform? scrollContentParent;
    public ScrollView? scrollRect;
    public BetterButton? ExitButton;
    public GameObject? regularTitleObj;
    public Label? titleText;
    public GameObject? saleTitleObj;
    public GameObject? saleTimerObj;
    public Label? saleTimerText;

    [OptionalReference]
    public Animator? titleAnimForActiveSale;

    [OptionalReference]
    public Image? saleImage;
    public Sprite[] saleSprites = [];
    public ShopV3SectionView? SectionView;
    public ShopV3HudItemView? hudCoins;
    public ShopV3HudItemView? hudItem_1;
    public ShopV3HudItemView? hudItem_2;

    private IShopV3MainController? controller;

    /// <summary>In the order of the pictures.</summary>
    public enum SaleTitleIcon
    {
        /// <summary>
        /// The number of each name is its index in saleSprites: flash is 0, summer is 4. Whoever
        /// inserts or moves a name must do the same with the sprites.
        /// </summary>
        flash,
        labor_day,
        limited,
        special,
        summer,
        coin_sale_today,
        new_years,
        seasonal_savings,
        volcano_sale,
        wild_for_love,
        wild_sale_today,
    }

    public static ShopV3MainStoreView? Inst => Sole<ShopV3MainStoreView>.Inst;

    public Transform? ScrollContentParent => scrollContentParent;

    protected override string BackButtonContext => "shopV3MainStore";

    private static IShopV3Manager Shop => Services.Of<IShopV3Manager>();

    public static void LoadAndCall(PrefabInstance prefabInstance, Action<ShopV3MainStoreView?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(prefabInstance, typeof(ShopV3MainStoreView), static () => Inst.Exists(), () => action(Inst.OrNull()), callOnFailure, activityIndicator);

    /// <summary>
    /// Being loaded isn't enough: the feature must be on and the panel of the screen active.
    /// </summary>
    public static bool IsShopV3ActiveAndOpen() => ShopV3ConfigDB.Inst.isFeatureActive && Inst.OrNull()?.panel is { ActiveSelf: true };

    /// <summary>Whoever asks for the shop while it is open is led to the shelf that he means.</summary>
    public void ShowMainShop(IShopMainStore shopMainStore, string source, string startSectionId)
    {
        // Shelves in the map mean that this screen is already filled. Store and source of the new
        // call are then ignored, so the running session keeps its id and source, and only the
        // scroll position changes.
        if (SectionView is { itemIdToSectionInstanceMap.Count: > 0 })
        {
            SectionView.ScrollTo(startSectionId);
            Show();
            return;
        }
        // The field is set before ShowMainShop runs, so that GetShopCurrentGuid and
        // GetShopOpenSource answer for the new visit while the shelves are being built.
        controller = CreateController(shopMainStore.StoreType);
        controller.ShowMainShop(shopMainStore, source, startSectionId);
        // A new end date means that a sale has changed while the screen is open, so title and
        // goods are renewed.
        this.Follow(() => shopMainStore.SaleEndDate, () => controller.OnSaleChanged(shopMainStore));
    }

    public void UpdateHudItemTotals() => controller?.UpdateHudItemTotals();

    /// <summary>
    /// Before a controller exists this gives the text of the empty Guid, so callers get a
    /// well-formed id in either case.
    /// </summary>
    public string GetShopCurrentGuid() => controller?.CurrentSessionGUID ?? Guid.Empty.ToString();

    public string GetShopOpenSource() => controller?.ShopOpenSource ?? "";

    public void EnableNavigation() => SetNavigation(true);

    public void DisableNavigation() => SetNavigation(false);

    void IShopV3MainStoreView.Hide() => Hide();

    void IShopV3MainStoreView_ForController.Show() => Show();

    public void UpdateHudCoins(bool isVisible, string totalText) => hudCoins?.UpdateItemCount(isVisible, totalText);

    public void UpdateHudItem1(bool isVisible, string totalText) => hudItem_1?.UpdateItemCount(isVisible, totalText);

    public void UpdateHudItem2(bool isVisible, string totalText) => hudItem_2?.UpdateItemCount(isVisible, totalText);

    public void SetNoSaleActive(string title)
    {
        regularTitleObj?.SetActive(true);
        saleTitleObj?.SetActive(false);
        titleText?.Text = title;
    }

    /// <summary>
    /// Also called when a sale changes during the visit, so it sets each title object explicitly
    /// instead of relying on the state of the prefab.
    /// </summary>
    public void SetSaleActive(IShopMainStore currentMainStore)
    {
        regularTitleObj?.SetActive(false);
        saleTitleObj?.SetActive(true);
        saleTimerObj?.SetActive(true);
        // The name is checked first because Enum.Parse throws on an unknown one. "limited" parses
        // to 2 and takes saleSprites[2]; an unknown name or a missing sprite leaves the picture
        // alone.
        if (Enum.GetNames<SaleTitleIcon>().Contains(currentMainStore.SaleIcon)
            && saleSprites.ElementAtOrDefault((int)Enum.Parse<SaleTitleIcon>(currentMainStore.SaleIcon)) is { } sprite)
            saleImage?.Sprite = sprite;
        titleAnimForActiveSale.OrNull()?.Play("shop_v3_sale_show");
        UpdateMgr.Inst.StartSequence(GameObject, DoUpdateSaleTimer(currentMainStore));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // If another screen holds the place, this one stops here and doesn't register, so the
        // manager keeps the view it has.
        if (!Sole<ShopV3MainStoreView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        Shop.RegisterMainStoreView(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Only the screen that held the place clears the registration. Otherwise the end of a
        // surplus one would cut the manager off from the screen in use.
        if (!Sole<ShopV3MainStoreView>.Leave(this))
            return;
        Shop.RegisterMainStoreView(null);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        // The scroller ignores drags until this call, as its permission starts out false. The
        // content then goes back to the left edge.
        EnableNavigation();
        (scrollContentParent as RectTransform)?.AnchoredPosition = Vector2.zero;
    }

    protected override void OnDidFinishHide()
    {
        if (LorvanePreGame.Inst.OrNull() is { } preGame && preGame.IsShowing())
            preGame.UpdatePreGameScreen();
        // Both calls do nothing if ShowMainShop never created a controller. The closing event
        // comes first, and then the behavior controller and the campaigns learn of the exit.
        controller?.FireShopCloseAnalytic();
        controller?.OnExitedShop();
        base.OnDidFinishHide();
    }

    /// <summary>
    /// Exit button, scroll view, scroller and tabs are switched together. A new control that moves
    /// the shop belongs here too, or it would stay usable while navigation is off.
    /// </summary>
    private void SetNavigation(bool isOn)
    {
        ExitButton?.Interactable = isOn;
        scrollRect?.Enabled = isOn;
        if (isOn)
        {
            ShopV3Scroller.Inst.OrNull()?.EnableNavigation();
            SectionView?.EnableNavigation();
            return;
        }
        ShopV3Scroller.Inst.OrNull()?.DisableNavigation();
        SectionView?.DisableNavigation();
    }

    private IShopV3MainController CreateController(ShopMainStore.EStoreType type)
    {
        var (sections, behavior) = (Locator.Inst.GetRequiredService<ShopV3SectionController>(), Services.Of<IShopBehaviorController>());
        if (type == ShopMainStore.EStoreType.CLUB_SEASONAL_EVENT)
            return new ShopV3MainStoreController_ClubSeasonalEvent(this, Services.Of<IStoreInventory>(), Shop, sections, behavior);
        // An unsupported type is logged but still gets the normal controller, so the shop opens
        // with both special counters hidden.
        if (type != ShopMainStore.EStoreType.NORMAL)
            HOKU.Error("ShopV3MainStoreView => Create unsupported controller for StoreType = {info1}", HOKU.Topic.SHOP_V3, type.ToString());
        return new ShopV3MainStoreController_Normal(this, Shop, sections, behavior);
    }

    /// <summary>
    /// Rewrites the remaining time at short intervals until the config returns null for it. Then
    /// only the timer disappears; the sale title stays until SetNoSaleActive is called.
    /// </summary>
    private IEnumerator DoUpdateSaleTimer(IShopMainStore store)
    {
        while (ShopV3ConfigDB.Inst.GetSaleEndTimeRemaining(store) is { } left)
        {
            saleTimerText?.Text = left;
            yield return 0.1f;
        }
        saleTimerObj?.SetActive(false);
    }
}

/// <summary>Knows the screen of each kind of store.</summary>
public class ShopV3ViewSpawner : Component, IShopV3ViewSpawner
{
    public PrefabInstanceShopTypeEntry[] shopMainStoreVariants = [];

    private static IShopV3Manager Shop => Services.Of<IShopV3Manager>();

    public void ShowMainShop(IShopMainStore shopMainStore, string source, string startSectionId)
    {
        // The first entry of the matching type wins. An entry without a prefab counts as no match
        // and leads to the error dialog.
        if (Array.Find(shopMainStoreVariants, one => one.storeType == shopMainStore.StoreType)?.prefabInstance is { } prefabInstance)
        {
            ShopV3MainStoreView.LoadAndCall(prefabInstance, view => view?.ShowMainShop(shopMainStore, source, startSectionId), false, true);
            return;
        }
        // An empty list logs this error and the next one too, which tells a spawner that was never
        // set up from one that lacks a single type.
        if (shopMainStoreVariants.Length == 0)
            HOKU.Error("ShopV3MainStore => ShopV3ViewSpawner's shopMainStoreVariants.Length == 0", HOKU.Topic.SHOP_V3);
        HOKU.Error("ShopV3MainStore => No PrefabInstance in ShopV3ViewSpawner's shopMainStoreVariants for StoreType = {info1}", HOKU.Topic.SHOP_V3,
            shopMainStore.StoreType.ToString());
        Shop.ShowNoShopErrorDialog();
    }

    /// <summary>
    /// The manager can reach this spawner from its first step until it is destroyed.
    /// </summary>
    protected override void OnFirstStep() => Shop.RegisterViewSpawner(this);

    protected override void OnDestroyed() => Shop.RegisterViewSpawner(null);
}

[Serializable]
public class PrefabInstanceShopTypeEntry
{
    public ShopMainStore.EStoreType storeType;
    public PrefabInstance? prefabInstance;
}
