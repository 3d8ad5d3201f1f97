namespace Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Canceled,
}

/// <summary>A finger on the glass; the left mouse button counts as finger 0. Pixels from the lower left corner.</summary>
public readonly record struct Touch(int FingerId, TouchPhase Phase, Vector2 Position, Vector2 Delta);

public enum Key
{
    Escape,
    Enter,
    Backspace,
    Delete,
    Tab,
    Space,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Control,
    Shift,
    A,
    C,
    V,
    X,
    Z,
    F1,
    F2,
    F3,
    F4,
    F5,
    F11,
    F12,
    BackQuote,
}

/// <summary>What the player does in this frame.</summary>
public static class Input
{
    private static readonly List<Touch> TouchList = [];
    private static readonly bool[] Held = new bool[Enum.GetValues<Key>().Length];
    private static readonly bool[] Down = new bool[Held.Length];
    private static readonly bool[] Buttons = new bool[3];
    private static readonly bool[] ButtonsBefore = new bool[3];

    public static ObjectList<Touch> Touches => new(TouchList);

    public static Vector2 PointerPosition { get; private set; }

    /// <summary>Turns of the wheel in this frame, up is positive.</summary>
    public static Vector2 Scroll { get; private set; }

    /// <summary>Characters typed in this frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>A key, mouse button or finger went down in this frame.</summary>
    public static bool AnyDown { get; private set; }

    public static bool AnyHeld => Held.Contains(true) || Buttons.Contains(true) || TouchList.Count > 0;

    /// <summary>Only phones can be tilted.</summary>
    public static Vector3 Acceleration => Vector3.zero;

    /// <summary>0 is the left button, 1 the right, 2 the middle.</summary>
    public static bool ButtonHeld(int button) => Buttons[button];

    public static bool ButtonDown(int button) => Buttons[button] && !ButtonsBefore[button];

    public static bool ButtonUp(int button) => !Buttons[button] && ButtonsBefore[button];

    public static bool KeyHeld(Key key) => Held[(int)key];

    /// <summary>Also true again while a held key repeats.</summary>
    public static bool KeyDown(Key key) => Down[(int)key];

    /// <summary>Takes a key away from everybody who asks later in this frame.</summary>
    public static void Use(Key key) => Down[(int)key] = false;

    /// <summary>Takes over what the window gathered since the last frame.</summary>
    internal static void Take(InputFrame frame)
    {
        Buttons.CopyTo(ButtonsBefore, 0);
        frame.Buttons.CopyTo(Buttons, 0);
        frame.Held.CopyTo(Held, 0);
        frame.Down.CopyTo(Down, 0);
        Typed = frame.Typed;
        Scroll = frame.Scroll;
        var moved = frame.Pointer - PointerPosition;
        PointerPosition = frame.Pointer;
        TouchList.Clear();
        if (Buttons[0] || ButtonsBefore[0])
            TouchList.Add(new Touch(0, PhaseOf(moved), PointerPosition, ButtonDown(0) ? Vector2.zero : moved));
        TouchList.AddRange(frame.Fingers);
        AnyDown = Down.Contains(true) || ButtonDown(0) || ButtonDown(1) || ButtonDown(2)
            || frame.Fingers.Exists(static finger => finger.Phase == TouchPhase.Began);
    }

    internal static void Reset() => Take(new InputFrame());

    private static TouchPhase PhaseOf(Vector2 moved) =>
        ButtonDown(0) ? TouchPhase.Began
        : ButtonUp(0) ? TouchPhase.Ended
        : moved.sqrMagnitude > 0 ? TouchPhase.Moved
        : TouchPhase.Stationary;
}

/// <summary>The raw state of the input devices at the start of a frame, as a window or a test fills it in.</summary>
public sealed class InputFrame
{
    public Vector2 Pointer { get; set; }

    public Vector2 Scroll { get; set; }

    public string Typed { get; set; } = "";

    public bool[] Buttons { get; } = new bool[3];

    public bool[] Held { get; } = new bool[Enum.GetValues<Key>().Length];

    public bool[] Down { get; } = new bool[Enum.GetValues<Key>().Length];

    /// <summary>Fingers of a touch screen, beside the mouse.</summary>
    public List<Touch> Fingers { get; } = [];
}
