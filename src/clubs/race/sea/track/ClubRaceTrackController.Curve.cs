/// <summary>Gives each new track its curve, and tells where it leads.</summary>
public sealed partial class ClubRaceTrackController
{
    /// <summary>One step aside, and one nearer.</summary>
    private const float StepAside = 7, StepNearer = 5;

    private IParametric<Vector2>? cachedTrackCurve;
    private float cachedCurveLengthScale;

    public double AngleOfTrackDirection(float startingDistance)
    {
        try
        {
            // While the boats sail, a new track may have come.
            if (Track is { curve: null })
                CalculateTrackCurve();
            return trackMathUtil.AngleOfDirection(Track, cachedCurveLengthScale, startingDistance);
        }
        catch (Exception e)
        {
            Complain("AngleOfTrackDirection", e);
            return 0;
        }
    }

    public Vector3 CalculateOffSet(double angle, bool rightSideOfPlayersBoat)
    {
        var side = rightSideOfPlayersBoat ? 1 : -1;
        return angle switch
        {
            >= -45 and <= 45 => new Vector3(0, -side * StepAside, -side * StepNearer),
            > 45 and < 135 => new Vector3(side * StepAside, 0, rightSideOfPlayersBoat ? 0 : -StepNearer),
            > -135 and < -45 => new Vector3(-side * StepAside, 0, rightSideOfPlayersBoat ? -StepNearer : 0),
            _ => new Vector3(0, side * StepAside, side * StepNearer),
        };
    }

    /// <summary>The curve is chosen once. The sea's usual one serves tracks whose own it lacks.</summary>
    private void CalculateTrackCurve()
    {
        if (Track is not { } track)
        {
            Complain("CalculateTrackCurve has a null track");
            return;
        }
        if (track.curve != null)
            return;
        if (cachedTrackCurve == null)
        {
            cachedTrackCurve = (uiManager.IsV1_1Enabled() ? trackUtils.GetTrackCurveById(track.splineId, islandView.Splines) : null)
                ?? trackUtils.CalculateTrackCurve(track, islandView.DefaultSpline is { } usual ? [usual] : []);
            if (cachedTrackCurve == null)
                return;
            cachedCurveLengthScale = cachedTrackCurve.ComputeArcLength() / track.totalDistance;
        }
        track.curve = cachedTrackCurve;
        view.CurveLengthScale = cachedCurveLengthScale;
    }
}
