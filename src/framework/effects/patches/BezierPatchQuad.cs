/// <summary>
/// A patch between four curved edges: x0 and x1 run along u, y0 and y1 along v. Whoever moves the edges keeps their corners together.
/// </summary>
[Serializable]
public class BezierPatchQuad : GridQuad
{
    private const int MaxSearchPasses = 80;
    private const float FinestStep = 1f / (1 << 17);

    public Color color = Color.white;
    public BezierPatchEdge x0 = new();
    public BezierPatchEdge x1 = new();
    public BezierPatchEdge y0 = new();
    public BezierPatchEdge y1 = new();
    public int initialized = -1;

    internal override Color Tint => color;

    /// <summary>Near an edge the surface follows that pair of edges more than the other.</summary>
    public override Vector2 ValueAt(float u, float v)
    {
        var c = (u - 0.5f) * (u - 0.5f) - (v - 0.5f) * (v - 0.5f);
        return x0.ValueAtInterpolated(u, x1, v) * (0.5f - c) + y0.ValueAtInterpolated(v, y1, u) * (0.5f + c);
    }

    public Vector2 UDerivAt(float u, float v) => x0.DerivAtInterpolated(u, x1, v);

    public Vector2 VDerivAt(float u, float v) => y0.DerivAtInterpolated(v, y1, u);

    /// <summary>Searches for the nearest point of the surface; it may lie beyond the edges.</summary>
    /// <param name="error">The squared distance that is left.</param>
    public override Vector2 InverseValueAt(Vector2 pos, out float error)
    {
        var best = new Vector2(0.5f, 0.5f);
        error = (ValueAt(best.x, best.y) - pos).sqrMagnitude;
        var step = 0.25f;
        for (var pass = 0; pass < MaxSearchPasses; pass++)
        {
            if (SearchAround(ref best, ref error, pos, step))
                continue;
            step *= 1f / 3;
            if (step < FinestStep)
                break;
        }
        return best;
    }

    /// <summary>How far the shape of the patch departs from the shape of its picture, summed over the corners.</summary>
    internal float Warp()
    {
        Vector2 p00 = x0.p0, p10 = x0.p3, p01 = x1.p0, p11 = x1.p3;
        var (shape, picture) = ((p11 - p00).sqrMagnitude, (uv11 - uv00).sqrMagnitude);
        return Difference(p00, p10, p01, uv00, uv10, uv01) + Difference(p10, p00, p11, uv10, uv00, uv11)
            + Difference(p01, p00, p11, uv01, uv00, uv11) + Difference(p11, p10, p01, uv11, uv10, uv01);

        float Difference(Vector2 corner, Vector2 a, Vector2 b, Vector2 uvCorner, Vector2 uvA, Vector2 uvB) =>
            MathF.Abs(Vector2.Dot(a - corner, b - corner) / shape - Vector2.Dot(uvA - uvCorner, uvB - uvCorner) / picture);
    }

    private bool SearchAround(ref Vector2 best, ref float error, Vector2 pos, float step)
    {
        var improved = false;
        for (var i = -1; i <= 1; i++)
            for (var j = -1; j <= 1; j++)
            {
                if (i == 0 && j == 0)
                    continue;
                var candidate = best + new Vector2(i * step, j * step);
                var distance = (ValueAt(candidate.x, candidate.y) - pos).sqrMagnitude;
                if (distance >= error)
                    continue;
                (best, error, improved) = (candidate, distance, true);
            }
        return improved;
    }
}
