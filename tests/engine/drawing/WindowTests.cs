/*
 * Opens real windows, draws small scenes in them and compares single pixels of a saved picture
 * with colours worked out beforehand. A test hands a RaylibWindow to a Host, sets up a camera and
 * squares, calls host.Step with window.NextFrame() and then Photograph; the order matters, as the
 * picture shows what was stepped last. WindowFact skips the tests where no window can be opened.
 * The shared Square sprite is one unit wide, and the pixel positions are reckoned from that.
 */
using SkiaSharp;
using Matrix4x4 = System.Numerics.Matrix4x4;

namespace Tests.Engine.Drawings;

/// <summary>Needs a display; a virtual screen will do.</summary>
public class WindowFactAttribute : FactAttribute
{
    /// <summary>
    /// Skip is set while the attribute is constructed, so xunit reports the test as skipped with
    /// this text instead of letting it fail on opening a window. If neither condition holds, Skip
    /// stays null and the test runs.
    /// </summary>
    public WindowFactAttribute()
    {
        if (OperatingSystem.IsMacOS())
            Skip = "Windows open on the main thread only, which the test runner keeps for itself";
        else if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            Skip = "There is no display; set DISPLAY to that of a virtual screen";
    }
}

public sealed class WindowTests
{
    [WindowFact]
    public void PaintsWhatTheFrameSays()
    {
        // What an earlier window has left behind must not show.
        using (var earlier = new Host(new RaylibWindow("Earlier", 960, 540)))
            earlier.Step();
        var window = new RaylibWindow("Test", 960, 540);
        using var host = new Host(window);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, 2.7f, Color.blue);
        // Orthographic size is half the height, so 5.4 units fill 540 pixels. The squares lie at z
        // 0, and the camera has to stand back from them to see them.
        camera.Transform.Position = new Vector3(0, 0, -10);

        // One unit is 100 pixels; each square is one unit wide.
        Add(-4, Color.red);
        Add(-3, Color.white).Material = new Material(Effect.Grey) { Color = Color.red };
        Add(-2, Color.red).Material = new Material(Effect.Glow);
        Add(-1, Color.red.WithAlpha(0.5f));
        // The mask covers x 0 to 1 and the green square -0.5 to 0.5, so green may show from 0 to
        // 0.5 only; the checks at -0.25 and 0.25 lie on either side of that edge.
        var mask = new GameObject("Mask").AddComponent<SpriteMask>();
        (mask.Sprite, mask.Transform.Position) = (Square, new Vector3(0.5f, 0));
        Add(0, Color.green).Mask = mask;
        var iris = Add(2, Color.green);
        iris.Material = new Material(Effect.Iris);
        iris.Material.SetFloat("_MaskSize", 0.5f);

        // The source is registered with the static Drawing, not with this host, so it has to be
        // removed after the step or it would draw into the frames of later tests too.
        Drawing.AddSource(DrawMaskInMask);
        host.Step(window.NextFrame());
        Drawing.RemoveSource(DrawMaskInMask);
        using var picture = Photograph(window);

        Assert.Equal((960, 540), (picture.Width, picture.Height));
        Assert.Equal("0000FF", At(-4.8f));
        Assert.Equal("FF0000", At(-4));
        // 4C is 76, about 0.3 of 255: the weight of pure red in a grey.
        Assert.Equal("4C4C4C", At(-3));
        // Glow adds to what is behind it: red on the blue background gives FF00FF.
        Assert.Equal("FF00FF", At(-2));
        // Half of the red and half of the blue behind it: 128 and 127.
        Assert.Equal("80007F", At(-1));
        Assert.Equal("0000FF", At(-0.25f));
        Assert.Equal("00FF00", At(0.25f));
        // The iris leaves a hole in the middle of its square, where the background shows, and
        // keeps the rim, which ends at 2.5.
        Assert.Equal("0000FF", At(2));
        Assert.Equal("00FF00", At(2.48f));
        // These are pixels 20, 70, 120 and 170. The masks span 0 to 100 and 50 to 150, so of the
        // white strip only 50 to 100 remains, which holds 70 alone.
        Assert.Equal(["0000FF", "FFFFFF", "0000FF", "0000FF"], new[] { -4.6f, -4.1f, -3.6f, -3.1f }.Select(x => At(x, 500)));

