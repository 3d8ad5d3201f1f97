public partial class ClubRaceTrackUtils
{
    /// <summary>What is less than this beyond a whole number comes from rounding.</summary>
    private const double Remainder = 0.0001;

    /// <summary>How many travel points lead from one distance to another.</summary>
    public int TravelPointsBetweenTrackPoints(ClubRaceTrack? track, float trackDistanceA, float trackDistanceB)
    {
        if (track is not { distanceScale: > 0 })
        {
            HOKU.Error(track == null ? "ClubRaceSolitaireGameUIManager.TravelPointsBetweenTrackPoints received a null track, returning zero"
                : "ClubRaceTrackUtils.TravelPointsBetweenTrackPoints does not have distance scale on the track, returning zero", HOKU.Topic.CLUB_RACE);
            return 0;
        }
        var points = (trackDistanceB - trackDistanceA) / track.distanceScale;
        return (int)((double)points % 1 <= Remainder ? points : MathF.Ceiling(points));
    }
}
