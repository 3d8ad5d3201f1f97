/*
 * Chooses what surrounds the buy button. UpdateShopButton asks the shop configuration whether a
 * sale is active in the normal store, and then either sets up the sale's icon, banner and
 * countdown or shows the default objects. The countdown is a coroutine that writes the remaining
 * time into one label until the HUD is gone. The badge for a free offer is set apart from all
 * this.
 */
using System.Collections;

/// <summary>What stands around the buy button: a sale with its time, or the usual decoration.</summary>
public partial class VexoHud
{
    private const float SaleTimerInterval = 0.15f;

    [OptionalReference]
    public Label? coinSaleText1;

    [OptionalReference]
    public Label? coinSaleText2;

    [OptionalReference]
    public Label? coinSaleText2_shopv3;

    /// <summary>Tells of a free offer.</summary>
    [OptionalReference]
    public GameObject? buyButtonBadgeGO;

    /// <summary>For jokers, volcano cards and coins.</summary>
    public ShopSaleObject[] shopSaleHudObjects = [];

    [OptionalReference]
    public GameObject? defaultNewShopHudObj;

    [OptionalReference]
    public GameObject? defaultShopHudObj;

    [OptionalReference]
    public GameObject? defaultBannerObj;

    [OptionalReference]
    public GameObject? defaultSaleBannerObj;

    private CoroutineHandle? shopV3TimerHandle;

    public void ToggleDefaultSaleBanner(bool flag) => defaultSaleBannerObj.OrNull()?.SetActive(flag);

    private void UpdateShopButton()
    {
        if (ShopV3ConfigDB.Inst.IsShopSaleActive(ShopMainStore.EStoreType.NORMAL))
            UpdateShopButtonForSale();
        else
            CheckAndShowDefaultShopHud(true);
    }

    private void UpdateShopButtonForSale()
    {
        var store = ShopV3ConfigDB.Inst.TryGetCurrentStoreForUser(ShopMainStore.EStoreType.NORMAL);
        var saleType = store?.GetSaleType ?? ShopMainStore.ShopSaleType.none;
        // The sale's number less one is its place in the array: a type of value 2 takes element 1,
        // so shopSaleHudObjects must keep the order of the enum. With the new HUD off, a type
        // outside the range or too short an array, sale is null and the default objects are used.
        var sale = ShopV3ConfigDB.Inst.useNewShopHud && saleType is >= ShopMainStore.ShopSaleType.wild and <= ShopMainStore.ShopSaleType.coins
            ? shopSaleHudObjects.ElementAtOrDefault((int)saleType - 1)
            : null;
        defaultShopHudObj.OrNull()?.SetActive(sale == null);
        defaultBannerObj.OrNull()?.SetActive(sale == null);
        ToggleDefaultSaleBanner(sale == null);
        // Runs over the whole array, so that the objects of an earlier sale go off; when sale is
        // null, all go off.
        foreach (var one in shopSaleHudObjects)
        {
            one.saleIconObj.OrNull()?.SetActive(one == sale);
            one.saleBannerObj.OrNull()?.SetActive(one == sale);
        }
        UpdateMgr.Inst.StartSequence(ref shopV3TimerHandle, GameObject, UpdateSaleTimerText(store, sale == null ? coinSaleText2_shopv3 : sale.timerText));
    }

    /// <summary>
    /// True means that there is no sale. With the new HUD a single object is switched, and the old
    /// ones are left as they are.
    /// </summary>
    private void CheckAndShowDefaultShopHud(bool flag)
    {
        if (ShopV3ConfigDB.Inst.useNewShopHud)
        {
            defaultNewShopHudObj.OrNull()?.SetActive(flag);
            return;
        }
        defaultShopHudObj.OrNull()?.SetActive(flag);
        defaultBannerObj.OrNull()?.SetActive(flag);
        ToggleDefaultSaleBanner(!flag);
    }

    /// <summary>The last text stays when the sale is over.</summary>
    private IEnumerator UpdateSaleTimerText(IShopMainStore? store, Label? text)
    {
        // Store and label are fixed at the start, so another sale needs a new run.
        while (this.Exists())
        {
            if (ShopV3ConfigDB.Inst.GetSaleEndTimeRemaining(store) is { } remaining)
                text.OrNull()?.Text = remaining;
            yield return SaleTimerInterval;
        }
    }

    private void UpdateFreeOfferBadge()
    {
        // Without the service the badge keeps the state it had.
        if (shopV3FreeOfferService != null)
            buyButtonBadgeGO.OrNull()?.SetActive(shopV3FreeOfferService.OfferAvailableToCollect());
    }

    [Serializable]
    public class ShopSaleObject
    {
        public GameObject? saleIconObj;
        public GameObject? saleBannerObj;
        public Label? timerText;
    }
}
