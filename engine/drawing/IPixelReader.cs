namespace Engine;

/// <summary>Gives pixels in their order, as many as are asked for.</summary>
public interface IPixelReader
{
    void Read(Span<byte> bytes);
}

/// <summary>Reads what is in memory anyway.</summary>
public sealed class StoredPixels(byte[] pixels) : IPixelReader
{
    private int at;

    public void Read(Span<byte> bytes)
    {
        pixels.AsSpan(at, bytes.Length).CopyTo(bytes);
        at += bytes.Length;
    }
}
