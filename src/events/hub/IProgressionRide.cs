/// <summary>Leads the player from level to level of an event: off until it is built.</summary>
[GameService]
public interface IProgressionRide
{
    bool IsOnRide();

    void ClearRide();

    IGoalSpecialEventData? CurrentRideGoalData();

    TrackAndLevel? GetNextTrackAndLevel();

    bool NeedsToRefreshTributesToContinueRide();
}
