/// <summary>Stretches an element, such as a background, to where it would be if the screen had no notch.</summary>
public class IgnoreSafeZone : Component
{
    /// <summary>Moving the anchors of one element tells the others of a change; they wait.</summary>
    private static bool anyApplying;

    private RectTransform? rectTransform;
    private SafeZoneCanvasScaler? safeZone;

    public static Rect GetWorldspaceRect(RectTransform rect) => LocalToWorldspaceRect(rect, rect.Rect);

    /// <summary>
    /// Two opposite corners are enough as long as the rectangle isn't rotated.
    /// </summary>
    public static Rect LocalToWorldspaceRect(RectTransform rect, Rect localRect)
    {
        Vector3 min = rect.TransformPoint(localRect.position), max = rect.TransformPoint(localRect.position + localRect.size);
        return Rect.MinMax(min.x, min.y, max.x, max.y);
    }

    /// <summary>Where a rectangle would lie with other anchors.</summary>
    public static Rect PredictWorldspaceRect(RectTransform rect, Vector2 anchorMinOffset, Vector2 anchorMaxOffset) =>
        With(rect, rect.AnchorMin + anchorMinOffset, rect.AnchorMax + anchorMaxOffset, () => GetWorldspaceRect(rect));

    public void Apply()
    {
        // The parent may change before the first step, while both fields are still null;
        // OnFirstStep then does the work later.
        if (anyApplying || !safeZone.Exists() || !rectTransform.Exists())
            return;
        anyApplying = true;
        try
        {
            safeZone.GetSafeAnchors(out var min, out var max);
            // With whole anchors there is nothing to make up for, and without a container the
            // element isn't below the canvas.
            if (!SafeZoneCanvasScaler.IsWhole(min, max) && Container() is { } container)
                Stretch(rectTransform, container);
        }
        finally
        {
            anyApplying = false;
        }
    }

    protected override void OnFirstStep()
    {
        rectTransform = Transform as RectTransform;
        safeZone = GetComponentInParent<SafeZoneCanvasScaler>(true);
        Apply();
    }

    protected override void OnParentChanged() => Apply();

    /// <summary>
    /// Finds out by trial how far the edges have to go and how far one whole unit of anchor moves
    /// them, then shifts the anchors by the quotient. Say the left edge is at 100, would be at 0 in
    /// a full container, and at -900 with its anchor one lower: the share is (0 - 100) / (100 +
    /// 900) = -0.1.
    /// </summary>
    private static void Stretch(RectTransform element, RectTransform container)
    {
        var now = GetWorldspaceRect(element);
        var full = With(container, Vector2.zero, Vector2.one, () => GetWorldspaceRect(element));
        // Moving only the upper anchors shows the reach of the right and top edges; the next line
        // does the same for the left and bottom ones.
        var plus = PredictWorldspaceRect(element, Vector2.zero, Vector2.one);
        var minus = PredictWorldspaceRect(element, -Vector2.one, Vector2.zero);
        element.AnchorMin += new Vector2(Share(full.x - now.x, now.x - minus.x), Share(full.y - now.y, now.y - minus.y));
        element.AnchorMax += new Vector2(Share(full.xMax - now.xMax, plus.xMax - now.xMax), Share(full.yMax - now.yMax, plus.yMax - now.yMax));
    }

    /// <summary>
    /// If a whole unit doesn't move the edge, the parent has no extent, and no anchor could help.
    /// </summary>
    private static float Share(float missing, float whole) => whole == 0 ? 0 : missing / whole;

    /// <summary>
    /// Really moves the anchors while it measures, so measure has to read the live transforms. The
    /// old anchors come back even if it throws.
    /// </summary>
    private static Rect With(RectTransform rect, Vector2 anchorMin, Vector2 anchorMax, Func<Rect> measure)
    {
        var (min, max) = (rect.AnchorMin, rect.AnchorMax);
        try
        {
            (rect.AnchorMin, rect.AnchorMax) = (anchorMin, anchorMax);
            return measure();
        }
        finally
        {
            (rect.AnchorMax, rect.AnchorMin) = (max, min);
        }
    }

    /// <summary>The child of the canvas that carries the safe anchors.</summary>
    private RectTransform? Container()
    {
        var at = Transform;
        // Stops right below the canvas. An element outside it ends at the root, which has no
        // parent, and gives null.
        while (at.Parent != null && at.Parent != safeZone!.Transform)
            at = at.Parent;
        return at.Parent == null ? null : at as RectTransform;
    }
}
