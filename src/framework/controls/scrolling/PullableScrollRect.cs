namespace Jorn.V1_1;

/// <summary>A scroll view that tells when it is let go beyond an end.</summary>
public class PullableScrollRect : ScrollView
{
    private bool isDraggable = true;

    public event Action? onPullBottom;

    public event Action? onPullTop;

    public event Action? onBeginDrag;

    public void SetDraggable(bool isDraggable) => this.isDraggable = isDraggable;

    public override void OnBeginDrag(PointerEvent data)
    {
        if (!isDraggable)
            return;
        base.OnBeginDrag(data);
        onBeginDrag?.Invoke();
    }

    public override void OnDrag(PointerEvent data)
    {
        if (isDraggable)
            base.OnDrag(data);
    }

    public override void OnEndDrag(PointerEvent data)
    {
        // A drag that was under way when dragging was switched off ends all the same.
        if (!isDraggable && !IsDragging)
            return;
        base.OnEndDrag(data);
        if (!isDraggable)
            return;
        if (VerticalNormalizedPosition < 0 && onPullBottom != null)
            onPullBottom();
        else if (VerticalNormalizedPosition > 1)
            onPullTop?.Invoke();
    }
}
