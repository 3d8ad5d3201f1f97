/// <summary>
/// Finds the shop's art by reward type, key or offer type in arrays of serialized entries.
/// ShopOfferPrefabs registers itself as Inst when it is created, and its lookups are linear
/// searches in which the first match wins. A lookup of sprites, images or colors that finds nothing
/// logs an error and falls back to the first entry, so its result is null only if there is no entry
/// to fall back on. CreateOfferPrefab differs: it instantiates what it finds and returns null
/// without a report otherwise.
/// </summary>
public interface IShopColors
{
    string GetOfferType();

    Color GetBannerColor();

    Color GetStoneColor();

    Color GetGlowColor();

    Color GetNotchColor();
}

public interface IShopV2Utils
{
    IShopColors? GetColorsForOfferType(string shopType);
}

/// <summary>The shop's pictures, which other screens use too. What is missing looks like the first of its kind.</summary>
public class ShopOfferPrefabs : Component, IShopV2Utils
{
    public OfferPrefabEntry[] offerPrefabs = [];
    public BundleRewardSprites[] bundleRewardSprites = [];
    public BundleRewardSprites[] bundleRewardSprites_v2 = [];
    public ShopColors[] shopColors = [];
    public OfferImageData[] offerImages = [];

    public enum OfferTypes
    {
        Unknown = 0,
        TwoOffer = 1,
        Bundle = 2,
    }

    /// <summary>
    /// Null until OnCreated has run on an instance.
    /// </summary>
    public static ShopOfferPrefabs? Inst { get; private set; }

    /// <summary>
    /// Boosters are told apart by their power-up type as well, which is worked out from the
    /// lower-cased subType. They are looked up in bundleRewardSprites even when useV2Sprites is
    /// set, and the fallback for a miss comes from that array too.
    /// </summary>
    public BundleRewardSprites? GetSpriteForRewardType(RewardType rewardType, string? subType, bool useV2Sprites)
    {
        var booster = rewardType == RewardType.BOOSTER ? PowerUp.GetTypeFromProductId((subType ?? "").ToLowerInvariant()) : default;
        var found = rewardType == RewardType.BOOSTER
            ? Array.Find(bundleRewardSprites, one => one.rewardType == rewardType && one.powerUpType == booster)
            : Array.Find(useV2Sprites ? bundleRewardSprites_v2 : bundleRewardSprites, one => one.rewardType == rewardType);
        if (found == null)
            HOKU.Error("Unable to find a reward sprite for reward type {info1}, power up type {info2}", HOKU.Topic.IAP, rewardType.ToString(), subType);
        return found ?? bundleRewardSprites.FirstOrDefault();
    }

    /// <summary>
    /// Compares the reward type alone, so of several entries for one type, as boosters have, the
    /// first is returned.
    /// </summary>
    public BundleRewardSprites? GetSpritesForCSERewardTypes(RewardType cseRewardType) =>
        Find(bundleRewardSprites, one => one.rewardType == cseRewardType, "Unable to find a reward sprite for CSE rewardType {info1}", cseRewardType.ToString());

    public OfferImageData? GetOfferImageData(string key) => Find(offerImages, one => one.key == key, "No offer image data for key {info1}", key);

    public IShopColors? GetColorsForOfferType(string shopType) =>
        Find(shopColors, one => one.OfferType == shopType, "No such shop colors for shop type {info1}", shopType);

    /// <summary>
    /// An entry whose prefab is missing is passed over, so a later entry of the same type can still
    /// serve. The new object becomes a child of content.
    /// </summary>
    public GameObject? CreateOfferPrefab(Transform content, OfferTypes offerType) =>
        Array.Find(offerPrefabs, one => one.offerType == offerType && one.prefab.Exists())?.prefab is { } prefab ? Instantiate(prefab, content) : null;

    /// <summary>
    /// The first instance keeps the place: a second one is reported and not registered, though it
    /// isn't destroyed here.
    /// </summary>
    protected override void OnCreated()
    {
        if (Inst.Exists())
            HOKU.Error("Duplicate ShopOfferPrefabs created!", HOKU.Topic.IAP);
        else
            Inst = this;
    }

    /// <summary>
    /// The text in what fills {info1} of the complaint. An empty array gives null after the error
    /// is logged.
    /// </summary>
    private static T? Find<T>(T[] all, Predicate<T> isWanted, string complaint, string what) where T : class
    {
        if (Array.Find(all, isWanted) is { } found)
            return found;
        HOKU.Error(complaint, HOKU.Topic.IAP, what);
        return all.FirstOrDefault();
    }

    [Serializable]
    public class OfferPrefabEntry
    {
        public OfferTypes offerType;
        public GameObject? prefab;
    }
}

[Serializable]
public class BundleRewardSprites
{
    public RewardType rewardType;
    /// <summary>
    /// Compared only for entries whose rewardType is BOOSTER.
    /// </summary>
    public PowerUp.PowerUpType powerUpType;
    public Sprite? sprite;

    [OptionalReference]
    public Material? material;
}

[Serializable]
public class OfferImageData
{
    public string key = "";
    public Sprite? sprite;

    [OptionalReference]
    public Material? material;
}

[Serializable]
public class ShopColors : IShopColors
{
    /// <summary>
    /// Must equal the requested shop type exactly, case included.
    /// </summary>
    public string OfferType = "";
    public Color BannerColor;
    public Color StoneColor;
    public Color GlowColor;
    public Color NotchColor;

    public string GetOfferType() => OfferType;

    public Color GetBannerColor() => BannerColor;

    public Color GetStoneColor() => StoneColor;

    public Color GetGlowColor() => GlowColor;

    public Color GetNotchColor() => NotchColor;
}
