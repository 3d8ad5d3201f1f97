namespace Engine;

/// <summary>
/// Turns mouse, fingers and keys into events for the objects under them. A tap is heard as down, up, click. While a pointer is held,
/// what it enters and leaves still hears of it. The first one that is switched on works; without one, the interface is deaf.
/// </summary>
public class EventSystem : Component
{
    private const float DoubleClickTime = 0.3f;
    private static readonly List<EventSystem> Active = [];
    private static readonly Comparison<RaycastResult> NearestFirst = Compare;

    private readonly Dictionary<int, PointerEvent> pointers = [];
    private readonly List<RaycastResult> hits = [];
    private readonly InterfaceEvent plain = new();
    private bool isSelecting;
    private bool isClicked;

    public static EventSystem? Current => Active.Count > 0 ? Active[0] : null;

    /// <summary>The way that a held pointer must go before it drags, in pixels of a screen with 160 to the inch.</summary>
    [Stored("dragThreshold")]
    public float DragThreshold { get; set; } = 10;

    /// <summary>Selected when the system is first switched on.</summary>
    [Stored("firstSelected")]
    public GameObject? FirstSelected { get; set; }

    /// <summary>Gets keys and the submit event.</summary>
    public GameObject? Selected { get; private set; }

    public float DragThresholdInPixels => MathF.Max(DragThreshold, DragThreshold * Screen.Density / 160);

    /// <summary>The pointer's event; the mouse with its left button, or the first finger, is <see cref="PointerEvent.Main"/>.</summary>
    public PointerEvent? PointerOf(int id) => pointers.GetValueOrDefault(id);

    /// <summary>Moves the selection. Whoever loses it hears of it first.</summary>
    public void SetSelected(GameObject? target, InterfaceEvent? cause = null)
    {
        if (isSelecting)
            return;
        isClicked = cause is PointerEvent;
        if (target == Selected)
            return;
        isSelecting = true;
        var data = cause ?? plain;
        Notify.Tell<IDeselectHandler, InterfaceEvent>(Selected, data, static (handler, data) => handler.OnDeselect(data));
        Selected = target;
        isSelecting = false;
        Notify.Tell<ISelectHandler, InterfaceEvent>(Selected, data, static (handler, data) => handler.OnSelect(data));
    }

    /// <summary>Everything under a pixel that takes touches, what covers the rest first.</summary>
    public void RaycastAll(PointerEvent data, List<RaycastResult> results)
    {
        results.Clear();
        for (var i = 0; i < Raycaster.Active.Count; i++)
            Raycaster.Active[i].Raycast(data, results);
        PointerArea.RaycastAll(data.Position, results);
        results.Sort(NearestFirst);
    }

    /// <summary>Takes the input of a frame.</summary>
    protected virtual void Process()
    {
        StepSelected();
        ProcessPointer(PointerEvent.Main, PointerButton.Left, Input.PointerPosition, Input.ButtonDown(0), Input.ButtonUp(0));
        ProcessPointer(PointerEvent.RightButton, PointerButton.Right, Input.PointerPosition, Input.ButtonDown(1), Input.ButtonUp(1));
        ProcessPointer(PointerEvent.MiddleButton, PointerButton.Middle, Input.PointerPosition, Input.ButtonDown(2), Input.ButtonUp(2));
        if (Input.Scroll.sqrMagnitude > 0)
            TellScroll(pointers[PointerEvent.Main]);
        for (var i = 0; i < Input.Touches.Count; i++)
            if (Input.Touches[i] is { FingerId: not PointerEvent.Main } finger)
                ProcessFinger(finger);
    }

    protected internal override void OnEnabled()
    {
        Active.Add(this);
        if (FirstSelected.Exists() && !Selected.Exists())
            SetSelected(FirstSelected);
    }

    protected internal override void OnDisabled()
    {
        Active.Remove(this);
        foreach (var pointer in pointers.Values)
            Forget(pointer);
        pointers.Clear();
    }

    internal static void ProcessCurrent() => Current?.Process();

    internal static void Reset() => Active.Clear();

