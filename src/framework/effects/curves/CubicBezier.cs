/// <summary>A curve from one point to another, with a control point at either end.</summary>
public struct CubicBezier(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
{
    public Vector3 p0 = p0;
    public Vector3 p1 = p1;
    public Vector3 p2 = p2;
    public Vector3 p3 = p3;

    public static CubicBezier FromNodes(BezierNode inNode, BezierNode outNode) =>
        new(inNode.position, inNode.InControl, outNode.OutControl, outNode.position);

    public readonly Vector3 ValueAt(float u)
    {
        var v = 1 - u;
        return p0 * (v * v * v) + p1 * (3 * v * v * u) + p2 * (3 * v * u * u) + p3 * (u * u * u);
    }

    public readonly Vector3 DerivAt(float u)
    {
        var v = 1 - u;
        return 3 * ((p1 - p0) * (v * v) + (p2 - p1) * (2 * v * u) + (p3 - p2) * (u * u));
    }

    public readonly void ValueAndDerivAt(float u, out Vector3 value, out Vector3 deriv) => (value, deriv) = (ValueAt(u), DerivAt(u));

    /// <summary>The way over so many points of the curve, the given step apart.</summary>
    public readonly float CalculateApproximateArcLength(int numIters, float inverseNumIters)
    {
        var (length, previous) = (0f, ValueAt(0));
        for (var i = 1; i <= numIters; i++)
        {
            var point = ValueAt(i * inverseNumIters);
            length += Vector3.Distance(previous, point);
            previous = point;
        }
        return length;
    }
}

/// <summary>A point that cubic curves run through, with the direction in which they do.</summary>
public sealed class BezierNode(Vector3 position, Vector3 direction)
{
    public Vector3 position = position;
    public Vector3 inTangent = direction;
    public Vector3 outTangent = direction;

    public Vector3 InControl => position + inTangent;

    public Vector3 OutControl => position - outTangent;
}
