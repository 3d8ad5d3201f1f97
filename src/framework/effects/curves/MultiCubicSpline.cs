/// <summary>A chain of cubic segments through a list of points, each shaped by the neighbours of its ends as well.</summary>
[Serializable]
public abstract class MultiCubicSpline<V> : Parametric<V> where V : struct
{
    public V[] points = [];

    public virtual int NodeCount => points.Length;

    public V GetPointAt(int index) => points[index % points.Length];
}

/// <summary>The open chain: it ends at its first and its last point.</summary>
[Serializable]
public abstract class MultiCubicSpline<V, S> : MultiCubicSpline<V> where V : struct where S : CubicParametric<V>, new()
{
    /// <summary>Every question loads it with the points of the segment in question.</summary>
    private readonly S lastLocalCurve = new();

    /// <summary>Finds the segment, which holds until the next question, and turns the parameter into the segment's own.</summary>
    public virtual void GlobalToLocal(ref float u, out S curve)
    {
        var along = MathUtil.Clamp01(u) * (NodeCount - 1);
        GetSplineAt((int)along, out curve);
        u = along - MathF.Floor(along);
    }

    public virtual void GetSplineAt(int index, out S curve) => curve = Load(
        points[Clamp(index - 1)], points[Clamp(index)], points[Clamp(index + 1)], points[Clamp(index + 2)]);

    public override V GetPositionAt(float u)
    {
        GlobalToLocal(ref u, out var curve);
        return curve.GetPositionAt(u);
    }

    /// <summary>By the segment's own parameter.</summary>
    public override V GetDerivativeAt(float u)
    {
        GlobalToLocal(ref u, out var curve);
        return curve.GetDerivativeAt(u);
    }

    public override (V Position, V Derivative) GetPositionAndDerivativeAt(float u)
    {
        GlobalToLocal(ref u, out var curve);
        return curve.GetPositionAndDerivativeAt(u);
    }

    public override float ComputeArcLength(float u0, float u1)
    {
        var (from, to) = (MathUtil.Clamp01(u0) * (NodeCount - 1), MathUtil.Clamp01(u1) * (NodeCount - 1));
        var (first, last) = ((int)from, (int)to);
        var before = lastLocalCurve.TotalComputationCostSoFar;
        var length = 0f;
        for (var i = first; i <= last; i++)
        {
            GetSplineAt(i, out var curve);
            length += curve.ComputeArcLength(i == first ? from - first : 0, i == last ? to - last : curve.EndParameterValue);
        }
        TotalComputationCostSoFar += lastLocalCurve.TotalComputationCostSoFar - before;
        return length;
    }

    protected S Load(V p0, V p1, V p2, V p3)
    {
        (lastLocalCurve.p0, lastLocalCurve.p1, lastLocalCurve.p2, lastLocalCurve.p3) = (p0, p1, p2, p3);
        return lastLocalCurve;
    }

    private int Clamp(int index) => MathUtil.Clamp(index, 0, points.Length - 1);
}

/// <summary>The chain that returns from its last point to its first.</summary>
[Serializable]
public abstract class ClosedMultiCubicSpline<V, S> : MultiCubicSpline<V, S> where V : struct where S : CubicParametric<V>, new()
{
    public override int NodeCount => points.Length + 1;

    public override void GlobalToLocal(ref float u, out S curve)
    {
        u = MathUtil.Wrap01(u);
        base.GlobalToLocal(ref u, out curve);
    }

    public override void GetSplineAt(int index, out S curve) => curve = Load(
        points[Wrap(index - 1)], points[Wrap(index)], points[Wrap(index + 1)], points[Wrap(index + 2)]);

    private int Wrap(int index) => MathUtil.Wrap0N(index, points.Length);
}
