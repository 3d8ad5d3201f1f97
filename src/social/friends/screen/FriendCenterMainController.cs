/// <summary>Brings everything up to date when the friend centre opens, and decides once what it offers.</summary>
public sealed class FriendCenterMainController : FullScreenViewController<IFriendCenterMainView>
{
    private const string BACK_EVENT_CONTEXT = "friend_center";

    private readonly IFriendCenterUpdateService _updater;
    private readonly IFriendCenterNotificationsModel _notificationsModel;
    private readonly IFriendCenterAnalytics _analytics;
    private readonly IFriendReferralMainViewSpawner _friendReferralMainViewSpawner;
    private readonly IFriendReferralAnalytics _friendReferralAnalytics;
    private readonly BackButtonGuard _backButton;

    /// <summary>
    /// Runs inside the view's SetUp and calls back into the view at once, so the view's references
    /// must be set while its own controller field is still null. The three features are read only
    /// here; a flag that changes later doesn't alter an open screen.
    /// </summary>
    public FriendCenterMainController(IFriendCenterMainView view, IFriendCenterUpdateService updater, IHardwareEventUtils hardwareUtils,
        IFriendCenterNotificationsModel notificationsModel, IFriendCenterAnalytics analytics, IFriendCenterCoinShareConfig shareConfig,
        IFriendCenterRelay_CfgDB_Wrapper relayCfgDB, IFriendReferralConfigWrapper friendReferralConfigWrapper, IFriendReferralAnalytics friendReferralAnalytics,
        IFriendReferralMainViewSpawner friendReferralMainViewSpawner, IUiFullScreenManager fullScreenManager) : base(fullScreenManager, hardwareUtils)
    {
        (_view, _updater, _notificationsModel, _analytics) = (view, updater, notificationsModel, analytics);
        (_friendReferralMainViewSpawner, _friendReferralAnalytics) = (friendReferralMainViewSpawner, friendReferralAnalytics);
        _backButton = new BackButtonGuard(hardwareUtils, BACK_EVENT_CONTEXT);
        view.SetCoinSharingVisible(shareConfig.IsFeatureEnabled());
        view.SetCoOpPlayVisible(relayCfgDB.IsFeatureEnabled());
        view.SetFriendReferralInviteButtonVisible(friendReferralConfigWrapper.IsFeatureFlagEnabled());
    }

    /// <summary>
    /// Called by the view as it starts to show. Friends and notifications are both brought up to
    /// date here, and the chat is hidden; OnViewClosed undoes the back button and the chat, so the
    /// two must stay paired.
    /// </summary>
    public void OnViewShow()
    {
        _backButton.Listen(_view!.LeaveByBackButton);
        _updater.Update();
        _notificationsModel.Update();
        _view.SetChatWindowVisible(false);
    }

    /// <summary>
    /// Called when the hide has finished, whether or not the game state goes back.
    /// </summary>
    public void OnViewClosed()
    {
        _backButton.StopListening();
        _view!.SetChatWindowVisible(true);
        _analytics.SendMainUiClosedEvent();
    }

    public void MoreInfoClicked()
    {
        _view!.ShowMoreInfo();
        _analytics.SendMainUiMoreInfoEvent();
    }

    /// <summary>
    /// Both events go out before the referral screen is spawned: one for the press here, one that
    /// names the friend centre as the source of that screen.
    /// </summary>
    public void OnClickFriendReferralInviteButton()
    {
        _friendReferralAnalytics.SendFriendCenterInviteClicked();
        _friendReferralAnalytics.SendShowMainView(MainViewOpenSource.friend_center);
        _friendReferralMainViewSpawner.ShowFriendReferralMainView(GameStateMachine.State.FriendCenter, null);
    }

    /// <summary>
    /// Nothing to do: the constructor and OnViewShow prepare the view, and OnViewClosed releases
    /// the back button.
    /// </summary>
    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }
}
