/*
 * Trims the triangles of a shape to the part that a fill amount leaves visible. Cut moves the
 * shape into the shared buffer Whole, empties it and describes the visible part by one or two
 * lines in a unit square. Keep then clips each stored triangle against these lines and adds what
 * remains to the shape. Since Whole is static, only one cut may run at a time.
 */
namespace Engine;

/// <summary>Cuts a finished shape down to the part that a partly filled picture shows.</summary>
internal static class FillCutter
{
    /// <summary>
    /// Each line adds at most one corner to a convex polygon, so a triangle cut by two lines has
    /// five at most.
    /// </summary>
    private const int MostCorners = 8;
    private static readonly Shape Whole = new();

    /// <summary>A line that keeps what lies on its inner side, in a rectangle seen as a square from 0, 0 to 1, 1.</summary>
    private readonly record struct Line(Vector2 Point, Vector2 Inward);

    public static void Cut(Shape shape, Rect area, FillMethod method, float amount, int origin, bool clockwise)
    {
        if (method == FillMethod.None || amount >= 1)
            return;
        Whole.Clear();
        foreach (ref readonly var corner in shape.Vertices)
            Whole.AddCorner(corner);
        var indices = shape.Indices;
        for (var i = 0; i < indices.Length; i += 3)
            Whole.AddTriangle(indices[i], indices[i + 1], indices[i + 2]);
        // The copy has to be complete by now, because Keep refills this same shape.
        shape.Clear();

        switch (method)
        {
            case FillMethod.Horizontal:
                // An amount of 0.25 keeps x up to 0.25 from origin 0, and x from 0.75 on from any
                // other origin.
                Keep(shape, area, Side(origin == 0 ? amount : 1 - amount, 0, origin == 0 ? Vector2.left : Vector2.right));
                break;
            case FillMethod.Vertical:
                Keep(shape, area, Side(0, origin == 0 ? amount : 1 - amount, origin == 0 ? Vector2.down : Vector2.up));
                break;
            default:
                var (center, first, whole) = Turn(method, origin & 3);
                var sweep = whole * amount;
                // Clockwise fills grow back from the far end. Radial360 at origin 0 turns from -90
                // to 270 degrees; an amount of 0.75 covers -90 to 180, or 0 to 270 if clockwise.
                var from = clockwise ? first + whole - sweep : first;
                // Two lines can enclose half a turn at most, so a larger sweep is added in pieces:
                // 270 degrees become 180 and 90. An amount of 0 adds nothing and leaves the shape
                // empty.
                for (var left = sweep; left > 0; from += 180, left -= 180)
                    Keep(shape, area, new Line(center, Left(from)), new Line(center, -Left(from + MathF.Min(180, left))));
                break;
        }
    }

    private static Line Side(float x, float y, Vector2 inward) => new(new Vector2(x, y), inward);

    /// <summary>The middle of the turn, and the directions it passes: in degrees against the clock, from the right.</summary>
    private static (Vector2 Center, float First, float Whole) Turn(FillMethod method, int origin) => method switch
    {
        FillMethod.Radial90 => (origin switch
        {
            0 => new Vector2(0, 0),
            1 => new Vector2(0, 1),
            2 => new Vector2(1, 1),
            _ => new Vector2(1, 0),
        }, -90 * origin, 90),
        FillMethod.Radial180 => (origin switch
        {
            0 => new Vector2(0.5f, 0),
            1 => new Vector2(0, 0.5f),
            2 => new Vector2(0.5f, 1),
            _ => new Vector2(1, 0.5f),
        }, -90 * origin, 180),
        _ => (new Vector2(0.5f, 0.5f), -90 - 90 * origin, 360),
    };

    /// <summary>
    /// The direction a quarter turn against the clock from the given one: 0 degrees gives (0, 1).
    /// It points into the sweep at its start and, negated, at its end.
    /// </summary>
    private static Vector2 Left(float degrees) => new(-MathF.Sin(degrees / Maths.Degrees), MathF.Cos(degrees / Maths.Degrees));

    private static void Keep(Shape target, Rect area, params ReadOnlySpan<Line> lines)
    {
        Span<Vertex> polygon = stackalloc Vertex[MostCorners], next = stackalloc Vertex[MostCorners];
        var indices = Whole.Indices;
        for (var triangle = 0; triangle < indices.Length; triangle += 3)
        {
            var count = 3;
            for (var i = 0; i < 3; i++)
                polygon[i] = Whole.Vertices[indices[triangle + i]];
            foreach (var line in lines)
                count = Cut(polygon, next, count, line, area);
            if (count < 3)
                continue;
            // The rest of a triangle is convex, so a fan around its first corner fills it: five
            // corners give three triangles.
            var first = target.AddCorner(polygon[0]);
            for (var i = 1; i < count; i++)
                target.AddCorner(polygon[i]);
            for (var i = 2; i < count; i++)
                target.AddTriangle(first, first + i - 1, first + i);
        }
    }

    /// <summary>
    /// Keeps the part of the polygon on the inner side of the line, writes it back into polygon for
    /// the next line and returns its number of corners, 0 if nothing is left.
    /// </summary>
    private static int Cut(Span<Vertex> polygon, Span<Vertex> next, int count, Line line, Rect area)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref readonly var a = ref polygon[i];
            ref readonly var b = ref polygon[(i + 1) % count];
            float inA = Inside(a, line, area), inB = Inside(b, line, area);
            if (inA >= 0)
                next[kept++] = a;
            // The edge crosses the line. Distances of 0.25 and -0.75 put the new corner at 0.25 of
            // the way; as only one of them is negative, the divisor can't be zero.
            if (inA >= 0 != inB >= 0)
                next[kept++] = Between(a, b, inA / (inA - inB));
        }
        next[..kept].CopyTo(polygon);
        return kept;
    }

    /// <summary>
    /// Signed distance from the line, measured after the rectangle is scaled to the unit square, so
    /// 45 degrees follows the diagonal of a rectangle of any proportions.
    /// </summary>
    private static float Inside(in Vertex corner, Line line, Rect area) => Vector2.Dot(
        new Vector2((corner.Position.x - area.x) / area.width, (corner.Position.y - area.y) / area.height) - line.Point, line.Inward);

    /// <summary>
    /// The texture position moves along with the corner, so the picture is cropped and not
    /// squeezed.
    /// </summary>
    private static Vertex Between(in Vertex a, in Vertex b, float t) => new(
        Vector3.LerpUnclamped(a.Position, b.Position, t), Vector2.LerpUnclamped(a.Uv, b.Uv, t), a.Color, a.Extra + (b.Extra - a.Extra) * t);
}
