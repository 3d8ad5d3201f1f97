using System.Collections;

public class MokuBarHudButtonSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => Services.Of<IMokuBarConfigWrapper>().IsFeatureFlagEnabled();
}

public interface IMokuBarIslandHudButtonController
{
    void RegisterView(MokuBarIslandHudButtonView view);

    void OnClickHudButton();

    string TimeText { get; }

    bool HasEventTimeExpired();
}

/// <summary>The way to the bar while it is open.</summary>
public sealed class MokuBarIslandHudButtonController(IMokuBarConfigWrapper config, IHUDButtonEventManager hudEventManager, IMokuBarSyncData syncData,
    IMokuBarMainUiEntranceFlow entranceFlow, IMokuBarAnalytics analytics, MokuBarRewards rewards, MokuBarLeftPrizes leftPrizes, ITimerTextUtils timerText)
    : HudButtonController<MokuBarIslandHudButtonView>(hudEventManager), IMokuBarIslandHudButtonController
{
    public string TimeText => TimeUtils.ForPennant(timerText.GetTimerText(config.GetEventTimeRemainingInStr()));

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.MokuBarAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.MokuBarMustHide;

    protected override string HudButtonKey => "MokuBar";

    /// <summary>The entrance reports itself, too, from wherever it is entered.</summary>
    public void OnClickHudButton()
    {
        analytics.IslandHudButtonClick();
        entranceFlow.EnterMokuBarMainUi(MokuBarAnalytics.SOURCE_ISLAND);
    }

    public bool HasEventTimeExpired() => syncData.HasCurrentEventExpired();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>What is still owed is paid on the map, before the event is put away.</summary>
    protected override bool ShouldBeActive()
    {
        if (!DoesHUDStateAllowShow())
            return false;
        if (syncData.GetCurrentActiveEvent() != null && (rewards.AreAllCustomersRewarded() || HasEventTimeExpired()))
        {
            if (leftPrizes.Next != null)
                return false;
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
