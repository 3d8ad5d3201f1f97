using System.Collections.Concurrent;

namespace Engine;

/// <summary>Pixels on their way to the graphics card, premultiplied, top row first. The card's copy belongs to the window.</summary>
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

    /// <summary>Grows with each change, so that the window knows when to upload again.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>Brings the pixels when they are needed and not here: at the first drawing, or in a new window.</summary>
    public Func<byte[]>? Load { get; init; }

    public bool Repeats { get; init; }

    /// <summary>Whether <see cref="Pixels"/> stay after the upload.</summary>
    public bool KeepsPixels { get; set; }

    /// <summary>The window's handle; 0 before the first upload.</summary>
    internal uint Handle { get; set; }

    internal int UploadedVersion { get; set; }

    /// <summary>Textures that nobody has drawn yet, but soon will; the window uploads them bit by bit.</summary>
    internal static ConcurrentQueue<Texture> Expected { get; } = new();

    /// <summary>Handles whose textures are gone.</summary>
    internal static ConcurrentQueue<uint> Abandoned { get; } = new();

    /// <summary>
    /// Loads the pixels in the background and has them uploaded a little each frame, so that the first drawing finds them ready.
    /// From any thread.
    /// </summary>
    public void Prepare()
    {
        if (UploadedVersion == Version)
            return;
        if (Pixels == null && Load != null)
            Task.Run(() => Guard.Run(() =>
            {
                Fetch();
                Expected.Enqueue(this);
            }));
        else
            Expected.Enqueue(this);
    }

    public void Replace(int width, int height, byte[] pixels)
    {
        (Width, Height, Pixels) = (width, height, pixels);
        Version++;
    }

    /// <summary>Call after writing to <see cref="Pixels"/>.</summary>
    public void Changed() => Version++;

    internal void Fetch() => Pixels ??= Load?.Invoke();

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
