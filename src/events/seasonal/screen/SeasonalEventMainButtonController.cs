public sealed class SeasonalEventMainButtonController(ISeasonalEventLevelLoader _levelLoader, ISeasonalEventProgress _progress,
    ISeasonalEventRewardClaimer _rewardClaimer, ISeasonalEventConfig _config, ISeasonalEventProgressSequenceController _progressSequence,
    ISeasonalEventMessenger _messenger, ISeasonalEventAnalytics _analytics, IIntegratedNetwork _network)
    : MonobehaviorViewController<ISeasonalEventMainButtonView>
{
    protected override void ViewRegistered()
    {
        _view!.FindLevelClicked += OnFindLevelClicked;
        _view.CollectClicked += OnCollectClicked;
        _view.HelpClicked += _analytics.SendMainHelpClickedEvent;
        _view.ViewUpdated += OnViewUpdated;
        _view.ViewEnabled += OnEnabled;
        _view.ViewDisabled += OnDisabled;
        _progressSequence.SequenceFinished += Refresh;
        _rewardClaimer.RewardSequenceStarted += Refresh;
    }

    protected override void ViewDestroyed()
    {
        _view!.FindLevelClicked -= OnFindLevelClicked;
        _view.CollectClicked -= OnCollectClicked;
        _view.HelpClicked -= _analytics.SendMainHelpClickedEvent;
        _view.ViewUpdated -= OnViewUpdated;
        _view.ViewEnabled -= OnEnabled;
        _view.ViewDisabled -= OnDisabled;
        _progressSequence.SequenceFinished -= Refresh;
        _rewardClaimer.RewardSequenceStarted -= Refresh;
        _messenger.NewRewardTierUnlocked -= Refresh;
    }

    private void OnEnabled()
    {
        _view!.ToggleUpdateCoro(true);
        _messenger.NewRewardTierUnlocked -= Refresh;
        _messenger.NewRewardTierUnlocked += Refresh;
        Refresh();
    }

    private void OnDisabled()
    {
        _view!.ToggleUpdateCoro(false);
        _messenger.NewRewardTierUnlocked -= Refresh;
    }

    private void Refresh(int tier) => Refresh();

    /// <summary>While points fly in, the buttons keep their state.</summary>
    private void Refresh()
    {
        if (!_progressSequence.IsProgressSequenceNeeded())
            UpdateButtons();
    }

    private void UpdateButtons()
    {
        var canCollect = _progress.CanClaimNextReward();
        if (canCollect)
            LorvaneAudio.Inst.OrNull()?.PlaySFXConchCall();
        _view!.SetCollectButtonVisible(canCollect);
        _view.SetFindButtonVisible(!canCollect && _progress.CanEnterGameplay());
    }

    /// <summary>Play goes with the event.</summary>
    private void OnViewUpdated(float seconds)
    {
        if (!_config.IsEventActive())
            _view!.SetFindButtonVisible(false);
    }

    private void OnCollectClicked()
    {
        if (_progress.CanClaimNextReward())
            _rewardClaimer.ClaimNextReward(null);
    }

    private void OnFindLevelClicked()
    {
        if (_network.NetworkStatusDetector.CurrentStatus != NetworkStatus.Online)
        {
            _view!.ShowOfflinePlayDialog();
            return;
        }
        _analytics.SendMainGoClickedEvent();
        _levelLoader.PlayNextEventLevel();
    }
}
