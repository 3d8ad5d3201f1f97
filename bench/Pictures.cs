using Engine;

namespace Bench;

using Glyph = Engine.Glyph;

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
        {
            var color = new Color(0.4f + i * 5 % 7 / 12f, 0.3f + i * 3 % 5 / 8f, 0.5f + i % 3 / 6f);
            Paint(pixels, width, i % columns * size, i / columns * size, size, color);
        }
        var texture = new Texture(width, height, pixels) { KeepsPixels = true };
        return [.. Enumerable.Range(0, count).Select(i => new Sprite(
            texture,
            new Rect(i % columns * size / (float)width, i / columns * size / (float)height, size / (float)width, size / (float)height),
            new Vector2(size, size))
        { Border = new Vector4(24, 24, 24, 24) })];
    }

    /// <summary>Letters that are all round dots.</summary>
    public static Font Letters()
    {
        const int size = 48;
        const float spread = 6;
        var atlas = new byte[size * size];
        for (var i = 0; i < atlas.Length; i++)
        {
            var fromCentre = new Vector2(i % size - size / 2f + 0.5f, i / size - size / 2f + 0.5f).magnitude;
            atlas[i] = (byte)Math.Clamp(127.5f + (size / 2f - spread - fromCentre) / spread * 127.5f, 0, 255);
        }
        var dot = new Glyph(0, 0, size, size, -spread / size, 0.85f, 0.6f);
        return new Font(new FontData(Enumerable.Range(' ', 95).ToDictionary(code => code, _ => dot), new Dictionary<(int, int), float>())
        {
            AtlasWidth = size,
            AtlasHeight = size,
            Atlas = atlas,
            Size = size,
            Spread = spread,
            Ascent = 0.8f,
            Descent = 0.2f,
            LineHeight = 1,
            CapHeight = 0.7f,
        });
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
