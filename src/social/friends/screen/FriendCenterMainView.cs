/*
 * Runs the friend centre screen in two layouts that share one base class. A layout that claims its
 * Sole slot calls SetUp, which hooks up the badges and makes the controller; the controller in
 * turn switches features on or off through the view interface. Showing passes through
 * OnDidStartShow, which wakes the controller, and OnDidFinishShow, which opens the first page.
 * Hiding ends in OnDidFinishHide, which may step the game state back and then tells the
 * controller. Other code reaches a page through the GoTo methods, which press the same buttons as
 * the player.
 */
using System.Collections;

public interface IFriendCenterMainView : IFullScreenView
{
    void CloseView();

    void SetChatWindowVisible(bool isVis);

    void ShowMoreInfo();

    void SetCoinSharingVisible(bool isVis);

    void SetCoOpPlayVisible(bool isVis);

    void SetFriendReferralInviteButtonVisible(bool isVis);

    /// <summary>
    /// Lets holders of the interface lead the player to suggested friends without knowing the
    /// layout.
    /// </summary>
    void GoToSuggestedFriendsUI();
}

/// <summary>The friend centre: pages for friends, invites, new people, coins and relays.</summary>
public abstract class FriendCenterMainViewBase : AwaitedScreenView, IFriendCenterMainView
{
    public BadgeNotificationView? FriendsTabBadge;

    [OptionalReference]
    public BadgeNotificationView? ConfirmedFriendsBadge;
    public BadgeNotificationView? PendingFriendsBadge;
    public BadgeNotificationView? CoinSharingBadge;
    public BadgeNotificationView? CoOpPlayBadgeView;
    public GameObject? CoinSharingTab;
    public GameObject? InfoButton;
    public BetterButton? FriendsButton;
    public BetterButton? SuggestedFriendsButton;
    public BetterButton? InvitesButton;
    public BetterButton? ShareButton;
    public BetterButton? PlayButton;
    public FriendCenterPages? Pages;

    private FriendCenterMainController? _controller;
    /// <summary>
    /// Set by each Show, cleared by HideWithoutStateTransition, and read once the hide has
    /// finished.
    /// </summary>
    private bool stateTransitionUponClose;

    /// <summary>The one that is open, in whichever layout.</summary>
    public static FriendCenterMainViewBase? Current =>
        (FriendCenterMainViewBase?)Sole<FriendCenterMainViewV2>.Inst.OrNull() ?? Sole<FriendCenterMainView>.Inst.OrNull();

    protected override DIPSTriggerType OnShowDipsTrigger => DIPSTriggerType.FRIEND_CENTER_OPEN;

    protected override GameStateMachine.State GameState => GameStateMachine.State.FriendCenter;

    /// <summary>
    /// The flag is set anew because an earlier hide without transition may have cleared it on this
    /// same instance.
    /// </summary>
    public override void Show(Action? finishedShowingCallback)
    {
        stateTransitionUponClose = true;
        base.Show(finishedShowingCallback);
    }

    public void GoToShareUI() => Press(null, ShareButton);

    public void GoToPlayUI(Action? callBack) => Press(callBack, PlayButton);

    /// <summary>
    /// The order matters: the friends button is pressed first, then the one for suggestions within
    /// it.
    /// </summary>
    public void GoToSuggestedFriendsUI() => Press(null, FriendsButton, SuggestedFriendsButton);

    public void GoToInvitesUI() => Press(null, InvitesButton);

    /// <summary>To those who wait for an answer, or else to people who may become friends.</summary>
    public void FindFriends()
    {
        // False selects invites that others sent; those the player sent himself don't count here.
        if (Locator.Inst.GetRequiredService<IFriendshipTracker>().GetPendingFriendsByOrigin(false).Count > 0)
            GoToInvitesUI();
        else
            GoToSuggestedFriendsUI();
    }

    /// <summary>
    /// For callers that change the game state themselves. The flag must be cleared before Hide, as
    /// OnDidFinishHide decides by it.
    /// </summary>
    public void HideWithoutStateTransition()
    {
        stateTransitionUponClose = false;
        Hide();
    }

    public void CloseView() => Hide();

    public void SetChatWindowVisible(bool isVis)
    {
        // Without a club the chat is neither shown nor hidden.
        if (ClubsCachedDataCenter.Inst.MyClub == null)
            return;
        if (isVis)
            ChatManager.Inst.TryShow();
        else
            ChatManager.Inst.TryHide();
    }

