namespace Engine;

/// <summary>Whole pixels of the window, counted from the lower left corner; right and top lie outside.</summary>
public readonly record struct PixelBox(int Left, int Bottom, int Right, int Top)
{
    public int Width => Right - Left;

    public int Height => Top - Bottom;

    public bool IsEmpty => Right <= Left || Top <= Bottom;

    public PixelBox Intersect(PixelBox other) => new(
        Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));

    public bool Holds(PixelBox other) =>
        other.Left >= Left && other.Bottom >= Bottom && other.Right <= Right && other.Top <= Top;

    public bool Holds(Vector2 point) => point.x >= Left && point.x < Right && point.y >= Bottom && point.y < Top;
}
