namespace Engine;

/// <summary>Reports taps on the links of the label beside it. Taps elsewhere go to whoever stands above.</summary>
public class TextLinks : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    /// <summary>Gets what the link leads to.</summary>
    public event Action<string>? Tapped;

    private GameObject? Above => Transform.Parent?.GameObject;

    public virtual void OnPointerDown(PointerEvent data)
    {
        if (LinkAt(data) == null)
            Notify.TellUpwards<IPointerDownHandler, PointerEvent>(Above, data, static (handler, data) => handler.OnPointerDown(data));
    }

    public virtual void OnPointerUp(PointerEvent data) =>
        Notify.TellUpwards<IPointerUpHandler, PointerEvent>(Above, data, static (handler, data) => handler.OnPointerUp(data));

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (LinkAt(data) is { } link)
            OnTapped(link);
        else
            Notify.TellUpwards<IPointerClickHandler, PointerEvent>(Above, data, static (handler, data) => handler.OnPointerClick(data));
    }

    protected virtual void OnTapped(string link) => Tapped?.Invoke(link);

    protected internal override void OnEnabled()
    {
        if (GetComponent<Label>() is { } label)
            label.RaycastTarget = true;
    }

    private string? LinkAt(PointerEvent data) =>
        GetComponent<Label>() is { } label && ScreenSpace.TryGetLocalPoint(Transform, data.Position, data.PressCamera, out var point)
            ? label.LinkAt(point)
            : null;
}
