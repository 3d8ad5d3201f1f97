/// <summary>
/// Measures and samples any curve that gives its points. It reckons in three dimensions; flat points lie at depth 0.
/// </summary>
[Serializable]
public abstract class Parametric<V> : IParametric<V> where V : struct
{
    private const float LengthTolerance = 0.1f;
    private const float ParameterPrecision = 0.01f;
    private const int MaxIterations = 100;
    private const float SampleStep = 1f / 2048;

    /// <summary>The cosine of some 2.8 degrees.</summary>
    private const float SameDirection = 0.9988f;

    public long TotalComputationCostSoFar { get; protected set; }

    public float EndParameterValue => 1;

    public abstract V GetPositionAt(float u);

    public abstract V GetDerivativeAt(float u);

    public virtual V GetDirectionAt(float u) => Narrow(VectorHelperMethods.Normalized(Wide(GetDerivativeAt(u))));

    public virtual float GetCurvatureAt(float u) => VectorHelperMethods.Magnitude(Wide(GetDerivativeAt(u)));

    public virtual (V Position, V Derivative) GetPositionAndDerivativeAt(float u) => (GetPositionAt(u), GetDerivativeAt(u));

    /// <summary>Halves the stretch until a third of its way is a third of its length.</summary>
    public virtual float ComputeArcLength(float u0, float u1)
    {
        var (from, to, third) = (GetPositionAt(u0), GetPositionAt(u1), GetPositionAt((u0 + u0 + u1) * 0.33333334f));
        TotalComputationCostSoFar += 3;
        var chord = Vector_Distance(from, to);
        var middle = (u0 + u1) * 0.5f;
        // Without finite points no chord would ever do, but the halves come to an end.
        var isFine = !(MathF.Abs(chord - 3 * Vector_Distance(from, third)) > LengthTolerance);
        return isFine || middle == u0 || middle == u1 ? chord : ComputeArcLength(u0, middle) + ComputeArcLength(middle, u1);
    }

    public virtual float ComputeParameterFromArcLength(float arcLen)
    {
        if (arcLen == 0)
            return 0;
        var total = this.ComputeArcLength();
        if (!(total > 0))
            return 0;
        var laps = arcLen < 0 || arcLen >= total ? MathF.Floor(arcLen / total) : 0;
        arcLen -= total * laps;
        return laps + RootFinderUtils.ApproximateNonDecreasing(u => ComputeArcLength(0, u), arcLen / total, total, 0, EndParameterValue, arcLen,
            out _, ParameterPrecision, MaxIterations);
    }

    /// <summary>Straight stretches take two points, bends as many as they turn.</summary>
    public virtual V[] GenerateRenderablePoints(float u0, float u1)
    {
        var (at, end) = (MathF.Min(u0, u1), MathF.Max(u0, u1));
        var points = new List<V> { GetPositionAt(at) };
        var last = GetDirectionAt(at);
        do
        {
            at = MathF.Min(at + SampleStep, end);
            var direction = GetDirectionAt(at);
            if (at < end && Vector_DotProduct(direction, last) > SameDirection)
                continue;
            points.Add(GetPositionAt(at));
            last = direction;
        }
        while (at < end);
        if (u0 > u1)
            points.Reverse();
        return [.. points];
    }

    // The compiler drops the branch that a kind of point doesn't take, and the boxes with it.
    internal static Vector3 Wide(V point) => typeof(V) == typeof(Vector2) ? (Vector2)(object)point : (Vector3)(object)point;

    internal static V Narrow(Vector3 point) => typeof(V) == typeof(Vector2) ? (V)(object)(Vector2)point : (V)(object)point;

    internal static float Vector_Distance(V v0, V v1) => VectorHelperMethods.Distance(Wide(v0), Wide(v1));

    internal static V Vector_Difference(V v0, V v1) => Narrow(VectorHelperMethods.Difference(Wide(v0), Wide(v1)));

    internal static float Vector_DotProduct(V v0, V v1) => VectorHelperMethods.DotProduct(Wide(v0), Wide(v1));
}
