/// <summary>One shelf of a store.</summary>
[Serializable]
public class ShopSection
{
    /// <summary>
    /// The key by which a store's section slots refer to this section.
    /// </summary>
    public string section_id = "";
    public string section_category = "";
    public string section_tab_icon_id = "";
    public string section_tab_badge_id = "";
    public string section_tab_badge_text_key = "";
    public string section_tab_badge_text = "";
    public string section_label_text = "";
    public string section_label_text_key = "";
    public int section_expiration_time;
    /// <summary>
    /// The number of the slot sets the item's place in the list from GetShopItems.
    /// </summary>
    public string shop_item_id_1 = "";
    public string shop_item_id_2 = "";
    public string shop_item_id_3 = "";
    public string shop_item_id_4 = "";
    public string shop_item_id_5 = "";
    public string shop_item_id_6 = "";
    public string shop_item_id_7 = "";
    public string shop_item_id_8 = "";
    public BadgeData[]? badges;
    public BadgeData[]? badges_key;
    public BannerData[]? banners;

    public enum SectionCategory
    {
        package = 0,
        bundle = 1,
        wild = 2,
        coin = 3,
        volcano = 4,
        dips = 5,
    }

    /// <summary>
    /// No backup product is given, so an unknown id is logged by GetShopProductForId and then
    /// dropped by OfType. With slots "a", "", "x", "b" and no item "x", the result is a and b, in
    /// that order.
    /// </summary>
    public List<ShopItem> GetShopItems() =>
    [
        .. new[] { shop_item_id_1, shop_item_id_2, shop_item_id_3, shop_item_id_4, shop_item_id_5, shop_item_id_6, shop_item_id_7, shop_item_id_8 }
            .Where(static item => !string.IsNullOrEmpty(item))
            .Select(static item => ShopV3ConfigDB.Inst.GetShopProductForId(item, null)?.AsShown()).OfType<ShopItem>(),
    ];

    /// <summary>
    /// Searches badges_key; a missing array counts as empty, and an item without a badge gives
    /// null.
    /// </summary>
    public BadgeData? TryGetBadgeDataForShopItem(string shopItemId) => Array.Find(badges_key ?? [], badge => badge.shop_item_id == shopItemId);

    /// <summary>
    /// Null if there are no banners or none names this item.
    /// </summary>
    public BannerData? TryGetBannerDataForShopItem(string shopItemId) => Array.Find(banners ?? [], banner => banner.shop_item_id == shopItemId);
}

/// <summary>Decorates one item of a section.</summary>
[Serializable]
public class BadgeData
{
    /// <summary>
    /// Refers to the shop_item_id of the item that wears the badge.
    /// </summary>
    public string shop_item_id = "";
    public string badge_text = "";
    public string badge_icon_id = "";
}

[Serializable]
public class BannerData
{
    public string shop_item_id = "";
}

[Serializable]
public class FreeOffer
{
    /// <summary>
    /// An empty id makes the day count as one without an offer.
    /// </summary>
    public string rewardId = "";
}
