/*
 * Builds the shelves of a store and their tabs, and finds the shelf to open with.
 * InitializeStoreSections adds the player's offers and the gift, then the store's sections,
 * reports the opening and scrolls. Each shelf gets the next number from 1 on; a section's tab has
 * the number of its shelf, while the offers and the gift share tab 1. ShopV3Scroller uses the same
 * numbers and updates lastClickedTabIdx. ShopV3SectionController gives the others access to this
 * view for as long as it exists.
 */
using System.Collections;

/// <summary>Puts the shelves of a store side by side, first what is meant for this player, and a tab above each.</summary>
public class ShopV3SectionView : Component
{
    private const string FromHud = "ShopV3Hud";
    private const string FromOffers = "SpecialOffersHud";

    public GameObject? dividerPrefab;
    public GameObject? sectionPrefab;
    public GameObject? twoPackPrefab;
    public GameObject? bundlePrefab;
    public Transform? tabBarParent;
    public GameObject? tabPrefab;
    public GameObject? just4YouTabPrefab;
    public GameObject? freeOfferPrefab;
    public GameObject? offerPrefab;

    /// <summary>
    /// Keyed by shelf number and kept in the order of building, so a search by category finds the
    /// leftmost match.
    /// </summary>
    public readonly OrderedDictionary<int, ShopV3SectionInstance> itemIdToSectionInstanceMap = [];

    /// <summary>
    /// Holds the number of the shelf, not that of the tab: on the third offer it is 3 although tab
    /// 1 is lit.
    /// </summary>
    [NotStored]
    public int lastClickedTabIdx = 1;

    /// <summary>
    /// Has gaps where offers share a tab. After three of them the keys are 1, 4, 5 and so on, so
    /// look up through ToggleTabHighlightForId or with TryGetValue.
    /// </summary>
    private readonly SortedDictionary<int, ShopV3TabInstance> tabIdToTabInstanceMap = [];
    /// <summary>
    /// The number given out last; 0 while there is no shelf.
    /// </summary>
    private int shopItemCount;
    private int numberOfDIPSOffers;
    private IShopMainStore? currStore;
    private bool viewShowDone;
    private ShopV3TabInstance? just4YouTabInstance;
    private ShopV3SectionController? controller;

    /// <summary>Up to this one the shelves share the first tab.</summary>
    public int lastJust4YouItemId { get; private set; }

    private static IShopV3FreeOfferService FreeOffer => Services.Of<IShopV3FreeOfferService>();

    private static IShopV3Manager Shop => Services.Of<IShopV3Manager>();

    /// <summary>
    /// The gift shows when it can be collected, or when it has been collected and another is
    /// available for tomorrow. Store and feature must both allow it.
    /// </summary>
    private bool ShouldShowFreeOffer => currStore is { ShouldShowFreeOffer: true } && FreeOffer.IsFreeOfferFeatureEnabled()
        && (FreeOffer.CurrentState() == ShopV3FreeOfferStates.ReadyToCollect
            || FreeOffer.CurrentState() == ShopV3FreeOfferStates.Collected && FreeOffer.OfferAvailableForTomorrow());

    /// <summary>
    /// Meant to run once on a fresh view, since it adds shelves and never removes any;
    /// ShopV3MainStoreView checks the map for that. The list of sections must not be empty, because
    /// OpenSection reads its first entry.
    /// </summary>
    public void InitializeStoreSections(Transform scrollContentParent, string startSectionCategory, IShopMainStore store, List<ShopSection> sections,
        string source)
    {
        // Must be set first: both the offers and the gift are chosen by the current store.
        currStore = store;
        var hasJust4You = AddJust4You(scrollContentParent);
        // May replace startSectionCategory, so it has to run before the highlight and the
        // scrolling are decided.
        var openSection = OpenSection(store, sections, source, hasJust4You, ref startSectionCategory);
        foreach (var section in sections)
            AddSection(scrollContentParent, section);
        // Without a named category the first tab is lit at once. Otherwise the choice is left to
        // ScrollTo below.
        if (startSectionCategory.Length == 0)
            ToggleTabHighlightForId(1, true);
        AddDivider(scrollContentParent, isVisible: false);
        // The gift alone doesn't hold the eye: the shop opens a shelf further on.
        if (startSectionCategory.Length == 0 && hasJust4You && numberOfDIPSOffers == 0 && sections.Count > 1)
            startSectionCategory = sections[1].section_category;
        // openSection was fixed above, so the event doesn't reflect the shelf chosen just before
        // for a lone gift.
        ShopV3Analytics.SendShopOpenedEvent(Shop.GetShopOpenSource(), Shop.GetShopCurrentGuid(), openSection, FreeOffer.CurrentStateForAnalytics(),
            FreeOffer.OfferAvailableToCollect() ? FreeOffer.CurrentRewardIdForAnalytics() : "");
        ScrollTo(startSectionCategory);
    }

