/// <summary>A single cubic segment, shaped by four points.</summary>
[Serializable]
public abstract class CubicParametric<V> : Parametric<V> where V : struct
{
    public V p0;
    public V p1;
    public V p2;
    public V p3;

    /// <summary>Measures the way over five points, and corrects it by what three of them miss.</summary>
    public override float ComputeArcLength(float u0, float u1)
    {
        Span<V> points = [GetPositionAt(u0), GetPositionAt(u0 * 0.75f + u1 * 0.25f), GetPositionAt((u0 + u1) * 0.5f),
            GetPositionAt(u0 * 0.25f + u1 * 0.75f), GetPositionAt(u1)];
        TotalComputationCostSoFar += points.Length;
        var coarse = Vector_Distance(points[0], points[2]) + Vector_Distance(points[2], points[4]);
        var fine = 0f;
        for (var i = 1; i < points.Length; i++)
            fine += Vector_Distance(points[i - 1], points[i]);
        return fine * 1.5f - coarse * 0.5f;
    }
}