    private void StepSelected()
    {
        if (!Selected.Exists() || !Selected.ActiveInHierarchy)
        {
            if (Selected != null)
                SetSelected(null);
            return;
        }
        plain.IsUsed = false;
        Notify.Tell<ISelectedStepHandler, InterfaceEvent>(Selected, plain, static (handler, data) => handler.OnSelectedStep(data));
        // Whoever has clicked a button doesn't mean it again when he presses Enter later.
        if (!plain.IsUsed && !isClicked && Input.KeyDown(Key.Enter))
            Notify.Tell<ISubmitHandler, InterfaceEvent>(Selected, plain, static (handler, data) => handler.OnSubmit(data));
    }

    private void ProcessFinger(Touch finger)
    {
        var ends = finger.Phase is TouchPhase.Ended or TouchPhase.Canceled;
        ProcessPointer(finger.FingerId, PointerButton.Left, finger.Position, finger.Phase == TouchPhase.Began, ends);
        if (!ends)
            return;
        Hover(pointers[finger.FingerId], null);
        pointers.Remove(finger.FingerId);
    }

    private void ProcessPointer(int id, PointerButton button, Vector2 position, bool wentDown, bool wentUp)
    {
        if (!pointers.TryGetValue(id, out var data))
            pointers.Add(id, data = new PointerEvent { Id = id, Button = button, Position = position });
        // The other mouse buttons share the place, so only their clicks and drags count.
        var isIdle = id is PointerEvent.RightButton or PointerEvent.MiddleButton && !wentDown && !data.IsDown;
        if (isIdle)
            return;
        data.IsUsed = false;
        data.Delta = position - data.Position;
        data.Position = position;
        data.Scroll = id == PointerEvent.Main ? Input.Scroll : Vector2.zero;
        RaycastAll(data, hits);
        data.Hit = hits.Count > 0 ? hits[0] : default;
        if (wentDown)
            Press(data);
        if (id is not (PointerEvent.RightButton or PointerEvent.MiddleButton))
            Hover(data, data.Hit.GameObject);
        Drag(data);
        if (wentUp)
            Release(data);
    }

    private void Press(PointerEvent data)
    {
        var over = data.Hit.GameObject;
        data.IsDown = true;
        data.IsDragging = false;
        data.CanClick = true;
        data.UsesDragThreshold = true;
        data.Delta = Vector2.zero;
        data.PressPosition = data.Position;
        data.PressHit = data.Hit;
        data.PressedOver = over;
        if (Notify.HandlerOf<ISelectHandler>(over) != Selected)
            SetSelected(null, data);
        // What is pressed is inside already: controls expect the pointer to have entered.
        Hover(data, over);
        var pressed = Notify.HandlerOf<IPointerDownHandler>(over);
        Notify.Tell<IPointerDownHandler, PointerEvent>(pressed, data, static (handler, data) => handler.OnPointerDown(data));
        pressed ??= Notify.HandlerOf<IPointerClickHandler>(over);
        var isRepeated = pressed != null && pressed == data.Pressed && Clock.RealTime - data.ClickTime < DoubleClickTime;
        data.ClickCount = isRepeated ? data.ClickCount + 1 : 1;
        data.ClickTime = Clock.RealTime;
        data.Pressed = pressed;
        data.Dragged = Notify.HandlerOf<IDragHandler>(over);
        Notify.Tell<IDragPrepareHandler, PointerEvent>(data.Dragged, data, static (handler, data) => handler.OnDragPrepare(data));
    }

    private void Drag(PointerEvent data)
    {
        if (!data.IsDown || !data.Dragged.Exists() || data.Delta.sqrMagnitude == 0)
            return;
        if (!data.IsDragging)
        {
            if (data.UsesDragThreshold && (data.Position - data.PressPosition).magnitude < DragThresholdInPixels)
                return;
            data.IsDragging = true;
            Notify.Tell<IBeginDragHandler, PointerEvent>(data.Dragged, data, static (handler, data) => handler.OnBeginDrag(data));
        }
        if (data.Pressed != data.Dragged)
        {
            // The drag takes the press away from what was tapped.
            Notify.Tell<IPointerUpHandler, PointerEvent>(data.Pressed, data, static (handler, data) => handler.OnPointerUp(data));
            data.CanClick = false;
            data.Pressed = null;
            data.PressedOver = null;
        }
        Notify.Tell<IDragHandler, PointerEvent>(data.Dragged, data, static (handler, data) => handler.OnDrag(data));
    }

