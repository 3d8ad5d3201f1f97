using SkiaSharp;

namespace Studio;

/// <summary>
/// Packs rectangles into a sheet: each goes as high up as it can, also into the holes between those before it. What is free is known as all the
/// largest rectangles that fit into it, which may overlap.
/// </summary>
internal sealed class FreeSpace(int width, int height)
{
    private readonly List<SKRectI> free = [new(0, 0, width, height)];

    public int UsedWidth { get; private set; }

    public int UsedHeight { get; private set; }

    public bool TryAdd(int rectangleWidth, int rectangleHeight, out int x, out int y)
    {
        (x, y) = (0, int.MaxValue);
        foreach (var space in free)
            if (space.Width >= rectangleWidth && space.Height >= rectangleHeight && (space.Top, space.Left).CompareTo((y, x)) < 0)
                (x, y) = (space.Left, space.Top);
        if (y == int.MaxValue)
            return false;
        (UsedWidth, UsedHeight) = (Math.Max(UsedWidth, x + rectangleWidth), Math.Max(UsedHeight, y + rectangleHeight));
        Take(SKRectI.Create(x, y, rectangleWidth, rectangleHeight));
        return true;
    }

    private void Take(SKRectI taken)
    {
        var rest = new List<SKRectI>();
        free.RemoveAll(space =>
        {
            if (!space.IntersectsWith(taken))
                return false;
            rest.Add(space with { Right = taken.Left });
            rest.Add(space with { Left = taken.Right });
            rest.Add(space with { Bottom = taken.Top });
            rest.Add(space with { Top = taken.Bottom });
            return true;
        });
        rest.RemoveAll(static space => space.Width <= 0 || space.Height <= 0);
        foreach (var space in rest.Distinct())
            if (!free.Exists(other => other.Contains(space)) && !rest.Exists(other => other != space && other.Contains(space)))
                free.Add(space);
    }
}
