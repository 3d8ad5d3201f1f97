/// <summary>One thing on a shelf, with its price.</summary>
public abstract class ShopV3Tile : Component
{
    public Label? priceText;
    public Animator? animator;
    public Transform? badgeAnchor;
    public GameObject? badgePrefab;
    public Transform? bannerAnchor;
    public GameObject? bannerPrefab;

    /// <summary>Of amounts in a sale.</summary>
    public Color saleTextColor = new(1, 0.92f, 0);

    protected ShopItem? currentProduct;
    protected ShopSection? currSection;

    private static IShopV3Manager Shop => Services.Of<IShopV3Manager>();

    protected abstract string BuyingWithoutProduct { get; }

    public static void Show(Image? image, Sprite? sprite, Material? material)
    {
        if (!image.Exists())
            return;
        image.Sprite = sprite;
        image.Material = material;
    }

    /// <summary>The store's own sheet asks before anything is paid.</summary>
    public void OnBuyButtonClick()
    {
        if (currentProduct is not { } product)
        {
            HOKU.Error(BuyingWithoutProduct, HOKU.Topic.SHOP_V3);
            return;
        }
        product.Purchase(OnPurchaseDone);
        ShopV3Analytics.SendPurchaseStartedEvent(Shop.GetShopCurrentGuid(), Shop.GetShopOpenSource(), currSection?.section_id ?? "", product.shop_item_id);
    }

    public void OnPurchaseDone(IPurchaseHandle purchase)
    {
        var product = (IProductHandle)purchase;
        ShopV3Analytics.SendPurchaseDoneEvent(Shop.GetShopCurrentGuid(), Shop.GetShopOpenSource(), currSection?.section_id ?? "",
            currentProduct?.shop_item_id ?? "", product.PriceInCents, purchase.TransactionId, product.ShortProductId);
        // A celebration lets the coins fly first, and has the shop count them at its end.
        if (!Services.Of<CelebrationFeatureConfigWrapper>().IsPurchaseCelebrationActive())
            Shop.TryUpdateHudItemTotals();
        if (this.Exists())
            animator.OrNull()?.Play("Bought");
    }

    protected static T? Copy<T>(GameObject? prefab, Transform? parent) where T : Component =>
        prefab.Exists() && parent.Exists() ? Instantiate(prefab, parent).GetComponentInChildren<T>(true) : null;

    protected void Begin(ShopItem product, ShopSection section)
    {
        (currentProduct, currSection) = (product, section);
        priceText?.Text = product.GetPrice();
    }

    protected void AddBadgeAndBanner(ShopItem product, ShopSection section)
    {
        if (section.TryGetBadgeDataForShopItem(product.shop_item_id) is { } badge)
            Copy<ShopV3BadgeInstance>(badgePrefab, badgeAnchor)?.SetBadge(badge);
        if (section.TryGetBannerDataForShopItem(product.shop_item_id) != null)
            Copy<ShopV3BannerInstance>(bannerPrefab, bannerAnchor)?.SetBanner(product);
    }
}
