namespace Studio;

/// <summary>Packs rectangles into a sheet: each goes where its upper edge lies highest, along the lower outline of those before it.</summary>
internal sealed class Skyline(int width, int height)
{
    private readonly List<(int X, int Y, int Width)> edges = [(0, 0, width)];

    public int UsedWidth { get; private set; }

    public int UsedHeight { get; private set; }

    public bool TryAdd(int rectangleWidth, int rectangleHeight, out int x, out int y)
    {
        var best = -1;
        (x, y) = (0, int.MaxValue);
        for (var i = 0; i < edges.Count; i++)
            if (TopAt(i, rectangleWidth) is { } top && top < y && top + rectangleHeight <= height)
                (best, x, y) = (i, edges[i].X, top);
        if (best < 0)
            return false;
        (UsedWidth, UsedHeight) = (Math.Max(UsedWidth, x + rectangleWidth), Math.Max(UsedHeight, y + rectangleHeight));
        Lower(best, x, y + rectangleHeight, rectangleWidth);
        return true;
    }

    /// <summary>How high something of this width can lie if it starts at an edge; nothing if it sticks out at the right.</summary>
    private int? TopAt(int first, int wanted)
    {
        if (edges[first].X + wanted > width)
            return null;
        var top = 0;
        for (var i = first; wanted > 0; i++)
        {
            top = Math.Max(top, edges[i].Y);
            wanted -= edges[i].Width;
        }
        return top;
    }

    private void Lower(int at, int x, int y, int taken)
    {
        edges.Insert(at, (x, y, taken));
        var end = x + taken;
        while (at + 1 < edges.Count && edges[at + 1].X < end)
        {
            var next = edges[at + 1];
            edges.RemoveAt(at + 1);
            if (next.X + next.Width > end)
            {
                edges.Insert(at + 1, (end, next.Y, next.X + next.Width - end));
                break;
            }
        }
    }
}
