public interface IShopMainStore
{
    ShopMainStore.ShopSaleType GetSaleType { get; }
}

[NotBuilt]
public partial class ShopMainStore : IShopMainStore
{
    public EStoreType StoreType;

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
    public UserSegmentFilterData[] segments = [];

    public static ShopV3ConfigDB Inst => LorvaneGlobals.Inst?.shopV3ConfigDB ?? new();

    public bool ShouldShowUpsellShop(string shopId) => false;

    public bool IsShopSaleActive(ShopMainStore.EStoreType storeType) => false;

    public IShopMainStore? TryGetCurrentStoreForUser(ShopMainStore.EStoreType storeType) => null;

    public string? GetSaleEndTimeRemaining(IShopMainStore? store) => null;
}
