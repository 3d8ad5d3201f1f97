/// <summary>Follows a feature, as long as that lets it.</summary>
public sealed class ManagerBasedProgressionRide : IProgressionRide
{
    private IProgressionRideManager? featureManager;

    public void StartRide(object rideIdentifier)
    {
        if (rideIdentifier is IProgressionRideManager manager)
            featureManager = manager;
        else
            HOKU.Error($"ConfigBasedProgressionRide::StartRide called with rideIdentifier with Type = {rideIdentifier.GetType()}", HOKU.Topic.NONE);
    }

    public void ClearRide() => featureManager = null;

    public bool IsOnRide() => featureManager?.IsAllowedOnRide() == true;

    public TrackAndLevel? GetNextTrackAndLevel() => IsOnRide() ? featureManager!.GetNextTrackAndLevel() : null;

    public string? CurrentRideId() => featureManager?.ProgressionRideId;

    public bool IsCurrentRide(string rideId) => IsOnRide() && featureManager!.ProgressionRideId == rideId;

    public bool NeedsToRefreshTributesToContinueRide() => false;

    public IGoalSpecialEventData? CurrentRideGoalData() => null;
}
