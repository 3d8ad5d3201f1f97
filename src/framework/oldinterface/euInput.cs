/*
 * Follows fingers from frame to frame and keeps one euTouchProcess for each open touch, by finger
 * id. OnStep marks the open touches as missing, and Follow clears the mark of those still reported
 * while it starts, moves or ends them. StartTouch offers a new touch to the active canvases in
 * their order. A touch whose mark remains is ended as cancelled.
 */
namespace Jorn.V1_0;

/// <summary>Brings each finger to the canvases of the older interface, the first of them first.</summary>
public class euInput : Component
{
    private const float OverlayDepth = 10;

    /// <summary>No touch counts while set.</summary>
    public static bool ignoreAllInputs;

    /// <summary>Touches count also while the application shows a dialog or asks for patience.</summary>
    public static bool ignoreOvmark;

    public euCanvas[] canvases = [];

    /// <summary>
    /// Sorted by finger id, so of several lost fingers the lowest id goes first.
    /// </summary>
    private readonly SortedDictionary<int, euTouchProcess> dict = [];
    private static euInput? inst;

    public static euInput? Inst => inst.OrNull();

    private static bool IsApplicationBusy => !ignoreOvmark && VexoApplication.Instance is { IsModalOrSpinner: true };

    private IEnumerable<euCanvas> ActiveCanvases => canvases.Where(static canvas => canvas.Exists() && canvas.GameObject.ActiveInHierarchy);

    public bool IsModalCanvasActive() =>
        ActiveCanvases.Any(static canvas => canvas is { modalDialog: true, clickBehavior: not euClickBehavior.Ignore });

    /// <summary>Whether one of its canvases, on this sorting layer or above it, would take a touch there.</summary>
    public bool IsOverCanvas(Vector3 screenPos, int sortLayer) => !IsApplicationBusy && ActiveCanvases.Any(canvas =>
        canvas.sortLayerID >= sortLayer && canvas.CanRespondToTouch(screenPos, canvas.GetLocalTouchPosition(screenPos)));

    public void StartTouch(Touch touch, Vector3 screenPos)
    {
        if (IsApplicationBusy || IsOverNewerInterface(screenPos))
            return;
        // A finger that starts again without having ended gets its old touch cancelled before the
        // new one takes its place.
        if (dict.TryGetValue(touch.FingerId, out var open))
            open.End(screenPos, true);
        var process = new euTouchProcess { fingerId = touch.FingerId, touch = touch, startPosition = screenPos, lastPosition = screenPos, currentPostion = screenPos };
        dict[touch.FingerId] = process;
        // Shared across the canvases, so one element at most is the first to handle the touch.
        var isFirstToHandle = true;
        // The copy settles which canvases are active before handlers run, as those may switch
        // canvases on or off.
        foreach (var canvas in ActiveCanvases.ToArray())
        {
            canvas.HandleTouchStartRecursively(process, screenPos, canvas.GetLocalTouchPosition(screenPos), ref isFirstToHandle);
            // A modal canvas ends the walk even if nothing on it took the touch.
            if (canvas is { modalDialog: true, clickBehavior: not euClickBehavior.Ignore })
                break;
        }
    }

    public void StartMouse(int fingerId, Vector3 screenPos) => StartTouch(new Touch(fingerId, TouchPhase.Began, screenPos, Vector2.zero), screenPos);

    /// <summary>
    /// The first instance stays; a later one doesn't replace it.
    /// </summary>
    protected override void OnCreated() => inst = inst.OrNull() ?? this;

    protected override void OnDestroyed()
    {
        if (inst == this)
            inst = null;
    }

    protected override void OnStep()
    {
        if (ignoreAllInputs)
            return;
        foreach (var process in dict.Values)
            process.missing = true;
        foreach (var touch in Input.Touches)
        {
            // Leaving here also skips the search for lost fingers, so touches not yet followed
            // stay open for this frame.
            if (EventSystem.Current?.FirstSelected is { } selected && selected.Exists() && selected.Transform.Position.z < OverlayDepth)
                return;
            Follow(touch);
        }
        // A finger that is gone without a word; one in each frame.
        if (dict.Values.FirstOrDefault(static process => process.missing) is not { } lost)
            return;
        lost.End(lost.lastPosition, true);
        dict.Remove(lost.fingerId);
    }

    /// <summary>
    /// Asked when a touch starts, not when it moves, so an open touch may travel across the newer
    /// interface.
    /// </summary>
    private static bool IsOverNewerInterface(Vector3 screenPos)
    {
        if (EventSystem.Current is not { } events)
            return false;
        var hits = new List<RaycastResult>();
        events.RaycastAll(new PointerEvent { Position = screenPos }, hits);
        return hits.Count > 0;
    }

    private void Follow(Touch touch)
    {
        var position = (Vector3)touch.Position;
        // An unknown finger is treated like a new one. A touch that StartTouch refused has no
        // entry, so it is tried again each frame while the finger stays down.
        if (touch.Phase == TouchPhase.Began || !dict.TryGetValue(touch.FingerId, out var process))
        {
            if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled))
                StartTouch(touch, position);
            return;
        }
        (process.touch, process.missing) = (touch, false);
        if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled))
        {
            process.Move(position);
            return;
        }
        // Removed before End, so a handler that starts a touch with the same id finds the place
        // free and keeps its new entry.
        dict.Remove(touch.FingerId);
        process.End(position, touch.Phase == TouchPhase.Canceled);
    }
}
