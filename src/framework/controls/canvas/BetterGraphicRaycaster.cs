namespace Jorn.V1_1;

/// <summary>
/// Finds what lies under a pointer, also on nested canvases that have no ray caster of their own. Buttons with
/// <see cref="BetterButton.clickExtraSize"/> are hit anywhere in their rectangle.
/// </summary>
public class BetterGraphicRaycaster : GraphicRaycaster
{
    private static readonly List<Graphic> s_SortedGraphics = [];
    private static readonly List<BetterButton> Buttons = [];
    private static readonly List<Canvas> Canvases = [];

    /// <summary>Leaves nested canvases alone.</summary>
    public bool BetterButNoRecursive;

    /// <summary>Objects of the world that stand before this canvas keep touches from it.</summary>
    public BlockingObjects blockingObjects;

    private Canvas? m_Canvas2;

    public enum BlockingObjects
    {
        None = 0,
        TwoD = 1,
        ThreeD = 2,
        All = 3,
    }

    public Canvas? canvas => m_Canvas2.OrNull() ?? (m_Canvas2 = GetComponent<Canvas>());

    /// <summary>Somebody has switched the ray caster itself; its object counts for nothing here.</summary>
    public event Action<BetterGraphicRaycaster>? OnSetActive;

    public override bool Enabled
    {
        get => base.Enabled;
        set
        {
            base.Enabled = value;
            OnSetActive?.Invoke(this);
        }
    }

    public override void Raycast(PointerEvent data, List<RaycastResult> results)
    {
        if (canvas == null || Jorn.V1_0.euInput.Inst is { } older && older.Exists() && older.IsOverCanvas(data.Position, SortOrderPriority)
            || !new Rect(0, 0, Screen.Width, Screen.Height).Contains(data.Position))
            return;
        var camera = EventCamera;
        var limit = blockingObjects == BlockingObjects.None || camera == null ? float.MaxValue : PointerArea.NearestTo(data.Position, camera);
        FindHits(canvas, data.Position, camera);
        foreach (var graphic in s_SortedGraphics)
            if (IsCanvasVisible(graphic) && ResultFor(graphic, data.Position, camera, results.Count) is { } result
                && result.Distance >= 0 && result.Distance < limit)
                results.Add(result);
        s_SortedGraphics.Clear();
    }

    /// <summary>A dialog that has stepped aside for another one is transparent, and takes no touches.</summary>
    private static bool IsSeen(Graphic graphic) => graphic.GameObject.GetComponentInParent<CanvasGroup>() is not { TotalTint.a: <= 0 };

    private static bool IsCanvasVisible(Graphic graphic) => graphic.Canvas is { Enabled: true };

    private void FindHits(Canvas canvas, Vector2 pixel, Camera? camera)
    {
        s_SortedGraphics.Clear();
        RaycastGather(canvas, pixel, camera);
        Buttons.Clear();
        canvas.GameObject.GetComponentsInChildren(Buttons);
        foreach (var button in Buttons)
            if (button.clickExtraSize && button.Transform is RectTransform area && RaycasterOf(button) == this
                && ScreenSpace.Contains(area, pixel, camera)
                && button.GetComponentInChildren<Graphic>() is { Depth: >= 0 } graphic && !s_SortedGraphics.Contains(graphic)
                && graphic.IsReached(pixel, camera, false) && IsSeen(graphic))
                s_SortedGraphics.Add(graphic);
        s_SortedGraphics.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
    }

    private void RaycastGather(Canvas from, Vector2 pixel, Camera? camera)
    {
        if (from.IsActiveAndEnabled)
            Gather(from, pixel, camera, s_SortedGraphics);
        if (BetterButNoRecursive)
            return;
        Canvases.Clear();
        from.GameObject.GetComponentsInChildren(Canvases);
        foreach (var nested in Canvases)
            if (nested != from && nested.Enabled && RaycasterOf(nested) == this)
                Gather(nested, pixel, camera, s_SortedGraphics);
    }

    private static GraphicRaycaster? RaycasterOf(Component component) => component.GetComponentInParent<GraphicRaycaster>(true);
}
