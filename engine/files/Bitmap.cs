using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pixels in memory: rows from the top, each pixel red, green, blue, alpha, the colours already multiplied by alpha.
/// Dispose of large ones that are only passed on: touching fresh memory takes longer than reading a picture into used memory.
/// </summary>
public sealed class Bitmap : IDisposable
{
    private byte[] data;

    public Bitmap(int width, int height)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentException($"a picture cannot be {width} x {height}");
        Width = width;
        Height = height;
        data = ArrayPool<byte>.Shared.Rent(checked(width * height * 4));
    }

    public int Width { get; }

    public int Height { get; }

    public Span<byte> Bytes => data.AsSpan(0, Width * Height * 4);

    /// <summary>The same memory, one number a pixel: red in the lowest byte, alpha in the highest.</summary>
    public Span<uint> Pixels => MemoryMarshal.Cast<byte, uint>(Bytes);

    public Span<uint> Row(int y) => Pixels.Slice(y * Width, Width);

    public void Dispose()
    {
        var used = Interlocked.Exchange(ref data, []);
        if (used.Length > 0)
            ArrayPool<byte>.Shared.Return(used);
    }
}
