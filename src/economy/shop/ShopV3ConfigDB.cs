/// <summary>
/// Holds what the shop sells and picks what a player gets to see. TryGetCurrentStoreForUser sorts
/// the stores, keeps those of the wanted type and takes the first whose segment passes IsFor, which
/// asks UserSegmentService. The chosen store then resolves its sections and items by id through
/// Inst. In-game shops are chosen in a similar way from ingame_store, while ShouldShowUpsellShop
/// weighs the player's clicks against the configured thresholds. ShopV3ConfigDbWrapper puts a check
/// that the config is loaded in front of three of these queries.
/// </summary>
public interface IShopV3ConfigDB
{
    IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType eStoreType);

    bool IsFirstTimePurchaseBonusEnabled();

    ShopItem? GetShopProductForId(string? shopItemId, string? backupProductId);
}

/// <summary>All that is sold, and to whom.</summary>
public partial class ShopV3ConfigDB : DataAsset, IShopV3ConfigDB
{
    public const string DEFAULT_SHOP_TITLE = "Lorvane Shop!";
    public const string IN_GAME_SHOP_KEY = "InGameShop";

    public bool isFeatureActive = true;

    /// <summary>So often a button is pressed in vain before it opens a shop of its own.</summary>
    public int wildClicksBeforeWildShop;
    public int volcanoClicksBeforeVolcanoShop;
    public ShopMainStore[] main_store = [];
    public ShopSection[] sections = [];
    public ShopItem[] packages = [];
    public ShopItem[] bundles = [];
    public InGameShopConfig[] ingame_store = [];
    /// <summary>
    /// Stores and in-game shops refer to these by id; null counts as empty.
    /// </summary>
    public UserSegmentFilterData[]? segments = [];
    public bool freeOfferFeatureOn;
    /// <summary>
    /// The position in this array decides on which day an offer comes up, so reordering it changes
    /// today's gift.
    /// </summary>
    public FreeOffer[]? freeOffers;
    public string freeOfferRotationStartDate = "";
    public bool abandonedShopFeatureEnabled;
    public bool useNewShopHud;
    public bool useNewOffersHud;
    public bool isFirstTimePurchaseBonusEnabled;
    /// <summary>
    /// ClicksOn compares shop types with this id and the next to choose the counter and threshold.
    /// </summary>
    public string IN_GAME_WILD_STORE_ID = "wild";
    public string IN_GAME_VOLC_STORE_ID = "volcano";

    /// <summary>
    /// Without a configured asset each access creates a new, empty config, so callers needn't test
    /// for null, but whatever they set on it is lost.
    /// </summary>
    public static ShopV3ConfigDB Inst => LorvaneGlobals.Inst?.shopV3ConfigDB ?? new();

