/// <summary>The track with all that is on it. It moves nothing by itself.</summary>
public interface IClubRaceTrackView
{
    GameObject GameObject { get; }

    /// <summary>Length of the drawn curve for a distance of 1.</summary>
    float CurveLengthScale { get; set; }

    void HideAllHazardPopupWithException(ClubRaceHazardView? excluded);

    void ShowTrack(ClubRaceTrack? track);

    void SpawnBoatAtDistance(ClubRaceTrack track, float distance, bool isPlayersBoat, ClubRaceClub club);

    /// <param name="interruptedFn">Sets the boat down where it goes as soon as it says yes.</param>
    void MoveBoatAsync(ClubRaceTrack track, float startingDistance, float stoppingDistance, string clubId, bool isPlayersBoat, float duration,
        Action? uponFinished, Func<bool>? interruptedFn);

    CoroutineHandle DoPanToBoatAysnc(string boatId);

    void HideBoatRanks();

    void ShowBoatRanks();

    /// <summary>Brings a hazard up to date.</summary>
    void ShowHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode);

    void CreateHazard(ClubRaceTrack track, ClubRaceTrackHazardNode? hazardNode);

    /// <summary>Tells what became of a boat at a hazard.</summary>
    void ShowHazardInteraction(ClubRaceActivityType activityType, ClubRaceTrackHazardNode? hazardNode);

    /// <summary>Tells of attacks and repairs over a boat.</summary>
    void ShowBoatInteraction(ClubRaceActivityType activityType, string clubId, string? shieldId);

    void SetBoatState(ClubRaceBoatState boatState, string clubId);
}
