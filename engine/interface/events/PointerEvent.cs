namespace Engine;

/// <summary>What the interface tells its objects about.</summary>
public class InterfaceEvent
{
    /// <summary>Set by a handler to say that nobody else need act on it.</summary>
    public bool IsUsed { get; set; }
}

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>
/// One pointer from its press to its release, and as it moves about. The same event lives on through all notices of a pointer.
/// </summary>
public sealed class PointerEvent : InterfaceEvent
{
    /// <summary>The mouse with its left button, or the first finger.</summary>
    public const int Main = 0;
    public const int RightButton = -1;
    public const int MiddleButton = -2;

    public int Id { get; set; }

    public PointerButton Button { get; set; }

    /// <summary>In pixels from the lower left corner of the window.</summary>
    public Vector2 Position { get; set; }

    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Turns of the wheel.</summary>
    public Vector2 Scroll { get; set; }

    /// <summary>What lies under the pointer now, before everything else there.</summary>
    public RaycastResult Hit { get; set; }

    public RaycastResult PressHit { get; set; }

    /// <summary>The camera through which the pressed object is seen; none for what lies flat on the window.</summary>
    public Camera? PressCamera => PressHit.Camera;

    /// <summary>The object that took the press and will hear the release.</summary>
    public GameObject? Pressed { get; set; }

    /// <summary>What lay under the pointer when it went down, whether it took the press or not.</summary>
    public GameObject? PressedOver { get; set; }

    public GameObject? Dragged { get; set; }

    public GameObject? Entered { get; set; }

    /// <summary>Everything that the pointer is inside of, the innermost first.</summary>
    public List<GameObject> Hovered { get; } = [];

    public bool IsDown { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>Cleared by what turns a press into something else than a click.</summary>
    public bool CanClick { get; set; }

    /// <summary>A drag begins only after some way; whoever wants it at once clears this when the pointer goes down.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>Clicks in quick succession.</summary>
    public int ClickCount { get; set; }

    public double ClickTime { get; set; }
}

/// <summary>An object under a pointer, with what decides whether it covers others there.</summary>
public struct RaycastResult
{
    public GameObject? GameObject { get; set; }

    public Raycaster? Raycaster { get; set; }

    /// <summary>Through which it is seen; none for what lies flat on the window.</summary>
    public Camera? Camera { get; set; }

    /// <summary>From the camera, in units of the world.</summary>
    public float Distance { get; set; }

    /// <summary>Its place in the list before sorting.</summary>
    public int Index { get; set; }

    public int Depth { get; set; }

    /// <summary>Where it is drawn.</summary>
    public Tier Tier { get; set; }
}
