using Raylib_cs;

namespace Engine;

/// <summary>Takes a frame that has fewer pixels than the window, and fills the window with it, or the middle of one that is too high.</summary>
internal sealed class Enlarger : IDisposable
{
    private readonly OffscreenPicture picture = new();
    private (int Width, int Height) used;

    public void Begin(int width, int height)
    {
        used = (width, height);
        picture.Begin(width, height);
    }

    public void Show((int Width, int Height) glass, (int Width, int Height) pane)
    {
        Rlgl.DisableFramebuffer();
        if (pane.Height < glass.Height)
        {
            Rlgl.ClearColor(0, 0, 0, 255);
            Rlgl.ClearScreenBuffers();
        }
        Rlgl.Viewport(0, (glass.Height - pane.Height) / 2, pane.Width, pane.Height);
        Rlgl.DisableColorBlend();
        Rlgl.TextureParameters(picture.Picture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(picture.Picture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.MatrixMode(MatrixMode.Projection);
        Rlgl.LoadIdentity();
        Rlgl.MatrixMode(MatrixMode.ModelView);
        Rlgl.LoadIdentity();
        Rlgl.SetTexture(picture.Picture);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(255, 255, 255, 255);
        Corner(0, 0);
        Corner(1, 0);
        Corner(1, 1);
        Corner(0, 1);
        Rlgl.End();
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetTexture(0);
        Rlgl.EnableColorBlend();
    }

    public void Dispose() => picture.Dispose();

    /// <summary>Reaches to the middle of the outermost pixels, as what lies beyond them would mix in.</summary>
    private void Corner(int x, int y)
    {
        const float half = 0.5f;
        Rlgl.TexCoord2f((half + x * (used.Width - 1)) / picture.Width, (half + y * (used.Height - 1)) / picture.Height);
        Rlgl.Vertex2f(x * 2 - 1, y * 2 - 1);
    }
}
