namespace Engine;

/// <summary>Cubic curves in a row, walked at an even speed: four points for the first, three more for each that follows.</summary>
public sealed class BezierPath
{
    private const int Steps = 32;
    private readonly Vector3[] points;
    private readonly float[] lengths;

    public BezierPath(params Vector3[] points)
    {
        if (points.Length < 4 || points.Length % 3 != 1)
            throw new ArgumentException("A path has four points, and three more for each further curve", nameof(points));
        this.points = points;
        lengths = new float[points.Length / 3 * Steps + 1];
        for (var i = 1; i < lengths.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(At(i - 1), At(i));
    }

    public float Length => lengths[^1];

    /// <summary>The point at a part of the length, from 0 to 1.</summary>
    public Vector3 PointAt(float share)
    {
        var distance = Maths.Clamp01(share) * Length;
        var next = Math.Clamp(Array.BinarySearch(lengths, distance) is var found && found < 0 ? ~found : found, 1, lengths.Length - 1);
        var step = lengths[next] - lengths[next - 1];
        return At(next - 1 + (step > 0 ? (distance - lengths[next - 1]) / step : 1));
    }

    private Vector3 At(float step)
    {
        var curve = Math.Min((int)step / Steps, points.Length / 3 - 1);
        var t = step / Steps - curve;
        var rest = 1 - t;
        var first = curve * 3;
        return points[first] * (rest * rest * rest) + points[first + 1] * (3 * rest * rest * t)
            + points[first + 2] * (3 * rest * t * t) + points[first + 3] * (t * t * t);
    }
}
