using Raylib_cs;

namespace Engine;

/// <summary>Keeps the graphics card's copies of textures up to date.</summary>
internal sealed unsafe class TextureStore : IDisposable
{
    /// <summary>What is uploaded in one frame of textures that nobody waits for.</summary>
    private const int BytesAFrame = 1 << 20;

    private readonly HashSet<Texture> uploaded = [];
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]);
    private Texture? arriving;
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
            Rlgl.UnloadTexture(handle);
        for (var room = BytesAFrame; room > 0 && (arriving != null || Texture.Expected.TryDequeue(out arriving));)
            room -= Continue(arriving!);
    }

    public void Dispose()
    {
        foreach (var texture in uploaded)
        {
            Rlgl.UnloadTexture(texture.Handle);
            (texture.Handle, texture.UploadedVersion) = (0, 0);
        }
        Texture.Abandoned.Clear();
    }

    private int Continue(Texture texture)
    {
        if (texture.UploadedVersion == texture.Version || texture.Pixels == null)
        {
            (arriving, arrivedRows) = (null, 0);
            return 0;
        }
        if (arrivedRows == 0)
            Reserve(texture);
        var stride = texture.Width * (texture.IsGrey ? 1 : 4);
        var rows = Math.Min(texture.Height - arrivedRows, Math.Max(1, BytesAFrame / stride));
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(texture.Handle, 0, arrivedRows, texture.Width, rows, FormatOf(texture), pixels + arrivedRows * stride);
        arrivedRows += rows;
        if (arrivedRows == texture.Height)
            Finish(texture);
        return rows * stride;
    }

    private void Upload(Texture texture)
    {
        if (texture.Pixels == null)
        {
            Log.Error($"The pixels of texture '{texture.Name}' were dropped, so it cannot be drawn in a new window");
            texture.Replace(1, 1, [255, 0, 255, 255]);
        }
        Reserve(texture);
        fixed (byte* pixels = texture.Pixels)
            Rlgl.UpdateTexture(texture.Handle, 0, 0, texture.Width, texture.Height, FormatOf(texture), pixels);
        Finish(texture);
        if (arriving == texture)
            (arriving, arrivedRows) = (null, 0);
    }

    private void Reserve(Texture texture)
    {
        if (texture.Handle != 0)
            Rlgl.UnloadTexture(texture.Handle);
        texture.Handle = Rlgl.LoadTexture(null, texture.Width, texture.Height, FormatOf(texture), 1);
        uploaded.Add(texture);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    private static void Finish(Texture texture)
    {
        int levels;
        Rlgl.GenTextureMipmaps(texture.Handle, texture.Width, texture.Height, FormatOf(texture), &levels);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        texture.UploadedVersion = texture.Version;
        if (!texture.KeepsPixels)
            texture.Drop();
    }

    private static PixelFormat FormatOf(Texture texture) =>
        texture.IsGrey ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;
}
