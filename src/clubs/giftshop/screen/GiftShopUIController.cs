/*
 * Runs the gift shop's screen from opening to closing. DoOpen draws the clouds, loads the shop and
 * waits for it to show; OnDidStartShow then fills the fixed parts, starts DoReveal for the bundles
 * and takes the clouds away. Closing goes through DoClose, which plays the cards out before it
 * hides the screen. The one instance is held by Sole, from Claim in OnCreated to Leave in
 * OnDestroyed, and DoOpen does nothing while it exists.
 */
using System.Collections;

/// <summary>The club's gift shop: a gift that opens when enough members tap it, gifts that one buys for all, and what gems are good for.</summary>
[CanUnloadPrefabInstance]
public class GiftShopUIController : ClubMainScreenChildView
{
    /// <summary>
    /// MostWaiting bounds two waits: for the shop to load in DoOpen, and for the free gift in
    /// DoReveal.
    /// </summary>
    private const float LookAround = 0.5f, MostWaiting = 10;

    public BetterButton? closeButton;
    public GiftShopGemController? gemTab;

    /// <summary>Only for shops that take gems.</summary>
    public GameObject? gemTotalAmount;
    public GameObject? tabBtnGrp;
    public GameObject? bundleTemplate;
    public GiftShopFreeItemUIController? freeItem;
    public LatestGiftView? latestGift;
    public GameObject? loadingObj;
    public Transform? content;

    public static GiftShopUIController? Inst => Sole<GiftShopUIController>.Inst;

    /// <summary>
    /// A loaded shop may still be hidden, so the panel must be active as well.
    /// </summary>
    public static bool IsShowing => Inst is { } shop && shop.panel is { ActiveInHierarchy: true };

    protected override string BackButtonContext => "GiftShop";

    protected override ClubMainScreenEntranceSource Source => ClubMainScreenEntranceSource.Giftshop;

    public static void LoadAndCall(Action<GiftShopUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<GiftShopUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Behind clouds, which open again if the shop can't be had.</summary>
    public static IEnumerator DoOpen()
    {
        if (Inst.Exists())
            yield break;
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        CoroutineHandle? show = null;
        var isLoaded = false;
        // The callback is asked for on failure too. Then isLoaded turns true while show stays
        // null, and the loop below ends without using up its whole wait.
        LoadAndCall(shop => (isLoaded, show) = (true, shop.OrNull()?.WaitShow()), true, true);
        for (var waited = 0f; !isLoaded && waited < MostWaiting; waited += Clock.RealDelta)
            yield return null;
        // Null after a failed load and after a wait that ran out. When the shop does show,
        // OnDidStartShow opens the clouds instead.
        if (show == null)
            TransitionManager.TransitionOut(0);
        yield return show;
    }

    /// <summary>For announcements. Who has no club hears so.</summary>
    public static void ShowFromAnnouncement() => ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", static (_, error) =>
    {
        if (error != null)
            Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
        else
            UpdateMgr.Inst.StartSequence(DoOpen());
    }, true);

    /// <summary>Wired to the tabs.</summary>
    public void OnClickGemTabButton()
    {
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "gem_store_show", "tab_click", "", "");
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "click_tab", "gems", "", "");
    }

    /// <summary>
    /// Like the handler for gems, this only reports the tap and changes nothing on the screen.
    /// </summary>
    public void OnClickShopTabButton() => UIAnalyticHelper.SendLegacyUIEvent("club_shop", "click_tab", "gifts", "", "");

    /// <summary>Wired to the close button.</summary>
    public void OnClickCloseButton()
    {
        // A second tap would start DoClose twice. OnDidStartShow makes the button work again.
        closeButton!.Interactable = false;
        Services.Of<IGiftShopHudButtonNotificationBadgeController>().UpdateBadge();
        UpdateMgr.Inst.StartSequence(GameObject, DoClose());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Only the instance that gets the claim has its canvas tied to the main camera.
        if (Sole<GiftShopUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<GiftShopUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        UIAnalyticHelper.SendLegacyUIEvent("club_shop", "show", "", "", "");
        closeButton!.Interactable = true;
        var shop = GiftShopDBCfg.Inst?.GetGiftShop(false);
        // Without a shop this is false, so tabs and gems are hidden, and the bundle list below is
        // empty.
        var takesGems = shop?.hasGemExchange == true;
        tabBtnGrp!.SetActive(takesGems);
        gemTotalAmount!.SetActive(takesGems);
        if (takesGems)
            gemTab!.Initialize();
        freeItem!.Initialize();
        latestGift!.Refresh();
        UpdateMgr.Inst.StartSequence(GameObject, DoReveal(shop?.bundleIds ?? []));
        GiftShopPurchase.Inst?.RetrySendGift();
        // Answers the TransitionIn of DoOpen. The bundles aren't there yet; DoReveal adds them
        // behind its loading sign.
        TransitionManager.TransitionOut(0.1f);
    }

    private IEnumerator DoReveal(string[] bundleIds)
    {
        foreach (var old in content!.Children.ToList())
            Destroy(old.GameObject);
        loadingObj!.SetActive(true);
        yield return LookAround;
        // The bundles wait for the free gift so that both appear together, but once the limit is
        // reached they come without it.
        for (var waited = 0f; !freeItem!.IsInitDone && waited < MostWaiting; waited += Clock.Delta)
            yield return null;
        loadingObj.SetActive(false);
        freeItem.Reveal();
        // Ids that give no bundle are dropped by OfType before a row is made, so they leave no
        // empty card.
        foreach (var bundle in bundleIds.Select(GiftShopDBCfg.Inst!.GetBundleCfgByBundleId).OfType<GiftShopBundleCfg>())
            Instantiate(bundleTemplate!, content, false).GetComponent<GiftShopListItemController>()!.Initialize(bundle);
    }

    private IEnumerator DoClose()
    {
        freeItem!.Leave();
        yield return 0.1f;
        // The cards leave one after another, and Hide comes last so that they can be seen going.
        // Six cards make pauses of 0.1 + 6 × 0.05 = 0.4.
        foreach (var row in content!.Children.ToList())
        {
            row.GetComponent<GiftShopListItemController>()?.PlayGiftbox("hide");
            yield return 0.05f;
        }
        Hide();
    }
}
