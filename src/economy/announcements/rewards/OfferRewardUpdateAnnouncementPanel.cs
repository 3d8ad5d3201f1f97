/// <summary>
/// Fills an announcement with the rewards of its offer, one reward view to each button, or two
/// views to the single button of a BOGO offer: the rewards and the extra ones. The panel finds the
/// views and makes the controller. HasValidConfig compares the config with the reward data and the
/// layouts at hand, logging what does not fit, and Init relies on those checks when it pairs reward
/// ids with views by index. When the announcement has hidden, the views are emptied and inited is
/// cleared, so that the same panel can be filled again.
/// </summary>
public interface IOfferRewardUpdateAnnouncementPanel
{
    IReadOnlyList<IOfferRewardUpdateView> RewardViews { get; }
}

/// <summary>An announcement that shows what each of its buttons brings.</summary>
public class OfferRewardUpdateAnnouncementPanel : AnnouncementPanel, IOfferRewardUpdateAnnouncementPanel
{
    /// <summary>
    /// Searched for on first use and then kept, so reward views added to the panel later are not
    /// noticed. Inactive ones are found as well and count in the checks of the controller.
    /// </summary>
    private IReadOnlyList<IOfferRewardUpdateView>? rewardViews;

    /// <summary>In the order of the buttons.</summary>
    public IReadOnlyList<IOfferRewardUpdateView> RewardViews => rewardViews ??= GetComponentsInChildren<OfferRewardUpdateView>(true);

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            if (panelController != null)
                return panelController;
            // Goes first because requiredImagesToShow is read for the constructor right after it.
            SetImagesRequiredToShowAnnouncement();
            return panelController = new OfferRewardUpdateAnnouncementPanelController(this, requiredImagesToShow, Get<IGenericDialogManager>(),
                Root, new AnnouncementPanelAnalytics(), Get<ICustomLogger>(), Get<IRewardCfgDB>());
        }
    }

    protected static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();
}

