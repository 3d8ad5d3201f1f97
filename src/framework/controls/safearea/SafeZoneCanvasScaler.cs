/// <summary>Keeps the direct children of its canvas out of notches and rounded corners.</summary>
public class SafeZoneCanvasScaler : Jorn.V1_1.BetterCanvasScaler
{
    /// <summary>
    /// A safe rectangle narrower or lower than this part of the screen is not believed, and the
    /// whole screen is used.
    /// </summary>
    private const float SmallestShare = 0.25f;

    /// <summary>Widen the safe rectangle, in interface units.</summary>
    public float leftExtend;
    public float rightExtend;
    public float topExtend;
    public float bottomExtend;
    public SafeAreaMode safeAreaMode = SafeAreaMode.CornersAndEdges;

    /// <summary>
    /// Raised after each Handle, even if the anchors are the same as before.
    /// </summary>
    public event Action? onAppliedSafeZone;

    public bool HasNotch
    {
        get
        {
            GetSafeAnchors(out var min, out var max);
            // Width and height together must lack more than 0.002 of the screen: anchors from 0.05
            // to 1 across and 0 to 1 upwards give 1.95, which counts as a notch.
            return !IsWhole(min, max) && max.x - min.x + max.y - min.y < 1.998f;
        }
    }

    /// <summary>
    /// Allows each corner to be off by 0.00001 of the screen, for rounding.
    /// </summary>
    public static bool IsWhole(Vector2 anchorMin, Vector2 anchorMax) =>
        anchorMin.sqrMagnitude < 1e-10f && (anchorMax - Vector2.one).sqrMagnitude < 1e-10f;

    public void GetSafeAnchors(out Vector2 anchorMin, out Vector2 anchorMax)
    {
        (anchorMin, anchorMax) = (Vector2.zero, Vector2.one);
        // Without the service the anchors are whole and the extensions don't matter.
        if (Locator.Inst.GetService<IScreenSafeAreaGetter>() is not { } getter)
            return;
        var safe = getter.GetSafeArea(safeAreaMode);
        var screen = Screen.Size;
        Vector2 min = new(safe.x / screen.x, safe.y / screen.y), max = new(safe.xMax / screen.x, safe.yMax / screen.y);
        if (max.x - min.x >= SmallestShare && max.y - min.y >= SmallestShare)
            (anchorMin, anchorMax) = (min, max);
        var factor = GetWeightedFactor(1);
        // Turns interface units into parts of the screen: with a factor of 1 and a reference width
        // of 1000, a leftExtend of 50 moves the left anchor from 0.08 to 0.03. The limits below
        // keep the result on the screen.
        var unit = new Vector2(factor / ReferenceResolution.x, factor / ReferenceResolution.y);
        anchorMin = Vector2.Max(anchorMin - unit * new Vector2(leftExtend, bottomExtend), Vector2.zero);
        anchorMax = Vector2.Min(anchorMax + unit * new Vector2(rightExtend, topExtend), Vector2.one);
    }

    /// <summary>
    /// Overwrites the anchors of the direct children each time, so anchors set by hand there don't
    /// last.
    /// </summary>
    public void ApplySafeArea()
    {
        GetSafeAnchors(out var min, out var max);
        foreach (var child in Transform.Children)
            if (child is RectTransform rect)
                (rect.AnchorMin, rect.AnchorMax) = (min, max);
    }

    protected override void Handle()
    {
        base.Handle();
        ApplySafeArea();
        try
        {
            // Comes after the children have their anchors, so listeners find them in place. An
            // exception is logged and doesn't reach the caller of Handle.
            onAppliedSafeZone?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