    /// <summary>Fills the shelves anew: a sale changes what one gets there.</summary>
    public void Restock()
    {
        // Shelves are matched by section id. A section that had no shelf at the opening is passed
        // over, and numbers and tabs stay as they are.
        foreach (var section in currStore!.GetSections())
            if (itemIdToSectionInstanceMap.Values.FirstOrDefault(block => block.sectionId == section.section_id) is { } block)
                Stock(block, section, section.GetShopItems());
    }

    /// <summary>To the first shelf of its kind, if one is named.</summary>
    public void ScrollTo(string category)
    {
        // An empty category starts nothing, so the shop stays where it is.
        if (category.Length > 0)
            UpdateMgr.Inst.StartSequence(GameObject, DoCheckDipsCTAAndScrollToTab(category));
    }

    /// <summary>
    /// Takes lastClickedTabIdx as the shelf being left, so call it before that field changes.
    /// </summary>
    public void FireShopNavigationAnalytic(int targetTabId) => ShopV3Analytics.SendShopSectionChangeEvent(Shop.GetShopCurrentGuid(),
        controller?.GetSectionIdForTab(lastClickedTabIdx) ?? "", controller?.GetSectionIdForTab(targetTabId) ?? "");

    public void DisableAllTabHighlights()
    {
        foreach (var tab in tabIdToTabInstanceMap.Values)
            tab.ToggleTabHighlight(false);
    }

    public void ToggleTabHighlightForId(int itemId, bool on)
    {
        // Shelves up to lastJust4YouItemId light tab 1, later ones their own. If it is 3, shelf 2
        // lights tab 1 and shelf 4 lights tab 4.
        if (tabIdToTabInstanceMap.TryGetValue(itemId > lastJust4YouItemId ? itemId : 1, out var tab))
            tab.ToggleTabHighlight(on);
        // The behavior controller hears of the shelf itself, not of the tab, and does so whether
        // the highlight goes on or off.
        if (itemIdToSectionInstanceMap.TryGetValue(itemId, out var section))
            Services.Of<IShopBehaviorController>().OnScrolledToSection(section.sectionId);
    }

    public void CheckAndPlayStrikeOutAnimsOnPackagesForCurrentSection(int itemId)
    {
        if (itemIdToSectionInstanceMap.TryGetValue(itemId, out var section))
            section.CheckAndPlayStrikeOutAnimsForPackages();
    }

    public void EnableNavigation()
    {
        foreach (var tab in tabIdToTabInstanceMap.Values)
            tab.EnableNavigation();
    }

    public void DisableNavigation()
    {
        foreach (var tab in tabIdToTabInstanceMap.Values)
            tab.DisableNavigation();
    }

    protected override void OnCreated()
    {
        // Registered on creation, because the store controller and the scroller find the shelves
        // only through this controller.
        controller = Locator.Inst.GetRequiredService<ShopV3SectionController>();
        controller.RegisterView(this);
    }

    protected override void OnFirstStep() => Shop.RegisterForMainShopViewShowFinished(() => viewShowDone = true);

    protected override void OnDestroyed()
    {
        // The service isn't owned by this view, so a handler left behind would keep a destroyed
        // view reachable and go on calling it. Removing one that was never added does nothing.
        FreeOffer.StateChanged -= UpdateFreeOfferBadge;
        controller?.UnRegisterView(this);
    }

