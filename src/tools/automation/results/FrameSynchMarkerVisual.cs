namespace Brontal.Quorrel;

/// <summary>A strip of pixels that shows the run's clock in each frame, so that films of the screen can be laid beside its samples.</summary>
public class FrameSynchMarkerVisual : Component
{
    private const int PixelCount = 36;
    private const int FirstBit = 4;
    private const int TopOrder = 32767;

    [NotStored]
    public Texture? PortraitOutputTexture;
    public GameObject? PortraitRenderer;
    public GameObject? LandscapeRenderer;

    /// <summary>Four bytes a pixel.</summary>
    private readonly byte[] pixels = new byte[PixelCount * 4];

    public static bool IsLandscape => false;

    public Texture? OutputTexture => PortraitOutputTexture;

    /// <summary>In hundredths of a second, a bit a pixel; the highest stays black.</summary>
    internal static void Write(byte[] pixels, int clock)
    {
        for (var bit = 0; bit < PixelCount - FirstBit; bit++)
            pixels.AsSpan((FirstBit + bit) * 4, 3).Fill((clock & (1 << bit)) > 0 ? byte.MaxValue : (byte)0);
    }

    /// <summary>The strip begins green, red, green, red.</summary>
    protected override void OnCreated()
    {
        for (var pixel = 0; pixel < FirstBit; pixel++)
            pixels[pixel * 4 + (pixel + 1) % 2] = byte.MaxValue;
        if (GetComponent<Canvas>() is { } canvas)
            canvas.SortingOrder = TopOrder;
    }

    protected override void OnLateStep()
    {
        Write(pixels, (int)Math.Floor(100 * (Clock.RealTime + QuorrelRunMetricSet.CurrentRunTimeOffset)));
        PortraitOutputTexture.OrNull()?.Replace(PixelCount, 1, pixels);
        PortraitRenderer.OrNull()?.SetActive(true);
        LandscapeRenderer.OrNull()?.SetActive(false);
    }
}
