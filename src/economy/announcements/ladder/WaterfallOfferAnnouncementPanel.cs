/// <summary>
/// Gives the waterfall's logic access to the Unity objects of its panel: locks, arrows, the plus
/// sign of a free step, and badges. PanelController builds the controller on first use and hands it
/// a WaterfallOfferUI that writes back to this panel through the interface. The setters leave out
/// objects that a prefab doesn't have, so the logic can address steps by index without knowing the
/// prefab.
/// </summary>
public interface IWaterfallOfferAnnouncementPanel : IOfferRewardUpdateAnnouncementPanel, IAnnouncementPanelView
{
    void SetButtonLockIconState(int buttonIndex, bool showLockIcon);

    void SetArrowVisibilityState(int index, bool isVis);

    void SetFreePlusVisibilityState(bool isVis);

    IReadOnlyList<IWaterfallBadgeView> GetBadgeViews();
}

/// <summary>Three offers as steps: each that is bought opens the next, and the last may be free.</summary>
public class WaterfallOfferAnnouncementPanel : OfferRewardUpdateAnnouncementPanel, IWaterfallOfferAnnouncementPanel
{
    public WaterfallOfferCompleteView? waterfallOfferCompleteView;
    public WaterfallBadgeView[] BadgeViews = [];
    public GameObject[] ButtonLockIcons = [];

    /// <summary>Between the steps.</summary>
    public GameObject[] ArrowObjects = [];

    [OptionalReference]
    public GameObject? FreePlusObject;

    public override IAnnouncementPanelController PanelController
    {
        get
        {
            // The controller is made once and kept, because it holds the state and the event
            // subscriptions of this panel.
            if (panelController != null)
                return panelController;
            // Must come before the constructor call, which receives requiredImagesToShow as it
            // stands at that moment.
            SetImagesRequiredToShowAnnouncement();
            return panelController = new WaterfallOfferAnnouncementPanelController(this, requiredImagesToShow, Get<IGenericDialogManager>(),
                Root, new AnnouncementPanelAnalytics(), Get<ICustomLogger>(), Get<IRewardCfgDB>(),
                Get<IDipsCampaignDataService>(), Services.Of<IPurchaseCelebrationEventService>(), new WaterfallOfferUI(this, waterfallOfferCompleteView!));
        }
    }

    /// <summary>
    /// An index outside the array finds nothing and is ignored, so a prefab may have fewer locks
    /// than steps.
    /// </summary>
    public void SetButtonLockIconState(int buttonIndex, bool showLockIcon) => ButtonLockIcons.ElementAtOrDefault(buttonIndex).OrNull()?.SetActive(showLockIcon);

    public void SetArrowVisibilityState(int index, bool isVis) => ArrowObjects.ElementAtOrDefault(index).OrNull()?.SetActive(isVis);

    public void SetFreePlusVisibilityState(bool isVis) => FreePlusObject.OrNull()?.SetActive(isVis);

    public IReadOnlyList<IWaterfallBadgeView> GetBadgeViews() => BadgeViews;

    /// <summary>The timer has its own place.</summary>
    protected override void SetTimerPosition()
    {
    }
}