        string At(float x, int y = 270)
        {
            var color = picture.GetPixel((int)(480 + x * 100), y);
            return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
        }
    }

    [WindowFact]
    public void AFrameOfFewerLinesFillsTheWindow()
    {
        var window = new RaylibWindow("Test", 960, 540) { MostLines = 270 };
        using var host = new Host(window);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, 2.7f, Color.blue);
        camera.Transform.Position = new Vector3(0, 0, -10);
        // In window pixels the centre is at 910, 50, so the square fills 860 to 960 across and 0
        // to 100 down, touching the upper right corner.
        Add(4.3f, Color.red).Transform.Position += new Vector3(0, 2.2f);

        host.Step(window.NextFrame());
        using var picture = Photograph(window);

        Assert.Equal((480, 270, 960, 540), (Screen.Width, Screen.Height, picture.Width, picture.Height));
        // Two points just inside the square and two just outside it show that the frame of 480 by
        // 270 is stretched to the whole window and not left in a corner.
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Blue, SKColors.Blue],
            [picture.GetPixel(959, 0), picture.GetPixel(865, 95), picture.GetPixel(855, 50), picture.GetPixel(900, 105)]);
    }

    [WindowFact]
    public void ATextureIsOnTheCardOnlyWhileItIsDrawn()
    {
        var window = new RaylibWindow("Test", 960, 540);
        using var host = new Host(window);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, 2.7f);
        camera.Transform.Position = new Vector3(0, 0, -10);
        // Red above green, more than one frame brings, and shown at a quarter of its size.
        const int side = 800;
        var pixels = new byte[side * side * 4];
        // Four bytes make a pixel. The first half of the array gets its red byte set, the second
        // half its green one, and alpha is full throughout.
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i + (i < pixels.Length / 2 ? 0 : 1)], pixels[i + 3]) = (255, 255);
        var opened = 0;
        // The condition always holds; it is there to count how often the pixels are fetched.
        var texture = new Texture(side, side) { Source = () => new StoredPixels(++opened > 0 ? pixels : []) };

        texture.Prepare();
        // Uploading is spread over frames, so step until a version has arrived; the limit keeps a
        // failure from looping forever.
        for (var frame = 0; frame < 1000 && texture.UploadedVersion == 0; frame++)
            host.Step(window.NextFrame());
        // The first visit finds the texture prepared. The second finds it gone from the card and
        // has no waiting loop, so one step must fetch and show it whole.
        for (var visit = 1; visit <= 2; visit++)
        {
            var renderer = Add(0, Color.white);
            (renderer.Sprite, renderer.Transform.LocalScale) = (new Sprite(texture, new Rect(0, 0, 1, 1), new Vector2(side, side)), new Vector3(0.25f, 0.25f, 1));
            host.Step(window.NextFrame());
            using var picture = Photograph(window);
            // 800 pixels at a quarter are 200, which puts the picture on rows 170 to 370 with the
            // change of colour at 270.
            Assert.Equal([SKColors.Red, SKColors.Red, new SKColor(0, 255, 0), new SKColor(0, 255, 0)],
                new[] { 180, 260, 280, 360 }.Select(y => picture.GetPixel(480, y)));
            Assert.Equal(visit, opened);
            renderer.GameObject.SetActive(false);
            // Moving LastDrawn back makes the texture look long unused without waiting; the next
            // step must then release its handle.
            texture.LastDrawn -= 300_000;
            host.Step(window.NextFrame());
            Assert.Equal(0u, texture.Handle);
        }
    }

    /// <summary>
    /// A single white pixel stretched to 100 by 100, so that the renderer's colour comes out
    /// unchanged.
    /// </summary>
    private static readonly Sprite Square =
        new(new Texture(1, 1, [255, 255, 255, 255]) { KeepsPixels = true }, new Rect(0, 0, 1, 1), new Vector2(100, 100));

    /// <summary>
    /// Goes through a temporary file, which can be deleted once Decode has read the picture into
    /// memory. The caller owns the bitmap and disposes it.
    /// </summary>
    internal static SKBitmap Photograph(RaylibWindow window)
    {
        var file = Path.GetTempFileName();
        window.SavePicture(file);
        var picture = SKBitmap.Decode(file);
        File.Delete(file);
        return picture;
    }

    /// <summary>Shows the common part of two squares that lie side by side, half over each other.</summary>
    private static void DrawMaskInMask(DrawList list)
    {
        // The rectangles below are in screen pixels, so lists that belong to a camera are left
        // alone.
        if (list.Camera != null)
            return;
        var shape = new Shape();
        Push(0);
        Push(50);
        Fill(new Rect(0, 0, 960, 80));
        list.Add(default, Material.Default, null, shape.Vertices, shape.Indices, Matrix4x4.Identity);
        list.PopMask();
        list.PopMask();

        void Push(float x)
        {
            Fill(new Rect(x, 0, 100, 80));
            list.PushMask(null, shape.Vertices, shape.Indices, Matrix4x4.Identity);
        }

        void Fill(Rect place)
        {
            // The shape is used again for both masks and the strip; without clearing, the second
            // mask would still contain the first.
            shape.Clear();
            shape.AddQuad(place, new Rect(0, 0, 1, 1), uint.MaxValue);
        }
    }

    private static SpriteRenderer Add(float x, Color color)
    {
        var renderer = new GameObject("Square").AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.Color, renderer.Transform.Position) = (Square, color, new Vector3(x, 0));
        return renderer;
    }
}
