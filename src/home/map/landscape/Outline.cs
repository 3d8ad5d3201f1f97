/// <summary>Smooth lines through a few points, as islands are drawn with.</summary>
public static class Outline
{
    /// <summary>
    /// Samples taken between one given point and the next, unless a caller of Open asks for another
    /// number.
    /// </summary>
    private const int StepsBetweenPoints = 8;

    /// <summary>A closed line that runs counter-clockwise.</summary>
    public static Vector2[] Closed(Vector2[] points)
    {
        // Three points give 24 samples. The last one lies a step before the end, so the first
        // point isn't repeated; other methods close the line by wrapping the index.
        var line = Sample(new ClosedMultiCatmullRomSpline2d { points = points }, points.Length * StepsBetweenPoints);
        // A negative area means the samples run clockwise. Normals would then point inwards, and
        // Triangulate would refuse the outer corners.
        if (AreaOf(line) < 0)
            Array.Reverse(line);
        return line;
    }

    /// <summary>
    /// Fewer than two points come back as the same array. Sampling stops a step before the end, so
    /// the last point is added by hand: three points at 8 steps give 17.
    /// </summary>
    public static Vector2[] Open(Vector2[] points, int stepsBetweenPoints = StepsBetweenPoints) =>
        points.Length < 2 ? points : [.. Sample(new MultiCatmullRomSpline2d { points = points }, (points.Length - 1) * stepsBetweenPoints), points[^1]];

    /// <summary>To the right of the way, which is outwards on a closed line.</summary>
    public static Vector2[] Normals(Vector2[] line, bool isClosed)
    {
        var normals = new Vector2[line.Length];
        for (var i = 0; i < line.Length; i++)
        {
            // The direction at a point is taken from both its neighbours. A closed line wraps
            // around; an open one stops at its ends, where the point itself stands in for the
            // neighbour it lacks.
            var (before, after) = isClosed
                ? ((i + line.Length - 1) % line.Length, (i + 1) % line.Length)
                : (Math.Max(i - 1, 0), Math.Min(i + 1, line.Length - 1));
            var way = line[after] - line[before];
            // A way of (1, 0) gives (0, -1), its right-hand side.
            normals[i] = new Vector2(way.y, -way.x).normalized;
        }
        return normals;
    }

    /// <summary>Cuts one corner after the other off a closed line and hands over the triangles by the numbers of their corners.</summary>
    public static void Triangulate(Vector2[] line, Action<int, int, int> take)
    {
        var left = Enumerable.Range(0, line.Length).ToList();
        // Each cut resets the count of refusals. A whole round without a cut ends the loop, so a
        // line that crosses itself can't keep it running; what is left then gets no triangles.
        for (var (at, refused) = (0, 0); left.Count > 2 && refused <= left.Count; at++)
        {
            at %= left.Count;
            var (a, b, c) = (left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]);
            // A corner that is straight or bends inwards can't be cut, nor can one whose triangle
            // holds another remaining corner. This needs a counter-clockwise line.
            if (Cross(line[a], line[b], line[c]) <= 0 || left.Exists(other => other != a && other != b && other != c && IsInside(line[other], line[a], line[b], line[c])))
            {
                refused++;
                continue;
            }
            take(a, b, c);
            left.RemoveAt(at);
            refused = 0;
        }
    }

    public static bool Contains(Vector2[] line, Vector2 point)
    {
        var isInside = false;
        for (var i = 0; i < line.Length; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Length]);
            // Counts the edges that a ray to the right crosses; an odd number means inside. A
            // level edge fails the first test, so the division never meets a zero height.
            if (a.y > point.y != b.y > point.y && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x)
                isInside = !isInside;
        }
        return isInside;
    }

    private static Vector2[] Sample(IParametric<Vector2> curve, int steps) =>
        [.. Enumerable.Range(0, steps).Select(step => curve.GetPositionAt((float)step / steps))];

    private static float AreaOf(Vector2[] line)
    {
        var area = 0f;
        for (var i = 0; i < line.Length; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Length]);
            area += a.x * b.y - b.x * a.y;
        }
        return area / 2;
    }

    /// <summary>
    /// True for points on the border too. The corners must run counter-clockwise.
    /// </summary>
    private static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(a, b, point) >= 0 && Cross(b, c, point) >= 0 && Cross(c, a, point) >= 0;

    /// <summary>
    /// Positive when c lies left of the way from a to b, zero when all three are in a row.
    /// </summary>
    private static float Cross(Vector2 a, Vector2 b, Vector2 c) => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}
