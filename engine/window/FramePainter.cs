using Raylib_cs;

namespace Engine;

/// <summary>Carries out the calls of a frame on the graphics card.</summary>
internal sealed unsafe class FramePainter : IDisposable
{
    private const int FramesForEachShader = 4;

    private readonly CornerBuffer[] buffers = [new(), new(), new()];
    private readonly TextureStore textures = new();
    private readonly ShaderStore shaders = new();
    private readonly OffscreenPicture masks = new();
    private readonly Enlarger enlarger = new();
    private int turn;
    private int painted;
    private bool hasAllShaders;

    public long TextureSize => textures.Size;

    /// <param name="glass">The size of the window.</param>
    /// <param name="pane">The part in its middle that the frame fills; one with fewer pixels is enlarged.</param>
    public void Paint(DrawnFrame frame, (int Width, int Height) glass, (int Width, int Height) pane)
    {
        textures.Work();
        turn = (turn + 1) % buffers.Length;
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        if (!frame.Indices.IsEmpty)
            buffers[turn].Fill(frame);
        if (!frame.Masks.IsEmpty)
            PaintMasks(frame);

        var isSmaller = frame.Height < glass.Height;
        if (isSmaller)
            enlarger.Begin(frame.Width, frame.Height);
        Rlgl.Viewport(0, 0, frame.Width, frame.Height);
        Rlgl.DisableScissorTest();
        var background = Vertex.Pack(frame.Background);
        Rlgl.ClearColor((byte)background, (byte)(background >> 8), (byte)(background >> 16), 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableScissorTest();
        foreach (var batch in frame.Batches)
            Draw(frame, batch);
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        if (isSmaller)
            enlarger.Show(glass, pane);
        if (!hasAllShaders && ++painted % FramesForEachShader == 0)
            hasAllShaders = !shaders.PrepareOne();
    }

    public void Dispose()
    {
        foreach (var buffer in buffers)
            buffer.Dispose();
        textures.Dispose();
        shaders.Dispose();
        masks.Dispose();
        enlarger.Dispose();
    }

    private void Draw(DrawnFrame frame, in Batch batch)
    {
        var state = batch.State;
        var clip = state.Clip;
        Rlgl.Scissor(clip.Left, clip.Bottom, clip.Width, clip.Height);
        var program = shaders.Get(state.Shader, state.Mask != 0);
        if (state.Mask == 0)
            program.Use(state.Setting, 0, 0);
        else
        {
            var mask = frame.Masks[state.Mask - 1];
            program.Use(state.Setting, mask.X - mask.Box.Left, mask.Y - mask.Box.Bottom);
            Bind(ShaderStore.MaskSlot, masks.Picture);
        }
        if (state.SecondTexture != null)
            Bind(ShaderStore.SecondSlot, textures.HandleOf(state.SecondTexture));
        Bind(ShaderStore.PictureSlot, textures.HandleOf(state.Texture));
        buffers[turn].Use(state.Page);
        Rlgl.DrawVertexArrayElements(batch.FirstIndex, batch.IndexCount, null);
    }

    private void PaintMasks(DrawnFrame frame)
    {
        var (width, height) = frame.MaskArea;
        masks.Begin(width, height);
        Rlgl.EnableScissorTest();
        shaders.Cutout.Use(default, 0, 0);
        foreach (var mask in frame.Masks)
        {
            Rlgl.Scissor(mask.X, mask.Y, mask.Box.Width, mask.Box.Height);
            // Moves the window so that the mask's box comes to lie on its place.
            Rlgl.Viewport(mask.X - mask.Box.Left, mask.Y - mask.Box.Bottom, frame.Width, frame.Height);
            PaintShape(frame, mask, isInnermost: true);
        }
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableFramebuffer();
    }

    /// <summary>Paints the shapes around this one first, each into a channel of its own; the innermost takes all that are left.</summary>
    private int PaintShape(DrawnFrame frame, in DrawnMask mask, bool isInnermost)
    {
        var channel = mask.Parent == 0 ? 0 : PaintShape(frame, frame.Masks[mask.Parent - 1], false);
        Rlgl.ColorMask(Takes(0), Takes(1), Takes(2), Takes(3));
        Bind(ShaderStore.PictureSlot, textures.HandleOf(mask.Texture));
        buffers[turn].Use(mask.Page);
        Rlgl.DrawVertexArrayElements(mask.FirstIndex, mask.IndexCount, null);
        return channel + 1;

        CBool Takes(int candidate) => candidate == channel || isInnermost && candidate > channel;
    }

    private static void Bind(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }
}
