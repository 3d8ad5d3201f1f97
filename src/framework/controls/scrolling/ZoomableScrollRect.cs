/// <summary>A scroll view whose content two fingers zoom. Beyond its limits it gives way a little, and springs back when they lift.</summary>
public class ZoomableScrollRect : ScrollView, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>A turn of the wheel does as much as fingers that part by so many pixels.</summary>
    private const float WheelStep = 80;

    /// <summary>Scale for a pixel between the fingers, on a screen of the reference size.</summary>
    public float zoomVelocity = 0.001f;
    public float maxScale = 2;
    public float maxElasticScale = 2.5f;
    public float minScale = 1;
    public float minElasticScale = 0.5f;
    public Vector2 referenceResolution = new(960, 640);

    /// <summary>How much a pinch still does beyond the limits.</summary>
    public float elasticFrictionRatio = 1;

    /// <summary>The pointers that are held, in the order in which they went down.</summary>
    private readonly List<TouchInfo> touchInfos = [];
    private float resolutionRatio = 1;
    private Vector3 defaultScale = Vector3.one;
    private Vector2 defaultPos;
    private ScrollMovement _movementTypeBeforeInput;
    private bool _resetMovementTypeAfterInput;
    private float recoverVel;

    /// <summary>One finger pans.</summary>
    public bool isOnDragging { get; private set; }

    private readonly record struct TouchInfo(int pointerID, PointerEvent data, Vector2 position)
    {
        public TouchInfo(PointerEvent data) : this(data.Id, data, data.Position)
        {
        }
    }

    public void RestoreDefault()
    {
        if (!Content.Exists())
            return;
        Content.LocalScale = defaultScale;
        Content.AnchoredPosition = defaultPos;
    }

    /// <summary>Until the player touches it, the view moves its content in another way.</summary>
    public void SetTemporaryMovementTypeAndResetAfterInput(ScrollMovement tempMovementType)
    {
        if (!_resetMovementTypeAfterInput)
            _movementTypeBeforeInput = Movement;
        Movement = tempMovementType;
        _resetMovementTypeAfterInput = true;
    }

    public void ResetMovementType()
    {
        if (_resetMovementTypeAfterInput)
            Movement = _movementTypeBeforeInput;
        _resetMovementTypeAfterInput = false;
    }

    public void OnPointerDown(PointerEvent data)
    {
        Remember(data);
        ResetMovementType();
        if (touchInfos.Count > 1 && isOnDragging)
            base.OnEndDrag(touchInfos[0].data);
    }

    public void OnPointerUp(PointerEvent data)
    {
        if (touchInfos.RemoveAll(touch => touch.pointerID == data.Id) == 0 || touchInfos.Count != 1)
            return;
        isOnDragging = false;
        base.OnBeginDrag(touchInfos[0].data);
    }

    public override void OnBeginDrag(PointerEvent data)
    {
        OnPointerDown(data);
        if (touchInfos.Count != 1)
            return;
        isOnDragging = true;
        base.OnBeginDrag(data);
    }

    public override void OnEndDrag(PointerEvent data)
    {
        OnPointerUp(data);
        if (touchInfos.Count > 0)
            return;
        isOnDragging = false;
        base.OnEndDrag(data);
    }

    public override void OnDrag(PointerEvent data)
    {
        if (touchInfos.Count <= 1)
        {
            isOnDragging = true;
            base.OnDrag(data);
        }
        else if (touchInfos.FindIndex(touch => touch.pointerID == data.Id) is var finger and (0 or 1))
            Pinch(touchInfos[finger].position, data.Position, touchInfos[1 - finger].position);
        Remember(data);
    }

    /// <summary>A mouse has no second finger: with Control held its wheel zooms, and what lies under the pointer stays there.</summary>
    public override void OnScroll(PointerEvent data)
    {
        if (!Input.KeyHeld(Key.Control))
        {
            base.OnScroll(data);
            return;
        }
        if (!IsActiveAndEnabled || !Content.Exists())
            return;
        ResetMovementType();
        StopMovement();
        ZoomAround(data.Position - Screen.Size / 2, data.Scroll.y * WheelStep);
    }

    protected override void OnFirstStep()
    {
        resolutionRatio = Screen.Size.magnitude / referenceResolution.magnitude;
        if (Content.Exists())
            (defaultScale, defaultPos) = (Content.LocalScale, Content.AnchoredPosition);
    }

    protected override void OnLateStep()
    {
        base.OnLateStep();
        if (Content.Exists() && touchInfos.Count == 0)
            SpringBack(Content);
        if (touchInfos.Count > 1)
            recoverVel = 0;
    }

    protected override void OnDisabled()
    {
        touchInfos.Clear();
        isOnDragging = false;
        base.OnDisabled();
    }

    private void Remember(PointerEvent data)
    {
        // The other buttons of a mouse are no second finger.
        if (data.Button != PointerButton.Left)
            return;
        var known = touchInfos.FindIndex(touch => touch.pointerID == data.Id);
        if (known < 0)
            touchInfos.Add(new TouchInfo(data));
        else
            touchInfos[known] = new TouchInfo(data);
    }

    /// <summary>The point between the fingers stays where it is.</summary>
    private void Pinch(Vector2 from, Vector2 to, Vector2 other)
    {
        if (!Content.Exists())
            return;
        ZoomAround((to + other) / 2 - Screen.Size / 2, (to - other).magnitude - (from - other).magnitude);
    }

    private void ZoomAround(Vector2 middle, float level)
    {
        var before = Content!.LocalScale.x;
        Scale(level);
        var still = middle * before;
        Content.AnchoredPosition = still + (Content.AnchoredPosition - still) * (Content.LocalScale.x / before);
    }

    private void Scale(float level)
    {
        float current = Content!.LocalScale.x, way = zoomVelocity * level * resolutionRatio, friction = elasticFrictionRatio;
        float wanted;
        if (minScale < current && current < maxScale)
        {
            wanted = current + way;
            if (wanted < minScale)
                wanted = minScale - (minScale - wanted) * friction;
            else if (wanted > maxScale)
                wanted = maxScale + (wanted - maxScale) * friction;
        }
        else
        {
            wanted = current + way * friction;
            if (minScale < wanted && wanted < maxScale)
                wanted = current < minScale ? minScale + friction * (wanted - minScale)
                    : current > maxScale ? maxScale - friction * (maxScale - wanted)
                    : wanted;
        }
        Content.LocalScale = Vector3.one * Math.Clamp(wanted, minElasticScale, maxElasticScale);
    }

    private void SpringBack(RectTransform content)
    {
        var current = content.LocalScale.x;
        if (current >= minScale && current <= maxScale)
            return;
        var target = current < minScale ? minScale : maxScale;
        var next = Maths.SmoothDamp(current, target, ref recoverVel, Elasticity, float.PositiveInfinity, Clock.RealDelta);
        // The last bit would take for ever.
        if (MathF.Abs(next - target) < 0.0001f)
            next = target;
        content.LocalScale = Vector3.one * next;
        var place = content.LocalPosition;
        content.LocalPosition = new Vector3(place.x * next / current, place.y * next / current, place.z);
    }
}
