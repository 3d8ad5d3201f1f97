/// <summary>
/// Carries the configuration of one store and the rules by which it is chosen. ShopV3ConfigDB sorts
/// the stores with CompareTo, keeps those for which IsStoreType holds and hands out the first one
/// meant for the player as an IShopMainStore. The properties of ShopMainStore expose its serialized
/// fields, and StoreType also parses one. GetSections turns the section ids into ShopSection
/// objects, looking them up in ShopV3ConfigDB.Inst at the moment of the call.
/// </summary>
public interface IShopMainStore : IComparable<IShopMainStore>
{
    string Id { get; }

    ShopMainStore.EStoreType StoreType { get; }

    bool ShouldShowFreeOffer { get; }

    int Priority { get; }

    bool IsSaleActive { get; }

    string SaleIcon { get; }

    string SaleStartDate { get; }

    string SaleEndDate { get; }

    string Main_store_title { get; }

    string User_segment { get; }

    ShopMainStore.ShopSaleType GetSaleType { get; }

    List<ShopSection> GetSections();

    bool IsStoreType(ShopMainStore.EStoreType type);
}

/// <summary>One whole store. Who sees it depends on the player's segment; of several the lowest priority wins.</summary>
[Serializable]
public class ShopMainStore : IShopMainStore
{
    public const EStoreType defaultStoreType = EStoreType.NORMAL;

    public string id = "";
    public string? storeType;
    public bool shouldShowFreeOffer;
    public int priority;
    public bool isSaleActive;
    public string saleIcon = "";
    public ShopSaleType saleType;
    /// <summary>
    /// ShopV3ConfigDB parses this and saleEndDate as dates; if either is empty, the sale doesn't
    /// count as running.
    /// </summary>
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

    public enum ShopSaleType
    {
        none = 0,
        wild = 1,
        volcano = 2,
        coins = 3,
    }

    /// <summary>
    /// The text in storeType is compared with the names of these members, so renaming one breaks
    /// the configs that use it. NORMAL has to stay 0, the value StoreType gets when no name
    /// matches.
    /// </summary>
    public enum EStoreType
    {
        NORMAL = 0,
        CLUB_SEASONAL_EVENT = 1,
        COUNT = 2,
    }

    public string Id => id;

    public EStoreType StoreType => Array.Find(Enum.GetValues<EStoreType>(), type => type.ToString() == storeType);

    public bool ShouldShowFreeOffer => shouldShowFreeOffer;

    public int Priority => priority;

    public bool IsSaleActive => isSaleActive;

    public string SaleIcon => saleIcon;

    public string SaleStartDate => saleStartDate;

    public string SaleEndDate => saleEndDate;

    public string Main_store_title => main_store_title_key;

    public string User_segment => user_segment;

    public ShopSaleType GetSaleType => saleType;

    public static bool IsDefaultStoreType(EStoreType type) => type == defaultStoreType;

    /// <summary>
    /// Keeps the order of the slots. Empty slots are skipped and ids without a section are dropped
    /// by OfType, so the list may be empty.
    /// </summary>
    public List<ShopSection> GetSections() =>
    [
        .. new[] { section_id_1, section_id_2, section_id_3, section_id_4, section_id_5, section_id_6, section_id_7, section_id_8 }
            .Where(static section => !string.IsNullOrEmpty(section)).Select(ShopV3ConfigDB.Inst.GetShopSectionForId).OfType<ShopSection>(),
    ];

    /// <summary>
    /// Blank text stands for the default type; other text must equal the member's name, case
    /// included.
    /// </summary>
    public bool IsStoreType(EStoreType type) => string.IsNullOrWhiteSpace(storeType) ? IsDefaultStoreType(type) : storeType == type.ToString();

    /// <summary>
    /// The lower priority sorts first, and null before a store.
    /// </summary>
    public int CompareTo(IShopMainStore? other) => other == null ? 1 : priority.CompareTo(other.Priority);
}
