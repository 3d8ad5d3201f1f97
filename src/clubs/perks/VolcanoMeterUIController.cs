/// <summary>The lava in the volcano, and who swims on it.</summary>
public class VolcanoMeterUIController : Component
{
    /// <summary>There is always enough to swim in, and the crater stays free.</summary>
    private const float Lowest = 0.14f, Highest = 0.84f;

    /// <summary>So deep he lies in it.</summary>
    private const float Depth = 6;

    public Image? lava;
    public RectTransform? swimmer;

    /// <param name="progress">From 0 to 1, where it erupts.</param>
    public void Setup(float progress)
    {
        var height = Lowest + (Highest - Lowest) * Math.Clamp(progress, 0, 1);
        lava!.FillAmount = height;
        var pool = lava.GameObject.RectTransform;
        swimmer!.AnchoredPosition = swimmer.AnchoredPosition with { y = pool.AnchoredPosition.y + pool.SizeDelta.y * height - Depth };
    }
}
