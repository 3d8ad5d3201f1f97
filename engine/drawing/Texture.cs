using System.Collections.Concurrent;

namespace Engine;

/// <summary>Pixels on their way to the graphics card, premultiplied, top row first. The card's copy belongs to the window.</summary>
public sealed class Texture : EngineObject, IDisposable
{
    private int isExpected;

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

    /// <summary>Grows with each change, so that the window knows when to upload again.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>Where the pixels come from when they are needed and not here. The card lets go of such a texture while nobody draws it.</summary>
    public Func<IPixelReader>? Source { get; init; }

    public bool Repeats { get; init; }

    /// <summary>Whether <see cref="Pixels"/> stay after the upload.</summary>
    public bool KeepsPixels { get; set; }

    /// <summary>The window's handle; 0 before the first upload.</summary>
    internal uint Handle { get; set; }

    internal int UploadedVersion { get; set; }

    /// <summary>In milliseconds, as the system counts them.</summary>
    internal long LastDrawn { get; set; }

    internal int BytesPerPixel => IsGrey ? 1 : 4;

    internal int Stride => Width * BytesPerPixel;

    /// <summary>Textures that nobody has drawn yet, but soon will; the window brings them one after the other.</summary>
    internal static ConcurrentQueue<Texture> Expected { get; } = new();

    /// <summary>Handles whose textures are gone.</summary>
    internal static ConcurrentQueue<uint> Abandoned { get; } = new();

    /// <summary>Has the texture brought to the card a little each frame, so that the first drawing finds it ready. From any thread.</summary>
    public void Prepare()
    {
        if (UploadedVersion != Version && Interlocked.Exchange(ref isExpected, 1) == 0)
            Expected.Enqueue(this);
    }

    public void Replace(int width, int height, byte[] pixels)
    {
        (Width, Height, Pixels) = (width, height, pixels);
        Version++;
    }

    /// <summary>All pixels, if anybody has them still.</summary>
    public byte[]? ReadPixels()
    {
        if (Pixels != null || Source == null)
            return Pixels;
        var pixels = new byte[Stride * Height];
        Source().Read(pixels);
        return pixels;
    }

    /// <summary>Null unless there are enough pixels.</summary>
    internal IPixelReader? Open()
    {
        isExpected = 0;
        return Pixels == null ? Source?.Invoke() : Pixels.Length >= Stride * Height ? new StoredPixels(Pixels) : null;
    }

    internal void Drop() => Pixels = null;

    /// <summary>Frees the pixels here and on the card. From any thread.</summary>
    public void Dispose()
    {
        if (Handle != 0)
            Abandoned.Enqueue(Handle);
        Handle = 0;
        Pixels = null;
        IsDestroyed = true;
    }
}
