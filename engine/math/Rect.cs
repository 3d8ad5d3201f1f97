/*
 * Stores an axis-aligned rectangle as a corner and a size, and works out edges, centre, hit tests
 * and the common part from those four floats on each call. The left and bottom edges belong to it,
 * the right and top ones do not.
 */
using System.Globalization;

namespace Engine;

/// <summary>A rectangle given by its lower left corner and its size.</summary>
public struct Rect(float x, float y, float width, float height) : IEquatable<Rect>
{
    public float x = x;
    public float y = y;
    public float width = width;
    public float height = height;

    public readonly float xMin => x;
    public readonly float yMin => y;
    public readonly float xMax => x + width;
    public readonly float yMax => y + height;
    public readonly Vector2 position => new(x, y);
    public readonly Vector2 size => new(width, height);
    public readonly Vector2 center => new(x + width / 2, y + height / 2);

    public static Rect MinMax(float xMin, float yMin, float xMax, float yMax) => new(xMin, yMin, xMax - xMin, yMax - yMin);

    /// <summary>
    /// Half-open on both axes: a rectangle at x 0 with width 2 contains x 0 but not x 2, so of two
    /// tiles side by side just one claims the shared edge.
    /// </summary>
    public readonly bool Contains(Vector2 point) => point.x >= x && point.x < xMax && point.y >= y && point.y < yMax;

    public readonly bool Overlaps(Rect other) => other.xMax > x && other.x < xMax && other.yMax > y && other.y < yMax;

    /// <summary>The common part; without one, an empty rectangle.</summary>
    public readonly Rect Intersect(Rect other)
    {
        // Spans 0 to 2 and 5 to 6 give left 5 and a raw width of 2 - 5 = -3, which the clamp below
        // turns into 0.
        float left = MathF.Max(x, other.x), bottom = MathF.Max(y, other.y);
        return new Rect(left, bottom, MathF.Max(0, MathF.Min(xMax, other.xMax) - left), MathF.Max(0, MathF.Min(yMax, other.yMax) - bottom));
    }

    public static bool operator ==(Rect a, Rect b) => a.Equals(b);
    public static bool operator !=(Rect a, Rect b) => !a.Equals(b);

    /// <summary>
    /// Float Equals counts NaN as equal to itself, unlike the == of floats, which keeps equality in
    /// line with the hash.
    /// </summary>
    public readonly bool Equals(Rect other) => x.Equals(other.x) && y.Equals(other.y) && width.Equals(other.width) && height.Equals(other.height);
    public override readonly bool Equals(object? obj) => obj is Rect other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(x, y, width, height);
    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x:0.##}, {y:0.##}, {width:0.##} x {height:0.##})");
}
