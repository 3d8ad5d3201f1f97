using System.Collections;

/// <summary>The way to the shop beside a coin counter. It tells of the day's gift, and of a sale and its time.</summary>
public class ShopButton : Component
{
    private const float SaleTimerInterval = 0.15f;

    /// <summary>Tells of a free offer.</summary>
    public GameObject? buyButtonBadgeGO;
    public GameObject? saleBannerObj;
    public Image? saleIcon;
    public Label? timerText;

    /// <summary>What is on sale, in the order of <see cref="ShopMainStore.ShopSaleType"/>.</summary>
    public Sprite[] saleIcons = [];

    private CoroutineHandle? shopV3TimerHandle;

    private IShopV3FreeOfferService? shopV3FreeOfferService;

    public void Refresh()
    {
        UpdateFreeOfferBadge();
        var store = GetStoreWithSale();
        saleBannerObj!.SetActive(store != null);
        if (store == null)
            return;
        saleIcon!.Sprite = saleIcons[ShopV3ConfigDB.Inst.useNewShopHud ? (int)store.GetSaleType : 0];
        UpdateMgr.Inst.StartSequence(ref shopV3TimerHandle, GameObject, DoShowTimeLeft(store));
    }

    protected override void OnCreated() => buyButtonBadgeGO!.SetActive(false);

    protected override void OnFirstStep() => this.RunAfterBarrier(() =>
    {
        shopV3FreeOfferService = Services.Of<IShopV3FreeOfferService>();
        shopV3FreeOfferService.StateChanged += UpdateFreeOfferBadge;
        Refresh();
        this.Follow(static () => GetStoreWithSale()?.SaleEndDate, Refresh, Following.AtLeisure);
    });

    protected override void OnDestroyed()
    {
        if (shopV3FreeOfferService != null)
            shopV3FreeOfferService.StateChanged -= UpdateFreeOfferBadge;
    }

    private static IShopMainStore? GetStoreWithSale() => ShopV3ConfigDB.Inst is var shop && shop.IsShopSaleActive(ShopMainStore.EStoreType.NORMAL)
        ? shop.TryGetCurrentStoreForUser(ShopMainStore.EStoreType.NORMAL) : null;

    private void UpdateFreeOfferBadge() => buyButtonBadgeGO!.SetActive(shopV3FreeOfferService?.OfferAvailableToCollect() ?? false);

    private IEnumerator DoShowTimeLeft(IShopMainStore store)
    {
        while (ShopV3ConfigDB.Inst.GetSaleEndTimeRemaining(store) is { } remaining)
        {
            timerText!.Text = remaining;
            yield return SaleTimerInterval;
        }
        saleBannerObj!.SetActive(false);
    }
}
