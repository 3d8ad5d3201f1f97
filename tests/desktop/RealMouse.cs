using System.Runtime.InteropServices;

namespace Tests.Desktop;

/// <summary>Moves and clicks the display's own mouse, so that events come the way a player's do.</summary>
internal sealed partial class RealMouse : IDisposable
{
    private const int Left = 1;

    private readonly nint display = XOpenDisplay(null);

    public void MoveTo(int x, int y)
    {
        XTestFakeMotionEvent(display, -1, x, y, 0);
        XFlush(display);
    }

    public void Press() => Button(true);

    public void Release() => Button(false);

    public void Dispose() => XCloseDisplay(display);

    private void Button(bool down)
    {
        XTestFakeButtonEvent(display, Left, down ? 1 : 0, 0);
        XFlush(display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isPress, nuint delay);
}
