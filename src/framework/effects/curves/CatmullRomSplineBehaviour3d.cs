/// <summary>
/// Gives a scene object an open Catmull-Rom curve in space, whose points its transform carries to
/// the world and back.
/// </summary>
public sealed class CatmullRomSplineBehaviour3d : MultiCubicSplineBehaviour<Vector3, MultiCatmullRomSpline3d>
{
    public override Vector3 TransformPoint(Vector3 v) => Transform.TransformPoint(v);

    public override Vector3 InverseTransformPoint(Vector3 pos) => Transform.InverseTransformPoint(pos);

    public override Vector3 CastLocalPoint(Vector3 v) => v;
}
