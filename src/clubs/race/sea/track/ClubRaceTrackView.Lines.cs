/// <summary>The way of the boats, and the lines of their moves.</summary>
public sealed partial class ClubRaceTrackView
{
    /// <summary>The whole track is drawn twice, one over the other.</summary>
    public LineRenderer trackLineRenderer = null!;
    public LineRenderer grooveLineRenderer = null!;
    public LineRenderer moveLineRenderer = null!;

    /// <summary>Shows how a boat is pushed back.</summary>
    public LineRenderer moveBackLineRenderer = null!;

    public void ShowTrack(ClubRaceTrack? track)
    {
        if (track?.curve is not { } curve)
            return;
        ShowLineSegment(trackLineRenderer, curve, 0, curve.EndParameterValue);
        ShowLineSegment(grooveLineRenderer, curve, 0, curve.EndParameterValue);
    }

    private static void ShowLineSegment(LineRenderer line, IParametric<Vector2> spline, float u0, float u1)
    {
        line.Enabled = true;
        line.GameObject.SetActive(true);
        line.SetPoints(Array.ConvertAll(spline.GenerateRenderablePoints(u0, u1), point =>
            line.UsesWorldSpace && line.Transform.Parent is { } parent ? parent.TransformPoint(point) : (Vector3)point));
    }

    private static void ShowMoveLine(LineRenderer line, ClubRaceTrack track, float startDist, float endDist)
    {
        if (track.curve is { } curve)
            ShowLineSegment(line, curve, curve.ComputeParameterFromEvenlyDistributed(startDist / track.totalDistance),
                curve.ComputeParameterFromEvenlyDistributed(endDist / track.totalDistance));
    }
}
