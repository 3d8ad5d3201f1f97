using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes the copy of half the size that a card draws small pictures from. Having the card make it holds up a frame.</summary>
internal static class Halving
{
    /// <summary>In place. Each new pixel is the average of four; a last odd row or column is left out.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(Span<byte> pixels, int width, int height, int bytesPerPixel)
    {
        var stride = width * bytesPerPixel;
        var at = 0;
        for (var y = 0; y + 1 < height; y += 2)
        {
            var upper = pixels.Slice(y * stride, stride);
            var lower = pixels.Slice((y + 1) * stride, stride);
            for (var left = 0; left + 2 * bytesPerPixel <= stride; left += 2 * bytesPerPixel)
                for (var i = left; i < left + bytesPerPixel; i++)
                    pixels[at++] = (byte)(upper[i] + upper[i + bytesPerPixel] + lower[i] + lower[i + bytesPerPixel] + 2 >> 2);
        }
    }
}
