/// <summary>The one bundle that the small shop shows.</summary>
public class ShopInGameBundleInstance : Component
{
    public Label? nameText;
    public Label? priceText;
    public Label? coinRewardText;
    public Label? featureRewardText;
    public Image? featureRewardImg;
    public BundleEntryItem[] bundleRewardEntries = [];

    private ShopItem? currBundle;
    private string currentShopPackIdForAnalytics = "";

    private static ShopInGameController Controller => Locator.Inst.GetRequiredService<ShopInGameController>();

    public void Initialize(ShopItem bundle)
    {
        currBundle = bundle;
        var rewards = bundle.GetRewards(false);
        if (rewards.Count == 0)
        {
            HOKU.Error("ShopInGameBundleInstance => Initialize => no reward items", HOKU.Topic.SHOP_V3);
            return;
        }
        nameText?.Text = Text.Inst.TranslateIfContains(bundle.product_text_key);
        priceText?.Text = bundle.GetPrice();
        var others = new List<IRewardItem>();
        foreach (var reward in rewards)
            if (reward.GetRewardType() == RewardType.COIN)
                coinRewardText?.Text = $"{reward.GetAmount():n0}";
            else if (reward.GetRewardType().ToString() == bundle.featured_reward_type)
                Fill(featureRewardText, featureRewardImg, reward);
            else
                others.Add(reward);
        foreach (var (place, entry) in bundleRewardEntries.Index())
        {
            entry.bundleEntryObj?.SetActive(place < others.Count);
            if (place < others.Count)
                Fill(entry.bundleEntryRewardText, entry.bundleEntryRewardImg, others[place]);
        }
    }

    public void OnClickBuy()
    {
        if (currBundle is not { } bundle)
        {
            HOKU.Error("ShopV3BundleInstance => OnBuyButtonClick() => PURCHASE ERROR product is null", HOKU.Topic.SHOP_V3);
            return;
        }
        bundle.Purchase(OnPurchaseDone);
        currentShopPackIdForAnalytics = bundle.shop_item_id;
        Controller.FireShopPurchaseStartEvent(bundle.shop_item_id);
    }

    public void OnPurchaseDone(IPurchaseHandle purchase) => Controller.FinishPurchase(currentShopPackIdForAnalytics, purchase);

    private static void Fill(Label? amount, Image? picture, IRewardItem reward)
    {
        amount?.Text = $"{reward.GetAmount():n0}";
        if (ShopOfferPrefabs.Inst?.GetSpriteForRewardType(reward.GetRewardType(), reward.GetSubType(), false) is { } art)
            ShopV3Tile.Show(picture, art.sprite, art.material);
    }
}

[Serializable]
public class BundleEntryItem
{
    public GameObject? bundleEntryObj;
    public Label? bundleEntryRewardText;
    public Image? bundleEntryRewardImg;
}
