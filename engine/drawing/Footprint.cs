using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Which cells of a grid of 16 by 16 across the window something touches: a cheap test for whether two drawings may overlap.</summary>
internal readonly struct Footprint(Vector256<ushort> rows)
{
    private readonly Vector256<ushort> rows = rows;

    public static Footprint Of(PixelBox box, int width, int height)
    {
        int left = Cell(box.Left, width), right = Cell(box.Right - 1, width);
        int bottom = Cell(box.Bottom, height), top = Cell(box.Top - 1, height);
        var columns = (ushort)((2 << right) - (1 << left));
        var touched = Vector256.GreaterThanOrEqual(Vector256<ushort>.Indices, Vector256.Create((ushort)bottom))
            & Vector256.LessThanOrEqual(Vector256<ushort>.Indices, Vector256.Create((ushort)top));
        return new Footprint(touched & Vector256.Create(columns));
    }

    public bool Touches(Footprint other) => (rows & other.rows) != Vector256<ushort>.Zero;

    public Footprint With(Footprint other) => new(rows | other.rows);

    private static int Cell(int pixel, int size) => Math.Clamp(pixel * 16 / size, 0, 15);
}
