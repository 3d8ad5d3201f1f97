/// <summary>A curve from <see cref="p0"/> to <see cref="p3"/>, drawn towards the two points between.</summary>
[Serializable]
public class BezierPatchEdge
{
    private const float SamePlace = 1e-10f;

    public Vector2 p0;
    public Vector2 p1;
    public Vector2 p2;
    public Vector2 p3;

    public Vector2 ValueAt(float u) => Blend(p0, p1, p2, p3, u);

    public Vector2 DerivAt(float u) => Slope(p0, p1, p2, p3, u);

    /// <summary>On the curve that lies between this one and another.</summary>
    public Vector2 ValueAtInterpolated(float u, BezierPatchEdge other, float v) =>
        Blend(MathUtil.Lerp(p0, other.p0, v), MathUtil.Lerp(p1, other.p1, v), MathUtil.Lerp(p2, other.p2, v), MathUtil.Lerp(p3, other.p3, v), u);

    public Vector2 DerivAtInterpolated(float u, BezierPatchEdge other, float v) =>
        Slope(MathUtil.Lerp(p0, other.p0, v), MathUtil.Lerp(p1, other.p1, v), MathUtil.Lerp(p2, other.p2, v), MathUtil.Lerp(p3, other.p3, v), u);

    public bool Equals(BezierPatchEdge other) =>
        IsSame(p0, other.p0) && IsSame(p1, other.p1) && IsSame(p2, other.p2) && IsSame(p3, other.p3);

    /// <summary>Brings two edges to the middle between them; false if they lie together already.</summary>
    public bool MergeTogether(BezierPatchEdge other)
    {
        if (Equals(other))
            return false;
        p0 = other.p0 = (p0 + other.p0) / 2;
        p1 = other.p1 = (p1 + other.p1) / 2;
        p2 = other.p2 = (p2 + other.p2) / 2;
        p3 = other.p3 = (p3 + other.p3) / 2;
        return true;
    }

    /// <summary>Has two edges that meet run on into each other.</summary>
    public void SmoothCrease(bool atEnd, BezierPatchEdge other, bool otherAtEnd)
    {
        var (end, tangent) = atEnd ? (p3, p2) : (p0, p1);
        var (otherEnd, otherTangent) = otherAtEnd ? (other.p3, other.p2) : (other.p0, other.p1);
        var way = (tangent - end + (otherEnd - otherTangent)) / 2;
        SetTangent(atEnd, end + way);
        other.SetTangent(otherAtEnd, otherEnd - way);
    }

    /// <summary>Goes part of the way to other points; 1 arrives exactly.</summary>
    internal void Approach(Vector2 to0, Vector2 to1, Vector2 to2, Vector2 to3, float weight)
    {
        if (weight >= 1)
        {
            (p0, p1, p2, p3) = (to0, to1, to2, to3);
            return;
        }
        p0 = MathUtil.Lerp(p0, to0, weight);
        p1 = MathUtil.Lerp(p1, to1, weight);
        p2 = MathUtil.Lerp(p2, to2, weight);
        p3 = MathUtil.Lerp(p3, to3, weight);
    }

    /// <summary>A ninth for a straight line with even points.</summary>
    internal float Straightness() => Vector2.Dot(p3 - p2, p1 - p0) / (p3 - p0).sqrMagnitude;

    private static Vector2 Blend(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float u)
    {
        var rest = 1 - u;
        return a * (rest * rest * rest) + b * (3 * rest * rest * u) + c * (3 * rest * u * u) + d * (u * u * u);
    }

    private static Vector2 Slope(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float u) =>
        (a * (-(1 - u) * (1 - u)) + b * (1 - 4 * u + 3 * u * u) + c * (2 * u - 3 * u * u) + d * (u * u)) * 3;

    private static bool IsSame(Vector2 a, Vector2 b) => (a - b).sqrMagnitude < SamePlace;

    private void SetTangent(bool atEnd, Vector2 value)
    {
        if (atEnd)
            p2 = value;
        else
            p1 = value;
    }
}
