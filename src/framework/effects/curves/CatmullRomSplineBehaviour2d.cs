/// <summary>
/// Gives a scene object an open, flat Catmull-Rom curve, whose points its transform carries to the
/// world and back, and refuses a blank splineId on creation.
/// </summary>
public sealed class CatmullRomSplineBehaviour2d : MultiCubicSplineBehaviour<Vector2, MultiCatmullRomSpline2d>
{
    public override Vector3 TransformPoint(Vector2 v) => Transform.TransformPoint(v);

    /// <summary>
    /// The conversion to Vector2 drops the local depth.
    /// </summary>
    public override Vector2 InverseTransformPoint(Vector3 pos) => Transform.InverseTransformPoint(pos);

    public override Vector3 CastLocalPoint(Vector2 v) => v;

    protected override void OnCreated()
    {
        if (string.IsNullOrWhiteSpace(splineId))
            throw new InvalidOperationException("Please assign a unique splineId.");
    }
}
