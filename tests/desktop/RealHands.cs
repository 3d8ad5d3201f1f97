using System.Runtime.InteropServices;
using Tests.Engine.Drawings;

namespace Tests.Desktop;

/// <summary>Needs a display whose mouse and keyboard a test can use.</summary>
public sealed class HandsFactAttribute : WindowFactAttribute
{
    public HandsFactAttribute()
    {
        if (!OperatingSystem.IsLinux())
            Skip ??= "Only X lets a test use mouse and keyboard";
    }
}

/// <summary>Use the display's own mouse and keyboard, so that events come the way a player's do.</summary>
internal sealed partial class RealHands : IDisposable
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

    /// <summary>Keys go by the number that X gives them.</summary>
    public void Press(int key) => Turn(key, true);

    public void Release(int key) => Turn(key, false);

    public void Dispose() => XCloseDisplay(display);

    private void Button(bool down)
    {
        XTestFakeButtonEvent(display, Left, down ? 1 : 0, 0);
        XFlush(display);
    }

    private void Turn(int key, bool down)
    {
        XTestFakeKeyEvent(display, (uint)key, down ? 1 : 0, 0);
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

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeKeyEvent(nint display, uint key, int isPress, nuint delay);
}
