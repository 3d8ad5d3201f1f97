using static HOKU.Topic;

/// <summary>Turns distances of the race into places on the track's curve and into travel points, and finds the curve of a track.</summary>
public partial class ClubRaceTrackUtils
{
    /// <param name="view">Knows how long the curve is for the race; without it the distance counts along the curve.</param>
    public Vector2 PointOnTrack(ClubRaceTrack? track, float distanceFromTrackStart, IClubRaceTrackView? view) =>
        track?.curve?.GetPositionAtDistance(distanceFromTrackStart * (view?.CurveLengthScale ?? 1)) ?? Vector2.zero;

    public List<ClubRaceTrackHazardNode> GetHazardNodes(ClubRaceTrack? track) => track?.hazards ?? [];

    public ClubRaceBoatPosition GetBoatPosition(float progressDistance, ClubRaceTrack? track) =>
        new() { distance = Math.Clamp(progressDistance, 0, track?.totalDistance ?? 0) };

    public ClubRaceBoatPosition GetBoatCurrentPosition(ClubRaceClub club, ClubRaceTrack? track) => GetBoatPosition(club.progressDistance, track);

    public IParametric<Vector2>? GetTrackCurveById(string splineId, IEnumerable<IParametricProvider<Vector2>> parametricProviders) =>
        parametricProviders.FirstOrDefault(one => one.SplineId == splineId)?.Parametric;

    /// <summary>The curve whose length comes nearest to the track's.</summary>
    public IParametric<Vector2>? CalculateTrackCurve(ClubRaceTrack track, IEnumerable<IParametricProvider<Vector2>> parametricProviders)
    {
        var curves = parametricProviders.Select(static one => one.Parametric).ToList();
        if (curves.Count == 0)
            HOKU.Error("FinishClientInitOfClubRaceData: track is missing its curve on both server and client", CLUB_RACE);
        return curves.MinBy(curve => MathF.Abs(curve.ComputeArcLength() - track.totalDistance));
    }
}
