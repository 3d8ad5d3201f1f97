/// <summary>A turned rectangle that can say whether it meets another; touching counts.</summary>
public sealed class OBB2D
{
    /// <summary>
    /// Ordered around the rectangle; computeAxes relies on entries 1 and 3 being the neighbours of
    /// entry 0.
    /// </summary>
    private readonly Vector2[] corner;
    /// <summary>
    /// Edge directions divided by their squared length, so that the rectangle spans exactly 1 along
    /// each, starting at origin.
    /// </summary>
    private readonly Vector2[] axis = new Vector2[2];
    private readonly double[] origin = new double[2];

    /// <param name="angle">In radians.</param>
    /// <param name="applyPerspectiveHack">Shrinks what lies further back, towards the middle of the view.</param>
    public OBB2D(Vector2 center, float w, float h, float angle, bool applyPerspectiveHack, float z = 0)
    {
        var x = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (w / 2);
        var y = new Vector2(-MathF.Sin(angle), MathF.Cos(angle)) * (h / 2);
        if (applyPerspectiveHack)
        {
            const float Horizon = 0.3f;
            // Depth 0 keeps the full size; at 12.5 the divisor is 2 and everything is halved.
            var scale = 1 / (z * 0.08f + 1);
            (x, y) = (x * scale, y * scale);
            // Height shrinks towards the horizon, which itself stays put, and x towards 0.
            center = new Vector2(center.x * scale, (center.y - Horizon) * scale + Horizon);
        }
        corner = [center - x - y, center + x - y, center + x + y, center - x + y];
        computeAxes();
    }

    /// <summary>
    /// Each call tries only the two edge directions of its own rectangle, so both are needed to
    /// rule out a gap.
    /// </summary>
    public bool overlaps(OBB2D other) => overlaps1Way(other) && other.overlaps1Way(this);

    /// <summary>Whether no edge of this rectangle separates the two.</summary>
    public bool overlaps1Way(OBB2D other)
    {
        for (var a = 0; a < axis.Length; a++)
        {
            var (min, max) = (double.MaxValue, double.MinValue);
            foreach (var point in other.corner)
            {
                double place = Vector2.Dot(point, axis[a]);
                (min, max) = (Math.Min(min, place), Math.Max(max, place));
            }
            // Strict comparisons make touching count as meeting; one axis with a gap settles it.
            if (max < origin[a] || min > origin[a] + 1)
                return false;
        }
        return true;
    }

    private void computeAxes()
    {
        axis[0] = corner[1] - corner[0];
        axis[1] = corner[3] - corner[0];
        for (var a = 0; a < axis.Length; a++)
        {
            // An edge of (4, 0) becomes (0.25, 0), so a point 4 further along projects 1 higher.
            // Needs an edge with some length.
            axis[a] /= axis[a].sqrMagnitude;
            origin[a] = Vector2.Dot(corner[0], axis[a]);
        }
    }
}
