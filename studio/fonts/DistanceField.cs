/*
 * Turns a vector outline into a grid of bytes that tell how far each pixel centre lies from the
 * edge. Draw lets Flatten cut the outline into straight lines once, then asks Distance for each
 * pixel, which goes through all the lines. Time therefore grows with pixels times lines. The grid
 * starts at left and top, in the coordinates of the shape.
 */
using SkiaSharp;

namespace Studio;

/// <summary>Draws a shape as distances from its edge, which keep an outline sharp at any size and let it grow.</summary>
internal static class DistanceField
{
    private const int CurveSteps = 10;

    /// <summary>One byte a pixel; 0 and 255 are <paramref name="spread"/> pixels outside and inside, the edge lies between.</summary>
    public static byte[] Draw(SKPath shape, float left, float top, int width, int height, float spread)
    {
        var lines = Flatten(shape);
        var field = new byte[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                field[y * width + x] = (byte)Math.Clamp(127.5f + 127.5f * Distance(lines, left + x + 0.5f, top + y + 0.5f) / spread, 0, 255);
        return field;
    }

    /// <summary>Positive inside.</summary>
    private static float Distance(List<(SKPoint From, SKPoint To)> lines, float x, float y)
    {
        var nearest = float.MaxValue;
        var inside = false;
        foreach (var (from, to) in lines)
        {
            float dx = to.X - from.X, dy = to.Y - from.Y, px = x - from.X, py = y - from.Y;
            // How far along the line the nearest point lies, held between its two ends. Flatten
            // leaves out lines without length, which would divide zero by zero here.
            var along = Math.Clamp((px * dx + py * dy) / (dx * dx + dy * dy), 0, 1);
            px -= along * dx;
            py -= along * dy;
            nearest = Math.Min(nearest, px * px + py * py);
            // Counts the lines that a ray to the right crosses; an odd number means inside. From
            // (5, 5) in a square from 0 to 10 only the right side is hit. A level line never
            // passes the first test, so dy is not 0 in the division, and a corner shared by two
            // lines is not counted twice.
            if (from.Y > y != to.Y > y && x < from.X + (y - from.Y) / dy * dx)
                inside = !inside;
        }
        return inside ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }

    private static List<(SKPoint From, SKPoint To)> Flatten(SKPath shape)
    {
        // Letters are often put together from parts that overlap; the seams are no edges.
        using var whole = shape.Simplify();
        var lines = new List<(SKPoint, SKPoint)>();
        // True closes open outlines; with a gap, the count of crossings would go wrong.
        using var steps = whole.CreateIterator(true);
        var points = new SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
            switch (verb)
            {
                case SKPathVerb.Line:
                    Add(points[0], points[1]);
                    break;
                case SKPathVerb.Quad:
                    // A quadratic curve is the cubic one whose control points lie two thirds of
                    // the way from each end to the middle point.
                    Curve(points[0], points[0] + Part(points[1] - points[0], 2 / 3f), points[2] + Part(points[1] - points[2], 2 / 3f), points[2]);
                    break;
                case SKPathVerb.Cubic:
                    Curve(points[0], points[1], points[2], points[3]);
                    break;
            }
        return lines;

        void Add(SKPoint from, SKPoint to)
        {
            if (from != to)
                lines.Add((from, to));
        }

        void Curve(SKPoint a, SKPoint b, SKPoint c, SKPoint d)
        {
            var last = a;
            for (var i = 1; i <= CurveSteps; i++)
            {
                // The four weights add up to 1. In the last step t is 1, so the curve ends exactly
                // on d.
                float t = (float)i / CurveSteps, s = 1 - t;
                var next = Part(a, s * s * s) + Part(b, 3 * s * s * t) + Part(c, 3 * s * t * t) + Part(d, t * t * t);
                Add(last, next);
                last = next;
            }
        }
    }

    private static SKPoint Part(SKPoint point, float share) => new(point.X * share, point.Y * share);
}
