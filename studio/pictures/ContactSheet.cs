/*
 * Writes a PNG in which the chosen pictures lie in rows, each with its name below. ShowPictures
 * and ShowIcons differ only in where their entries come from; both turn them into Entry records
 * and pass them to Draw. Draw first has Arrange work out all places and the height, because the
 * surface can't be created without it.
 */
using SkiaSharp;

namespace Studio;

/// <summary>Shows pictures side by side with their names: the built ones, or icons to choose from.</summary>
internal static class ContactSheet
{
    private const int Width = 1600;
    private const int Gap = 12;
    private const int Caption = 16;
    private const int IconSide = 96;

    /// <summary>A part of a sheet, and where it lies in the whole picture.</summary>
    private sealed record Entry(string Name, SKImage Sheet, SKRect Source, SKRect Target, SKSize Size);

    public static void ShowPictures(Workplace place, string[] arguments)
    {
        if (arguments.Length == 0)
            throw new StudioException("usage: studio sheet FILE.png [WORD ...]");
        var built = new BuiltPictures(place);
        // The file name alone selects everything; otherwise one word found in the name is enough,
        // and case counts. Target keeps the trimmed offset within the full size, so a picture
        // appears with its empty border.
        var entries = built.All.Where(picture => arguments.Length == 1 || arguments.Skip(1).Any(picture.Name.Contains)).Select(picture => new Entry(
            picture.Name,
            built.SheetOf(picture),
            SKRect.Create(picture.X, picture.Y, picture.Width, picture.Height),
            SKRect.Create(picture.TrimX, picture.TrimY, picture.Width, picture.Height),
            new SKSize(picture.FullWidth, picture.FullHeight)));
        Draw(place, [.. entries], arguments[0]);
    }

    public static void ShowIcons(Workplace place, string[] arguments)
    {
        if (arguments.Length < 2)
            throw new StudioException("usage: studio icons FILE.png WORD ...");
        var icons = IconSet.Load(place.Packages);
        var whole = SKRect.Create(IconSide, IconSide);
        // Each icon is rendered here at its final size, so source and target are both the whole
        // square. Variants with a skin tone are left out even when a word matches them.
        var entries = icons.Names
            .Where(name => !name.Contains("-skin-tone") && arguments.Skip(1).Any(name.Contains))
            .Order(StringComparer.Ordinal)
            .Select(name => new Entry(name, BuiltPictures.Image(Renderer.Draw(Plain(icons.Find(name)!), IconSide, IconSide)), whole, whole, whole.Size));
        Draw(place, [.. entries], arguments[0]);
    }

    private static string Plain(System.Xml.Linq.XElement icon) =>
        $"<svg xmlns=\"{Dialect.Svg}\" viewBox=\"0 0 {IconSet.Side} {IconSet.Side}\" width=\"{IconSet.Side}\" height=\"{IconSet.Side}\">{icon}</svg>";

    private static void Draw(Workplace place, List<Entry> entries, string file)
    {
        // Checked before File.Create, so a search without a match leaves an existing file as it
        // was.
        if (entries.Count == 0)
            throw new StudioException("No picture has such a name.");
        var places = Arrange(entries, out var height);
        using var surface = SKSurface.Create(new SKImageInfo(Width, height));
        surface.Canvas.Clear(new SKColor(0xFF6FA8C8));
        using var font = new SKFont(SKTypeface.FromFile(place.Packages.PathOf("@expo-google-fonts/baloo-2/600SemiBold/Baloo2_600SemiBold.ttf")), 12);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        var smooth = new SKSamplingOptions(SKCubicResampler.Mitchell);
        for (var i = 0; i < entries.Count; i++)
        {
            var (x, y, scale) = places[i];
            var (name, sheet, source, target, size) = entries[i];
            var placed = SKRect.Create(x + target.Left * scale, y + target.Top * scale, target.Width * scale, target.Height * scale);
            surface.Canvas.DrawImage(sheet, source, placed, smooth);
            surface.Canvas.DrawText(name, x, y + size.Height * scale + 14, SKTextAlign.Left, font, ink);
        }
        using var image = surface.Snapshot();
        using var stream = File.Create(file);
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(stream);
    }

    private static (float X, float Y, float Scale)[] Arrange(List<Entry> entries, out int height)
    {
        float x = Gap, y = Gap, row = 0;
        var places = new (float, float, float)[entries.Count];
        for (var i = 0; i < entries.Count; i++)
        {
            var size = entries[i].Size;
            // Shrinks but never enlarges: a picture 3152 wide gets (1600 - 24) / 3152 = 0.5.
            var scale = Math.Min(1, (Width - 2f * Gap) / size.Width);
            // Allows 6.5 pixels for each letter, to keep a long name under a small picture from
            // running into the next one.
            var width = Math.Max(size.Width * scale, entries[i].Name.Length * 6.5f);
            // The second condition keeps the first entry of a row where it is, however wide, so no
            // empty row arises. A new row starts below the tallest picture of the last one and its
            // caption.
            if (x + width + Gap > Width && x > Gap)
                (x, y, row) = (Gap, y + row + Gap + Caption, 0);
            places[i] = (x, y, scale);
            x += width + Gap;
            row = Math.Max(row, size.Height * scale);
        }
        // The last row needs room for its captions too: a single row of icons gives 12 + 96 + 12 +
        // 16 = 136.
        height = (int)(y + row + Gap + Caption);
        return places;
    }
}
