/// <summary>A button below the table that shows how many of its cards the player owns, or what one costs.</summary>
public abstract class InGameCardButton : UIBaseController
{
    public Label priceTextUI = null!;

    /// <summary>The price where a dialog sells the card.</summary>
    [OptionalReference]
    public GameObject? priceObj;

    /// <summary>Stands there instead where the shop does.</summary>
    [OptionalReference]
    public GameObject? priceObjShopV2;
    public GameObject counterObj = null!;

    [OptionalReference]
    public GameObject? saleBannerObj;

    private bool wasForSale;

    protected override bool TrackUIScreenAnalytics => false;

    protected abstract string StoreId { get; }

    protected bool UsesShop => ShopV3ConfigDB.Inst.ShouldShowUpsellShop(StoreId);

    public void SetPriceObjActive(bool isActive)
    {
        var usesShop = ShopV3ConfigDB.Inst.IsUpsellShopNext(StoreId);
        priceObjShopV2.OrNull()?.SetActive(isActive && usesShop);
        priceObj.OrNull()?.SetActive(isActive && !usesShop);
    }

    public void UpdatePrice(string price) => priceTextUI.Text = price;

    /// <summary>The card lies here now, and not yet on the table.</summary>
    public void ShowBought() => AnimatorHelper.PlayAnimation(PanelAnimator, "Bought");

    /// <summary>Shakes its head, as the cards do.</summary>
    protected void Refuse()
    {
        AnimatorHelper.PlayAnimation(PanelAnimator, "Invalid");
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_cardInvalid");
    }

    protected void ShowSale(bool isForSale)
    {
        // A finger that goes on tapping means what was there before: neither plays it what it has just bought, nor buys the next one.
        if (isForSale != wasForSale)
            GetComponentInChildren<FingerRest>(true)?.Begin();
        wasForSale = isForSale;
        saleBannerObj.OrNull()?.SetActive(isForSale);
        SetPriceObjActive(isForSale);
    }

    /// <summary>The shop's offers go by how often its buttons were tapped.</summary>
    protected static void ReportTap()
    {
        if (ShopV3ConfigDB.Inst.isFeatureActive)
            PlayerData.GetPlayerData().SaveAndSyncToServer();
    }

    protected static void OpenShop(InGameShopTypes type) => ShopInGameView.LoadAndCall(shop =>
    {
        if (shop?.InitializeAndShowViewOfType(type) == true)
            return;
        var (button, page) = type == InGameShopTypes.wild ? ("OnWildButtonClicked", "wild") : ("OnVolcanoButtonClicked", "volcano");
        HOKU.Error($" {button} => ShopInGameView {page} failed to load ", HOKU.Topic.SHOP_V3);
    }, false, true);

    protected static void CalmBoomerang()
    {
        if (Lorvane.Inst is { IsBoomerangActiveForCurrentLorvaneLevel: true })
            Locator.Inst.GetService<BoomerangCardCtrl>()?.CheckAndDeactivateBoomerangActiveState(false);
    }
}
