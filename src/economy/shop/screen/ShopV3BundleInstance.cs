/// <summary>Several things for one price: the featured one and the coins stand out, the others share rows.</summary>
public class ShopV3BundleInstance : ShopV3Tile
{
    private const int RewardsOfRow = 3;

    public Label? label;
    public Image? bundleImage;
    public GameObject? saleBoard;
    public GameObject? saleBanner;
    public Label? saleBannerText;
    public ShopV3BundleRewardEntryInstance? featuredReward;
    public ShopV3BundleRewardEntryInstance? unabbreviatedCoins;
    public GameObject? rewardRowPrefab;
    public GameObject? rewardEntryPrefab;
    public Transform? rowParent;

    protected override string BuyingWithoutProduct => "ShopV3BundleInstance => OnBuyButtonClick() => PURCHASE ERROR product is null";

    public void InitializeBundle(ShopItem product, ShopSection section)
    {
        var rewards = product.GetRewards(false);
        if (rewards.Count == 0)
        {
            HOKU.Error("ShopV3BundleInstance => InitializeBundle => no reward items", HOKU.Topic.SHOP_V3);
            return;
        }
        Begin(product, section);
        if (string.IsNullOrEmpty(product.product_text_key))
            HOKU.Error("No Bundle label for product => {info1}", HOKU.Topic.SHOP_V3, product.shop_item_id);
        else
            label?.Text = Text.Inst.TranslateIfContains(product.product_text_key);
        var image = ShopOfferPrefabs.Inst?.GetOfferImageData(product.icon_id);
        Show(bundleImage, image?.sprite, image?.material);
        saleBoard?.SetActive(product.showSaleVisuals);
        saleBanner?.SetActive(product.showSaleVisuals);
        if (product.showSaleVisuals)
            saleBannerText?.Text = Text.Inst.TranslateIfContains(product.product_text_key);
        animator?.Play(product.showSaleVisuals ? "shop_v3_bundle_sale_idle" : "shop_v3_bundle_idle");
        if (!string.IsNullOrEmpty(product.featured_reward_type))
            TakeOut(rewards, product.featured_reward_type);
        if (!product.flag_abbreviate_coins)
            TakeOut(rewards, nameof(RewardType.COIN));
        FillRows(rewards);
        AddBadgeAndBanner(product, section);
    }

    /// <summary>Boosters are known by their own name.</summary>
    private static string KeyOf(IRewardItem reward) => reward.GetRewardType() is RewardType.BOOSTER or RewardType.BOOSTER_CARD
        ? reward.GetSubType() ?? ""
        : reward.GetRewardType().ToString();

    private void TakeOut(List<IRewardItem> rewards, string type)
    {
        var found = rewards.FindLastIndex(reward => KeyOf(reward) == type);
        if (found < 0)
            return;
        var entry = type == nameof(RewardType.COIN) ? unabbreviatedCoins : featuredReward;
        entry?.GameObject.SetActive(true);
        Fill(entry, rewards[found]);
        rewards.RemoveAt(found);
    }

    private void FillRows(List<IRewardItem> rewards)
    {
        foreach (var some in Enumerable.Reverse(rewards).Chunk(RewardsOfRow))
        {
            if (!rewardRowPrefab.Exists() || !rowParent.Exists())
                return;
            var row = Instantiate(rewardRowPrefab, rowParent);
            foreach (var reward in some)
                Fill(Copy<ShopV3BundleRewardEntryInstance>(rewardEntryPrefab, row.Transform), reward);
        }
    }

    private void Fill(ShopV3BundleRewardEntryInstance? entry, IRewardItem reward)
    {
        if (ShopOfferPrefabs.Inst?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is { } art)
            entry?.SetRewardEntry(art.sprite, art.material, reward.GetAmount(), currentProduct!.showSaleVisuals);
    }
}

/// <summary>One reward of a bundle.</summary>
public class ShopV3BundleRewardEntryInstance : Component
{
    public Image? rewardImage;
    public Label? amountText;
    public Color saleTextColor = new(1, 0.92f, 0);

    public void SetRewardEntry(Sprite? sprite, Material? material, int amt, bool showSaleVisuals)
    {
        rewardImage?.Sprite = sprite;
        rewardImage?.Material = material;
        amountText?.Text = $"{amt:n0}";
        if (showSaleVisuals)
            amountText?.Color = saleTextColor;
    }
}
