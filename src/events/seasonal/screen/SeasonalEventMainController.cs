public interface ISeasonalEventMainController
{
    void RegisterView(ISeasonalEventMainView view);

    void OnFindLevelClicked();
}

/// <summary>Opens the event's screen with what came since the last visit: first the points fly in, then the buttons can be pressed.</summary>
public sealed class SeasonalEventMainController(IUiFullScreenManager uiPerformanceManager, IHardwareEventUtils hardwareUtils, ITimeUtils _timeUtils,
    ISeasonalEventConfig _config, ITextWrapper _text, IFtueDataMgr _ftue, ISeasonalEventProgressSequenceController _progressSequence,
    ISeasonalEventProgress _progress, ISeasonalEventAnalytics _analytics, ISeasonalEventRewardClaimer _rewardClaimer, IBetUpService betUpService,
    IPreGameBackgroundController _preGameBackground)
    : FullScreenViewController<ISeasonalEventMainView>(uiPerformanceManager, hardwareUtils), ISeasonalEventMainController
{
    public const string EXPIRED_EVENT_LABEL_KEY = "seasonal_event_expired";

    private IBetUpBase? BetUp => betUpService.GetBetUpV1();

    public void OnFindLevelClicked() => _view?.SetParticleFxVisible(false);

    protected override void ViewRegistered()
    {
        _view!.ViewTicked += UpdateTimer;
        _view.FindLevelClicked += OnFindLevelClicked;
        _view.ViewShowStarted += OnShowStarted;
        _view.ViewShowFinished += OnShowFinished;
        _view.BetupButtonClicked += OnBetupClicked;
        _rewardClaimer.RewardSequenceFinished += TriggerMilestoneCampaign;
        _rewardClaimer.PrizeMatchSequenceStarted += HideParticles;
        _rewardClaimer.PrizeMatchSequenceFinished += ShowParticles;
        _progressSequence.SequenceFinished += _view.EnableAllButtons;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewTicked -= UpdateTimer;
        _view.FindLevelClicked -= OnFindLevelClicked;
        _view.ViewShowStarted -= OnShowStarted;
        _view.ViewShowFinished -= OnShowFinished;
        _view.BetupButtonClicked -= OnBetupClicked;
        _rewardClaimer.RewardSequenceFinished -= TriggerMilestoneCampaign;
        _rewardClaimer.PrizeMatchSequenceStarted -= HideParticles;
        _rewardClaimer.PrizeMatchSequenceFinished -= ShowParticles;
        _progressSequence.SequenceFinished -= _view.EnableAllButtons;
    }

    protected override void OnExitClicked()
    {
        _view!.UnloadViewAfterHide();
        _analytics.SendMainUiClosedEvent();
        _progress.EventCurrentlyPlaying = null;
        base.OnExitClicked();
    }

    private static void TriggerMilestoneCampaign() => DIPSCfg.Inst?.Trigger(DIPSTriggerType.SEASONAL_EVENT_MILESTONE_UNLOCK);

    private void OnShowStarted()
    {
        var view = _view!;
        if (_progressSequence.IsProgressSequenceNeeded())
            view.DisableAllButtons();
        view.DoNotUnloadAfterHide();
        _analytics.SendMainUiShowEvent();
        _progress.EventCurrentlyPlaying ??= _progress.LatestEvent;
        view.SetEventNameLabel(_config.GetTitleForCurrentEvent());
        var themes = _config.GetCurrentThemeIDs();
        view.SetTheming(themes);
        foreach (var theme in themes)
            _preGameBackground.PreloadSpecificBackground(new BackgroundIdentifier(LorvaneActiveGameInfo.LorvaneGameType.SeasonalEvent, theme));
        view.SetParticleFxVisible(true);
        ShowStakes();
        view.FollowWhileShown(() => BetUp?.GetCurEventFromCalendar()?.Id, ShowStakes);
    }

    private void ShowStakes()
    {
        var betUpEvent = BetUp?.GetCurEventFromCalendar();
        _view!.SetActiveBetupButton(betUpEvent != null);
        if (betUpEvent != null)
            BetUp!.OptInCurEvent();
    }

    private void OnShowFinished()
    {
        if (_progressSequence.IsProgressSequenceNeeded())
            _progressSequence.StartSequence();
        if (_ftue.ShouldShow(SeasonalEventMainView.TUTORIAL) && _ftue.ConsructFtueFlowByFtueName(SeasonalEventMainView.TUTORIAL) is { } flow)
        {
            flow.finishedCallback = () => _ftue.FinishFtue(SeasonalEventMainView.TUTORIAL);
            FtueDialogUIView.LoadAndCall(dialog => dialog.OrNull()?.Show(flow), callOnFailure: false, activityIndicator: true);
        }
    }

    private void UpdateTimer() => _view!.SetTimerLabel(_progress.EventCurrentlyPlaying is { } current && current.IsActive()
        ? _timeUtils.GetTimeString(current.GetTimeRemaining()) : _text.GetText(EXPIRED_EVENT_LABEL_KEY));

    private void HideParticles() => _view!.SetParticleFxVisible(false);

    private void ShowParticles() => _view!.SetParticleFxVisible(true);

    private void OnBetupClicked()
    {
        BetUp?.TriggerBetupDips();
        _analytics.SendBetupMultiplierButtonClicked(BetUp?.GetCurEventFromCalendar()?.Id);
    }
}
