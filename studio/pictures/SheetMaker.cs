using SkiaSharp;

namespace Studio;

/// <summary>A drawn picture that waits for its place in a sheet.</summary>
internal sealed record DrawnPicture(PictureSource Source, Bitmap Bitmap, SKRectI Visible);

/// <summary>
/// Lays the pictures of one group into one sheet, so that they can be drawn with one call. Large pictures seldom gain from that: each has a
/// sheet of its own, which is in memory only while the picture shows, unless its list names a sheet for all that it holds.
/// </summary>
internal sealed class SheetMaker(string group, string folder)
{
    /// <summary>Raise it when the same pictures shall be laid out in another way.</summary>
    public const int Version = 4;

    private const int LargestSide = 4096;
    private const int WidthStep = 64;

    /// <summary>In pixels.</summary>
    private const int LargeArea = 200_000;

    /// <summary>Edge pixels are repeated around each picture, so that shrinking and smoothing never reach a neighbour.</summary>
    private const int Bleed = 4;

    private readonly List<Picture> placed = [];
    private int sheets;

    public IReadOnlyList<Picture> Make(IEnumerable<DrawnPicture> pictures)
    {
        var waiting = new List<DrawnPicture>();
        foreach (var picture in pictures.OrderByDescending(picture => picture.Visible.Height).ThenBy(picture => picture.Source.Name, StringComparer.Ordinal))
            if (picture.Source.Repeats)
                WriteSheet(picture.Bitmap, true, [(picture with { Visible = new SKRectI(0, 0, picture.Bitmap.Width, picture.Bitmap.Height) }, 0, 0)]);
            else if (Math.Max(picture.Visible.Width, picture.Visible.Height) + 2 * Bleed > LargestSide)
                throw Fault.At(picture.Source.Element, $"\"{picture.Source.Name}\" is larger than a sheet; give it a smaller scale");
            else if (picture.Source.Sheet == "" && picture.Visible.Width * picture.Visible.Height > LargeArea)
                MakeSheet([picture]);
            else
                waiting.Add(picture);
        foreach (var sheet in waiting.ToLookup(static picture => picture.Source.Sheet))
            for (var left = sheet.ToList(); left.Count > 0;)
                left = MakeSheet(left);
        return placed;
    }

    /// <summary>Fills the smallest sheet that takes all, or a full-sized one; gives back what did not fit.</summary>
    private List<DrawnPicture> MakeSheet(List<DrawnPicture> pictures)
    {
        var area = pictures.Sum(static picture => (picture.Visible.Width + 2 * Bleed) * (picture.Visible.Height + 2 * Bleed));
        var layout = Enumerable.Range(1, LargestSide / WidthStep).Select(static step => step * WidthStep)
            .Where(width => width * width > area / 2 && width * width < area * 2)
            .Select(width => new Layout(pictures, width)).Where(static layout => layout.Left.Count == 0)
            .MinBy(static layout => layout.Width * layout.Height) ?? new Layout(pictures, LargestSide);
        using var sheet = new Bitmap(layout.Width, layout.Height);
        sheet.Pixels.Clear();
        foreach (var (picture, x, y) in layout.Placed)
            Copy(picture, sheet, x, y);
        WriteSheet(sheet, false, layout.Placed);
        return layout.Left;
    }

    private void WriteSheet(Bitmap bitmap, bool repeats, List<(DrawnPicture Picture, int X, int Y)> pictures)
    {
        var sheet = new PictureSheet($"{group}-{++sheets}.qoi", bitmap.Width, bitmap.Height, repeats);
        File.WriteAllBytes(Path.Combine(folder, sheet.File), Qoi.Encode(bitmap));
        placed.AddRange(pictures.Select(entry => Entry(entry.Picture, sheet, entry.X, entry.Y)));
    }

    private static void Copy(DrawnPicture picture, Bitmap sheet, int left, int top)
    {
        var visible = picture.Visible;
        for (var y = -Bleed; y < visible.Height + Bleed; y++)
        {
            var from = picture.Bitmap.Row(visible.Top + Math.Clamp(y, 0, visible.Height - 1)).Slice(visible.Left, visible.Width);
            var to = sheet.Row(top + y).Slice(left - Bleed, visible.Width + 2 * Bleed);
            to[..Bleed].Fill(from[0]);
            from.CopyTo(to[Bleed..]);
            to[^Bleed..].Fill(from[^1]);
        }
    }

    private static Picture Entry(DrawnPicture drawn, PictureSheet sheet, int x, int y)
    {
        var source = drawn.Source;
        var borders = source.Borders;
        return new Picture
        {
            Name = source.Name,
            Sheet = sheet,
            X = x,
            Y = y,
            Width = drawn.Visible.Width,
            Height = drawn.Visible.Height,
            FullWidth = source.PixelWidth,
            FullHeight = source.PixelHeight,
            TrimX = drawn.Visible.Left - source.PixelMargin,
            TrimY = drawn.Visible.Top - source.PixelMargin,
            PivotX = source.Pivot.X,
            PivotY = source.Pivot.Y,
            Borders = new Borders(borders.Left * source.Scale, borders.Top * source.Scale, borders.Right * source.Scale, borders.Bottom * source.Scale),
            Scale = source.Scale,
        };
    }

    /// <summary>The pictures in a sheet of a certain width.</summary>
    private sealed class Layout
    {
        private readonly FreeSpace space;

        public Layout(List<DrawnPicture> pictures, int width)
        {
            space = new FreeSpace(width, LargestSide);
            foreach (var picture in pictures)
                if (space.TryAdd(picture.Visible.Width + 2 * Bleed, picture.Visible.Height + 2 * Bleed, out var x, out var y))
                    Placed.Add((picture, x + Bleed, y + Bleed));
                else
                    Left.Add(picture);
        }

        public List<(DrawnPicture Picture, int X, int Y)> Placed { get; } = [];

        public List<DrawnPicture> Left { get; } = [];

        public int Width => space.UsedWidth + 3 & ~3;

        public int Height => space.UsedHeight + 3 & ~3;
    }
}
