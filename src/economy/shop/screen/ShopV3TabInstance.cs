/// <summary>Leads to one shelf.</summary>
public class ShopV3TabInstance : Component
{
    public Label? label;
    public Image? icon;
    public GameObject? badgePrefab;
    public Transform? badgeAnchor;

    private int tabId;
    private bool isAllowedToClick;
    private ShopV3BadgeInstance? shopV3BadgeInst;

    private static ShopV3SectionView? SectionView => Locator.Inst.GetRequiredService<ShopV3SectionController>().view;

    public void InitializeTab(string text, string icon_id, string badge_id, string badge_text, int tabId)
    {
        this.tabId = tabId;
        label?.Text = Text.Inst.TranslateIfContains(text);
        var image = ShopOfferPrefabs.Inst?.GetOfferImageData(icon_id);
        icon?.Sprite = image?.sprite;
        icon?.Material = image?.material;
        SetBadge(badge_id, badge_text);
    }

    public void InitializeJust4YouOfferTab(int tabId) => this.tabId = tabId;

    public void SetBadge(string badge_id, string badge_text)
    {
        if (string.IsNullOrEmpty(badge_id) || !badgePrefab.Exists() || !badgeAnchor.Exists())
            return;
        if (!shopV3BadgeInst.Exists())
            shopV3BadgeInst = Instantiate(badgePrefab, badgeAnchor).GetComponentInChildren<ShopV3BadgeInstance>(true);
        shopV3BadgeInst?.SetBadgeForTab(badge_id, badge_text);
    }

    public void HideBadge()
    {
        if (shopV3BadgeInst.Exists())
            Destroy(shopV3BadgeInst.GameObject);
        shopV3BadgeInst = null;
    }

    /// <summary>An offer that leads here does so even while the player can't.</summary>
    public void OnClick(bool isDipsCta)
    {
        if (SectionView is not { } view)
            return;
        if (view.lastClickedTabIdx == tabId)
        {
            ToggleTabHighlight(true);
            return;
        }
        if (!isDipsCta && !isAllowedToClick)
            return;
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_slideClose");
        ShopV3Scroller.Inst.OrNull()?.ScrollToTargetSection(tabId, true, isDipsCta);
    }

    public void ToggleTabHighlight(bool on) => GetComponent<Animator>()?.Play(on ? "shop_v3_tabs_active" : "shop_v3_tabs_idle");

    public void EnableNavigation() => isAllowedToClick = true;

    public void DisableNavigation() => isAllowedToClick = false;
}
