namespace Engine;

/// <summary>Cuts what lies below it to its rectangle.</summary>
public sealed class RectMask : Component, IPointerFilter
{
    /// <summary>How far the cut lies within the edges.</summary>
    [Stored("padding")]
    public Padding Padding { get; set; }

    public Rect Area
    {
        get
        {
            var rect = GameObject.RectTransform.Rect;
            return Rect.MinMax(rect.xMin + Padding.Left, rect.yMin + Padding.Bottom, rect.xMax - Padding.Right, rect.yMax - Padding.Top);
        }
    }

    bool IPointerFilter.Lets(Vector2 pixel, Camera? camera) =>
        ScreenSpace.TryGetLocalPoint(Transform, pixel, camera, out var local) && Area.Contains(local);

    protected internal override void OnEnabled() => CanvasTree.MarkChanged(Transform);

    protected internal override void OnDisabled() => CanvasTree.MarkChanged(Transform);
}

/// <summary>Shows what lies below it only where the picture beside it is opaque.</summary>
public sealed class ShapeMask : Component, IPointerFilter
{
    /// <summary>Draws the picture itself as well.</summary>
    [Stored("showsPicture")]
    public bool ShowsPicture
    {
        get;
        set
        {
            field = value;
            if (GameObject != null)
                CanvasTree.MarkChanged(Transform);
        }
    } = true;

    public Graphic Graphic =>
        GetComponent<Graphic>() ?? throw new InvalidOperationException($"{GameObject.Path} has no picture to mask with");

    bool IPointerFilter.Lets(Vector2 pixel, Camera? camera) =>
        ScreenSpace.TryGetLocalPoint(Transform, pixel, camera, out var local) && Graphic.Area.Contains(local) && Graphic.IsHit(local);

    protected internal override void OnEnabled() => CanvasTree.MarkChanged(Transform);

    protected internal override void OnDisabled() => CanvasTree.MarkChanged(Transform);
}
