namespace Engine;

/// <summary>What one shape paints on a pixel of the window.</summary>
/// <param name="Uv">The place in its texture that shows there.</param>
/// <param name="Opacity">That of its colour, without the texture's.</param>
internal readonly record struct DrawnPixel(Component? Source, Texture? Texture, Vector2 Uv, float Opacity);

public sealed partial class DrawnFrame
{
    /// <summary>All that is painted on a pixel, by the exact triangles; what lies on top comes first.</summary>
    internal IEnumerable<DrawnPixel> PaintAt(Vector2 pixel)
    {
        for (var i = keyCount - 1; i >= 0; i--)
        {
            var number = (int)(uint)keys[i].Low;
            if (pieces[number].Box.Holds(pixel) && TryPaint(pieces[number], pixel, out var paint))
                yield return paint;
        }
    }

    private bool TryPaint(in Piece piece, Vector2 pixel, out DrawnPixel paint)
    {
        var shape = sourceIndices.AsSpan(piece.FirstIndex, piece.IndexCount);
        var page = corners.AsSpan(piece.State.Page * PageSize);
        // Of triangles that overlap, the last one is on top.
        for (var i = shape.Length - 3; i >= 0; i -= 3)
        {
            ref var a = ref page[shape[i]];
            ref var b = ref page[shape[i + 1]];
            ref var c = ref page[shape[i + 2]];
            var (toB, toC) = Within(pixel, OnWindow(a), OnWindow(b), OnWindow(c));
            if (!(toB >= 0 && toC >= 0 && toB + toC <= 1))
                continue;
            if (piece.State.Shader == Effect.Iris && IsInHole(a.Extra + (b.Extra - a.Extra) * toB + (c.Extra - a.Extra) * toC, piece.State.Setting))
                continue;
            var uv = a.Uv + (b.Uv - a.Uv) * toB + (c.Uv - a.Uv) * toC;
            var alpha = (a.Color >> 24) * (1 - toB - toC) + (b.Color >> 24) * toB + (c.Color >> 24) * toC;
            paint = new DrawnPixel(piece.Source, piece.State.Texture, new Vector2(uv.X, uv.Y), alpha / 255);
            return true;
        }
        paint = default;
        return false;
    }

    /// <summary>As the iris has it on the graphics card.</summary>
    private static bool IsInHole(System.Numerics.Vector4 extra, Vector4 setting)
    {
        var fromCentre = new Vector2((extra.X - 0.5f) * extra.Z, (extra.Y - 0.5f) * extra.W) / MathF.Max(extra.Z, extra.W);
        return fromCentre.magnitude * MathF.Sqrt(2) < setting.x;
    }

    private Vector2 OnWindow(in Corner corner) => new(
        (corner.Place.X / corner.Place.W + 1) / 2 * Width, (corner.Place.Y / corner.Place.W + 1) / 2 * Height);

    /// <summary>How far a point lies on the ways from the first corner of a triangle to the others.</summary>
    private static (float ToB, float ToC) Within(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        Vector2 toB = b - a, toC = c - a, to = point - a;
        var area = toB.x * toC.y - toB.y * toC.x;
        return ((to.x * toC.y - to.y * toC.x) / area, (toB.x * to.y - toB.y * to.x) / area);
    }
}
