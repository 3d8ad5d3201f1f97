/// <summary>Two packs, or one and the way to the whole shop.</summary>
public class ShopInGamePackageInstance : Component
{
    private const string CROSSOUT_ANIM_KEY = "shop_v3_sale_crossout_show";

    public Image? rewardOneSprite;
    public Image? rewardTwoSprite;
    public Label? priceOneText;
    public Label? priceTwoText;
    public Label? rewardOneCountText;
    public Label? rewardTwoCountText;
    public GameObject? moreOffersObj;
    public GameObject? packBObj;
    public GameObject? crossOutObjPackOne;
    public GameObject? crossOutObjPackTwo;
    public GameObject? crossOutOneObj;
    public GameObject? crossOutTwoObj;
    public Animator? crossOutObjOneAnim;
    public Animator? crossOutObjTwoAnim;
    public Label? crossOutPriceTextOne;
    public Label? crossOutPriceTextTwo;

    private ShopItem? shopPackOne;
    private ShopItem? shopPackTwo;
    private string shopType = "";
    private string currentShopPackIdForAnalytics = "";
    private ShopInGameController? inGameCtrl;

    public void Initialize(InGameShopPacks row, string type, ShopInGameController controller)
    {
        (shopPackOne, shopPackTwo, shopType, inGameCtrl) = (row.packOne, row.packTwo, type, controller);
        var isMoreOffers = shopPackTwo.isInGameMoreButtonOffer;
        moreOffersObj?.SetActive(isMoreOffers);
        packBObj?.SetActive(!isMoreOffers);
        var rewardOne = shopPackOne.GetRewards(false).FirstOrDefault();
        var rewardTwo = isMoreOffers ? null : shopPackTwo.GetRewards(false).FirstOrDefault();
        if (rewardOne == null || !isMoreOffers && rewardTwo == null)
        {
            HOKU.Error("ShopInGamePackageInstance => Initialize => no reward items for {info1} + {info2}", HOKU.Topic.SHOP_V3, shopPackOne.shop_item_id,
                shopPackTwo.shop_item_id);
            return;
        }
        priceOneText?.Text = shopPackOne.GetPrice();
        priceTwoText?.Text = isMoreOffers ? "" : shopPackTwo.GetPrice();
        rewardOneCountText?.Text = $"{rewardOne.GetAmount():n0}";
        SetRewardImage(rewardOneSprite, rewardOne, shopPackOne);
        ShowSale(shopPackOne, crossOutObjPackOne, crossOutOneObj, crossOutObjOneAnim, crossOutPriceTextOne);
        if (rewardTwo == null)
        {
            crossOutObjTwoAnim?.Enabled = false;
            return;
        }
        if (rewardTwo.GetAmount() >= 1)
            rewardTwoCountText?.Text = $"{rewardTwo.GetAmount():n0}";
        SetRewardImage(rewardTwoSprite, rewardTwo, shopPackTwo);
        ShowSale(shopPackTwo, crossOutObjPackTwo, crossOutTwoObj, crossOutObjTwoAnim, crossOutPriceTextTwo);
    }

    /// <param name="index">1 and 2 are the packs; all else leads to the whole shop.</param>
    public void OnBuyButtonClick(int index)
    {
        if ((index switch { 1 => shopPackOne, 2 => shopPackTwo, _ => null }) is { } pack)
        {
            pack.Purchase(OnPurchaseDone);
            currentShopPackIdForAnalytics = pack.shop_item_id;
            inGameCtrl?.FireShopPurchaseStartEvent(pack.shop_item_id);
            return;
        }
        Services.Of<IShopV3Manager>().ShowMainShop(ShopV3ConfigDB.IN_GAME_SHOP_KEY, shopType);
        if (inGameCtrl != null)
            ShopInGameView.Inst.OrNull()?.Hide();
    }

    public void OnPurchaseDone(IPurchaseHandle purchase) => inGameCtrl?.FinishPurchase(currentShopPackIdForAnalytics, purchase);

    private static void SetRewardImage(Image? image, IRewardItem reward, ShopItem pack)
    {
        if (ShopOfferPrefabs.Inst?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is { } art)
            ShopV3Tile.Show(image, art.sprite, art.material);
        else
            HOKU.Error("ShopInGamePackageInstance => SetRewardImage => No rewardIcon data found for product => {info1}", HOKU.Topic.SHOP_V3, pack.shop_item_id);
    }

    private static void ShowSale(ShopItem pack, GameObject? board, GameObject? crossOut, Animator? animator, Label? usualAmount)
    {
        if (!pack.IsOnSale())
            animator?.Enabled = false;
        else if (pack.GetRewards(true) is [var usual, ..])
        {
            board?.SetActive(true);
            crossOut?.SetActive(true);
            usualAmount?.Text = $"{usual.GetAmount():n0}";
            animator?.Play(CROSSOUT_ANIM_KEY);
        }
    }
}
