using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Finds letters on the player's keyboard. The window library names each key by what an American one writes there, but where that has
/// its Q, a French one has the A. macOS isn't asked, so there all letters keep their American places.
/// </summary>
internal static unsafe partial class KeyboardLayout
{
    private const string X11 = "libX11.so.6";
    private const int CoreKeyboard = 0x100;
    private const int CodeToLetter = 1;

    /// <summary>The American keys in the order of their numbers. No layout has letters in the gaps.</summary>
    private const string Keys = "QWERTYUIOP[]  ASDFGHJKL;'   ZXCVBNM,./";
    private const int FirstNumber = 16;

    /// <summary>X counts keys from 8 on.</summary>
    private const int FirstOfX11 = FirstNumber + 8;

    /// <summary>What the keys write at the moment, in the same order; empty where nobody tells.</summary>
    public static string Read()
    {
        if (OperatingSystem.IsWindows())
            return string.Concat(Enumerable.Range(FirstNumber, Keys.Length).Select(static number => (char)MapVirtualKey(number, CodeToLetter)));
        return OperatingSystem.IsLinux() && NativeLibrary.TryLoad(X11, out _) ? ReadX11() : "";
    }

    /// <summary>The key that writes a letter. Where none does, as on a Russian keyboard, it is the one at the letter's American place.</summary>
    public static KeyboardKey Find(KeyboardKey letter, string written) =>
        written.IndexOf((char)letter) is >= 0 and var place ? (KeyboardKey)Keys[place] : letter;

    /// <summary>On a line of its own, as an older one would go on telling the layout that it has seen first.</summary>
    private static string ReadX11()
    {
        var display = XOpenDisplay(0);
        if (display == 0)
            return "";
        // Its first byte is the one of several layouts that is in use.
        var state = stackalloc byte[32];
        XkbGetState(display, CoreKeyboard, state);
        var letters = new char[Keys.Length];
        for (var i = 0; i < letters.Length; i++)
            letters[i] = char.ToUpperInvariant((char)XkbKeycodeToKeysym(display, (byte)(FirstOfX11 + i), *state, 0));
        XCloseDisplay(display);
        return new string(letters);
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial int MapVirtualKey(int code, int kind);

    [LibraryImport(X11)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X11)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(X11)]
    private static partial int XkbGetState(nint display, uint device, byte* state);

    [LibraryImport(X11)]
    private static partial nuint XkbKeycodeToKeysym(nint display, byte code, int group, int level);
}
