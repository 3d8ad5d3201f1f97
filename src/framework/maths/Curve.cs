/// <summary>A power curve between two points.</summary>
public sealed class Curve(Vector2 start, Vector2 end)
{
    public readonly Vector2 start = start;
    public readonly Vector2 end = end;

    /// <summary>One point more than there are steps, both ends among them.</summary>
    public Vector2[] GetCurve(int numSteps, float steepness)
    {
        var points = new Vector2[numSteps + 1];
        for (var i = 0; i <= numSteps; i++)
        {
            var t = (float)i / numSteps;
            points[i] = new Vector2(MathUtil.Lerp(start.x, end.x, t), MathUtil.Lerp(start.y, end.y, MathF.Pow(t, steepness)));
        }
        return points;
    }
}
