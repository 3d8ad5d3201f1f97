/// <summary>The panel of an offer that lasts for days, as its manager sees it. The prizes are celebrated before it.</summary>
public interface IOfferPanelView : IAnnouncementPanelView, IAnnouncementPanelViewHider
{
    bool IsVisible { get; }

    void OnPrizeRewardCelebrationShowStarted();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    void PurchaseFailedOrTimedOut(PurchaseHandle? purchase);

    void SetExitButtonVisibility(bool isVis);
}

/// <summary>Tells the offer's panel, if it stands, what becomes of the purchase.</summary>
public interface IOfferPanelHost<in TView> where TView : IOfferPanelView
{
    void RegisterAnnouncementPanelView(TView view);

    void UnregisterAnnouncementPanelView();

    bool IsAnnouncementPanelViewVisible();

    void HideAnnouncementPanelView();

    void OnPrizeRewardCelebrationShowStarted();

    void OnPrizeRewardCelebrationHideStarted();

    void OnPrizeRewardCelebrationHideFinished();

    void PurchaseFailedOrTimedOut(PurchaseHandle purchase);
}

/// <inheritdoc/>
public abstract class OfferPanelHost<TView> : IOfferPanelHost<TView> where TView : class, IOfferPanelView
{
    private TView? announcementPanelView;

    public void RegisterAnnouncementPanelView(TView view) => announcementPanelView = view;

    public void UnregisterAnnouncementPanelView() => announcementPanelView = null;

    public bool IsAnnouncementPanelViewVisible() => announcementPanelView?.IsVisible == true;

    public void HideAnnouncementPanelView() => announcementPanelView?.Hide();

    public void OnPrizeRewardCelebrationShowStarted() => announcementPanelView?.OnPrizeRewardCelebrationShowStarted();

    /// <summary>Who closed the panel during the purchase finds it again.</summary>
    public void OnPrizeRewardCelebrationHideStarted()
    {
        if (announcementPanelView == null)
            ShowAgain();
        else
            announcementPanelView.OnPrizeRewardCelebrationHideStarted();
    }

    public void OnPrizeRewardCelebrationHideFinished() => announcementPanelView?.OnPrizeRewardCelebrationHideFinished();

    public void PurchaseFailedOrTimedOut(PurchaseHandle purchase) => announcementPanelView?.PurchaseFailedOrTimedOut(purchase);

    protected abstract void ShowAgain();
}
