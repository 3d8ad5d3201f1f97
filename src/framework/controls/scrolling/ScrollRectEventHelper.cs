/// <summary>Tells objects in a list that the list is being dragged; they find it among their parents.</summary>
public class ScrollRectEventHelper : Component, IDragHandler
{
    public event Action? OnDragEvent;

    public void OnDrag(PointerEvent data) => OnDragEvent?.Invoke();
}
