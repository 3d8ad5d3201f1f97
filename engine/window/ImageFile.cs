using System.Buffers.Binary;
using Raylib_cs;

namespace Engine;

/// <summary>Reads PNG and JPEG files that come from outside, and writes PNG. Needs no window, and may run on any thread.</summary>
public static unsafe class ImageFile
{
    private const long MostPixels = 4096 * 4096;

    static ImageFile() => RaylibLog.Listen();

    public static Texture Decode(ReadOnlySpan<byte> file, bool keepsPixels = false)
    {
        if (PixelsIn(file) > MostPixels)
            throw new InvalidDataException("This picture is larger than any that the game could show");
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

    /// <summary>As the file says at its beginning. A small one may unpack to a picture that fills all memory.</summary>
    private static long PixelsIn(ReadOnlySpan<byte> file)
    {
        const int pngSize = 16, jpegMarker = 0xFF;
        if (file is [0x89, (byte)'P', ..])
            return file.Length < pngSize + 8 ? 0 : (long)BinaryPrimitives.ReadUInt32BigEndian(file[pngSize..]) * BinaryPrimitives.ReadUInt32BigEndian(file[(pngSize + 4)..]);
        for (var at = 2; at + 9 <= file.Length && file[at] == jpegMarker; at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]))
            if (file[at + 1] is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (long)BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]) * BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]);
        return 0;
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
