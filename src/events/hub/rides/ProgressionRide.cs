/// <summary>One ride at a time. It ends with the program.</summary>
public sealed class ProgressionRide(EventHubRide eventHubRide, ManagerBasedProgressionRide managerBasedProgressionRide) : IProgressionRide
{
    public IProgressionRide? CurrentRide { get; set; }

    public void StartRide(object rideIdentifier)
    {
        IProgressionRide? ride = rideIdentifier switch
        {
            IProgressionRideManager => managerBasedProgressionRide,
            IGoalSpecialEventData => eventHubRide,
            _ => null,
        };
        if (ride == null)
        {
            HOKU.Error("ProgressionRideManager::StartRide called with rideIdentifier of unsupported Type = {info1}", HOKU.Topic.MISC, rideIdentifier.GetType().Name);
            return;
        }
        ride.StartRide(rideIdentifier);
        CurrentRide = ride;
    }

    public void ClearRide()
    {
        CurrentRide?.ClearRide();
        CurrentRide = null;
    }

    public bool IsOnRide() => CurrentRide?.IsOnRide() == true;

    public TrackAndLevel? GetNextTrackAndLevel() => CurrentRide?.GetNextTrackAndLevel();

    public string? CurrentRideId() => CurrentRide?.CurrentRideId();

    public bool IsCurrentRide(string rideId) => CurrentRide?.IsCurrentRide(rideId) == true;

    public bool NeedsToRefreshTributesToContinueRide() => CurrentRide?.NeedsToRefreshTributesToContinueRide() == true;

    public IGoalSpecialEventData? CurrentRideGoalData() => CurrentRide?.CurrentRideGoalData();
}
