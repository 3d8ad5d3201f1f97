/// <summary>Doesn't draw the parts of a map that have scrolled out of view.</summary>
public class MapScrollRectCuller : Component
{
    public RectTransform? scroller;
    public CustomBoundingRect[] cullerRects = [];

    /// <summary>Called by the scroll view as it moves.</summary>
    public void OnScrollerValueChange()
    {
        foreach (var part in cullerRects)
            part.GetComponent<Canvas>()?.Enabled = Jorn.V1_1.ScrollHelper.IsInside(part.BoundBox!, scroller!, false);
    }
}
