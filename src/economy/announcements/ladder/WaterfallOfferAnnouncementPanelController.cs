/// <summary>
/// Ties the waterfall panel to the player's progress in the campaign. HasValidConfig turns away
/// announcements without waterfall data, then AfterAnnouncementInited sets up the badges and draws
/// the first state. From there on the purchase celebration drives it: when the celebration has been
/// shown, the buttons and rewards move on or the panel closes, and when it has gone, the finished
/// steps are marked. The level is read anew from the campaign data service for each update.
/// </summary>
public class WaterfallOfferAnnouncementPanelController(WaterfallOfferAnnouncementPanel panel, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, ICustomLogger logger,
    IRewardCfgDB rewardDB, IDipsCampaignDataService dipsCampaignDataService, IPurchaseCelebrationEventService purchaseCelebrationEventService,
    IWaterfallOfferUI waterfallOfferUI)
    : OfferRewardUpdateAnnouncementPanelController(panel, requiredImagesToShow, genericDialog, announcementRoot, analytics, logger, rewardDB)
{
    private const string NON_WATERFALL_ERROR = "Non waterfall announcement is using waterfall prefab";
    private const string NO_WATERFALL_INSTANCE_DATA_ERROR = "No waterfall instance data for waterfall dips, should have been created by now";

    /// <summary>
    /// Falls back to the view's cfg as long as the inherited announcementCfg has no id, so the
    /// celebration handlers can still find their campaign.
    /// </summary>
    private IAnnouncementCfg? Shown => string.IsNullOrEmpty(announcementCfg?.Id) ? _view.cfg : announcementCfg;

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        // The type is tested first, so instance data is looked up just for real waterfall offers.
        // The first problem found is logged and the base class is not asked.
        var problem = !cfg.IsWaterfallOffer() ? NON_WATERFALL_ERROR
            : dipsCampaignDataService.TryGetWaterfallInstanceData(cfg.Id) == null ? NO_WATERFALL_INSTANCE_DATA_ERROR
            : null;
        if (problem == null)
            return base.HasValidConfig(cfg);
        HOKU.Error(problem, HOKU.Topic.ANNOUNCEMENT, cfg.Id);
        return false;
    }

    public override void AfterAnnouncementInited(IAnnouncementCfg cfg)
    {
        base.AfterAnnouncementInited(cfg);
        // The badges are filled once per announcement; later updates leave them alone.
        waterfallOfferUI.Init(cfg);
        UpdateUI(cfg, WaterfallOfferUpdateState.FromOpen);
    }

    protected override void AddOrRemoveEventSubscriptions(bool add)
    {
        // Both handlers must be removed as they were added, or the service would go on calling the
        // controller of a closed panel.
        base.AddOrRemoveEventSubscriptions(add);
        if (add)
        {
            purchaseCelebrationEventService.PurchaseCelebrationShowFinished += OnCelebrationShown;
            purchaseCelebrationEventService.PurchaseCelebrationHideFinished += OnCelebrationHidden;
        }
        else
        {
            purchaseCelebrationEventService.PurchaseCelebrationShowFinished -= OnCelebrationShown;
            purchaseCelebrationEventService.PurchaseCelebrationHideFinished -= OnCelebrationHidden;
        }
    }

    private void UpdateUI(IAnnouncementCfg? cfg, WaterfallOfferUpdateState state)
    {
        // Missing instance data counts as level 0, so the first step is the one on sale.
        if (cfg != null)
            waterfallOfferUI.Update(dipsCampaignDataService.TryGetWaterfallInstanceData(cfg.Id)?.WaterfallLevel ?? 0,
                dipsCampaignDataService.GetWaterfallBonusReward(cfg.Id) != "", state);
    }

    private void OnCelebrationShown()
    {
        // An unknown finish state, null, counts as unfinished and leads to a redraw instead of
        // closing. After the second of three purchases the panel stays open and is drawn with
        // level 2.
        if (Shown is { } cfg && dipsCampaignDataService.IsWaterfallOfferFinished(cfg.Id) == true)
            Exit();
        else
            UpdateUI(Shown, WaterfallOfferUpdateState.FromPurchaseCelebrationShowFinished);
    }

    /// <summary>What is done gets its mark when the celebration has gone.</summary>
    private void OnCelebrationHidden()
    {
        // A finished offer is left alone here, because OnCelebrationShown has already asked the
        // panel to exit.
        if (Shown is { } cfg && dipsCampaignDataService.IsWaterfallOfferFinished(cfg.Id) != true)
            UpdateUI(cfg, WaterfallOfferUpdateState.FromPurchaseCelebrationHideFinished);
    }
}