    /// <summary>As analytics call it. From the coins a sale leads to what it is about.</summary>
    private static string OpenSection(IShopMainStore store, List<ShopSection> sections, string source, bool hasJust4You, ref string startSectionCategory)
    {
        // Only an opening from the HUD during a normal store's sale overrides the start category
        // that was asked for.
        if (source == FromHud && ShopV3ConfigDB.Inst.IsShopSaleActive(ShopMainStore.EStoreType.NORMAL))
        {
            var sale = store.GetSaleType;
            // The first section with an item on show for the sale becomes the target. If there is
            // none, the category is empty and nothing scrolls.
            if (sale == ShopMainStore.ShopSaleType.none)
            {
                // Bundles have no type of their own.
                startSectionCategory = sections.Find(static section => section.GetShopItems().Exists(static item => item.showSaleVisuals))?.section_category ?? "";
                return sections[0].section_id;
            }
            // Only coins differ in spelling: the section category is "coin", while analytics get
            // "coins". Other sale types use their own name for both.
            startSectionCategory = sale == ShopMainStore.ShopSaleType.coins ? "coin" : sale.ToString();
            return sale.ToString();
        }
        // Without offers or a gift the first section counts as opened. With them it is "dips",
        // unless the player came from the offers button and that names a type.
        return !hasJust4You ? sections[0].section_id
            : (source == FromOffers ? ThreeOffersPopupButtonController.Inst.OrNull()?.GetSpecialOfferTypeForAnalytics() : null) ?? "dips";
    }

    private bool AddJust4You(Transform parent)
    {
        var offers = GetOffersToShow();
        var hasGift = ShouldShowFreeOffer;
        // Nothing is added in this case, so lastJust4YouItemId stays 0 and the first section gets
        // number 1.
        if (offers.Count == 0 && !hasGift)
            return false;
        AddDivider(parent, isVisible: false);
        // The shared tab can take number 1 before any shelf exists, because the next block is
        // certain to be the first.
        AddTab(1, null);
        foreach (var offer in offers)
            if (AddBlock(parent) is { } block)
            {
                var isSingle = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(offer.GetCampaignData()?.popupId)?.IsSingleButtonOffer() == true;
                block.InitializeAnnouncementOffer(offer, offerPrefab!, block.Transform, isSingle);
                numberOfDIPSOffers++;
            }
        // AddBlock raises shopItemCount before the argument is evaluated, so the index means the
        // new shelf: after two offers it is 3.
        if (hasGift)
            AddBlock(parent)?.InitializeFreeOffer(itemIdToSectionInstanceMap[shopItemCount].Transform, freeOfferPrefab!, FreeOffer);
        // Read only after offers and gift are placed, so that it marks the last shelf under the
        // shared tab.
        lastJust4YouItemId = shopItemCount;
        return true;
    }

    private List<DIPSCampaignInstanceData> GetOffersToShow()
    {
        // An error while gathering offers must not keep the store from opening, so it is logged
        // and treated as no offers.
        try
        {
            return MultipleOffers_MainController.Inst.OrNull()?.GetMultipleOffersBucket_StillEligible_ForShop(currStore!.StoreType, false) ?? [];
        }
        catch (Exception exception)
        {
            HOKU.Error("GetOffersToShow cannot show ANY offers", HOKU.Topic.SHOP_V3, exception);
            return [];
        }
    }

    private void AddSection(Transform parent, ShopSection section)
    {
        var items = section.GetShopItems();
        // An empty section is left out before it takes a number, so the following ones close up
        // without a gap.
        if (items.Count == 0)
        {
            HOKU.Error(" ShopV3SectionInstance => InitializeShopProductAsPackageOrBundle => NO SHOP ITEMS FOR SECTION ", HOKU.Topic.SHOP_V3, section.section_id);
            return;
        }
        // The line shows only between shelves. Before the very first one it is invisible but still
        // takes up space.
        AddDivider(parent, isVisible: shopItemCount > 0);
        if (AddBlock(parent) is not { } block || !twoPackPrefab.Exists() || !bundlePrefab.Exists())
            return;
        Stock(block, section, items);
        // AddBlock has just set shopItemCount to the number of this shelf, and the tab must carry
        // the same one to lead there.
        AddTab(shopItemCount, section);
    }

