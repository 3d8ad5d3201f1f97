using System.Diagnostics;
using Raylib_cs;

namespace Engine;

/// <summary>What the last frame cost, without the time spent waiting for the display.</summary>
public readonly record struct FrameCost(TimeSpan Work, int Calls, int Corners, long AllocatedBytes);

/// <summary>The program's real window. Call <see cref="NextFrame"/>, step the host by its result, and so on.</summary>
public sealed unsafe class RaylibWindow : IWindow
{
    private const int StartWidth = 1280;
    private const int StartHeight = 720;
    private const int MinWidth = 960;
    private const int MinHeight = 540;
    private const int MaxWidth = 3840;
    private const int MaxHeight = 2160;

    /// <summary>Width to height. A picture that is higher would lack its sides.</summary>
    private const float HighestShape = 1.6f;

    /// <summary>Full screen is looked after about twice a second.</summary>
    private const int FramesBetweenLooks = 30;

    private readonly FramePainter painter = new();
    private readonly InputCollector input;
    private readonly FramePacer pacer;
    private (int Width, int Height) glass;

    /// <summary>What the picture takes of the glass; above and below it a high window has bars.</summary>
    private (int Width, int Height) pane;
    private DrawnFrame? shown;
    private CursorShape cursor;
    private int frames;
    private (Rectangle Window, Rectangle Display) lastLook;
    private bool hasOtherDisplay;
    private long workStart;
    private long allocatedBefore;

    /// <summary>Opens with the given drawn size; without one, with a size that suits the display.</summary>
    public RaylibWindow(string title, int width = 0, int height = 0)
    {
        RaylibLog.Listen();
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow;
        if (OperatingSystem.IsMacOS())
            flags |= ConfigFlags.HighDpiWindow;
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width > 0 ? width : StartWidth, height > 0 ? height : StartHeight, title);
        OpenGl.DescribeCard();
        if (width <= 0 || height <= 0)
            SuitDisplay();
        Raylib.SetExitKey(KeyboardKey.Null);
        // rlgl remembers how an earlier window mixed colours, and would not tell this one.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        Raylib.SetWindowMaxSize(MaxWidth, MaxHeight);
        input = new InputCollector();
        pacer = new FramePacer(input.Poll);
        // A Mac lets a new program come to the front only while it takes its events, and much is read before the first frame.
        for (var i = 0; i < 10 && OperatingSystem.IsMacOS(); i++)
        {
            Thread.Sleep(10);
            input.Poll();
        }
        Measure();
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    public int MostLines { get; set; }

    public float Density { get; private set; }

    public bool IsFocused => Raylib.IsWindowFocused();

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public bool CloseRequested { get; set; }

    public FrameCost Cost { get; private set; }

    /// <summary>The bytes of all textures on the graphics card; a software renderer keeps them in the program's own memory.</summary>
    public long TextureSize => painter.TextureSize;

    public string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public CursorShape Cursor
    {
        get => cursor;
        set
        {
            if (cursor == value)
                return;
            cursor = value;
            Raylib.SetMouseCursor(value switch
            {
                CursorShape.Hand => MouseCursor.PointingHand,
                CursorShape.Text => MouseCursor.IBeam,
                _ => MouseCursor.Default,
            });
        }
    }

    /// <summary>Waits until the next frame is due and returns the seconds since the last one.</summary>
    public float NextFrame()
    {
        var seconds = pacer.WaitForFrame();
        workStart = Stopwatch.GetTimestamp();
        allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        return seconds;
    }

    public void ReadInput(InputFrame frame)
    {
        input.Poll();
        if (frames++ % FramesBetweenLooks == 0 && Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            FillDisplay();
        Measure();
        CloseRequested |= input.TakeCloseRequest();
        var bar = (1 - pane.Height / (float)glass.Height) / 2 * Raylib.GetScreenHeight();
        input.Fill(frame, Height, Width / (float)Math.Max(1, Raylib.GetScreenWidth()), bar);
        if (frame.Down[(int)Key.F11])
            ToggleFullScreen();
    }

    public void Show(DrawnFrame frame)
    {
        shown = frame;
        if (!IsMinimised)
            painter.Paint(frame, glass, pane);
        Cost = new FrameCost(
            Stopwatch.GetElapsedTime(workStart),
            frame.Batches.Length,
            frame.Corners.Length,
            GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
        pacer.BeginSwap();
        if (!IsMinimised)
            Raylib.SwapScreenBuffer();
        pacer.EndSwap();
    }

    public void BringToFront()
    {
        if (IsMinimised)
            Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    /// <summary>Writes the last frame to a PNG file.</summary>
    public void SavePicture(string file)
    {
        if (shown == null)
            throw new InvalidOperationException("No frame has been drawn yet");
        var (width, height) = glass;
        painter.Paint(shown, glass, pane);
        var pixels = Rlgl.ReadScreenPixels(width, height);
        File.WriteAllBytes(file, ImageFile.EncodePng(width, height, new ReadOnlySpan<byte>(pixels, width * height * 4)));
        Raylib.MemFree(pixels);
    }

    public void Dispose()
    {
        input.Dispose();
        painter.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Where the system measures windows in pixels, a dense display needs more of them. A small one needs room for the title and the taskbar.</summary>
    private static void SuitDisplay()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var most = Math.Min(Raylib.GetMonitorWidth(monitor) * 0.9f / StartWidth, Raylib.GetMonitorHeight(monitor) * 0.9f / StartHeight);
        var scale = Math.Max(Math.Min(OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X, most), MinWidth / (float)StartWidth);
        if (most <= 0)
            return;
        var (width, height) = ((int)(StartWidth * scale), (int)(StartHeight * scale));
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition(
            (int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (Raylib.GetMonitorHeight(monitor) - height) / 2);
    }

    /// <summary>The window comes back where it was, unless that place may have gone with its display.</summary>
    private void ToggleFullScreen()
    {
        Raylib.ToggleBorderlessWindowed();
        if (hasOtherDisplay)
            SuitDisplay();
        hasOtherDisplay = false;
    }

    /// <summary>What was full screen no longer is when the display changes its resolution, or is unplugged. A window that may not fill it asks once.</summary>
    private void FillDisplay()
    {
        if (Display.Awake is not { } monitor)
            return;
        var display = new Rectangle(Raylib.GetMonitorPosition(monitor), Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var window = new Rectangle(Raylib.GetWindowPosition(), Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var isAsBefore = lastLook.Equals((window, display));
        lastLook = (window, display);
        if (isAsBefore || window.Equals(display))
            return;
        hasOtherDisplay = true;
        Raylib.SetWindowSize((int)display.Width, (int)display.Height);
        Raylib.SetWindowPosition((int)display.X, (int)display.Y);
    }

    private void Measure()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        // A minimised window has no size; the game keeps the one it had.
        if (width <= 0 || height <= 0)
            return;
        pane = (width, Math.Min(height, (int)MathF.Ceiling(width / HighestShape)));
        (Width, Height) = IWindow.Limit(pane.Width, pane.Height, MostLines);
        if (glass == (width, height))
            return;
        glass = (width, height);
        var monitor = Raylib.GetCurrentMonitor();
        var inches = Raylib.GetMonitorPhysicalWidth(monitor) / 25.4f;
        Density = inches > 0 ? Raylib.GetMonitorWidth(monitor) / inches : 160;
    }
}
