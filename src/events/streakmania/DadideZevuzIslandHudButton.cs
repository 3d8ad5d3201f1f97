using System.Collections;

public interface IDadideZevuzIslandHudButtonView : IHudButtonView
{
    void CheckAndUpdateViewForEventExpiration(IUpdateMgrService updateMgrService);
}

/// <summary>The way to streak mania from the map. It also puts away an event that is over or has paid all.</summary>
public sealed class DadideZevuzIslandHudButtonController(IDadideZevuzConfigWrapper config, IHUDButtonEventManager hudEventMgr, IUpdateMgrService updateMgrService,
    IDadideZevuzSyncData syncData, IDadideZevuzAnalytics analytics, IDadideZevuzMainUiEntranceFlow entranceFlow)
    : HudButtonController<IDadideZevuzIslandHudButtonView>(hudEventMgr)
{
    public const float THREE_PANEL_FTUE_SHOW_DELAY_AFTER_MAIN_VIEW_LOAD = 3;

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.DadideZevuzAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.DadideZevuzMustHide;

    protected override string HudButtonKey => "DadideZevuz";

    private int Tiers => config.GetTotalRewardTiers();

    private int Target => config.GetTargetPointsForRewardTierNo(Math.Min(syncData.GetCurrentRewardTier(), Tiers - 1));

    /// <summary>Prizes that were reached can still be fetched after the end.</summary>
    private bool IsOver => syncData.IsEventComplete(Tiers, Target) || HasEventTimeExpired();

    public bool HasEventTimeExpired() => syncData.HasCurrentEventExpired() && !syncData.IsRewardReadyToCollect(Tiers, Target);

    public void OnClickHudButton(string source)
    {
        entranceFlow.EnterDadideZevuzMainUi(source);
        analytics.IslandHudButtonClick();
    }

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>Behind an event that is over there may be another one.</summary>
    protected override bool ShouldBeActive()
    {
        if (!config.IsFeatureEnabledAndHasEligibleEvent())
            return false;
        if (!IsOver)
            return true;
        syncData.ResetEventData();
        return config.IsFeatureEnabledAndHasEligibleEvent();
    }

    protected override void ButtonAboutToShow() => _view.CheckAndUpdateViewForEventExpiration(updateMgrService);
}

public class DadideZevuzIslandHudButtonView : HudButtonView, IDadideZevuzIslandHudButtonView
{
    private const string Source = "island";

    public Label? timeText;

    private DadideZevuzIslandHudButtonController? _controller;
    private CoroutineHandle? expirationCheckCoro;

    /// <summary>Wired to the button.</summary>
    public void OnClickHudButton() => _controller?.OnClickHudButton(Source);

    public void CheckAndUpdateViewForEventExpiration(IUpdateMgrService updateMgrService)
    {
        expirationCheckCoro?.Stop();
        expirationCheckCoro = updateMgrService.StartSequence(GameObject, WatchEnd());
    }

    public override void HideView()
    {
        base.HideView();
        expirationCheckCoro?.Stop();
    }

    protected override void RegisterController()
    {
        _controller = Services.Make<DadideZevuzIslandHudButtonController>(DadideZevuzSyncData.Inst);
        _controller.RegisterView(this);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        Services.Of<IDadideZevuzAnalytics>().IslandHudButtonShow();
    }

    /// <summary>The button has room for the days alone.</summary>
    private IEnumerator WatchEnd()
    {
        while (!_controller!.HasEventTimeExpired())
        {
            if (Services.Of<IDadideZevuzConfigWrapper>().GetActiveEventConfig() is { } active)
                timeText?.Text = TimeUtils.ForPennant(Services.Of<ITimerTextUtils>().GetTimerText(active.EndTimeUTC - CurrentTime.Now()));
            yield return 1f;
        }
        HideView();
    }
}

public class DadideZevuzHudButtonSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => Services.Of<IDadideZevuzConfigWrapper>().IsFeatureFlagEnabled();
}
