/// <summary>Into how many parts a patch is cut to look round: few for straight edges, more for curved and bent ones.</summary>
public partial class BezierPatchGrid
{
    private const float NegligiblePart = 0.2f;

    /// <summary>The steps from part to part along both sides of a patch.</summary>
    public override void GetTesselationStep(out float du, out float dv)
    {
        // The steps are kept until tempUVValid is cleared, unless dynamicTesselation asks for a
        // new count at each call.
        if (dynamicTesselation || !tempUVValid)
        {
            var (a, b) = (maxSubdivX, maxSubdivY);
            if (autoMinimizeSubdiv && (minSubdivX < maxSubdivX || maxSubdivY > minSubdivY))
                (a, b) = CountByCurves();
            if (a < maxWarpAutoDivs || b < maxWarpAutoDivs)
            {
                // Neither side may fall far behind the other: counts of 1 and 9 with a limit of 4
                // become 4 and 9.
                var least = CountByWarp();
                (a, b) = (MathUtil.Max(MathUtil.Max(a, least), MathUtil.Min(b, maxWarpAutoDivs)),
                    MathUtil.Max(MathUtil.Max(b, least), MathUtil.Min(a, maxWarpAutoDivs)));
            }
            (tempU, tempV, tempUVValid) = (1 / Trim(a), 1 / Trim(b), true);
        }
        (du, dv) = (tempU, tempV);
    }

    /// <summary>
    /// The most curved active patch decides for the whole grid, as all patches share one step.
    /// </summary>
    private (float X, float Y) CountByCurves()
    {
        var (straightX, straightY) = (1f, 1f);
        foreach (var quad in quads)
            if (quad is { disabled: false })
            {
                straightX = MathUtil.Min(straightX, Straightness(quad.x0, quad.x1));
                straightY = MathUtil.Min(straightY, Straightness(quad.y0, quad.y1));
            }
        return (MathUtil.RescaleClamped(straightX, 0, 1, maxSubdivX, minSubdivX), MathUtil.RescaleClamped(straightY, 0, 1, maxSubdivY, minSubdivY));
    }

    /// <summary>
    /// A warp of 0.25 gives half of maxWarpAutoDivs and 0.5 or more gives all of it, but the result
    /// is at least 1.
    /// </summary>
    private float CountByWarp()
    {
        var most = 1f;
        foreach (var quad in quads)
            if (quad is { disabled: false })
                most = MathUtil.Max(most, MathUtil.RescaleClamped(quad.Warp(), 0, 0.5f, 0, maxWarpAutoDivs));
        return most;
    }

    /// <summary>1 for two straight edges, down to 0.</summary>
    private static float Straightness(BezierPatchEdge first, BezierPatchEdge second)
    {
        // Two straight edges give 4.5 * (1/9 + 1/9) = 1. Values above 1 are mirrored, so they
        // count as curved too. At k = 0.5 the result is 0.25, which turns limits of 1 and 9 into 7
        // parts. An edge whose ends coincide gives no finite number and counts as fully curved.
        var k = 4.5f * (first.Straightness() + second.Straightness());
        if (k > 1)
            k = 2 - k;
        return k >= 0 && float.IsFinite(k) ? k * k : 0;
    }

    /// <summary>
    /// Drops a small last part: 3.1 becomes 3, while 3.5 stays.
    /// </summary>
    private static float Trim(float count) => count - MathF.Floor(count) < NegligiblePart ? MathF.Floor(count) : count;
}
