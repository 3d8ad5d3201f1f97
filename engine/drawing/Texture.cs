namespace Engine;

/// <summary>Pixels on their way to the graphics card, premultiplied, top row first. The card's copy belongs to the renderer.</summary>
public sealed class Texture : EngineObject, IDisposable
{
    public Texture(int width, int height, byte[]? pixels = null)
    {
        Width = width;
        Height = height;
        Pixels = pixels;
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Holds one byte a pixel, as the distance fields of letters do.</summary>
    public bool IsGrey { get; init; }

    /// <summary>Four bytes a pixel, or one; null once they were dropped after the upload.</summary>
    public byte[]? Pixels { get; private set; }

    /// <summary>Grows with each change, so that the renderer knows when to upload again.</summary>
    public int Version { get; private set; } = 1;

    public bool Repeats { get; init; }

    public bool KeepsPixels { get; init; }

    /// <summary>The renderer's handle; 0 before the first upload.</summary>
    internal uint Handle { get; set; }

    internal int UploadedVersion { get; set; }

    public void Replace(int width, int height, byte[] pixels)
    {
        (Width, Height, Pixels) = (width, height, pixels);
        Version++;
    }

    public void Changed() => Version++;

    internal void Drop() => Pixels = null;

    internal static event Action<Texture>? Disposed;

    public void Dispose()
    {
        Disposed?.Invoke(this);
        Pixels = null;
    }
}
