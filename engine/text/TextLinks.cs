namespace Engine;

/// <summary>Reports taps on the links of the label beside it. Taps elsewhere go to whoever stands above.</summary>
public class TextLinks : Component, IPointerClickHandler
{
    /// <summary>Gets what the link leads to.</summary>
    public event Action<string>? Tapped;

    public virtual void OnPointerClick(PointerEvent data)
    {
        if (ScreenSpace.TryGetLocalPoint(Transform, data.Position, data.PressCamera, out var point) && GetComponent<Label>()?.LinkAt(point) is { } link)
            OnTapped(link);
        else
            Notify.TellUpwards<IPointerClickHandler, PointerEvent>(Transform.Parent?.GameObject, data, static (handler, data) => handler.OnPointerClick(data));
    }

    protected virtual void OnTapped(string link) => Tapped?.Invoke(link);
}
