namespace Engine;

public enum ScrollMovement
{
    Unrestricted,

    /// <summary>Can be pulled beyond its ends and springs back.</summary>
    Elastic,
    Clamped,
}

/// <summary>Moves its content under a viewport: by dragging, by the wheel, or from code.</summary>
public class ScrollView : Component, IDragPrepareHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    /// <summary>Slower than this, in units a second, nothing is seen to move.</summary>
    private const float SlowestSpeed = 1;

    /// <summary>How eagerly the content follows the wheel; most of the way is gone after 2 / this seconds.</summary>
    private const float WheelSpeed = 18;

    private Vector2 pointerStart;
    private Vector2 contentStart;
    private Vector2 lastPosition;
    private Rect lastView;
    private Rect lastContent;
    private Vector2 wheelWay;
    private bool isLaidOut;
    private bool isShowing;

    [Stored("content")]
    public RectTransform? Content { get; set; }

    /// <summary>What the content shows through; the view's own rectangle unless another is named.</summary>
    [Stored("viewport")]
    public RectTransform Viewport { get => field.OrNull() ?? GameObject.RectTransform; set; } = null!;

    [Stored("horizontal")]
    public bool Horizontal { get; set; }

    [Stored("vertical")]
    public bool Vertical { get; set; } = true;

    [Stored("movement")]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Seconds that it takes to spring back.</summary>
    [Stored("elasticity")]
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Goes on moving after the finger has lifted.</summary>
    [Stored("inertia")]
    public bool Inertia { get; set; } = true;

    /// <summary>The part of its speed that is left after a second.</summary>
    [Stored("deceleration")]
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Units for a turn of the wheel.</summary>
    [Stored("wheel")]
    public float ScrollSensitivity { get; set; } = 60;

    [Stored("horizontalBar")]
    public Scrollbar? HorizontalScrollbar { get; set; }

    [Stored("verticalBar")]
    public Scrollbar? VerticalScrollbar { get; set; }

    /// <summary>Of the content, in units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>
    /// 0 at the left and at the bottom, 1 at the right and at the top. Setting it moves the content within the call and keeps its speed.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            HorizontalNormalizedPosition = value.x;
            VerticalNormalizedPosition = value.y;
        }
    }

    public float HorizontalNormalizedPosition { get => PositionAlong(0); set => SetNormalizedPosition(value, 0); }

    public float VerticalNormalizedPosition { get => PositionAlong(1); set => SetNormalizedPosition(value, 1); }

    /// <summary>Heard after each frame in which the content or the view has moved.</summary>
    public event Action<Vector2>? ValueChanged;

    /// <summary>The content is being dragged or moves by itself.</summary>
    public bool IsScrolling { get; private set; }

    public event Action<bool>? ScrollingChanged;

    /// <summary>Code is moving the content.</summary>
    protected virtual bool IsGliding => false;

    /// <summary>Where the content lies, in the viewport's own space.</summary>
    protected Rect ContentBounds
    {
        get
        {
            if (!Content.Exists())
                return default;
            Span<Vector3> corners = stackalloc Vector3[4];
            Content.GetWorldCorners(corners);
            var toView = Viewport.WorldToLocal;
            Vector2 min = new(float.MaxValue, float.MaxValue), max = new(float.MinValue, float.MinValue);
            foreach (var corner in corners)
            {
                Vector2 point = (Vector3)System.Numerics.Vector3.Transform(corner, toView);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
            return Grow(Rect.MinMax(min.x, min.y, max.x, max.y), Viewport.Rect.size, Content.Pivot);
        }
    }

    public void StopMovement() => Velocity = wheelWay = Vector2.zero;

    public virtual void OnDragPrepare(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            StopMovement();
    }

    public virtual void OnBeginDrag(PointerEvent data)
    {
        if (data.Button != PointerButton.Left || !IsActiveAndEnabled || !Content.Exists()
            || !ScreenSpace.TryGetLocalPoint(Viewport, data.Position, data.PressCamera, out pointerStart))
            return;
        contentStart = Content.AnchoredPosition;
        IsDragging = true;
    }

    public virtual void OnDrag(PointerEvent data)
    {
        if (!IsDragging || data.Button != PointerButton.Left || !IsActiveAndEnabled || !Content.Exists()
            || !ScreenSpace.TryGetLocalPoint(Viewport, data.Position, data.PressCamera, out var point))
            return;
        var position = contentStart + point - pointerStart;
        var offset = Overshoot(position - Content.AnchoredPosition);
        if (Movement != ScrollMovement.Unrestricted)
            position += offset;
        if (Movement == ScrollMovement.Elastic)
            position -= new Vector2(Rubber(offset.x, Viewport.Size.x), Rubber(offset.y, Viewport.Size.y));
        SetContentPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent data)
    {
        if (data.Button == PointerButton.Left)
            IsDragging = false;
    }

    public virtual void OnScroll(PointerEvent data)
    {
        if (!IsActiveAndEnabled)
            return;
        var turned = new Vector2(data.Scroll.x, -data.Scroll.y);
        if (!Vertical && MathF.Abs(turned.y) > MathF.Abs(turned.x))
            turned = new Vector2(-turned.y, 0);
        Velocity = Vector2.zero;
        wheelWay += turned * ScrollSensitivity;
    }

    /// <summary>Moves the content to an anchored position, along the ways that are open.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        var current = Content!.AnchoredPosition;
        Content.AnchoredPosition = new Vector2(Horizontal ? position.x : current.x, Vertical ? position.y : current.y);
    }

    protected virtual void SetNormalizedPosition(float value, int axis)
    {
        if (!Content.Exists())
            return;
        LayOut();
        Layout.Run();
        Rect view = Viewport.Rect, content = ContentBounds;
        var start = view.position[axis] - value * (content.size[axis] - view.size[axis]);
        var position = Content.AnchoredPosition;
        position[axis] += start - content.position[axis];
        Content.AnchoredPosition = position;
    }

    protected internal override void OnEnabled()
    {
        if (HorizontalScrollbar.Exists())
            HorizontalScrollbar.ValueChanged += MoveHorizontally;
        if (VerticalScrollbar.Exists())
            VerticalScrollbar.ValueChanged += MoveVertically;
        isLaidOut = false;
    }

    protected internal override void OnDisabled()
    {
        if (HorizontalScrollbar != null)
            HorizontalScrollbar.ValueChanged -= MoveHorizontally;
        if (VerticalScrollbar != null)
            VerticalScrollbar.ValueChanged -= MoveVertically;
        IsDragging = false;
        StopMovement();
        TellScrolling(false);
    }

    protected internal override void OnLateStep()
    {
        if (!Content.Exists())
            return;
        LayOut();
        var delta = Clock.RealDelta;
        if (wheelWay != Vector2.zero)
            FollowWheel(delta);
        var offset = Overshoot(Vector2.zero);
        if (!IsDragging && delta > 0 && (offset != Vector2.zero || Velocity != Vector2.zero))
            Glide(offset, delta);
        if (IsDragging && Inertia && delta > 0)
            Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - lastPosition) / delta, delta * 10);
        TellScrolling(IsDragging || IsGliding || Velocity != Vector2.zero || wheelWay != Vector2.zero);
        Rect view = Viewport.Rect, content = ContentBounds;
        if (view == lastView && content == lastContent && Content.AnchoredPosition.Equals(lastPosition))
            return;
        (lastView, lastContent, lastPosition) = (view, content, Content.AnchoredPosition);
        ShowOnBar(HorizontalScrollbar, 0);
        ShowOnBar(VerticalScrollbar, 1);
        ValueChanged?.Invoke(NormalizedPosition);
    }

    /// <summary>How far the content, once moved by a step, would have to go back until no end of it stands within the view.</summary>
    protected Vector2 Overshoot(Vector2 step)
    {
        if (Movement == ScrollMovement.Unrestricted)
            return Vector2.zero;
        Rect view = Viewport.Rect, content = ContentBounds;
        return new Vector2(Horizontal ? Along(0) : 0, Vertical ? Along(1) : 0);

        float Along(int axis)
        {
            float before = view.position[axis] - (content.position[axis] + step[axis]);
            float after = view.position[axis] + view.size[axis] - (content.position[axis] + content.size[axis] + step[axis]);
            float low = before < -0.001f ? before : 0, high = after > 0.001f ? after : 0;
            // Lists hang from their upper left corner, so that end has the last word.
            return axis == 0 ? low != 0 ? low : high : high != 0 ? high : low;
        }
    }

    /// <summary>Moves the content because it has grown or shrunk before what the player sees, not because it scrolls.</summary>
    protected void ShiftContent(Vector2 way)
    {
        Content!.AnchoredPosition += way;
        contentStart += way;
        lastPosition += way;
    }

    private void TellScrolling(bool scrolls)
    {
        if (IsScrolling == scrolls)
            return;
        IsScrolling = scrolls;
        ScrollingChanged?.Invoke(scrolls);
    }

    private static float Rubber(float overshoot, float length) =>
        length <= 0 ? 0 : (1 - 1 / (MathF.Abs(overshoot) * 0.55f / length + 1)) * length * MathF.Sign(overshoot);

    /// <summary>Content smaller than the view counts as filling it, so it has one place to rest: where its pivot says.</summary>
    private static Rect Grow(Rect content, Vector2 view, Vector2 pivot)
    {
        var missing = Vector2.Max(view - content.size, Vector2.zero);
        Vector2 from = content.position - missing * pivot, size = content.size + missing;
        return new Rect(from.x, from.y, size.x, size.y);
    }

    /// <summary>A wheel turns in notches, the content glides.</summary>
    private void FollowWheel(float delta)
    {
        var way = wheelWay.magnitude < 0.5f ? wheelWay : wheelWay * (1 - MathF.Exp(-WheelSpeed * delta));
        wheelWay -= way;
        var back = Movement == ScrollMovement.Unrestricted ? Vector2.zero : Overshoot(way);
        if (back != Vector2.zero)
            wheelWay = Vector2.zero;
        SetContentPosition(Content!.AnchoredPosition + way + back);
    }

    private void Glide(Vector2 offset, float delta)
    {
        Vector2 position = Content!.AnchoredPosition, velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            if (Movement == ScrollMovement.Elastic && offset[axis] != 0)
                position[axis] = Maths.SmoothDamp(
                    position[axis], position[axis] + offset[axis], ref speed, Elasticity, float.PositiveInfinity, delta);
            else if (Inertia)
            {
                speed *= MathF.Pow(DecelerationRate, delta);
                position[axis] += speed * delta;
            }
            else
                speed = 0;
            velocity[axis] = MathF.Abs(speed) < SlowestSpeed ? 0 : speed;
        }
        Velocity = velocity;
        if (Movement == ScrollMovement.Clamped)
            position += Overshoot(position - Content.AnchoredPosition);
        SetContentPosition(position);
    }

    private float PositionAlong(int axis)
    {
        Rect view = Viewport.Rect, content = ContentBounds;
        float hidden = content.size[axis] - view.size[axis], gone = view.position[axis] - content.position[axis];
        return hidden > 0.001f ? gone / hidden : gone > 0 ? 1 : 0;
    }

    private void MoveHorizontally(float value)
    {
        if (!isShowing)
            HorizontalNormalizedPosition = value;
    }

    private void MoveVertically(float value)
    {
        if (!isShowing)
            VerticalNormalizedPosition = value;
    }

    private void ShowOnBar(Scrollbar? bar, int axis)
    {
        if (!bar.Exists())
            return;
        isShowing = true;
        bar.Size = lastContent.size[axis] > 0 ? lastView.size[axis] / lastContent.size[axis] : 1;
        bar.Value = PositionAlong(axis);
        isShowing = false;
    }

    /// <summary>The first question about the content may come before its first layout.</summary>
    private void LayOut()
    {
        if (isLaidOut || !Content.Exists())
            return;
        isLaidOut = true;
        Layout.RebuildNow(Content);
        (lastView, lastContent, lastPosition) = (Viewport.Rect, ContentBounds, Content.AnchoredPosition);
    }
}
