namespace Engine;

/// <summary>The place that a host draws to and hears the player from.</summary>
public interface IWindow : IDisposable
{
    int Width { get; }

    int Height { get; }

    /// <summary>Draws no more lines than this and enlarges them; 0 for as many as the window has. Width and height follow.</summary>
    int MostLines { get; set; }

    bool IsFocused { get; }

    bool IsMinimised { get; }

    /// <summary>The player wants to close the window; the host may take it back.</summary>
    bool CloseRequested { get; set; }

    /// <summary>Somebody watches: frames follow the clock.</summary>
    bool IsLive => true;

    /// <summary>Pixels to the inch; 160 where the system doesn't know.</summary>
    float Density => 160;

    /// <summary>What no notch, rounded corner or home bar covers, in pixels.</summary>
    Rect SafeArea => new(0, 0, Width, Height);

    string Clipboard { get; set; }

    CursorShape Cursor { get; set; }

    /// <summary>The size of the picture that a window with so many pixels shows.</summary>
    static (int Width, int Height) Limit(int width, int height, int mostLines) =>
        mostLines > 0 && height > mostLines ? ((int)MathF.Round((float)width / height * mostLines), mostLines) : (width, height);

    /// <summary>Brings the state of mouse, keyboard and fingers up to date.</summary>
    void ReadInput(InputFrame input);

    /// <summary>Brings what the frame drew onto the glass.</summary>
    void Show(DrawnFrame frame);
}

public enum CursorShape
{
    Arrow,
    Hand,
    Text,
}

/// <summary>A window that nobody sees: tests set its size and move its mouse.</summary>
public class HeadlessWindow(int width = 1280, int height = 720) : IWindow
{
    private readonly Queue<Action<InputFrame>> script = new();

    public int Width { get; set; } = width;

    public int Height { get; set; } = height;

    public int MostLines
    {
        get;
        set => (Width, Height) = IWindow.Limit(Width, Height, field = value);
    }

    public bool IsFocused { get; set; } = true;

    public bool IsMinimised { get; set; }

    public bool CloseRequested { get; set; }

    public virtual bool IsLive => false;

    public Rect SafeArea { get => field.width > 0 ? field : new Rect(0, 0, Width, Height); set; }

    public string Clipboard { get; set; } = "";

    public CursorShape Cursor { get; set; }

    /// <summary>Queues a change of the input devices; each frame takes one.</summary>
    public void Next(Action<InputFrame> change) => script.Enqueue(change);

    /// <summary>Moves the mouse to a point, presses and lets go, a frame each.</summary>
    public void Click(Vector2 point)
    {
        Next(input => input.Pointer = point);
        Next(input => input.Buttons[0] = true);
        Next(input => input.Buttons[0] = false);
    }

    public void Press(Key key)
    {
        Next(input => input.Held[(int)key] = input.Down[(int)key] = true);
        Next(input => input.Held[(int)key] = false);
    }

    public virtual void ReadInput(InputFrame input)
    {
        Array.Clear(input.Down);
        input.Typed = "";
        input.Scroll = Vector2.zero;
        if (script.TryDequeue(out var change))
            change(input);
    }

    public virtual void Show(DrawnFrame frame)
    {
    }

    public void Dispose() => GC.SuppressFinalize(this);
}
