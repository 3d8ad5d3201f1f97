using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Keeps the graphics card's copies of textures up to date, and only of those that are drawn.</summary>
internal sealed unsafe class TextureStore : IDisposable
{
    /// <summary>What is uploaded in one frame of textures that nobody waits for.</summary>
    private const int BytesAFrame = 1 << 20;

    /// <summary>In smaller copies than a quarter, the pictures of a sheet would run into each other.</summary>
    private const int DeepestLevel = 2;

    /// <summary>In bytes. Reserving a large texture may cost a visible pause, so what was drawn lately stays while there is room.</summary>
    private const long Room = 96 << 20;

    /// <summary>In milliseconds. A texture that can be read again leaves the card when it was not drawn for so long.</summary>
    private const int Patience = 180_000;

    /// <summary>The same, when there is no room left.</summary>
    private const int PatienceWithoutRoom = 10_000;

    /// <summary>One that was announced may be awaited a little longer.</summary>
    private const int PatienceBefore = 60_000;

    private readonly Dictionary<uint, Texture> uploaded = [];
    private readonly Texture white = new(1, 1, [255, 255, 255, 255]);
    private readonly byte[] rows = new byte[BytesAFrame];
    private Arrival? arriving;

    /// <summary>What the textures take on the card, in bytes.</summary>
    public long Size
    {
        get
        {
            var size = 0L;
            foreach (var texture in uploaded.Values)
                size += (long)texture.Stride * texture.Height * 21 / 16;
            return size;
        }
    }

    /// <summary>The card's name for a texture, uploaded now if need be; plain white without one.</summary>
    public uint HandleOf(Texture? texture)
    {
        if (texture == null || texture.IsDestroyed)
            texture = white;
        if (texture.UploadedVersion != texture.Version)
            Upload(texture);
        texture.LastDrawn = Environment.TickCount64;
        return texture.Handle;
    }

    /// <summary>Once a frame: brings up a part of what was announced, and removes what is gone or rests.</summary>
    public void Work()
    {
        while (Texture.Abandoned.TryDequeue(out var handle))
            Unload(handle);
        ReleaseOne();
        if (arriving == null && Texture.Expected.TryDequeue(out var next))
        {
            arriving = new Arrival(next);
            arriving.Reader.Start(TaskScheduler.Default);
        }
        if (arriving is not { Reader.IsCompleted: true })
            return;
        if (!arriving.IsOutdated)
        {
            if (!Continue(arriving))
                return;
            arriving.Texture.LastDrawn += PatienceBefore;
        }
        arriving = null;
    }

    public void Dispose()
    {
        foreach (var (handle, texture) in uploaded)
            Release(handle, texture);
        Texture.Abandoned.Clear();
    }

    /// <summary>One a frame is soon enough.</summary>
    private void ReleaseOne()
    {
        var patience = Size > Room ? PatienceWithoutRoom : Patience;
        foreach (var (handle, texture) in uploaded)
            if (texture.Source != null && texture.UploadedVersion == texture.Version && Environment.TickCount64 - texture.LastDrawn > patience)
            {
                Release(handle, texture);
                return;
            }
    }

    private void Upload(Texture texture)
    {
        var arrival = arriving;
        if (arrival == null || arrival.IsOutdated || arrival.Texture != texture)
        {
            arrival = new Arrival(texture);
            arrival.Reader.RunSynchronously(TaskScheduler.Default);
        }
        while (!Continue(arrival))
        {
        }
    }

    /// <summary>Uploads some rows; true when all are there.</summary>
    private bool Continue(Arrival arrival)
    {
        var texture = arrival.Texture;
        if (arrival.Rows == 0)
            Reserve(texture);
        // Whole in the smallest copy, too.
        var count = Math.Min(texture.Height - arrival.Rows, BytesAFrame / texture.Stride & -1 << DeepestLevel);
        try
        {
            var reader = arrival.Reader.GetAwaiter().GetResult() ?? throw new InvalidDataException("the pixels are missing, or too few");
            reader.Read(rows.AsSpan(0, count * texture.Stride));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The texture '{texture.Name}' cannot be drawn: {e.Message}");
            texture.Replace(1, 1, [255, 0, 255, 255]);
            Upload(texture);
            return true;
        }
        fixed (byte* pixels = rows)
            Rlgl.UpdateTexture(texture.Handle, 0, arrival.Rows, texture.Width, count, FormatOf(texture), pixels);
        FillLevels(texture, arrival.Rows, count);
        arrival.Rows += count;
        if (arrival.Rows < texture.Height)
            return false;
        Finish(texture);
        return true;
    }

    private void FillLevels(Texture texture, int top, int height)
    {
        var width = texture.Width;
        for (var level = 1; level <= DeepestOf(texture); level++)
        {
            Halving.Halve(rows, width, height, texture.BytesPerPixel);
            (width, height, top) = (width / 2, height / 2, top / 2);
            OpenGl.FillLevel(texture.Handle, level, top, width, height, texture.IsGrey, rows);
        }
    }

    private static int DeepestOf(Texture texture) =>
        OpenGl.CanFillLevels ? Math.Min(DeepestLevel, BitOperations.Log2((uint)Math.Min(texture.Width, texture.Height))) : 0;

    private void Reserve(Texture texture)
    {
        if (texture.Handle != 0)
            Unload(texture.Handle);
        var deepest = DeepestOf(texture);
        texture.Handle = deepest > 0
            ? Rlgl.LoadTexture(null, 1, 1, FormatOf(texture), 1)
            : Rlgl.LoadTexture(null, texture.Width, texture.Height, FormatOf(texture), 1);
        uploaded.Add(texture.Handle, texture);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture.Handle, Rlgl.TEXTURE_MIN_FILTER, deepest > 0 ? Rlgl.TEXTURE_FILTER_MIP_LINEAR : Rlgl.TEXTURE_FILTER_LINEAR);
        if (deepest > 0)
            OpenGl.Reserve(texture.Handle, texture.Width, texture.Height, deepest, texture.IsGrey);
    }

    private void Release(uint handle, Texture texture)
    {
        Unload(handle);
        (texture.Handle, texture.UploadedVersion) = (0, 0);
    }

    private void Unload(uint handle)
    {
        Rlgl.UnloadTexture(handle);
        uploaded.Remove(handle);
    }

    private static void Finish(Texture texture)
    {
        (texture.UploadedVersion, texture.LastDrawn) = (texture.Version, Environment.TickCount64);
        if (!texture.KeepsPixels)
            texture.Drop();
    }

    private static PixelFormat FormatOf(Texture texture) =>
        texture.IsGrey ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;

    /// <summary>A texture of which the card has the first rows.</summary>
    private sealed class Arrival(Texture texture)
    {
        private readonly int version = texture.Version;

        public Texture Texture => texture;

        public Task<IPixelReader?> Reader { get; } = new(texture.Open);

        public int Rows { get; set; }

        /// <summary>Somebody could not wait for it, or it has changed on its way.</summary>
        public bool IsOutdated => texture.IsDestroyed || texture.Version != version || texture.UploadedVersion == version;
    }
}
