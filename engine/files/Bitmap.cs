using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Pixels in memory: rows from the top, each pixel red, green, blue, alpha, the colours already multiplied by alpha.</summary>
public sealed class Bitmap
{
    public Bitmap(int width, int height)
        : this(width, height, new byte[checked(width * height * 4)])
    {
    }

    public Bitmap(int width, int height, byte[] data)
    {
        if (width <= 0 || height <= 0 || data.Length != (long)width * height * 4)
            throw new ArgumentException($"{data.Length} bytes are no picture of {width} x {height}");
        Width = width;
        Height = height;
        Data = data;
    }

    public int Width { get; }

    public int Height { get; }

    public byte[] Data { get; }

    /// <summary>The same memory, one number a pixel: red in the lowest byte, alpha in the highest.</summary>
    public Span<uint> Pixels => MemoryMarshal.Cast<byte, uint>(Data.AsSpan());

    public Span<uint> Row(int y) => Pixels.Slice(y * Width, Width);
}
