/// <summary>
/// The pixels of a texture as plain colours, bottom row first. A texture holds them the other way up, and with their colours multiplied by alpha.
/// </summary>
internal static class PixelRows
{
    public static Color[] Read(Texture texture)
    {
        var bytes = texture.ReadPixels() ?? throw new InvalidOperationException("The texture has dropped its pixels");
        var pixels = new Color[texture.Width * texture.Height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var at = PlaceOf(i, texture.Width, texture.Height);
            var alpha = bytes[at + 3];
            var scale = alpha == 0 ? 0 : 1f / alpha;
            pixels[i] = new Color(bytes[at] * scale, bytes[at + 1] * scale, bytes[at + 2] * scale, alpha / 255f);
        }
        return pixels;
    }

    public static void Write(Texture texture, int width, int height, Color[] pixels)
    {
        var bytes = new byte[width * height * 4];
        for (var i = 0; i < pixels.Length; i++)
        {
            var at = PlaceOf(i, width, height);
            var color = pixels[i];
            bytes[at] = Byte(color.r * color.a);
            bytes[at + 1] = Byte(color.g * color.a);
            bytes[at + 2] = Byte(color.b * color.a);
            bytes[at + 3] = Byte(color.a);
        }
        texture.Replace(width, height, bytes);
    }

    private static int PlaceOf(int index, int width, int height) => ((height - 1 - index / width) * width + index % width) * 4;

    private static byte Byte(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
