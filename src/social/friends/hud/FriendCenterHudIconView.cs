/// <summary>The way to the friends on the home screen. While it shows, what is new is asked for.</summary>
public class FriendCenterHudIconView : UIBaseController
{
    private const string HudName = "FriendCenter";

    public BadgeNotificationView? BadgeView;

    /// <summary>Grey until the friend centre is open.</summary>
    public GameObject[] ftueHighlightObjects = [];
    public GameObject? HypeBanner;
    public BetterButton? friendCenterHudButton;

    /// <summary>
    /// The HUD's last word on whether the icon may show. SetUp asks for it once, and OnHudEvent
    /// keeps it current afterwards. It is only half of the decision: UpdateVisibility also asks the
    /// configuration.
    /// </summary>
    private bool _hudStateAllowsShow;
    /// <summary>
    /// True once SetUp has run. Until then a tap can't open the friend centre, and OnDestroyed has
    /// no subscription to take back.
    /// </summary>
    private bool isReady;

    public static FriendCenterHudIconView? Inst { get; private set; }

    protected override bool TrackUIScreenAnalytics => false;

    private static IHUDButtonEventManager HudEvents => Locator.Inst.GetRequiredService<IHUDButtonEventManager>();

    private static FriendCenterFeatureConfig? Config => FriendCenterFeatureConfig.Inst;

    /// <summary>Also called by the celebration that opens the friend centre.</summary>
    public void OnClicked()
    {
        // The introduction is checked before isReady, so it can show even while SetUp is still to
        // come. With no introduction due and SetUp not yet run, the tap does nothing.
        if (BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_FRIEND_CENTER))
            FriendCenterIntroduction.Show();
        else if (isReady)
            ShowMainUI();
    }

    public void ShowMainUI() => Open(null);

    public void ShowMainUI_AndGoToCoinSharing() => Open("share_tab");

    public void ShowMainUI_AndGoToChallenges() => Open("play_tab");

    public void SetClickable(bool clickable) => friendCenterHudButton.OrNull()?.Interactable = clickable;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Only one icon may live. A second one destroys itself before it takes Inst or schedules
        // SetUp, so it never subscribes to the HUD's events.
        if (Inst.Exists())
        {
            Destroy(GameObject);
            return;
        }
        Inst = this;
        this.RunAfterBarrier(SetUp);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A duplicate that destroyed itself leaves here. Without this check it would clear Inst
        // while the real icon is still in use.
        if (Inst != this)
            return;
        Inst = null;
        // SetUp subscribes and sets isReady together, so an icon destroyed before the barrier has
        // nothing to unsubscribe.
        if (isReady)
            HudEvents.OnEvent -= OnHudEvent;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Without the bottom HUD there is nothing to highlight, and the hype banner keeps its
        // state too.
        if (!BottomHudController.Inst.Exists())
            return;
        // The flag is the reverse of the introduction being due: false while it still waits, true
        // afterwards.
        BottomHudController.ProcessBadgeHighlight(ftueHighlightObjects, !BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_FRIEND_CENTER));
        UpdateHypeBanner();
    }

    private static void Open(string? tab) => Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(GameStateMachine.State.FriendCenter, null, tab);

    private void SetUp()
    {
        isReady = true;
        HudEvents.OnEvent += OnHudEvent;
        // Events tell only of changes, so the state that held before the subscription has to be
        // asked for once. Without this the icon would stay hidden until the next event.
        _hudStateAllowsShow = HudEvents.IsButtonAllowedToShow(HudName);
        var badge = BadgeView!.InitAndCreateController();
        badge.TrackNotificationType(FriendCenterNotificationsModel.CONFIRMED_FRIENDS_KEY);
        badge.TrackNotificationType(FriendCenterNotificationsModel.PENDING_FRIENDS_KEY);
        badge.TrackNotificationType(FriendCenterNotificationsModel.COIN_SHARING_KEY);
        badge.TrackNotificationType(FriendChallengeBadgeService.BADGE_KEY_FCC_MY_TURN);
        badge.TrackNotificationType(FriendChallengeBadgeService.BADGE_KEY_FCC_PENDING_REQUEST);
        badge.TrackNotificationType(FriendChallengeBadgeService.BADGE_KEY_FCC_PENDING_REWARD);
        // From here on it counts what waits in the relays.
        Locator.Inst.GetRequiredService<IFriendChallengeBadgeService>();
        UpdateVisibility();
    }

    private void OnHudEvent(HUDButtonEvent hudEvent)
    {
        // The other HUD events don't concern this icon. Past this line just two values are left,
        // so the comparison below yields true for allowed and false for must hide.
        if (hudEvent is not (HUDButtonEvent.FriendCenterMustHide or HUDButtonEvent.FriendCenterAllowedToShow))
            return;
        _hudStateAllowsShow = hudEvent == HUDButtonEvent.FriendCenterAllowedToShow;
        UpdateVisibility();
    }

    private void UpdateVisibility()
    {
        // Comparing with true makes a missing configuration count as no: null, like false, hides
        // the icon.
        if (!_hudStateAllowsShow || Config?.ShouldShowUI() != true)
        {
            Hide();
            return;
        }
        UpdateHypeBanner();
        // A locked friend centre can still have its icon on the screen, but no friend data is
        // requested for it.
        if (Config.IsUnlocked())
            RefreshData();
        Show();
    }

    /// <summary>
    /// Needs a configuration that is both new and unlocked. A new but still locked feature gets no
    /// banner, and a missing configuration switches it off.
    /// </summary>
    private void UpdateHypeBanner() => HypeBanner.OrNull()?.SetActive(Config is { } config && config.IsNewFeature() && config.IsUnlocked());

    private static void RefreshData()
    {
        var updater = Locator.Inst.GetRequiredService<IFriendCenterUpdateService>();
        // An update that is already running is left to finish instead of being started twice. The
        // notifications and the relays below are asked for in either case.
        if (!updater.IsUpdating())
            updater.Update();
        Locator.Inst.GetRequiredService<IFriendCenterNotificationsModel>().Update();
        Locator.Inst.GetRequiredService<IFriendChallengeLocalCache>().SyncChallengesFromServer(null);
    }
}

/// <summary>Three pictures that tell what friends are good for, and when they come.</summary>
internal static class FriendCenterIntroduction
{
    public static void Show() => BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_FRIEND_CENTER, true, null), true, true);
}
