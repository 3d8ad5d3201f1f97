namespace Engine;

/// <summary>
/// A rectangle that holds on to its parent's: its corners stand at the anchors (0 to 1 across the parent) plus an offset.
/// The pivot is the point of the rectangle that its position names.
/// </summary>
public sealed class RectTransform : Transform
{
    [Stored("anchorMin")]
    private Vector2 anchorMin = new(0.5f, 0.5f);

    [Stored("anchorMax")]
    private Vector2 anchorMax = new(0.5f, 0.5f);

    [Stored("anchored")]
    private Vector2 anchoredPosition;

    [Stored("size")]
    private Vector2 sizeDelta = new(100, 100);

    [Stored("pivot")]
    private Vector2 pivot = new(0.5f, 0.5f);

    private Vector2 size;
    private bool isStale = true;

    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    public Vector2 AnchoredPosition { get => anchoredPosition; set => Change(ref anchoredPosition, value); }

    /// <summary>The size where both anchors are one point; else the difference to the distance of the anchors.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }

    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - Vector2.Scale(sizeDelta, pivot);
        set
        {
            var change = value - OffsetMin;
            sizeDelta -= change;
            AnchoredPosition += Vector2.Scale(change, Vector2.one - pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + Vector2.Scale(sizeDelta, Vector2.one - pivot);
        set
        {
            var change = value - OffsetMax;
            sizeDelta += change;
            AnchoredPosition += Vector2.Scale(change, pivot);
        }
    }

    public Vector2 Size
    {
        get
        {
            Resolve();
            return size;
        }
    }

    /// <summary>In the object's own space, so the pivot is at 0, 0.</summary>
    public Rect Rect => new(-pivot.x * Size.x, -pivot.y * Size.y, Size.x, Size.y);

    /// <summary>A rectangle got, lost or reordered children; the interface then looks anew at its order and layout.</summary>
    internal static Action<RectTransform>? ChildrenChanged { get; set; }

    /// <summary>One was switched on or off; those beside it may have to move.</summary>
    internal static Action<RectTransform>? Switched { get; set; }

    /// <summary>Heard whenever the size may have changed.</summary>
    public event Action? Resized;

    public override Vector3 LocalPosition
    {
        get
        {
            Resolve();
            return localPosition;
        }
        set
        {
            Resolve();
            var moved = (Vector2)(value - localPosition);
            localPosition.z = value.z;
            AnchoredPosition = anchoredPosition + moved;
        }
    }

    public void SetSize(int axis, float length)
    {
        var parent = ParentSize[axis];
        var changed = sizeDelta;
        changed[axis] = length - parent * (anchorMax[axis] - anchorMin[axis]);
        SizeDelta = changed;
    }

    public void SetSize(Vector2 value)
    {
        SetSize(0, value.x);
        SetSize(1, value.y);
    }

    /// <summary>Fills the corners in world space: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = TransformPoint(new Vector3(rect.xMin, rect.yMin));
        corners[1] = TransformPoint(new Vector3(rect.xMin, rect.yMax));
        corners[2] = TransformPoint(new Vector3(rect.xMax, rect.yMax));
        corners[3] = TransformPoint(new Vector3(rect.xMax, rect.yMin));
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.zero;

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkStale();
    }

    /// <summary>Also called by the layout when a parent that is no rectangle changes what its children hang on.</summary>
    public void MarkStale()
    {
        MarkMoved();
        if (isStale)
            return;
        isStale = true;
        Resized?.Invoke();
        foreach (var child in Children)
            (child as RectTransform)?.MarkStale();
    }

    protected internal override void OnChildrenChanged() => ChildrenChanged?.Invoke(this);

    protected internal override void OnSwitched() => Switched?.Invoke(this);

    protected internal override void OnParentChanged() => MarkStale();

    protected internal override void OnLoaded() => isStale = true;

    private void Resolve()
    {
        if (!isStale)
            return;
        isStale = false;
        var parent = Parent as RectTransform;
        var available = parent?.Size ?? Vector2.zero;
        size = sizeDelta + Vector2.Scale(anchorMax - anchorMin, available);
        var anchor = anchorMin + Vector2.Scale(anchorMax - anchorMin, pivot);
        var origin = parent == null ? Vector2.zero : Vector2.Scale(anchor - parent.pivot, available);
        localPosition = new Vector3(origin.x + anchoredPosition.x, origin.y + anchoredPosition.y, localPosition.z);
    }
}
