/// <summary>The uniform Catmull-Rom segment from its second point to its third.</summary>
[Serializable]
public abstract class CatmullRomSpline<V> : CubicParametric<V> where V : struct
{
    public override V GetPositionAt(float t) => GetPositionAndDerivativeAt(t).Position;

    public override V GetDerivativeAt(float t) => GetPositionAndDerivativeAt(t).Derivative;

    /// <summary>
    /// At 0 this gives p1 with the derivative (p2 - p0) / 2, at 1 it gives p2 with (p3 - p1) / 2,
    /// so chained segments meet without a kink.
    /// </summary>
    public override (V Position, V Derivative) GetPositionAndDerivativeAt(float t)
    {
        var (a, b, c, d) = (Wide(p0), Wide(p1), Wide(p2), Wide(p3));
        // Keeps one factor t back, as square does: the derivative needs t * t here, and the
        // position multiplies by t once more. For 0, 1, 3, 4 at t = 0.5, cubic is -0.5 and square
        // 1.5, which gives the derivative 2.25 and the position 2.
        var cubic = (d + (3 * b - a - 3 * c)) * (t * t);
        var square = (4 * c + (2 * a - 5 * b) - d) * t;
        var derivative = (3 * cubic + (c - a + 2 * square)) * 0.5f;
        var position = (2 * b + (cubic + (c - a + square)) * t) * 0.5f;
        return (Narrow(position), Narrow(derivative));
    }
}

[Serializable]
public sealed class CatmullRomSpline2d : CatmullRomSpline<Vector2>;

[Serializable]
public sealed class CatmullRomSpline3d : CatmullRomSpline<Vector3>;

[Serializable]
public sealed class MultiCatmullRomSpline2d : MultiCubicSpline<Vector2, CatmullRomSpline2d>;

[Serializable]
public sealed class MultiCatmullRomSpline3d : MultiCubicSpline<Vector3, CatmullRomSpline3d>;

/// <summary>
/// A parameter of 1.25 wraps to 0.25 here, where the open chain stops at its end.
/// </summary>
[Serializable]
public sealed class ClosedMultiCatmullRomSpline2d : ClosedMultiCubicSpline<Vector2, CatmullRomSpline2d>;

[Serializable]
public sealed class ClosedMultiCatmullRomSpline3d : ClosedMultiCubicSpline<Vector3, CatmullRomSpline3d>;

/// <summary>
/// With four segments, 0.3 falls into the second at its own 0.2, however long each segment is.
/// </summary>
public sealed class CompositeSpline2d : CompositeSpline<Vector2>;

public sealed class CompositeSpline3d : CompositeSpline<Vector3>;
