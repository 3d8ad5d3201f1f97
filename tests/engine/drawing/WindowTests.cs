using SkiaSharp;

namespace Tests.Engine.Drawings;

/// <summary>Needs a display; a virtual screen will do.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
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
        var window = new RaylibWindow("Test", 960, 540);
        using var host = new Host(window);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize, camera.Background) = (true, 2.7f, Color.blue);
        camera.Transform.Position = new Vector3(0, 0, -10);

        // One unit is 100 pixels; each square is one unit wide.
        Add(-4, Color.red);
        Add(-3, Color.white).Material = new Material(Effect.Grey) { Color = Color.red };
        Add(-2, Color.red).Material = new Material(Effect.Glow);
        Add(-1, Color.red.WithAlpha(0.5f));
        var mask = new GameObject("Mask").AddComponent<SpriteMask>();
        (mask.Sprite, mask.Transform.Position) = (Square, new Vector3(0.5f, 0));
        Add(0, Color.green).Mask = mask;
        var nested = Add(2, Color.green);
        nested.Material = new Material(Effect.Iris);
        nested.Material.SetFloat("_MaskSize", 0.5f);

        host.Step(window.NextFrame());
        var file = Path.GetTempFileName();
        window.SavePicture(file);
        using var picture = SKBitmap.Decode(file);
        File.Delete(file);

        Assert.Equal((960, 540), (picture.Width, picture.Height));
        Assert.Equal("0000FF", At(-4.8f));
        Assert.Equal("FF0000", At(-4));
        Assert.Equal("4C4C4C", At(-3));
        Assert.Equal("FF00FF", At(-2));
        Assert.Equal("80007F", At(-1));
        Assert.Equal("0000FF", At(-0.25f));
        Assert.Equal("00FF00", At(0.25f));
        Assert.Equal("0000FF", At(2));
        Assert.Equal("00FF00", At(2.48f));

        string At(float x)
        {
            var color = picture.GetPixel((int)(480 + x * 100), 270);
            return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
        }
    }

    private static readonly Sprite Square =
        new(new Texture(1, 1, [255, 255, 255, 255]) { KeepsPixels = true }, new Rect(0, 0, 1, 1), new Vector2(100, 100));

    private static SpriteRenderer Add(float x, Color color)
    {
        var renderer = new GameObject("Square").AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.Color, renderer.Transform.Position) = (Square, color, new Vector3(x, 0));
        return renderer;
    }
}
