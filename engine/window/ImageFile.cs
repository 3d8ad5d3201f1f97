using Raylib_cs;

namespace Engine;

/// <summary>Reads PNG and JPEG files that come from outside, and writes PNG. Needs no window, and may run on any thread.</summary>
public static unsafe class ImageFile
{
    static ImageFile() => RaylibLog.Listen();

    public static Texture Decode(ReadOnlySpan<byte> file, bool keepsPixels = false)
    {
        var ending = file.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8]) ? ".jpg\0"u8 : ".png\0"u8;
        Raylib_cs.Image image;
        fixed (byte* data = file, type = ending)
            image = Raylib.LoadImageFromMemory((sbyte*)type, data, file.Length);
        if (image.Data == null)
            throw new InvalidDataException("These bytes are no picture that can be read");
        Raylib.ImageFormat(&image, PixelFormat.UncompressedR8G8B8A8);
        Raylib.ImageAlphaPremultiply(&image);
        var pixels = new ReadOnlySpan<byte>(image.Data, image.Width * image.Height * 4).ToArray();
        Raylib.UnloadImage(image);
        return new Texture(image.Width, image.Height, pixels) { KeepsPixels = keepsPixels };
    }

    /// <summary>Takes premultiplied pixels, four bytes each, the top row first.</summary>
    public static byte[] EncodePng(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var straight = new byte[width * height * 4];
        for (var i = 0; i < straight.Length; i += 4)
        {
            int alpha = straight[i + 3] = pixels[i + 3];
            for (var part = i; part < i + 3 && alpha > 0; part++)
                straight[part] = (byte)Math.Min(255, (pixels[part] * 255 + alpha / 2) / alpha);
        }
        int length;
        fixed (byte* data = straight, type = ".png\0"u8)
        {
            var image = new Raylib_cs.Image { Data = data, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            var file = Raylib.ExportImageToMemory(image, (sbyte*)type, &length);
            var copy = new ReadOnlySpan<byte>(file, length).ToArray();
            Raylib.MemFree(file);
            return copy;
        }
    }
}
