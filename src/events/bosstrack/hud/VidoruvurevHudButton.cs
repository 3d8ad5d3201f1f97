using GenericScrollableBackground;
using static VidoruvurevAnalytics;

/// <summary>The way to the boss track from the home screen.</summary>
public interface IVidoruvurevHudButtonController
{
    void RegisterView(IVidoruvurevHudButtonView view);

    void ShowMainView();
}

public interface IVidoruvurevHudButtonView : IHudButtonView
{
    event Action<MainScreenOpenSource>? ViewClicked;

    event Action? ViewTicked;

    void LoadAndShowMainUI();

    void SetThemeFromEvent(string theme);

    IBadgeNotificationController? GetNotificationBadgeController();
}

/// <inheritdoc cref="IVidoruvurevHudButtonController"/>
public sealed class VidoruvurevHudButtonController(IVidoruvurevManager manager, IVidoruvurevDbWrapper dbWrapper, IHUDButtonEventManager hudEventManager,
    IVidoruvurevAnalytics analytics, IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevMainUIEntranceFlow entranceFlow,
    VidoruvurevHudButtonNotificationController notifications, VidoruvurevLeftPrizes leftPrizes)
    : HudButtonController<IVidoruvurevHudButtonView>(hudEventManager), IVidoruvurevHudButtonController
{
    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.VidoruvurevAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.VidoruvurevMustHide;

    protected override string HudButtonKey => "Vidoruvurev";

    public void ShowMainView() => manager.ShowMainView(MainViewShowState.Default_Idle, null, ShowViewSource.NotDefined);

    protected override void ViewRegistered()
    {
        _view.ViewClicked += OnClicked;
        _view.ViewTicked += OnTicked;
    }

    protected override void ViewDestroyed()
    {
        _view.ViewClicked -= OnClicked;
        _view.ViewTicked -= OnTicked;
    }

    /// <summary>An event that is over, or has nothing more to give, is put away here. The map pays before what it still owes.</summary>
    protected override bool ShouldBeActive()
    {
        var isEnabled = dbWrapper.IsFeatureEnabledAndHasActiveOrNewEligibleEvent();
        if (syncNamespace.GetCurrentActiveEvent() == null)
            return false;
        if (!syncNamespace.HasCurrentEventExpired() && !syncNamespace.HasCompletedAllLevelsAndCollectedFinalReward())
            return isEnabled;
        if (leftPrizes.Next == null)
            syncNamespace.ResetEventData(false);
        return false;
    }

    protected override void ButtonAboutToShow()
    {
        if (dbWrapper.GetActiveEventGeneralConfig() is not { } rules)
            return;
        notifications.Init(_view);
        notifications.UpdateNotificationCounts();
        if (rules.HazardTheme != VidoruvurevHazardTheme.Unknown)
            _view.SetThemeFromEvent($"{rules.HazardTheme}");
    }

    private void OnTicked()
    {
        if (ShouldBeActive())
            notifications.UpdateNotificationCounts();
    }

    private void OnClicked(MainScreenOpenSource source)
    {
        analytics.SendMainUIShowEvent(source);
        if (dbWrapper.IsEventActive())
            entranceFlow.EnterVidoruvurevMainUi("hud");
        else
            _view.HideView();
    }
}

/// <summary>Counts what waits on the boss track.</summary>
public sealed class VidoruvurevHudButtonNotificationController(IBadgeNotificationTracker badgeTracker, IVidoruvurevDbWrapper dbWrapper,
    IVidoruvurevSyncNamespace syncNamespace, ITimeUtils timeUtils)
{
    private const string LIVES_AVAILABLE_KEY_NOTIFICATION_KEY = "has_lives";
    private const string LIVES_TIMER_EXPIRED_NOTIFICATION_KEY = "lives_timer_expired";
    private const string CAN_COLLECT_REWARD_NOTIFICATION_KEY = "can_collect_reward";

    private bool HasReward => (dbWrapper.GetActiveEventLevelConfigs() ?? []).Any(level => level.HasRewardAfterLevelCompletion
        && level.LevelNumber < syncNamespace.CurrentLevelNode && syncNamespace.LastNodeRewardCollected < level.LevelNumber);

    public void Init(IVidoruvurevHudButtonView view)
    {
        if (view.GetNotificationBadgeController() is not { } badge)
        {
            HOKU.Error("Notification badgeNotificationController == null", HOKU.Topic.VIDORUVUREV);
            return;
        }
        foreach (var key in new[]
        {
            LIVES_AVAILABLE_KEY_NOTIFICATION_KEY, LIVES_TIMER_EXPIRED_NOTIFICATION_KEY, CAN_COLLECT_REWARD_NOTIFICATION_KEY,
        })
            if (!badge.IsNotificationTypeTracked(key))
                badge.TrackNotificationType(key);
    }

    public void UpdateNotificationCounts()
    {
        badgeTracker.SetNotificationCount(LIVES_AVAILABLE_KEY_NOTIFICATION_KEY, syncNamespace.CurrentLivesRemaining);
        badgeTracker.SetNotificationCount(LIVES_TIMER_EXPIRED_NOTIFICATION_KEY,
            !syncNamespace.HasLivesRemaining() && syncNamespace.LivesTimerEndTime <= timeUtils.Now ? 1 : 0);
        badgeTracker.SetNotificationCount(CAN_COLLECT_REWARD_NOTIFICATION_KEY, HasReward ? 1 : 0);
    }
}

/// <inheritdoc cref="IVidoruvurevHudButtonController"/>
public class VidoruvurevHudButtonView : HudButtonView, IVidoruvurevHudButtonView
{
    private const int FramesBetweenTicks = 10;

    private static VidoruvurevHudButtonView? instForLiveops;

    public BetterButton? hudButton;

    private IVidoruvurevHudButtonController? controller;
    private IBadgeNotificationController? badge;
    private int frames;

    public event Action<MainScreenOpenSource>? ViewClicked;

    public event Action? ViewTicked;

    /// <summary>For campaigns.</summary>
    public static void OpenMainScreenFromLiveOps() => instForLiveops.OrNull()?.SendClickEvent(MainScreenOpenSource.DIPS);

    /// <summary>Wired to the button.</summary>
    public void OnClicked() => SendClickEvent(MainScreenOpenSource.Island);

    public void SendClickEvent(MainScreenOpenSource source) => ViewClicked?.Invoke(source);

    public void LoadAndShowMainUI() => controller?.ShowMainView();

    public void SetThemeFromEvent(string theme) => SetThemeFromList([theme]);

    public IBadgeNotificationController? GetNotificationBadgeController() =>
        badge ??= GetComponentInChildren<BadgeNotificationView>(true)?.InitAndCreateController();

    public override void ShowView()
    {
        base.ShowView();
        hudButton!.Interactable = true;
    }

    public override void HideView()
    {
        base.HideView();
        hudButton!.Interactable = false;
    }

    protected override void RegisterController()
    {
        controller = Locator.Inst.GetRequiredService<IVidoruvurevHudButtonController>();
        controller.RegisterView(this);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        instForLiveops = this;
    }

    protected override void OnStep()
    {
        if (!IsShowing() || ++frames < FramesBetweenTicks)
            return;
        frames = 0;
        ViewTicked?.Invoke();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (instForLiveops == this)
            instForLiveops = null;
    }
}
