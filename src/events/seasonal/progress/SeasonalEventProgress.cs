using System.Globalization;

public sealed class SeasonalEventProgress : ISeasonalEventProgress
{
    public const float PROGRESS_COMPLETE = 1;
    public const string PROGRESS_DESCRIPTION_FORMAT = "{0}/{1}";
    private const string NoEvent = "unknown";

    private readonly ISeasonalEventConfig _config;
    private readonly ISeasonalEventSyncNamespace _syncData;
    private readonly ISeasonalEventStatusModel _statusModel;
    private readonly ISeasonalEventCurrentlyPlaying _eventCurrentlyPlaying;
    private readonly ISeasonalEventProgressChecker _progressChecker;

    public SeasonalEventProgress(ISeasonalEventConfig config, ISeasonalEventSyncNamespace syncData, ISeasonalEventStatusModel statusModel,
        ISeasonalEventCurrentlyPlaying eventCurrentlyPlaying, ISeasonalEventProgressChecker progressChecker)
    {
        (_config, _syncData, _statusModel, _eventCurrentlyPlaying, _progressChecker) = (config, syncData, statusModel, eventCurrentlyPlaying, progressChecker);
        ResetProgressForNewEvent();
        SyncStatusModelFromServer();
    }

    public event Action LastTierClaimedChanged = static () => { };

    public int Progress
    {
        get => _syncData.Progress;
        set => _syncData.Progress = value;
    }

    public int LevelsPlayed
    {
        get => _syncData.LevelsPlayed;
        set => _syncData.LevelsPlayed = value;
    }

    public int LastTierClaimed => _statusModel.HasBeenUpdated ? _statusModel.LastTierClaimed : -1;

    public int PointsThisSessionForAnalytics { get; private set; }

    public ISeasonalEventCalendaryEntryConfig? EventCurrentlyPlaying
    {
        get => _eventCurrentlyPlaying.EventCurrentlyPlaying is { Length: > 0 } id ? _config.GetEvent(id) : null;
        set => _eventCurrentlyPlaying.EventCurrentlyPlaying = value?.Id;
    }

    public ISeasonalEventCalendaryEntryConfig? LatestEvent => _config.GetActiveEvent() ?? _config.GetEvent(_syncData.CurrentEventId);

    public void IncrementLevelsPlayed() => LevelsPlayed++;

    public void IncrementLastTierClaimedLocally()
    {
        _statusModel.IncrementLastTierClaimedLocally();
        LastTierClaimedChanged();
    }

    public void AddToProgress(int points)
    {
        if (points <= 0)
            return;
        Progress += points;
        PointsThisSessionForAnalytics += points;
    }

    public void ResetProgress() => (Progress, LevelsPlayed) = (0, 0);

    /// <summary>Between two events the points of the last one stay.</summary>
    public void ResetProgressForNewEvent()
    {
        if (_config.GetActiveEventId() is not { Length: > 0 } active || IsSame(active, _syncData.CurrentEventId))
            return;
        _syncData.ChangeEvent(active);
    }

    public void SyncStatusModelFromServer()
    {
        if (LatestEvent is { } latest)
            RequestStatus(latest.Id);
    }

    public void SyncStatusModelFromServerOnEventMismatch(string eventId)
    {
        if (!_statusModel.IsUpdating && !IsSame(eventId, _statusModel.HasBeenUpdated ? _statusModel.EventId : ""))
            RequestStatus(eventId);
    }

    public bool CanClaimNextReward() => CanClaimNextReward(GetEventIdCurrentlyPlaying());

    /// <summary>Who never played has nothing to come back for.</summary>
    public bool HasPrizeOfPastEvent() => Progress > 0 && !_config.IsEventActive() && LatestEvent is { } past
        && _statusModel is { HasBeenUpdated: true, FinishedInFailure: false } && IsSame(past.Id, _statusModel.EventId) && CanClaimNextReward(past.Id);

    public bool CanEnterGameplay() =>
        _progressChecker.CanEnterGameplay(CanClaimNextReward(), _config.IsEventActive(), IsEventComplete(), GetProgressingMilestoneWithIndex(""));

    public ISeasonalEventProgressingMilestone GetProgressingMilestoneWithIndex(string eventId) => _progressChecker.GetProgressingMilestone(
        _config.GetEvent(eventId) is { } found ? _config.GetMilestoneConfigsForEvent(found) : _config.GetMilestoneConfigsForCurrentEvent(), Progress);

    public int GetTotalPointsToLevel(int targetLevel) => _config.GetMilestoneConfigsForCurrentEvent().Take(targetLevel + 1).Sum(static one => one.PointsRequired);

    public float GetPercentToNextLevelForProgressAmount(int total, bool stopAtMax)
    {
        var milestones = _config.GetMilestoneConfigsForCurrentEvent();
        for (var i = 0; i < milestones.Count; i++)
        {
            var required = milestones[i].PointsRequired;
            if (total > required || total >= 1 && total == required && !stopAtMax)
                total -= required;
            else if (milestones[i].Difficulty != SeasonalEventMilestoneDifficulty.FREE)
                return Math.Min((float)total / required, PROGRESS_COMPLETE);
            else if (i > LastTierClaimed)
                break;
        }
        return PROGRESS_COMPLETE;
    }

    public string GetDescriptionForProgressAmount(int total, bool stopAtMax)
    {
        foreach (var milestone in _config.GetMilestoneConfigsForCurrentEvent())
        {
            var required = milestone.PointsRequired;
            if (total < required || total == required && stopAtMax || !milestone.IsUnlocked())
                return string.Format(CultureInfo.InvariantCulture, PROGRESS_DESCRIPTION_FORMAT, total, required);
            total -= required;
        }
        return "";
    }

    public string GetEventIdCurrentlyPlaying() => EventCurrentlyPlaying?.Id ?? NoEvent;

    public bool IsEventComplete() => _progressChecker.IsEventComplete(_config.GetMilestoneConfigsForCurrentEvent().Count,
        GetPercentToNextLevelForProgressAmount(Progress, false), GetProgressingMilestoneWithIndex(""));

    public bool IsNextMilestoneDifficultyFree() => NextMilestone(GetEventIdCurrentlyPlaying())?.Difficulty == SeasonalEventMilestoneDifficulty.FREE;

    private static bool IsSame(string id, string? other) => id.Equals(other, StringComparison.OrdinalIgnoreCase);

    private bool CanClaimNextReward(string eventId) =>
        _progressChecker.CanClaimNextReward(NextMilestone(eventId), LastTierClaimed, GetProgressingMilestoneWithIndex(eventId));

    private ISeasonalEventMilestoneConfig? NextMilestone(string eventId) =>
        _config.GetMilestoneConfigForCurrentEvent(LastTierClaimed + 1, _config.GetEvent(eventId), boundsError: false);

    private void RequestStatus(string eventId)
    {
        _statusModel.SetEventRequestParam(eventId);
        _statusModel.Update();
    }
}
