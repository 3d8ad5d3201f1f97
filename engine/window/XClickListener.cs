using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The X server reports each click.</summary>
internal sealed unsafe partial class XClickListener : ClickListener
{
    private const string X11 = "libX11.so.6";
    private const string XInput = "libXi.so.6";
    private const int GenericEvent = 35;
    private const int RawPress = 15;
    private const int RawRelease = 16;

    private readonly nint display;
    private readonly int extension;

    private XClickListener(nint display, int extension) => (this.display, this.extension) = (display, extension);

    public override bool HearsOthers => true;

    /// <summary>Null where there is no X server to listen to.</summary>
    public static XClickListener? TryOpen()
    {
        if (!NativeLibrary.TryLoad(X11, out _) || !NativeLibrary.TryLoad(XInput, out _))
            return null;
        var display = XOpenDisplay(0);
        if (display == 0)
            return null;
        int major = 2, minor = 2;
        if (XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
        {
            XCloseDisplay(display);
            return null;
        }
        var bits = 1 << RawPress | 1 << RawRelease;
        var mask = new EventMask { Device = 1, Length = sizeof(int), Bits = &bits };
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        XFlush(display);
        return new XClickListener(display, extension);
    }

    public override void Count(Span<int> presses, Span<int> releases)
    {
        var message = stackalloc long[24];
        while (XPending(display) > 0)
        {
            XNextEvent(display, message);
            var cookie = (Cookie*)message;
            if (cookie->Type != GenericEvent || cookie->Extension != extension || XGetEventData(display, cookie) == 0)
                continue;
            var button = cookie->Data->Button switch { 1 => 0, 3 => 1, 2 => 2, _ => -1 };
            if (button >= 0)
                (cookie->Kind == RawPress ? presses : releases)[button]++;
            XFreeEventData(display, cookie);
        }
    }

    public override void Dispose() => XCloseDisplay(display);

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public int* Bits;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct Cookie
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport(X11)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X11)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(X11)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X11, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);

    [LibraryImport(X11)]
    private static partial int XPending(nint display);

    [LibraryImport(X11)]
    private static partial int XFlush(nint display);

    [LibraryImport(X11)]
    private static partial int XNextEvent(nint display, void* message);

    [LibraryImport(X11)]
    private static partial int XGetEventData(nint display, Cookie* cookie);

    [LibraryImport(X11)]
    private static partial void XFreeEventData(nint display, Cookie* cookie);

    [LibraryImport(XInput)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(XInput)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