    private void Stock(ShopV3SectionInstance block, ShopSection section, List<ShopItem> items) =>
        block.InitalizeShopPacksOrBundles(section, items, block.Transform, twoPackPrefab!, bundlePrefab!);

    private ShopV3SectionInstance? AddBlock(Transform parent)
    {
        if (!sectionPrefab.Exists() || Instantiate(sectionPrefab, parent).GetComponent<ShopV3SectionInstance>() is not { } block)
            return null;
        // The number rises only once the component is found, so a failed block leaves no hole in
        // the numbering.
        itemIdToSectionInstanceMap[++shopItemCount] = block;
        return block;
    }

    /// <summary>One that can't be seen still keeps its place.</summary>
    private void AddDivider(Transform parent, bool isVisible)
    {
        if (dividerPrefab.Exists())
            Instantiate(dividerPrefab, parent).GetComponentInChildren<Graphic>(true)?.Enabled = isVisible;
    }

    /// <summary>
    /// No section means the shared tab for offers and gift; it has its own prefab and carries the
    /// badge.
    /// </summary>
    private void AddTab(int tabId, ShopSection? section)
    {
        var prefab = section == null ? just4YouTabPrefab : tabPrefab;
        if (!prefab.Exists() || !tabBarParent.Exists() || Instantiate(prefab, tabBarParent).GetComponent<ShopV3TabInstance>() is not { } tab)
            return;
        tabIdToTabInstanceMap.TryAdd(tabId, tab);
        if (section != null)
        {
            tab.InitializeTab(section.section_label_text_key, section.section_tab_icon_id, section.section_tab_badge_id, section.section_tab_badge_text_key, tabId);
            return;
        }
        tab.InitializeJust4YouOfferTab(tabId);
        just4YouTabInstance = tab;
        // The event reports only later changes, so the present state is shown once by hand.
        UpdateFreeOfferBadge();
        FreeOffer.StateChanged += UpdateFreeOfferBadge;
    }

    private void UpdateFreeOfferBadge()
    {
        if (FreeOffer.OfferAvailableToCollect())
            just4YouTabInstance.OrNull()?.SetBadge("red", "!");
        else
            just4YouTabInstance.OrNull()?.HideBadge();
    }

    private IEnumerator DoCheckDipsCTAAndScrollToTab(string category)
    {
        // ShopV3MainStoreView moves the content back to the left edge when its show has finished.
        // A glide begun earlier would be disturbed by that, so this waits for the signal.
        while (!viewShowDone)
            yield return 0.1f;
        // Takes the first shelf of the category that also has a tab. If none fits, the error is
        // logged and the position stays.
        foreach (var (id, section) in itemIdToSectionInstanceMap)
            if (section.sectionCategory == category && tabIdToTabInstanceMap.TryGetValue(id, out var tab))
            {
                tab.OnClick(isDipsCta: true);
                yield break;
            }
        HOKU.Error(" ShopV3SectionView => CheckDipsCTAAndScrollToTab => Cannot find section category for shop  && category ", HOKU.Topic.SHOP_V3,
            currStore?.Id, category);
    }
}

/// <summary>Leads to the shelves of the store that is open.</summary>
public class ShopV3SectionController
{
    public ShopV3SectionView? view { get; private set; }

    public void RegisterView(ShopV3SectionView view) => this.view = view;

    /// <summary>
    /// Clears only its own entry. If a newer view has registered before the old one is destroyed,
    /// the newer one stays.
    /// </summary>
    public void UnRegisterView(ShopV3SectionView view)
    {
        if (this.view == view)
            this.view = null;
    }

    /// <summary>
    /// Gives an empty string when no view is open or the number is unknown, so analytics can call
    /// it at any time.
    /// </summary>
    public string GetSectionIdForTab(int tabId) =>
        view.Exists() && view.itemIdToSectionInstanceMap.TryGetValue(tabId, out var section) ? section.sectionId : "";
}
