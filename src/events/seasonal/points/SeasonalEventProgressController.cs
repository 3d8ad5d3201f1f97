using System.Globalization;

public sealed class SeasonalEventProgressController(ISeasonalEventProgress _progress, ISeasonalEventConfig _config,
    ISeasonalEventProgressSequenceController _progressSequenceController, ITimeUtils _timeUtils, ISeasonalEventMessenger _messenger,
    ISeasonalEventRewardClaimer _rewardClaimer) : MonobehaviorViewController<ISeasonalEventProgressView>
{
    private ISeasonalEventProgressingMilestone Next => _progress.GetProgressingMilestoneWithIndex("");

    protected override void ViewRegistered()
    {
        _view!.ViewEnabled += Refresh;
        _view.ViewTickedInNextUnlockState += WatchUnlocking;
        _rewardClaimer.RewardSequenceFinished += Refresh;
        _progressSequenceController.SingleSequencePortionFinished += OnSequenceStep;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewEnabled -= Refresh;
        _view.ViewTickedInNextUnlockState -= WatchUnlocking;
        _rewardClaimer.RewardSequenceFinished -= Refresh;
        _progressSequenceController.SingleSequencePortionFinished -= OnSequenceStep;
    }

    /// <summary>Points that are about to fly in move the bar themselves.</summary>
    private void Refresh()
    {
        if (_progressSequenceController.IsProgressSequenceNeeded())
            return;
        ShowPoints(_progress.Progress, stopAtMax: false);
        var next = Next;
        var difficulty = next.Config.Difficulty;
        _view!.SetNextLevelLabel(difficulty == SeasonalEventMilestoneDifficulty.FREE ? ""
            : (next.Index - next.PrecedingFreeMilestonesCount + 1).ToString(CultureInfo.InvariantCulture));
        UpdateCompletionStates();
        if (!_progress.IsEventComplete())
            foreach (var one in Enum.GetValues<SeasonalEventMilestoneDifficulty>())
                _view.SetDifficultyImageBgVisibility((int)one, one == difficulty);
        _view.SetTitle(_config.GetTitleForCurrentEvent());
    }

    private void UpdateCompletionStates()
    {
        var (isComplete, isFree) = (_progress.IsEventComplete(), _progress.IsNextMilestoneDifficultyFree());
        var isWaiting = !isComplete && !Next.Config.IsUnlocked() && !_progress.CanClaimNextReward();
        _view!.SetEventCompleteImageVisibility(isComplete);
        _view.SetNextUnlockObjectVisibility(isWaiting);
        _view.SetProgressMeterVisibility(!isComplete && !isFree && (!isWaiting || _view.IsOnMainUI()));
    }

    private void WatchUnlocking()
    {
        var next = Next;
        if (!next.Config.IsUnlocked())
        {
            _view!.SetNextUnlockTimerLabel(_timeUtils.GetTimeString(next.Config.GetTimeUntilUnlocked()));
            return;
        }
        UpdateCompletionStates();
        _messenger.SendNewRewardTierUnlockedMessage(next.Index);
    }

    private void OnSequenceStep(int value) => ShowPoints(value, stopAtMax: true);

    private void ShowPoints(int points, bool stopAtMax)
    {
        _view!.SetProgressMeter(_progress.GetPercentToNextLevelForProgressAmount(points, stopAtMax));
        _view.SetProgressLabel(_progress.GetDescriptionForProgressAmount(points, stopAtMax));
    }
}
