using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Hears the mouse's messages as the window takes them.</summary>
internal sealed unsafe partial class WindowsClickListener : ClickListener
{
    private const string User = "user32.dll";
    private const int MouseHook = 7;
    private const int FirstMessage = 0x201;

    private static readonly int[] Pressed = new int[3];
    private static readonly int[] Released = new int[3];

    private readonly nint hook = SetWindowsHookExW(MouseHook, &Hear, 0, GetCurrentThreadId());

    public override void Count(Span<int> presses, Span<int> releases)
    {
        for (var i = 0; i < Pressed.Length; i++)
        {
            presses[i] += Pressed[i];
            releases[i] += Released[i];
        }
        Array.Clear(Pressed);
        Array.Clear(Released);
    }

    public override void Dispose() => UnhookWindowsHookEx(hook);

    /// <summary>Each button has three messages in a row: pressed, released, and pressed twice.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Hear(int code, nint message, nint data)
    {
        var (button, kind) = Math.DivRem((int)message - FirstMessage, 3);
        if (code == 0 && message >= FirstMessage && button < Pressed.Length)
            (kind == 1 ? Released : Pressed)[button]++;
        return CallNextHookEx(0, code, message, data);
    }

    [LibraryImport(User)]
    private static partial nint SetWindowsHookExW(int kind, delegate* unmanaged[Stdcall]<int, nint, nint, nint> hear, nint module, uint thread);

    [LibraryImport(User)]
    private static partial nint CallNextHookEx(nint hook, int code, nint message, nint data);

    [LibraryImport(User)]
    private static partial int UnhookWindowsHookEx(nint hook);

    [LibraryImport("kernel32.dll")]
    private static partial uint GetCurrentThreadId();
}
