namespace Engine;

public interface IInterfaceHandler;

public interface IPointerDownHandler : IInterfaceHandler
{
    void OnPointerDown(PointerEvent data);
}

/// <summary>Heard by the object that took the press, wherever the pointer is by then, and before the click.</summary>
public interface IPointerUpHandler : IInterfaceHandler
{
    void OnPointerUp(PointerEvent data);
}

public interface IPointerClickHandler : IInterfaceHandler
{
    void OnPointerClick(PointerEvent data);
}

public interface IPointerEnterHandler : IInterfaceHandler
{
    void OnPointerEnter(PointerEvent data);
}

public interface IPointerExitHandler : IInterfaceHandler
{
    void OnPointerExit(PointerEvent data);
}

/// <summary>A pointer went down on something that can be dragged; it may still become a click.</summary>
public interface IDragPrepareHandler : IInterfaceHandler
{
    void OnDragPrepare(PointerEvent data);
}

public interface IBeginDragHandler : IInterfaceHandler
{
    void OnBeginDrag(PointerEvent data);
}

public interface IDragHandler : IInterfaceHandler
{
    void OnDrag(PointerEvent data);
}

public interface IEndDragHandler : IInterfaceHandler
{
    void OnEndDrag(PointerEvent data);
}

/// <summary>Something else was dragged here and let go.</summary>
public interface IDropHandler : IInterfaceHandler
{
    void OnDrop(PointerEvent data);
}

public interface IScrollHandler : IInterfaceHandler
{
    void OnScroll(PointerEvent data);
}

/// <summary>Enter was pressed while the object was selected.</summary>
public interface ISubmitHandler : IInterfaceHandler
{
    void OnSubmit(InterfaceEvent data);
}

public interface ISelectHandler : IInterfaceHandler
{
    void OnSelect(InterfaceEvent data);
}

/// <summary>Gets the pointer event where a press elsewhere took the selection away.</summary>
public interface IDeselectHandler : IInterfaceHandler
{
    void OnDeselect(InterfaceEvent data);
}

/// <summary>Heard by the selected object each frame, before anybody else sees the keys.</summary>
public interface ISelectedStepHandler : IInterfaceHandler
{
    void OnSelectedStep(InterfaceEvent data);
}

/// <summary>Decides whether touches reach what lies below its object.</summary>
public interface IPointerFilter
{
    bool Lets(Vector2 pixel, Camera? camera);
}
