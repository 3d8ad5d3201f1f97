using Engine;

namespace Bench;

/// <summary>Plain pictures made in code, so that the benchmark needs no content.</summary>
internal static class Pictures
{
    /// <summary>A sheet of rounded squares of 128 pixels, each in its own colour.</summary>
    public static Sprite[] Sheet(int count)
    {
        const int size = 128;
        const int columns = 8;
        var (width, height) = (columns * size, (count + columns - 1) / columns * size);
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < count; i++)
            Paint(pixels, width, i % columns * size, i / columns * size, size, new Color(0.4f + i * 5 % 7 / 12f, 0.3f + i * 3 % 5 / 8f, 0.5f + i % 3 / 6f));
        var texture = new Texture(width, height, pixels) { KeepsPixels = true };
        return [.. Enumerable.Range(0, count).Select(i => new Sprite(
            texture,
            new Rect(i % columns * size / (float)width, i / columns * size / (float)height, size / (float)width, size / (float)height),
            new Vector2(size, size))
        { Border = new Vector4(24, 24, 24, 24) })];
    }

    private static void Paint(byte[] pixels, int stride, int left, int top, int size, Color color)
    {
        const float radius = 20;
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
            {
                var inner = size / 2f - radius - 1;
                var corner = new Vector2(
                    MathF.Max(0, MathF.Abs(x - size / 2f + 0.5f) - inner), MathF.Max(0, MathF.Abs(y - size / 2f + 0.5f) - inner));
                var packed = Vertex.Pack(color.WithAlpha(Math.Clamp(radius - corner.magnitude, 0, 1)));
                BitConverter.TryWriteBytes(pixels.AsSpan(((top + y) * stride + left + x) * 4), packed);
            }
    }
}
