/// <summary>What the small shop above a table sells.</summary>
[Serializable]
public class InGameShopConfig : IComparable<InGameShopConfig>
{
    public string id = "";
    public string shopType = "";
    public int priority;
    public string userSegment = "";
    public string showcaseBundleId = "";
    public string minor1_bundleId = "";
    public string minor2_bundleId = "";

    /// <summary>Stands beside the way to the whole shop.</summary>
    public string minor3_bundleId = "";

    public int CompareTo(InGameShopConfig? other) => priority.CompareTo(other?.priority);

    public ShopItem? GetBundle() => string.IsNullOrEmpty(showcaseBundleId) ? null : Find(showcaseBundleId);

    public List<InGameShopPacks> GetAllPacks()
    {
        var rows = new List<InGameShopPacks>();
        if (Find(minor1_bundleId) is { } first && Find(minor2_bundleId) is { } second)
            rows.Add(new(first, second));
        else
            HOKU.Error("InGameShopConfig => GetAllPacks failed to get config for {info1} - {info2}", HOKU.Topic.SHOP_V3, minor1_bundleId, minor2_bundleId);
        if (Find(minor3_bundleId) is { } third)
        {
            var more = new ShopItem();
            more.SetInGameMoreButtonOffer();
            rows.Add(new(third, more));
        }
        else
            HOKU.Error("InGameShopConfig => GetAllPacks failed to get config for {info1}", HOKU.Topic.SHOP_V3, minor3_bundleId);
        return rows;
    }

    private static ShopItem? Find(string id) => ShopV3ConfigDB.Inst.GetShopProductForId(id, null)?.AsShown();
}

public sealed record InGameShopPacks(ShopItem packOne, ShopItem packTwo);
