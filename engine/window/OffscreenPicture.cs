using Raylib_cs;

namespace Engine;

/// <summary>A picture beside the window that can be painted to. It grows as needed, so a frame may use less than all of it.</summary>
internal sealed unsafe class OffscreenPicture : IDisposable
{
    private uint target;

    public uint Picture { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public void Begin(int neededWidth, int neededHeight)
    {
        if (neededWidth > Width || neededHeight > Height)
            Load(Math.Max(Width, neededWidth), Math.Max(Height, neededHeight));
        Rlgl.EnableFramebuffer(target);
        Rlgl.DisableScissorTest();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    public void Dispose()
    {
        if (target == 0)
            return;
        Rlgl.UnloadFramebuffer(target);
        Rlgl.UnloadTexture(Picture);
    }

    private void Load(int width, int height)
    {
        Dispose();
        (Width, Height) = (width, height);
        Picture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, Picture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }
}
