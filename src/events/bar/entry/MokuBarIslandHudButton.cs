using System.Collections;

/// <summary>Loads the bar's button into the home screen if there is a bar at all.</summary>
public class MokuBarHudButtonSideloaderView : HudButtonSideloaderView
{
    protected override void RegisterController() => Services.Of<MokuBarHudButtonSideloaderController>().RegisterView(this);
}

public sealed class MokuBarHudButtonSideloaderController(IMokuBarConfigWrapper config) : HudButtonSideloaderController<MokuBarHudButtonSideloaderView>
{
    protected override bool IsFeatureEnabled() => config.IsFeatureFlagEnabled();
}

[GameService]
public interface IMokuBarIslandHudButtonController
{
    void RegisterView(MokuBarIslandHudButtonView view);

    void OnClickHudButton();

    string TimeText { get; }

    bool HasEventTimeExpired();
}

/// <summary>The way to the bar while it is open.</summary>
public sealed class MokuBarIslandHudButtonController(IMokuBarConfigWrapper config, IHUDButtonEventManager hudEventManager, IMokuBarSyncData syncData,
    IMokuBarMainUiEntranceFlow entranceFlow, IMokuBarAnalytics analytics, MokuBarRewards rewards, ITimerTextUtils timerText)
    : HudButtonController<MokuBarIslandHudButtonView>(hudEventManager), IMokuBarIslandHudButtonController
{
    /// <summary>The pennant has room for the days or the hours.</summary>
    public string TimeText => timerText.GetTimerText(config.GetEventTimeRemainingInStr()).Split(' ')[0];

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.MokuBarAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.MokuBarMustHide;

    protected override string HudButtonKey => "MokuBar";

    /// <summary>It comes after the home screen has told who may show.</summary>
    public override void RegisterView(MokuBarIslandHudButtonView view)
    {
        base.RegisterView(view);
        ShowOrHideBasedUponCurrentState();
    }

    public void OnClickHudButton() => entranceFlow.EnterMokuBarMainUi(MokuBarAnalytics.SOURCE_ISLAND);

    public bool HasEventTimeExpired() => syncData.HasCurrentEventExpired();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>Clears up an event that is over. Who left before its gift gets it first.</summary>
    protected override bool ShouldBeActive()
    {
        if (!DoesHUDStateAllowShow())
            return false;
        if (syncData.GetCurrentActiveEvent() != null)
        {
            if (rewards.AreAllCustomersRewarded())
            {
                rewards.ClaimFinalReward(syncData.ResetEventData);
                return false;
            }
            if (HasEventTimeExpired())
                syncData.ResetEventData();
        }
        return config.IsFeatureEnabledAndHasActiveOrNewEligibleEvent();
    }

    protected override void ButtonAboutToShow() => analytics.IslandHudButtonShow();
}

public class MokuBarIslandHudButtonView : HudButtonView
{
    public BetterButton? hudBtn;
    public Label? timeLabel;

    private IMokuBarIslandHudButtonController? controller;
    private CoroutineHandle? expirationCheck;

    public override void ShowView()
    {
        base.ShowView();
        hudBtn!.Interactable = true;
        expirationCheck?.Stop();
        expirationCheck = UpdateMgr.Inst.StartSequence(GameObject, DoCheckExpiration());
    }

    public override void HideView()
    {
        expirationCheck?.Stop();
        base.HideView();
    }

    /// <summary>Wired to the button.</summary>
    public void OnClickHudButton()
    {
        hudBtn!.Interactable = false;
        controller!.OnClickHudButton();
    }

    protected override void RegisterController()
    {
        controller = Services.Of<IMokuBarIslandHudButtonController>();
        controller.RegisterView(this);
    }

    private IEnumerator DoCheckExpiration()
    {
        while (!controller!.HasEventTimeExpired())
        {
            timeLabel!.Text = controller.TimeText;
            yield return 1f;
        }
        HideView();
    }
}