    /// <summary>Somebody whom no segment wants still sees a normal store.</summary>
    public IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType storeType)
    {
        if (main_store.Length == 0)
        {
            HOKU.Error("ShopV3ConfigDB =>  GetCurrentStoreForUser() => No store config found", HOKU.Topic.SHOP_V3);
            return null;
        }
        // The sorted array replaces the field, so the fallback below also finds the lowest
        // priority first. The sort is stable: stores of equal priority keep their configured
        // order.
        main_store = [.. main_store.Order()];
        var stores = Array.FindAll(main_store, store => store.IsStoreType(storeType));
        if (Array.Find(stores, store => IsFor(store.user_segment)) is { } wanted)
            return wanted;
        // Special stores are for their segments alone; if none fits, the caller gets null and no
        // error is logged.
        if (storeType != ShopMainStore.EStoreType.NORMAL)
            return null;
        // With a single store configured, the segments are bypassed without a report.
        if (main_store.Length > 1)
            HOKU.Error("ShopV3ConfigDB =>  GetCurrentStoreForUser() => ALL STORES FAILED USER SEGMENTS! BYPASSING USER SEGMENTS CHECK TO HIGHEST PRIORITY STORE",
                HOKU.Topic.SHOP_V3);
        // Null if stores exist but none is a normal one.
        return stores.FirstOrDefault();
    }

    public InGameShopConfig? GetCurrentInGameStoreForType(string? shopType)
    {
        if (string.IsNullOrEmpty(shopType) || ingame_store.Length == 0)
        {
            HOKU.Error(string.IsNullOrEmpty(shopType)
                ? "ShopV3ConfigDB =>  GetAllInGameStoreItemsForType() => no shop type found"
                : "ShopV3ConfigDB =>  GetCurrentInGameStoreForType() => No store config found", HOKU.Topic.SHOP_V3);
            return null;
        }
        // The only config of its type is used without a look at its segment.
        if (Array.FindAll(ingame_store, shop => shop.shopType == shopType) is [var only])
            return only;
        // Array.Find takes the first match, so the array must be in order of priority before the
        // segments are tested.
        ingame_store = [.. ingame_store.OrderBy(static shop => shop.priority)];
        if (Array.Find(ingame_store, shop => shop.shopType == shopType && IsFor(shop.userSegment)) is { } wanted)
            return wanted;
        HOKU.Error("ShopV3ConfigDB =>  GetCurrentStoreForUser() => ALL IN-GAME STORE CONFIGS FAILED USER SEGMENTS! BYPASSING USER SEGMENT TO SHOW FIRST STORE",
            HOKU.Topic.SHOP_V3);
        return ingame_store[0];
    }

    /// <summary>
    /// Null means that the config was refused, as opposed to a shop with an empty list of packs.
    /// </summary>
    public List<InGameShopPacks>? GetAllPacksForCurrentInGameStore(InGameShopConfig cfg) => CanSell(cfg) ? cfg.GetAllPacks() : null;

    public ShopItem? GetBundleForCurrentInGameStore(InGameShopConfig cfg) => CanSell(cfg) ? cfg.GetBundle() : null;

    /// <summary>
    /// Looks by shop item id first and by the backup's product id second. A miss on the first is
    /// logged even if the backup then succeeds. Null comes back when there is no backup or it isn't
    /// found either.
    /// </summary>
    public ShopItem? GetShopProductForId(string? id, string? backupProductId)
    {
        if (Find(item => item.shop_item_id == id) is { } found)
            return found;
        HOKU.Error("ShopV3ConfigDB => GetShopProductForId => no product found for shop id {info1}; using backup product id: {info2}", HOKU.Topic.SHOP_V3,
            id, backupProductId);
        return string.IsNullOrEmpty(backupProductId) ? null : GetShopItemForProduct(backupProductId);
    }

    public ShopItem? GetShopItemForProduct(string product_id)
    {
        if (Find(item => item.product_id == product_id) is { } found)
            return found;
        HOKU.Error("ShopV3ConfigDB => GetShopItemForProduct => no product found for product_id {info1}; no more backups!", HOKU.Topic.SHOP_V3, product_id);
        return null;
    }

    /// <summary>
    /// Asks Find directly, since GetShopItemForProduct would log an error for a product that isn't
    /// sold.
    /// </summary>
    public bool DoesShopContainProductId(string id) => Find(item => item.product_id == id) != null;

    public ShopMainStore? GetMainStoreForId(string id) => Array.Find(main_store, store => store.id == id);

    public ShopSection? GetShopSectionForId(string section_id) => Array.Find(sections, section => section.section_id == section_id);

    public UserSegmentFilterData? GetUserSegmentFilterDataForId(string segment_id) => Array.Find(segments ?? [], segment => segment.id == segment_id);

    public bool IsFeatureEnabled() => isFeatureActive;

    public int GetNumWildClicksForInGameShop() => wildClicksBeforeWildShop;

    public int GetNumVolcanoClicksForInGameShop() => volcanoClicksBeforeVolcanoShop;

    public bool IsFreeOfferFeatureEnabled() => freeOfferFeatureOn;

    public bool IsAbandonedShopFeatureEnabled() => abandonedShopFeatureEnabled;

    public bool CanUseNewShopHud() => useNewShopHud;

    public bool CanUseNewOffersHud() => useNewOffersHud;

    public bool IsFirstTimePurchaseBonusEnabled()
    {
        HOKU.Warn("WIP, IsFirstTimePurchaseBonusEnabled is still in the development process.");
        return isFirstTimePurchaseBonusEnabled;
    }

    /// <summary>A card's own shop waits until the player has pressed its button for a while. Asked when he presses it, for a refusal is reported.</summary>
    public bool ShouldShowUpsellShop(string shopType)
    {
        // Counts the presses already recorded, with none added.
        if (IsUpsellShopDue(shopType, 0))
            return true;
        // With the feature switched off the refusal isn't sent, for then the clicks had no part in
        // it.
        if (isFeatureActive)
            ShopV3Analytics.SendNotElligibleForInGameShopEvent(shopType, ClicksOn(shopType).Count);
        return false;
    }

    /// <summary>Whether the next press of its button leads to the shop, for what the button says until then.</summary>
    public bool IsUpsellShopNext(string shopType) => IsUpsellShopDue(shopType, 1);

    /// <summary>
    /// The tuple pattern only names the two numbers and always matches. With 2 clicks and 3 wanted,
    /// more = 0 gives false and more = 1 gives true, which is how the press after this one is
    /// foretold.
    /// </summary>
    private bool IsUpsellShopDue(string shopType, int more) => isFeatureActive && ClicksOn(shopType) is var (count, wanted) && count + more >= wanted;

    /// <summary>
    /// A shop type with no counter gets 0 of 0, so it is due at once while the feature is active.
    /// </summary>
    private (int Count, int Wanted) ClicksOn(string shopType)
    {
        // A player without shop data is judged by a new ShopPlayerData, which isn't stored here.
        var clicks = PlayerData.GetPlayerData().shopPlayerData ?? new ShopPlayerData();
        return shopType == IN_GAME_WILD_STORE_ID ? (clicks.GetNumWildClicks(), wildClicksBeforeWildShop)
            : shopType == IN_GAME_VOLC_STORE_ID ? (clicks.GetNumVolcanoClicks(), volcanoClicksBeforeVolcanoShop)
            : (0, 0);
    }

    private static bool PassesSegment(UserSegmentFilterData segment) =>
        Locator.Inst.GetRequiredService<UserSegmentService>().DoesPassAllCriteria(segment);

    /// <summary>
    /// Tests that the config has an id and that in-game shops exist at all, not that this config is
    /// one of them.
    /// </summary>
    private bool CanSell(InGameShopConfig cfg)
    {
        if (!string.IsNullOrEmpty(cfg.id) && ingame_store.Length > 0)
            return true;
        HOKU.Error(string.IsNullOrEmpty(cfg.id)
            ? "ShopV3ConfigDB =>  GetAllPacksForCurrentInGameStore() => no shop type found"
            : "ShopV3ConfigDB =>  GetAllPacksForCurrentInGameStore() => No store config found", HOKU.Topic.SHOP_V3);
        return false;
    }

    /// <summary>
    /// No segment means everybody, while an id that isn't among the segments means nobody.
    /// </summary>
    private bool IsFor(string? segment) =>
        string.IsNullOrEmpty(segment) || GetUserSegmentFilterDataForId(segment) is { } filter && PassesSegment(filter);

    /// <summary>
    /// Packages go before bundles, so an id used in both yields the package.
    /// </summary>
    private ShopItem? Find(Predicate<ShopItem> isWanted) => Array.Find(packages, isWanted) ?? Array.Find(bundles, isWanted);
}

