using SkiaSharp;
using Svg.Skia;

namespace Studio;

/// <summary>Draws plain SVG into pixels.</summary>
internal static class Renderer
{
    /// <summary>Raise it when the same SVG shall give other pixels than before.</summary>
    public const int Version = 1;

    public static Bitmap Draw(string svg, int width, int height)
    {
        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(svg) ?? throw new FormatException("the drawing cannot be read");
        var bitmap = new Bitmap(width, height);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        using var pixels = surface.PeekPixels();
        pixels.GetPixelSpan().CopyTo(bitmap.Bytes);
        return bitmap;
    }

    /// <summary>The part of a picture that shows anything, with one clear pixel around it where there is room, for a smooth edge.</summary>
    public static SKRectI Visible(Bitmap bitmap)
    {
        int left = bitmap.Width, top = -1, right = -1, bottom = -1;
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = bitmap.Row(y);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            if (top < 0)
                top = y;
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u));
        }
        return top < 0
            ? new SKRectI(0, 0, 1, 1)
            : new SKRectI(Math.Max(0, left - 1), Math.Max(0, top - 1), Math.Min(bitmap.Width, right + 2), Math.Min(bitmap.Height, bottom + 2));
    }
}
