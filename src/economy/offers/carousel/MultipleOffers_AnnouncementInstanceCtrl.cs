/// <summary>
/// An offer that runs, on a shelf of the shop: the panel of its announcement, made from the template that the announcement asks for. What the
/// panel would ask of the controller of announcements it asks here.
/// </summary>
public class MultipleOffers_AnnouncementInstanceCtrl : AnnouncementControllerBase, IAnnouncementRoot, IAnnouncementController
{
    private const string WheelTemplate = "OFFER_SPIN_THE_WHEEL";
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>For every announcement without a template of its own.</summary>
    public GameObject? originalAnnouncementPanel;
    public Entry[] panels = [];

    private float untilNextLook = SecondsBetweenLooks;

    public AnnouncementPanel? currentPanel { get; private set; }

    bool IAnnouncementController.IsAnnouncementQueued => false;

    /// <summary>Bought, or over. A wheel that is paid has to turn first, and daily prizes go on coming.</summary>
    private bool IsSoldOut => currentPanel.OrNull() is { GetDipsInstance: { } offer } panel && (offer.IsUsedUp || !offer.IsActive())
        && !(panel is SpinTheWheelAnnouncementPanelView or DripOfferAnnouncementPanelView && offer.HasPurchased());

    public bool InitializeAnnouncementOffer(string announcementId, DIPSCampaignInstanceData? campaignInstance, string source, bool isForShop)
    {
        TurnOffAllAnnouncementTypes();
        var cfg = AnnouncementCfgCollection.Inst.GetAnnouncementCfgById(announcementId);
        var problem = cfg == null ? "announcement cfg is null "
            : SelectPanelFromAnnouncementConfig(cfg) is not { } template ? "panel is null "
            : !TryShow(template, cfg, campaignInstance, isForShop) ? "panel initialization failed for "
            : null;
        if (problem != null)
        {
            HOKU.Error($" MultipleOffers_AnnouncementInstanceCtrl => InitializeAnnouncementOffer {problem}{announcementId}", HOKU.Topic.MULTIPLE_OFFERS);
            return false;
        }
        UIAnalyticHelper.SendLegacyUIEvent("announcement", "show", announcementId, "", source, attr36: campaignInstance?.CampaignInstanceId ?? "",
            attr37: MultipleOffers_MainController.Inst.OrNull()?.GetOfferPosition(campaignInstance) ?? "");
        if (campaignInstance != null)
            AnnouncementController.SendImpression(campaignInstance, source);
        return true;
    }

    public void TurnOffAllAnnouncementTypes()
    {
        if (currentPanel.Exists())
            Destroy(currentPanel.GameObject);
        currentPanel = null;
    }

    public GameObject? SelectPanelFromAnnouncementConfig(AnnouncementCfg cfg)
    {
        var id = GetTransformedTemplateIdForRewardUpdateIfNecessary(cfg.GetTemplateId(), cfg);
        return id == WheelTemplate && !Services.Of<ISpinTheWheelFeatureConfig>().IsEnabled() ? originalAnnouncementPanel
            : Array.Find(panels, panel => panel.templateId == id)?.panel ?? originalAnnouncementPanel;
    }

    /// <param name="buttonIndex">1 to 3.</param>
    public void ActionButtonClicked(int buttonIndex)
    {
        if (currentPanel.OrNull() is not { cfg: { } cfg } panel)
            return;
        var button = buttonIndex switch { 1 => cfg.ButtonOneCfg, 2 => cfg.ButtonTwoCfg, 3 => cfg.ButtonThreeCfg, _ => null };
        if (button != null || buttonIndex == 1)
            AnnouncementButtonAction.Inst.OrNull()?.GetCfgAndProcessButtonAction(panel, panel.GetDipsInstance, true, button);
        else
            HOKU.Error(buttonIndex switch
            {
                2 => " Announcement button two cfg is null ",
                3 => " Announcement button three cfg is null ",
                _ => " Invalid announcement button action index ",
            }, HOKU.Topic.ANNOUNCEMENT);
    }

    /// <summary>Who leaves an offer leaves the shop, unless it is the offer that has nothing more to sell.</summary>
    public void Exit()
    {
        if (IsSoldOut)
            LeaveShelf();
        else
            GetComponentInParent<ShopV3MainStoreView>(true)?.Hide();
    }

    void IAnnouncementController.OnClickExit() => Exit();

    void IAnnouncementController.CallForActionButtonClicked(int buttonIndex) => ActionButtonClicked(buttonIndex);

    void IAnnouncementController.TriggerDipsAnnouncement(string announcementId) => AnnouncementController.Inst.OrNull()?.TriggerDipsAnnouncement(announcementId);

    bool IAnnouncementController.ShowAnnouncementById(string id, DIPSCampaignInstanceData? dipsCampaign, bool showErrorPopupOnTimeout,
        Action<bool, AnnouncementCfg?>? callback, DIPSTriggerType triggerType) => false;

    /// <summary>What can't be bought any more leaves the shelf, or it would be offered again.</summary>
    protected override void OnStep()
    {
        if ((untilNextLook -= Clock.RealDelta) > 0)
            return;
        untilNextLook = SecondsBetweenLooks;
        if (IsSoldOut)
            LeaveShelf();
    }

    private void LeaveShelf() => (GetComponentInParent<ShopV3SectionInstance>(true)?.GameObject ?? GameObject).SetActive(false);

    private bool TryShow(GameObject template, AnnouncementCfg cfg, DIPSCampaignInstanceData? campaignInstance, bool isForShop)
    {
        currentPanel = Instantiate(template, Transform).GetComponent<AnnouncementPanel>()!;
        currentPanel.SetActive(true);
        currentPanel.IgnoreImageDownloadCount = isForShop;
        if (currentPanel.TryInitializePanelWithRetry(cfg, campaignInstance, this) != AnnouncementPanelInitResult.Success)
            return false;
        currentPanel.TurnOffExitButton();
        currentPanel.SetToInitialState();
        return true;
    }

    [Serializable]
    public class Entry
    {
        public string templateId = "";
        public GameObject? panel;
    }
}
