/// <summary>Between four corners, of which the first digit says where along u and the second where along v.</summary>
internal static class Bilinear
{
    public static Vector2 At(Vector2 p00, Vector2 p01, Vector2 p10, Vector2 p11, float u, float v) =>
        (p00 * (1 - u) + p10 * u) * (1 - v) + (p01 * (1 - u) + p11 * u) * v;

    /// <summary>Where a point lies; it may lie beyond the corners.</summary>
    /// <param name="error">How far from the middle the answer is.</param>
    public static Vector2 Find(Vector2 p00, Vector2 p01, Vector2 p10, Vector2 p11, Vector2 point, out float error)
    {
        var (across, along, twist) = (p10 - p00, p01 - p00, p00 + p11 - p01 - p10);
        var goal = point - p00;
        // The way to the goal crosses the lines along v where a u² + b u + c = 0.
        var a = twist.x * across.y - twist.y * across.x;
        var b = along.x * across.y - along.y * across.x + goal.x * twist.y - goal.y * twist.x;
        var c = goal.x * along.y - goal.y * along.x;
        var u = MathF.Abs(a) < MathUtil.Epsilon ? -c / b : Root(a, b, c);
        var (start, way) = (across * u, along + twist * u);
        var v = MathF.Abs(way.y) >= MathF.Abs(way.x) ? (goal.y - start.y) / way.y : (goal.x - start.x) / way.x;
        error = (u - 0.5f) * (u - 0.5f) + (v - 0.5f) * (v - 0.5f);
        return new Vector2(u, v);
    }

    private static float Root(float a, float b, float c)
    {
        var root = MathF.Sqrt(MathF.Max(0, b * b - 4 * a * c));
        var (u, other) = ((-b - root) / (2 * a), (root - b) / (2 * a));
        return u is < 0 or > 1 && MathF.Abs(other - 0.5f) < MathF.Abs(u - 0.5f) ? other : u;
    }
}