    public void ShowMoreInfo() => BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_FRIEND_CENTER, false, null), true, true);

    /// <summary>
    /// The info button comes and goes with the coin page.
    /// </summary>
    public void SetCoinSharingVisible(bool isVis)
    {
        CoinSharingTab!.SetActive(isVis);
        InfoButton!.SetActive(isVis);
    }

    public virtual void SetCoOpPlayVisible(bool isVis) => PlayButton!.GameObject.SetActive(isVis);

    /// <summary>
    /// Does nothing in the first layout, which has no such button; the second overrides it.
    /// </summary>
    public virtual void SetFriendReferralInviteButtonVisible(bool isVis)
    {
    }

    /// <summary>Wired to the button with the question mark.</summary>
    public void OnMoreInfoClicked() => _controller?.MoreInfoClicked();

    /// <summary>Wired to the page that brings newcomers.</summary>
    public void OnClickFriendReferralInviteButton() => _controller?.OnClickFriendReferralInviteButton();

    /// <summary>
    /// Called by a layout only after its claim has succeeded, and runs the base OnCreated that the
    /// layout's override leaves out. An instance that fails the claim therefore gets no controller,
    /// which is why the calls to it are null-checked.
    /// </summary>
    protected void SetUp()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        TrackBadges();
        // The controller's constructor already calls the SetVisible methods of this view, so
        // whatever they touch must be ready by now.
        _controller = Services.Make<FriendCenterMainController>(this);
        ExitClicked += CloseView;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        _controller?.OnViewShow();
    }

    protected override void OnDidFinishShow()
    {
        // OpenFirst leaves a page alone that is already open, so FirstPage counts only if none was
        // chosen before. The callback runs afterwards and finds a page open.
        Pages!.OpenFirst(FirstPage());
        RunShowFinishedCallbackOnce();
        base.OnDidFinishShow();
    }

    protected override void OnDidFinishHide()
    {
        // What was tapped while it opened waits beneath, and keeps the game.
        if (stateTransitionUponClose && GetGameState() is not (GameStateMachine.State.GameEntry or GameStateMachine.State.ClubEntry))
            Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState_Back();
        // Outside the condition on purpose: the back button must be released and the chat restored
        // even when the state stays.
        _controller?.OnViewClosed();
        base.OnDidFinishHide();
    }

    /// <summary>Who has no friends yet, but invites, sees these instead of an empty page.</summary>
    private static int FirstPage()
    {
        // The result is an index into the pages. No friends and two received invites give 1; one
        // friend and two invites give 0, and so does having neither.
        var friendships = Locator.Inst.GetRequiredService<IFriendshipTracker>();
        return friendships.GetConfirmedFriends().Count == 0 && friendships.GetPendingFriendsByOrigin(false).Count > 0 ? 1 : 0;
    }

    private void TrackBadges()
    {
        // The tab and the badge within it follow the same key, so they show the same news.
        Track(FriendsTabBadge, FriendCenterNotificationsModel.CONFIRMED_FRIENDS_KEY);
        Track(ConfirmedFriendsBadge, FriendCenterNotificationsModel.CONFIRMED_FRIENDS_KEY);
        Track(PendingFriendsBadge, FriendCenterNotificationsModel.PENDING_FRIENDS_KEY);
        Track(CoinSharingBadge, FriendCenterNotificationsModel.COIN_SHARING_KEY);
        // One badge gathers three kinds of relay news: the player's turn, open requests and
        // rewards.
        Track(CoOpPlayBadgeView, FriendChallengeBadgeService.BADGE_KEY_FCC_MY_TURN, FriendChallengeBadgeService.BADGE_KEY_FCC_PENDING_REQUEST,
            FriendChallengeBadgeService.BADGE_KEY_FCC_PENDING_REWARD);
    }

    /// <summary>
    /// A layout may lack a badge; it is then skipped without error.
    /// </summary>
    private static void Track(BadgeNotificationView? badge, params ReadOnlySpan<string> keys)
    {
        if (badge.OrNull()?.InitAndCreateController() is not { } controller)
            return;
        controller.ShowNotificationCountOnBadge();
        foreach (var key in keys)
            controller.TrackNotificationType(key);
    }

    /// <summary>As the player would, once the screen has begun to move.</summary>
    private void Press(Action? callBack, params BetterButton?[] buttons)
    {
        // Tied to this screen's GameObject, unlike a sequence started without an owner.
        UpdateMgr.Inst.StartSequence(GameObject, DoPress());

        IEnumerator DoPress()
        {
            // Yields once, so the buttons aren't pressed within the caller's own call.
            yield return null;
            // Missing buttons are passed over, and the callback still runs after the last one.
            foreach (var button in buttons)
                button.OrNull()?.onClicked.Invoke();
            callBack?.Invoke();
        }
    }
}

/// <summary>The first layout: relays are a page like the others.</summary>
[CanUnloadPrefabInstance]
public class FriendCenterMainView : FriendCenterMainViewBase
{
    public static void LoadAndCall(Action<FriendCenterMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<FriendCenterMainView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// The base OnCreated isn't called here but in SetUp, so it is skipped together with the rest
    /// when the claim fails.
    /// </summary>
    protected override void OnCreated()
    {
        if (Sole<FriendCenterMainView>.Claim(this))
            SetUp();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Gives up the slot that Claim took, so that Current no longer finds a destroyed screen
        // through it.
        Sole<FriendCenterMainView>.Leave(this);
    }
}

/// <summary>The second layout: relays lie over the pages, and a further button brings newcomers.</summary>
[CanUnloadPrefabInstance]
public class FriendCenterMainViewV2 : FriendCenterMainViewBase
{
    public CoOpChallenge_MainScreen_View_V2? relayMainView;
    public BetterButton? FriendReferralInviteButton;
    public GameObject? relayBtnGrp;

    public static void LoadAndCall(Action<FriendCenterMainViewV2?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<FriendCenterMainViewV2>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// Switches the whole group around the relay button, where the first layout switches only
    /// PlayButton.
    /// </summary>
    public override void SetCoOpPlayVisible(bool isVis) => relayBtnGrp!.SetActive(isVis);

    public override void SetFriendReferralInviteButtonVisible(bool isVis) => FriendReferralInviteButton!.GameObject.SetActive(isVis);

    /// <summary>Wired to the button of the relays.</summary>
    public void OnClickPlayTogether() => relayMainView!.Show();

    protected override void OnCreated()
    {
        if (Sole<FriendCenterMainViewV2>.Claim(this))
            SetUp();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<FriendCenterMainViewV2>.Leave(this);
    }
}
