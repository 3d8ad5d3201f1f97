using Raylib_cs;

namespace Engine;

/// <summary>A picture beside the window that holds the shapes of all masks of a frame.</summary>
internal sealed unsafe class MaskTarget : IDisposable
{
    private uint target;
    private int width;
    private int height;

    public uint Picture { get; private set; }

    public void Begin(int neededWidth, int neededHeight)
    {
        if (neededWidth > width || neededHeight > height)
            Load(Math.Max(width, neededWidth), Math.Max(height, neededHeight));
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

    private void Load(int newWidth, int newHeight)
    {
        Dispose();
        (width, height) = (newWidth, newHeight);
        Picture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, Picture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }
}
