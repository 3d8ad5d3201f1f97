/// <summary>Leads the player from level to level of an event: afterwards the next one follows, and not the map.</summary>
public interface IProgressionRide
{
    /// <summary>On the goal of an event, or on a feature that knows its own levels.</summary>
    void StartRide(object rideIdentifier);

    void ClearRide();

    bool IsOnRide();

    TrackAndLevel? GetNextTrackAndLevel();

    string? CurrentRideId();

    bool IsCurrentRide(string rideId);

    bool NeedsToRefreshTributesToContinueRide();

    IGoalSpecialEventData? CurrentRideGoalData();
}

/// <summary>A feature that knows which level comes next.</summary>
public interface IProgressionRideManager
{
    void StartRide();

    string ProgressionRideId { get; }

    bool IsAllowedOnRide();

    TrackAndLevel? GetNextTrackAndLevel();
}
