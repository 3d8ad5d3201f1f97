public interface IShopMainStore
{
    ShopMainStore.ShopSaleType GetSaleType { get; }
}

[NotBuilt]
public partial class ShopMainStore : IShopMainStore
{
    public string id = "";
    public string storeType = "";
    public bool shouldShowFreeOffer;
    public int priority;
    public bool isSaleActive;
    public string saleIcon = "";
    public ShopMainStore.ShopSaleType saleType;
    public string saleStartDate = "";
    public string saleEndDate = "";
    public string main_store_key = "";
    public string main_store_title_key = "";
    public string user_segment = "";
    public string section_id_1 = "";
    public string section_id_2 = "";
    public string section_id_3 = "";
    public string section_id_4 = "";
    public string section_id_5 = "";
    public string section_id_6 = "";
    public string section_id_7 = "";
    public string section_id_8 = "";

    public ShopSaleType GetSaleType => default;

    public enum ShopSaleType
    {
        none = 0,
        wild = 1,
        volcano = 2,
        coins = 3,
    }

    public enum EStoreType
    {
        NORMAL = 0,
        CLUB_SEASONAL_EVENT = 1,
        COUNT = 2,
    }
}

[GameService]
public interface IShopV3ConfigDBWrapper
{
    IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType eStoreType);
}

[NotBuilt]
public partial class ShopV3ConfigDB : DataAsset
{
    public bool isFeatureActive = true;
    public int wildClicksBeforeWildShop;
    public int volcanoClicksBeforeVolcanoShop;
    public bool freeOfferFeatureOn;
    public string freeOfferRotationStartDate = "";
    public bool abandonedShopFeatureEnabled;
    public bool useNewShopHud;
    public bool useNewOffersHud;
    public bool isFirstTimePurchaseBonusEnabled;
    public string IN_GAME_WILD_STORE_ID = "wild";
    public string IN_GAME_VOLC_STORE_ID = "volcano";
    public UserSegmentFilterData[] segments = [];

    public static ShopV3ConfigDB Inst => LorvaneGlobals.Inst?.shopV3ConfigDB ?? new();

    public bool ShouldShowUpsellShop(string shopId) => false;

    public bool IsShopSaleActive(ShopMainStore.EStoreType storeType) => false;

    public IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType storeType) => null;

    public string? GetSaleEndTimeRemaining(IShopMainStore? store) => null;
}