    private static void Release(PointerEvent data)
    {
        data.IsDown = false;
        var over = data.Hit.GameObject;
        Notify.Tell<IPointerUpHandler, PointerEvent>(data.Pressed, data, static (handler, data) => handler.OnPointerUp(data));
        var clicked = Notify.HandlerOf<IPointerClickHandler>(over);
        if (data.CanClick && clicked != null && clicked == data.Pressed)
            Notify.Tell<IPointerClickHandler, PointerEvent>(clicked, data, static (handler, data) => handler.OnPointerClick(data));
        else if (data.IsDragging)
            Notify.TellUpwards<IDropHandler, PointerEvent>(over, data, static (handler, data) => handler.OnDrop(data));
        EndDrag(data);
        data.CanClick = false;
        data.PressedOver = null;
    }

    private static void EndDrag(PointerEvent data)
    {
        if (data.IsDragging)
            Notify.Tell<IEndDragHandler, PointerEvent>(data.Dragged, data, static (handler, data) => handler.OnEndDrag(data));
        data.IsDragging = false;
        data.Dragged = null;
    }

    /// <summary>The system is switched off in the middle of something: nothing may stay pressed.</summary>
    private static void Forget(PointerEvent data)
    {
        if (data.IsDown)
            Notify.Tell<IPointerUpHandler, PointerEvent>(data.Pressed, data, static (handler, data) => handler.OnPointerUp(data));
        data.IsDown = false;
        EndDrag(data);
        Hover(data, null);
    }

    private static void TellScroll(PointerEvent data) =>
        Notify.TellUpwards<IScrollHandler, PointerEvent>(data.Hit.GameObject, data, static (handler, data) => handler.OnScroll(data));

    /// <summary>Leaves what lies outside of the new object's ancestors, then enters the new ones.</summary>
    private static void Hover(PointerEvent data, GameObject? over)
    {
        if (over == data.Entered && (over == null || over.Exists()))
            return;
        data.Entered = over;
        if (data.Id == PointerEvent.Main)
            ShowCursor(over);
        var kept = 0;
        for (var i = 0; i < data.Hovered.Count; i++)
        {
            var old = data.Hovered[i];
            if (over.Exists() && old.Exists() && over.Transform.IsChildOf(old.Transform))
                data.Hovered[kept++] = old;
            else
                Notify.Tell<IPointerExitHandler, PointerEvent>(old, data, static (handler, data) => handler.OnPointerExit(data));
        }
        data.Hovered.RemoveRange(kept, data.Hovered.Count - kept);
        if (!over.Exists())
            return;
        var place = 0;
        for (var at = over.Transform; at != null && (place >= data.Hovered.Count || data.Hovered[place] != at.GameObject); at = at.Parent)
        {
            data.Hovered.Insert(place++, at.GameObject);
            Notify.Tell<IPointerEnterHandler, PointerEvent>(at.GameObject, data, static (handler, data) => handler.OnPointerEnter(data));
        }
    }

    private static void ShowCursor(GameObject? over)
    {
        if (Host.Current is { } host)
            host.Window.Cursor = over.OrNull()?.GetComponentInParent<Selectable>() switch
            {
                InputField => CursorShape.Text,
                { } control when control.IsInteractable() => CursorShape.Hand,
                _ => CursorShape.Arrow,
            };
    }

    /// <summary>The same order in which things are drawn over each other, backwards.</summary>
    private static int Compare(RaycastResult a, RaycastResult b)
    {
        var order = ViewOf(b).CompareTo(ViewOf(a));
        if (order == 0)
            order = PriorityOf(b).CompareTo(PriorityOf(a));
        if (order == 0)
            order = b.Tier.CompareTo(a.Tier);
        if (order == 0 && RootOf(a) != RootOf(b))
        {
            // What was added later covers.
            order = a.Distance.CompareTo(b.Distance);
            return order == 0 ? b.Index.CompareTo(a.Index) : order;
        }
        if (order == 0)
            order = b.Depth.CompareTo(a.Depth);
        return order == 0 ? a.Index.CompareTo(b.Index) : order;
    }

    /// <summary>What lies on the window comes after all cameras.</summary>
    private static float ViewOf(in RaycastResult result) => result.Tier.IsOnWindow ? float.MaxValue : result.Camera?.Depth ?? float.MaxValue;

    private static Canvas? RootOf(in RaycastResult result) => (result.Raycaster as GraphicRaycaster)?.Canvas?.Root;

    private static int PriorityOf(in RaycastResult result) => result.Raycaster.Exists() ? result.Raycaster.SortOrderPriority : int.MinValue;
}
