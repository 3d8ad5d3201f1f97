using static HOKU.Topic;

/// <summary>Where the track leads, in degrees counter-clockwise from the right.</summary>
public sealed class ClubRaceTrackMathUtil
{
    /// <summary>How far it looks ahead, as a part of the whole track.</summary>
    private const float Lookahead = 0.01f;

    public double AngleOfDirection(ClubRaceTrack? track, float curveLengthScale, float startingDistance)
    {
        if (track?.curve == null)
        {
            HOKU.Error($"AngleOfDirection received a null track{(track == null ? "" : " curve")}", CLUB_RACE);
            return 0;
        }
        return AngleOfDirection(
            track.curve.GetPositionAtDistance(startingDistance * curveLengthScale),
            track.curve.GetPositionAtDistance((startingDistance + track.totalDistance * Lookahead) * curveLengthScale));
    }

    public double AngleOfDirection(Vector2 a, Vector2 b) => Math.Atan2(b.y - a.y, b.x - a.x) * 180 / Math.PI;
}
