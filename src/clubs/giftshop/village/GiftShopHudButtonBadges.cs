/// <summary>
/// Puts two signs on the gift shop's button: a badge while the free gift waits for a tap, and a
/// banner for the running sale. Each has a view that registers with its controller once the
/// services are ready. The badge can be renewed at any time through UpdateBadge, for instance when
/// the shop is closed, and its controller keeps the view for that. The sale is read just once, at
/// registration, and its view isn't kept.
/// </summary>
public interface IGiftShopHudButtonNotificationBadgeView
{
    void ToggleVisibility(bool isVisible);
}

public interface IGiftShopHudButtonNotificationBadgeController
{
    void RegisterView(IGiftShopHudButtonNotificationBadgeView view);

    void UpdateBadge();
}

/// <summary>Tells that the club's free gift waits for the player's tap.</summary>
public sealed class GiftShopHudButtonNotificationBadgeController(IGiftShopManager giftShop) : IGiftShopHudButtonNotificationBadgeController, IDisposable
{
    private KnownClub? club;
    private IGiftShopHudButtonNotificationBadgeView? view;

    public void RegisterView(IGiftShopHudButtonNotificationBadgeView view)
    {
        this.view = view;
        // Made once and kept when another view registers, so that UpdateBadge isn't hooked up
        // twice.
        club ??= new KnownClub(UpdateBadge);
        UpdateBadge();
    }

    public void UpdateBadge()
    {
        // Without a club there is no gift to ask for, so the badge goes off at once.
        if (ClubsCachedDataCenter.Inst.MyClub == null)
            Show(false);
        else
            giftShop.CheckClubFreeGift((gift, error) =>
            {
                // The manager takes in the answer and returns the new state, which decides the
                // badge. After an error the badge stays as it was.
                if (error == null)
                    Show(giftShop.CheckAndChangeState(gift) is FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK);
            });
    }

    /// <summary>
    /// There is nothing to dispose of if no view ever registered.
    /// </summary>
    public void Dispose() => club?.Dispose();

    private void Show(bool isWaiting)
    {
        // UpdateBadge may be called before a view has registered, and an answer may come after it
        // is gone.
        if (view.Exists())
            view.ToggleVisibility(isWaiting);
    }
}

/// <inheritdoc cref="IGiftShopHudButtonNotificationBadgeController"/>
public class GiftShopHudButtonNotificationBadgeView : Component, IGiftShopHudButtonNotificationBadgeView
{
    public GameObject? notifyGO;

    public void ToggleVisibility(bool isVisible) => notifyGO!.SetActive(isVisible);

    protected override void OnCreated() => this.RunAfterBarrier(() =>
        Services.Of<IGiftShopHudButtonNotificationBadgeController>().RegisterView(this));
}

/// <summary>
/// Pairs a sale with its banner. A sale without an entry gets no banner.
/// </summary>
[Serializable]
public class ClubGiftShopSaleSprite
{
    public GiftShopSaleType saleType;
    public Sprite? sprite;
}

public interface IGiftShopHudButtonSaleBadgeView
{
    void ShowSale(GiftShopSaleType saleType);
}

public interface IGiftShopHudButtonSaleBadgeController
{
    void RegisterView(IGiftShopHudButtonSaleBadgeView view);
}

/// <summary>Tells which sale runs in the gift shop.</summary>
public sealed class GiftShopHudButtonSaleBadgeController(IGiftShopDBCfgWrapper giftShopDb) : IGiftShopHudButtonSaleBadgeController
{
    public void RegisterView(IGiftShopHudButtonSaleBadgeView view)
    {
        // With the feature off, ShowSale isn't called and the banner stays as it is. With the
        // feature on but no shop, the sale counts as Normal.
        if (giftShopDb.IsFeatureEnabled())
            view.ShowSale(giftShopDb.GetGiftShop()?.GiftShopSaleType ?? GiftShopSaleType.Normal);
    }
}

/// <inheritdoc cref="IGiftShopHudButtonSaleBadgeController"/>
public class GiftShopHudButtonSaleBadgeView : Component, IGiftShopHudButtonSaleBadgeView
{
    public GameObject? saleBannerGO;
    public Image? saleBannerGoIcon;
    public ClubGiftShopSaleSprite[] giftShopSaleBannerSprites = [];

    public void ShowSale(GiftShopSaleType saleType)
    {
        var sprite = Array.Find(giftShopSaleBannerSprites, one => one.saleType == saleType)?.sprite;
        // No entry for the sale and an entry without a sprite both give null here, and both hide
        // the banner.
        saleBannerGO!.SetActive(sprite != null);
        saleBannerGoIcon!.Sprite = sprite;
    }

    protected override void OnCreated() => this.RunAfterBarrier(() => Services.Of<IGiftShopHudButtonSaleBadgeController>().RegisterView(this));
}
