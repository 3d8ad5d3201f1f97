/// <summary>So many of one thing.</summary>
public class ShopV3PackageInstance : ShopV3Tile
{
    public Label? rewardAmountText;
    public Label? crossedOutText;
    public GameObject? crossedOutObj;
    public GameObject? saleBoard;
    public Image? itemImage;

    [OptionalReference]
    public Image? rewardIcon;

    public ShopV3FirstTimePurchaseBonusPackageView? firstTimePurchaseBonusPackageView;

    public IShopV3FirstTimePurchaseBonusPackageView? FirstTimePurchaseBonusPackageView => firstTimePurchaseBonusPackageView;

    /// <summary>
    /// Looked up at the first use and then kept for the life of the tile.
    /// </summary>
    public IFirstTimePurchaseBonusService FirstTimePurchaseBonusService => field ??= Services.Of<IFirstTimePurchaseBonusService>();

    protected override string BuyingWithoutProduct => "ShopV3PackageInstance => OnBuyButtonClick() => PURCHASE ERROR product is null";

    /// <summary>
    /// Fills the tile from the first reward of the product; further ones aren't shown. Without a
    /// reward it returns before touching anything, so the tile keeps the look of its prefab.
    /// </summary>
    public void InitializePackage(ShopItem product, ShopSection section)
    {
        if (product.GetRewards(false) is not [var reward, ..])
        {
            HOKU.Error("ShopV3PackageInstance => InitializePackage => no reward items", HOKU.Topic.SHOP_V3);
            return;
        }
        Begin(product, section);
        SetRewardAmountText(product, reward);
        saleBoard?.SetActive(product.showSaleVisuals);
        if (product.showSaleVisuals)
            rewardAmountText?.Color = saleTextColor;
        animator?.Play(product.showSaleVisuals ? "shop_v3_pack_sale_idle" : "shop_v3_pack_idle");
        // GetRewards(true) supplies the amount to strike out. If it starts with 1000 and
        // GetRewards(false) with 1500, the tile shows 1,500 next to a crossed-out 1,000.
        if (product.IsOnSale() && product.GetRewards(true) is [var usual, ..])
        {
            crossedOutObj?.SetActive(true);
            crossedOutText?.Text = $"{usual.GetAmount():n0}";
            CheckAndPlayStrikeoOutAnims();
        }
        ShowBonus(product);
        var image = ShopOfferPrefabs.Inst?.GetOfferImageData(product.icon_id);
        Show(itemImage, image?.sprite, image?.material);
        var icon = ShopOfferPrefabs.Inst?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false);
        Show(rewardIcon, icon?.sprite, icon?.material);
        AddBadgeAndBanner(product, section);
    }

    /// <summary>
    /// Reads the rewards again instead of keeping the first one, so that the label can be renewed
    /// after a purchase.
    /// </summary>
    public void SetRewardAmountText(ShopItem product)
    {
        if (product.GetRewards(false) is [var reward, ..])
            SetRewardAmountText(product, reward);
        else
            HOKU.Error("ShopV3PackageInstance => SetRewardAmountText => no reward items", HOKU.Topic.SHOP_V3);
    }

    /// <summary>
    /// Played when the tile is filled and again whenever its shelf becomes the highlighted one. It
    /// asks for the sale each time, so an ended sale no longer plays it.
    /// </summary>
    public void CheckAndPlayStrikeoOutAnims()
    {
        if (currentProduct?.IsOnSale() == true)
            crossedOutObj.OrNull()?.GetComponent<Animator>()?.Play("shop_v3_sale_crossout_show");
    }

    /// <summary>The bonus of a first purchase is used up by it, whenever the store delivers.</summary>
    private void ShowBonus(ShopItem product)
    {
        if (firstTimePurchaseBonusPackageView is not { } bonus)
            return;
        bonus.InitializeIfApplicable(product);
        // Only a tile that starts with a bonus watches for the purchase. Once it is recorded,
        // amount and bonus are worked out again.
        if (bonus.IsEnabled())
            this.Follow(() => Services.Of<IFirstTimePurchaseSyncNamespace>().HasBeenPurchased(product.ftpb_reward_id), () =>
            {
                SetRewardAmountText(product);
                bonus.InitializeIfApplicable(product);
            });
    }

    /// <summary>
    /// While the bonus applies, the label shows the base amount, because the extra stands in its
    /// own label: a base of 1000 with 500 extra reads 1,000 and +500.
    /// </summary>
    private void SetRewardAmountText(ShopItem product, IRewardItem reward) => rewardAmountText?.Text =
        $"{(FirstTimePurchaseBonusService.IsEnabledForShopProductId(product) ? FirstTimePurchaseBonusService.GetBaseRewardAmount(product) : reward.GetAmount()):n0}";
}
