public sealed class SeasonalEventMilestoneListController(ISeasonalEventConfig _config, ISeasonalEventProgress _progress, ISeasonalEventMessenger _messenger)
    : MonobehaviorViewController<ISeasonalEventMilestoneListView>
{
    private List<ISeasonalEventMilestoneConfig> _milestoneConfigs = [];
    private string? _lastKnownEvent;
    private bool hasViewBeenSeen;

    private int LockIndex => _milestoneConfigs.FindIndex(static milestone => !milestone.IsUnlocked()) is >= 0 and var first ? first : _milestoneConfigs.Count;

    protected override void ViewRegistered()
    {
        _view!.ViewEnabled += OnEnabled;
        _view.ViewDisabled += OnDisabled;
        Build();
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewEnabled -= OnEnabled;
        _view.ViewDisabled -= OnDisabled;
        OnDisabled();
    }

    private void Build()
    {
        _lastKnownEvent = (_progress.EventCurrentlyPlaying ?? _progress.LatestEvent)?.Id;
        _milestoneConfigs = _config.GetMilestoneConfigsForCurrentEvent();
        var (sleeping, free) = (LockIndex, 0);
        foreach (var (place, milestone) in _milestoneConfigs.Index())
        {
            if (place == sleeping)
                _view!.CreateMilestoneLock();
            _view!.CreateMilestoneEntry(milestone, place, free);
            if (milestone.Difficulty == SeasonalEventMilestoneDifficulty.FREE)
                free++;
        }
    }

    private void OnEnabled()
    {
        _messenger.NewRewardTierUnlocked -= UpdateLock;
        _messenger.NewRewardTierUnlocked += UpdateLock;
        if (hasViewBeenSeen && (_progress.EventCurrentlyPlaying ?? _progress.LatestEvent)?.Id is { } id && id != _lastKnownEvent)
            _view!.DestroyAllMilestoneObjects(() =>
            {
                Build();
                ShowNext();
            });
        else
            ShowNext();
        hasViewBeenSeen = true;
    }

    private void OnDisabled() => _messenger.NewRewardTierUnlocked -= UpdateLock;

    private void ShowNext()
    {
        UpdateLock(0);
        var next = Math.Min(LockIndex - 1, _progress.LastTierClaimed + 1);
        if (next >= 0 && next < _milestoneConfigs.Count)
            _view!.ScrollToMilestone(next);
    }

    private void UpdateLock(int tier)
    {
        var place = LockIndex;
        _view!.SetMilestoneLockSiblingIndex(place);
        _view.SetMilestoneLockVisibility(place < _milestoneConfigs.Count);
    }
}
