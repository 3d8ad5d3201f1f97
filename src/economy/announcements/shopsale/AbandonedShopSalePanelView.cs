/// <summary>
/// Joins the abandoned shop sale's announcement panel to its cycling badge. The panel view builds
/// its controller when PanelController is first read, and keeps it. The controller's Init runs the
/// base set-up, turns the offer's rewards into visual entries and gives them to the view, which
/// registers the badge and starts the cycle. Once the announcement has finished hiding, an event
/// leads back to the view and stops it.
/// </summary>
public interface IAbandonedShopSalePanelView
{
    void Init(List<IRewardVisualCfgEntry> rewardVisualCfgEntries);

    void StopMokuAnimation();

    int MaxRewards { get; }
}

/// <summary>A sale for whoever left the shop with empty hands, with a badge that shows one thing after the other.</summary>
public class AbandonedShopSalePanelView : OfferRewardUpdateAnnouncementPanel, IAbandonedShopSalePanelView
{
    public AbandonedShopSaleMokuView? mokuView;
    public int maxRewards;

    private IAbandonedShopSaleMokuController? _mokuController;

    public int MaxRewards => maxRewards;

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            if (panelController != null)
                return panelController;
            // Has to run first, because requiredImagesToShow is handed to the new controller in
            // the next statement.
            SetImagesRequiredToShowAnnouncement();
            return panelController = new AbandonedShopSalePanelController(this, requiredImagesToShow, Get<IGenericDialogManager>(),
                Root, new AnnouncementPanelAnalytics(), Get<ICustomLogger>(), Get<IRewardCfgDB>(), Get<IRewardVisualCfg>());
        }
    }

    public void Init(List<IRewardVisualCfgEntry> rewardVisualCfgEntries)
    {
        // The badge must be known to its controller before Init below starts the sequence on it,
        // and its own OnCreated may not have run yet.
        mokuView!.RegisterController();
        _mokuController = Get<IAbandonedShopSaleMokuController>();
        _mokuController.Init(rewardVisualCfgEntries);
    }

    public void StopMokuAnimation() => _mokuController?.StopMokuAnimation();
}

public class AbandonedShopSalePanelController(AbandonedShopSalePanelView panel, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, ICustomLogger logger,
    IRewardCfgDB rewardDB, IRewardVisualCfg _rewardVisualCfg)
    : OfferRewardUpdateAnnouncementPanelController(panel, requiredImagesToShow, genericDialog, announcementRoot, analytics, logger, rewardDB)
{
    private readonly IAbandonedShopSalePanelView sale = panel;

    public override bool HasValidConfig(IAnnouncementCfg cfg) => HasRewardsUpTo(cfg, sale.MaxRewards, "AbandonedShopSale");

    public override void Init(IAnnouncementCfg cfg)
    {
        base.Init(cfg);
        // Takes the rewards of the first offer id, so the config needs at least one. Rewards
        // without a visual entry are dropped by OfType, and if none is left the badge's cycle
        // isn't started.
        sale.Init([.. rewardDB.GetIRewards(cfg.GetOfferRewardIds()[0]).Select(_rewardVisualCfg.GetConfig).OfType<IRewardVisualCfgEntry>()]);
    }

    /// <summary>
    /// Removing works because both delegates have the same target and method, as the sale field
    /// never changes.
    /// </summary>
    protected override void AddOrRemoveEventSubscriptions(bool add)
    {
        base.AddOrRemoveEventSubscriptions(add);
        if (add)
            _view.AnnouncementFinishedHiding += sale.StopMokuAnimation;
        else
            _view.AnnouncementFinishedHiding -= sale.StopMokuAnimation;
    }
}
