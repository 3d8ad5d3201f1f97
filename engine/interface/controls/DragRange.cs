namespace Engine;

public enum RangeDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>A handle that is dragged along a track.</summary>
public abstract class DragRange : Selectable, IDragPrepareHandler, IDragHandler
{
    private float grabbedAt;

    [Stored("direction")]
    public RangeDirection Direction { get; set; }

    /// <summary>Moves within its parent, which is the track.</summary>
    [Stored("handle")]
    public RectTransform? Handle { get; set; }

    protected int Axis => Direction is RangeDirection.LeftToRight or RangeDirection.RightToLeft ? 0 : 1;

    protected bool IsReversed => Direction is RangeDirection.RightToLeft or RangeDirection.TopToBottom;

    /// <summary>The part of the way that the handle has gone, from 0 to 1.</summary>
    protected abstract float Progress { get; set; }

    /// <summary>The part of the track that the handle takes up by itself; a handle of a fixed size takes none.</summary>
    protected virtual float HandleShare => 0;

    protected RectTransform Track => Handle.Exists() && Handle.Parent is RectTransform track ? track : GameObject.RectTransform;

    public override void OnPointerDown(PointerEvent data)
    {
        base.OnPointerDown(data);
        if (!MayDrag(data) || !ScreenSpace.TryGetLocalPoint(Track, data.Position, data.PressCamera, out var point))
            return;
        var isOnHandle = Handle.Exists() && ScreenSpace.Contains(Handle, data.Position, data.PressCamera);
        grabbedAt = isOnHandle ? Along(point) - Progress * (1 - HandleShare) : HandleShare / 2;
        if (!isOnHandle)
            MoveTo(point);
    }

    public virtual void OnDragPrepare(PointerEvent data) => data.UsesDragThreshold = false;

    public virtual void OnDrag(PointerEvent data)
    {
        if (MayDrag(data) && ScreenSpace.TryGetLocalPoint(Track, data.Position, data.PressCamera, out var point))
            MoveTo(point);
    }

    protected bool MayDrag(PointerEvent data) => IsActiveAndEnabled && IsInteractable() && data.Button == PointerButton.Left;

    /// <summary>Stretches a rectangle over a part of the track.</summary>
    protected void Span(RectTransform? target, float from, float to)
    {
        if (!target.Exists())
            return;
        Vector2 min = target.AnchorMin, max = target.AnchorMax;
        (min[Axis], max[Axis]) = IsReversed ? (1 - to, 1 - from) : (from, to);
        target.AnchorMin = min;
        target.AnchorMax = max;
    }

    private void MoveTo(Vector2 point)
    {
        var room = 1 - HandleShare;
        if (room > 0)
            Progress = Maths.Clamp01((Along(point) - grabbedAt) / room);
    }

    private float Along(Vector2 point)
    {
        var track = Track.Rect;
        var share = (point[Axis] - track.position[Axis]) / MathF.Max(track.size[Axis], 1e-3f);
        return IsReversed ? 1 - share : share;
    }
}

/// <summary>Picks a value between two others.</summary>
public class Slider : DragRange
{
    /// <summary>Reaches from the start of the track to the handle.</summary>
    [Stored("fill")]
    public RectTransform? Fill { get; set; }

    [Stored("min")]
    public float MinValue { get; set; }

    [Stored("max")]
    public float MaxValue { get; set; } = 1;

    [Stored("whole")]
    public bool WholeNumbers { get; set; }

    [Stored("value")]
    public float Value
    {
        get;
        set
        {
            // While its values are still being filled in, the limits may not be known yet.
            var next = WasCreated ? Math.Clamp(WholeNumbers ? MathF.Round(value) : value, MinValue, MathF.Max(MinValue, MaxValue)) : value;
            if (field == next)
                return;
            field = next;
            if (!WasCreated)
                return;
            Show();
            ValueChanged?.Invoke(next);
        }
    }

    public float NormalizedValue
    {
        get => Maths.InverseLerp(MinValue, MaxValue, Value);
        set => Value = Maths.Lerp(MinValue, MaxValue, value);
    }

    public event Action<float>? ValueChanged;

    protected override float Progress { get => NormalizedValue; set => NormalizedValue = value; }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Show()
    {
        Span(Fill, 0, NormalizedValue);
        Span(Handle, NormalizedValue, NormalizedValue);
    }
}

/// <summary>Shows and moves the visible part of something longer.</summary>
public class Scrollbar : DragRange
{
    [Stored("value")]
    public float Value
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show();
            ValueChanged?.Invoke(value);
        }
    }

    /// <summary>The visible part, from 0 to 1.</summary>
    [Stored("size")]
    public float Size
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            Show();
        }
    } = 0.2f;

    public event Action<float>? ValueChanged;

    protected override float Progress { get => Maths.Clamp01(Value); set => Value = value; }

    protected override float HandleShare => Size;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Show() => Span(Handle, Progress * (1 - Size), Progress * (1 - Size) + Size);
}
