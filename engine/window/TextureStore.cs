using Raylib_cs;

namespace Engine;

/// <summary>Keeps the graphics card's copies of textures up to date.</summary>
internal sealed unsafe class TextureStore : IDisposable
{
    /// <summary>What is uploaded in one frame of textures that nobody waits for.</summary>
    private const int BytesAFrame = 1 << 20;

    /// <summary>In smaller copies than a quarter, the pictures of a sheet would run into each other.</summary>
    private const int DeepestLevel = 2;

    private readonly Dictionary<uint, Texture> uploaded = [];
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]);
    private Texture? arriving;
    private int arrivingVersion;
    private int arrivedRows;

    /// <summary>The card's name for a texture, uploaded now if need be; plain white without one.</summary>
    public uint HandleOf(Texture? texture)
    {
        if (texture == null || texture.IsDestroyed)
            texture = white;
        if (texture.UploadedVersion != texture.Version)
            Upload(texture);
        return texture.Handle;
    }

    /// <summary>Once a frame: brings up a part of what was announced, and removes what is gone.</summary>
    public void Work()
    {
        while (Texture.Abandoned.TryDequeue(out var handle))
            Unload(handle);
        for (var room = BytesAFrame; room > 0 && (arriving != null || Texture.Expected.TryDequeue(out arriving));)
            room -= Continue(arriving!);
    }

    public void Dispose()
    {
        foreach (var (handle, texture) in uploaded)
        {
            Rlgl.UnloadTexture(handle);
            (texture.Handle, texture.UploadedVersion) = (0, 0);
        }
        Texture.Abandoned.Clear();
    }

    private int Continue(Texture texture)
    {
        if (texture.UploadedVersion == texture.Version || PixelsOf(texture) is not { } source)
        {
            if (!texture.KeepsPixels)
                texture.Drop();
            (arriving, arrivedRows) = (null, 0);
            return 0;
        }
        if (arrivedRows == 0 || arrivingVersion != texture.Version)
        {
            Reserve(texture);
            (arrivedRows, arrivingVersion) = (0, texture.Version);
        }
        var stride = StrideOf(texture);
        var rows = Math.Min(texture.Height - arrivedRows, Math.Max(1, BytesAFrame / stride));
        fixed (byte* pixels = source)
            Rlgl.UpdateTexture(texture.Handle, 0, arrivedRows, texture.Width, rows, FormatOf(texture), pixels + arrivedRows * stride);
        arrivedRows += rows;
        if (arrivedRows == texture.Height)
            Finish(texture);
        return rows * stride;
    }

    private void Upload(Texture texture)
    {
        texture.Fetch();
        if (PixelsOf(texture) is not { } source)
        {
            Log.Error($"The pixels of texture '{texture.Name}' are missing, or too few; it may have been drawn in an earlier window");
            texture.Replace(1, 1, source = [255, 0, 255, 255]);
        }
        Reserve(texture);
        fixed (byte* pixels = source)
            Rlgl.UpdateTexture(texture.Handle, 0, 0, texture.Width, texture.Height, FormatOf(texture), pixels);
        Finish(texture);
        if (arriving == texture)
            (arriving, arrivedRows) = (null, 0);
    }

    private void Reserve(Texture texture)
    {
        if (texture.Handle != 0)
            Unload(texture.Handle);
        texture.Handle = Rlgl.LoadTexture(null, texture.Width, texture.Height, FormatOf(texture), 1);
        uploaded.Add(texture.Handle, texture);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    private void Unload(uint handle)
    {
        Rlgl.UnloadTexture(handle);
        uploaded.Remove(handle);
    }

    private static void Finish(Texture texture)
    {
        int levels;
        Rlgl.GenTextureMipmaps(texture.Handle, texture.Width, texture.Height, FormatOf(texture), &levels);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        if (!texture.Repeats)
            OpenGl.LimitLevels(texture.Handle, DeepestLevel);
        texture.UploadedVersion = texture.Version;
        if (!texture.KeepsPixels)
            texture.Drop();
    }

    /// <summary>Null unless there are enough of them; the card would read on without asking.</summary>
    private static byte[]? PixelsOf(Texture texture) =>
        texture.Pixels is { } pixels && pixels.Length >= StrideOf(texture) * texture.Height ? pixels : null;

    private static int StrideOf(Texture texture) => texture.Width * (texture.IsGrey ? 1 : 4);

    private static PixelFormat FormatOf(Texture texture) =>
        texture.IsGrey ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;
}
