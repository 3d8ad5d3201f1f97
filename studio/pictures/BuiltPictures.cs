/*
 * Loads the index of the built pictures when constructed, and draws single pictures by name out of
 * the sheets they are packed in. SheetOf decodes a sheet at its first use and keeps it, so use one
 * instance for a whole drawing.
 */
using SkiaSharp;

namespace Studio;

/// <summary>The pictures as the game gets them, for drawing with them.</summary>
internal sealed class BuiltPictures(Workplace place)
{
    private static readonly SKSamplingOptions Smooth = new(SKCubicResampler.Mitchell);

    private readonly string folder = Path.Combine(place.Output, "pictures");
    private readonly PictureIndex index = PictureIndex.Load(Path.Combine(place.Output, "pictures"));
    private readonly Dictionary<PictureSheet, SKImage> sheets = [];

    public IEnumerable<Picture> All => index.Pictures.OrderBy(static picture => picture.Name, StringComparer.Ordinal);

    public static SKImage Image(Bitmap bitmap) =>
        SKImage.FromPixelCopy(new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Premul), bitmap.Bytes);

    public SKImage SheetOf(Picture picture)
    {
        if (!sheets.TryGetValue(picture.Sheet, out var sheet))
            sheets.Add(picture.Sheet, sheet = Image(Qoi.Load(Path.Combine(folder, picture.Sheet.File))));
        return sheet;
    }

    /// <summary>Draws a picture around the canvas's own middle.</summary>
    public void Draw(SKCanvas canvas, string name, float width)
    {
        if (!index.TryGet(name, out var picture))
            throw new StudioException($"There is no picture '{name}'. 'studio build' draws them.");
        // The sheet holds only the trimmed part, while width means the untrimmed picture. For a
        // full size of 200 by 100, a part of 160 by 80 trimmed at 20, 10 and a width of 100, the
        // scale is 0.5 and the part lands at -40, -20, sized 80 by 40.
        var scale = width / picture.FullWidth;
        var target = SKRect.Create(picture.TrimX * scale - width / 2, (picture.TrimY - picture.FullHeight / 2f) * scale,
            picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(SheetOf(picture), SKRect.Create(picture.X, picture.Y, picture.Width, picture.Height), target, Smooth);
    }
}
