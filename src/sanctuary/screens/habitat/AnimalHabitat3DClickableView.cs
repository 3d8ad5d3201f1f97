/// <summary>Something that stands in a habitat and can be tapped. Who drags the ground along by it doesn't tap it.</summary>
public abstract class AnimalHabitat3DClickableView : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    /// <summary>In pixels, squared.</summary>
    private const float FurthestTap = 500;

    /// <summary>Told whether the guide has tapped, who may always.</summary>
    public Action<bool>? OnClick;

    private Vector3 _lastMousePos;
    private bool _isDrag;
    private bool isHeld;

    public void ForceClick() => OnClick?.Invoke(true);

    public void OnPointerDown(PointerEvent data)
    {
        _lastMousePos = Input.PointerPosition;
        isHeld = true;
    }

    public void OnPointerUp(PointerEvent data)
    {
        Follow();
        isHeld = false;
    }

    public void OnPointerClick(PointerEvent data)
    {
        if (!_isDrag && !Services.Of<IChatManagerWrapper>().IsShowing() && !IsOverButton(data))
            OnClick?.Invoke(false);
    }

    protected override void OnStep()
    {
        if (isHeld)
            Follow();
    }

    private void Follow() => _isDrag = ((Vector3)Input.PointerPosition - _lastMousePos).sqrMagnitude > FurthestTap;

    /// <summary>Buttons that lie over the habitat keep their taps.</summary>
    private static bool IsOverButton(PointerEvent data)
    {
        if (EventSystem.Current is not { } events)
            return false;
        var hits = new List<RaycastResult>();
        events.RaycastAll(data, hits);
        return hits.Exists(static hit => hit.GameObject.OrNull()?.GetComponentInParent<Button>() is not null);
    }
}
