/// <summary>Follows the goal of an event.</summary>
public sealed class EventHubRide(IEventHubFeatureConfig config) : IProgressionRide
{
    private IGoalSpecialEventData? _currentGoalData;

    public void StartRide(object rideIdentifier)
    {
        if (rideIdentifier is IGoalSpecialEventData goal)
            _currentGoalData = goal;
        else
            HOKU.Error("EventHubRide::StartRide called with rideIdentifier.GetType()", HOKU.Topic.EVENT_HUB, rideIdentifier?.GetType().Name);
    }

    public void ClearRide() => _currentGoalData = null;

    public bool IsOnRide() => _currentGoalData != null;

    public TrackAndLevel? GetNextTrackAndLevel()
    {
        if (_currentGoalData == null || !config.ShouldContinueScavengerHunt())
            return null;
        if (_currentGoalData.MustJoinClubToProgress(null))
            TempAnalyticHelper.SendTempAnalytic("goal_needs_club");
        return _currentGoalData.GetLatestTrackAndLevelAvailable();
    }

    public string? CurrentRideId() => _currentGoalData?.GetId();

    public bool IsCurrentRide(string rideId) => _currentGoalData != null && _currentGoalData.GetId() == rideId;

    public bool NeedsToRefreshTributesToContinueRide() =>
        _currentGoalData != null && config.ShouldContinueScavengerHunt() && _currentGoalData.MustRefreshTributesToProgress(null);

    public IGoalSpecialEventData? CurrentRideGoalData() => _currentGoalData;
}