/// <summary>Shows an offer only if all its rewards have their place.</summary>
public class OfferRewardUpdateAnnouncementPanelController(OfferRewardUpdateAnnouncementPanel panel, List<IUrlToImgState>? requiredImagesToShow,
    IGenericDialogManager genericDialog, IAnnouncementRoot? announcementRoot, IAnnouncementPanelAnalytics analytics, ICustomLogger logger,
    IRewardCfgDB rewardDB) : AnnouncementPanelController(panel, requiredImagesToShow, genericDialog, announcementRoot, analytics)
{
    protected readonly IOfferRewardUpdateAnnouncementPanel view = panel;
    protected readonly IRewardCfgDB rewardDB = rewardDB;

    /// <summary>
    /// Guards against a second Init while the announcement is up, which would subscribe twice and
    /// add a second set of tiles to the rows.
    /// </summary>
    private bool inited;

    public override bool HasValidConfig(IAnnouncementCfg cfg)
    {
        var rewardIds = cfg.GetOfferRewardIds();
        // The single | runs both checks even if the first fails, so one pass logs wrong counts and
        // missing rewards together.
        if (!HasRightCounts(cfg, rewardIds.Count) | !HasRewards(cfg, rewardIds))
            return false;
        for (var i = 0; i < rewardIds.Count; i++)
        {
            // The count check above has made sure that there is a view for each id, so the index
            // cannot run past RewardViews.
            var rewards = rewardDB.GetIRewards(rewardIds[i], false);
            // One fitting layout is enough. OfferRewardUpdateController.Show puts the same
            // question to the same rules later, so what passes here finds a layout there.
            if (view.RewardViews[i].GetOptionRules()
                .Exists(rule => rule.ValidateRewards(rewards) == OfferRewardUpdateViewOptionRule.ValidationResult.IsValid))
                continue;
            logger.ErrorLog($"Announcement {cfg.Id} does not have valid option to display rewards, index {i}");
            return false;
        }
        return !cfg.IsBOGOAnnouncementOffer() || HasWholeBonus(cfg, rewardIds[0]);
    }

    public override void Init(IAnnouncementCfg cfg)
    {
        if (inited)
            return;
        base.Init(cfg);
        inited = true;
        AddOrRemoveEventSubscriptions(true);
        var rewardIds = cfg.GetOfferRewardIds();
        if (!cfg.IsBOGOAnnouncementOffer())
        {
            // Runs over the views but indexes the ids too, which holds only because HasRightCounts
            // wants as many of one as of the other.
            for (var i = 0; i < view.RewardViews.Count; i++)
                view.RewardViews[i].Init(rewardDB.GetIRewards(rewardIds[i], false), cfg.Id);
            return;
        }
        view.RewardViews[0].Init(rewardDB.GetIRewards(rewardIds[0], false), cfg.Id);
        // The second view shows the extra rewards. The multiplier is given deep copies, so
        // whatever it does to their amounts cannot change the items that the first view shows.
        view.RewardViews[1].Init(cfg.GetRewardsForBogoMultiplier([.. rewardDB.GetIRewards(rewardIds[0], false).Select(static reward => reward.DeepCopy())]),
            cfg.Id);
    }

    public override void ViewDestroyed()
    {
        base.ViewDestroyed();
        AddOrRemoveEventSubscriptions(false);
    }

    /// <summary>For panels that show what one reward id brings, however many buttons there are.</summary>
    protected bool HasRewardsUpTo(IAnnouncementCfg cfg, int most, string kind)
    {
        var rewardIds = cfg.GetOfferRewardIds();
        // Both ends are included: with most at 3, one to three ids go on to the reward check,
        // while none or four are logged and refused.
        if (rewardIds.Count > 0 && rewardIds.Count <= most)
            return HasRewards(cfg, rewardIds);
        logger.ErrorLog(rewardIds.Count == 0
            ? $"{kind} Announcement must have at least one reward."
            : $"{kind} Announcement cannot have more than {most} rewards maximum.");
        return false;
    }

    /// <summary>
    /// Removal can come twice, on hiding and on destruction, which does no harm to an event. An
    /// override that adds handlers of its own has to bear that too, and should call this one to
    /// keep the cleanup on hiding.
    /// </summary>
    protected virtual void AddOrRemoveEventSubscriptions(bool add)
    {
        if (add)
            _view.AnnouncementFinishedHiding += OnAnnouncementHidden;
        else
            _view.AnnouncementFinishedHiding -= OnAnnouncementHidden;
    }

    private void OnAnnouncementHidden()
    {
        inited = false;
        AddOrRemoveEventSubscriptions(false);
        // Layouts add tiles to their rows without looking for old ones, so the rows must be empty
        // before the next Init.
        foreach (var rewards in view.RewardViews)
            rewards.ClearContent();
    }

    private bool HasRightCounts(IAnnouncementCfg cfg, int rewards)
    {
        var (isDouble, buttons, views) = (cfg.IsBOGOAnnouncementOffer(), cfg.GetNumButtons(), view.RewardViews.Count);
        // A BOGO offer needs exactly 1 reward id, 1 button and 2 views. Any other offer needs
        // three equal numbers: 2 buttons, 2 ids and 2 views pass, 2 buttons with 3 views do not.
        if (isDouble ? (rewards, buttons, views) == (1, 1, 2) : buttons == rewards && views == buttons)
            return true;
        logger.ErrorLog(isDouble
            ? $"Announcement for BOGO {cfg.Id} has incorrect num buttons, rewards, views: {buttons} vs {rewards} vs {views}"
            : $"Announcement {cfg.Id} has mismatch on num buttons, rewards, views: {buttons} vs {rewards} vs {views}");
        return false;
    }

    private bool HasRewards(IAnnouncementCfg cfg, List<string> rewardIds)
    {
        // Find gives null when no id lacks rewards, which is the good case; otherwise the first
        // such id is the one logged.
        if (rewardIds.Find(id => rewardDB.GetIRewards(id, true).Count == 0) is not { } missing)
            return true;
        logger.ErrorLog($"Announcement {cfg.Id} has missing rewards for {missing}");
        return false;
    }

    private bool HasWholeBonus(IAnnouncementCfg cfg, string rewardId)
    {
        // The remainder by 1 is the broken part of the extra amount: a multiplier of 0.5 turns 4
        // into 2 and passes, but 3 into 1.5, which cannot be handed out whole and fails the offer.
        if (rewardDB.GetIRewards(rewardId, false).Find(reward => cfg.GetBogoRewardMultiplier * reward.GetAmount() % 1 > 0) is not { } broken)
            return true;
        logger.ErrorLog($"Announcement for BOGO {cfg.Id} has incorrect extra reward amount for %extra value {broken.GetAmount()} reward {broken.GetLocalizedName()}");
        return false;
    }
}