/// <summary>
/// Guards the global config: while it isn't loaded, the queries answer null or false instead of
/// reaching into it. The null-forgiving operators rely on IsLoaded(true) being asked first.
/// </summary>
public sealed class ShopV3ConfigDbWrapper : LiveOpsScriptableObjectConfigWrapper<ShopV3ConfigDB>, IShopV3ConfigDB
{
    protected override ShopV3ConfigDB? GlobalConfigObject => LorvaneGlobals.Inst?.shopV3ConfigDB;

    public IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType eStoreType) =>
        IsLoaded(true) ? GlobalConfigObject!.TryGetCurrentStoreForUser(eStoreType) : null;

    public bool IsFirstTimePurchaseBonusEnabled() => IsLoaded(true) && GlobalConfigObject!.IsFirstTimePurchaseBonusEnabled();

    /// <summary>
    /// Unlike the other two queries, this one logs an error when the config isn't loaded.
    /// </summary>
    public ShopItem? GetShopProductForId(string? shopItemId, string? backupProductId)
    {
        if (IsLoaded(true))
            return GlobalConfigObject!.GetShopProductForId(shopItemId, backupProductId);
        HOKU.Error("ShopV3ConfigDbWrapper => Is not loaded!", HOKU.Topic.SHOP_V3, shopItemId);
        return null;
    }
}
