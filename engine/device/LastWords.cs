using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Tells the player why the program ends.</summary>
public static partial class LastWords
{
    private const uint ErrorSign = 0x10;

    public static void Say(string message)
    {
        Console.Error.WriteLine(message);
        // The console that Windows opens for a double click closes with the program.
        if (OperatingSystem.IsWindows() && !Console.IsErrorRedirected && GetConsoleProcessList(new uint[2], 2) < 2)
            MessageBoxW(0, message, null, ErrorSign);
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint GetConsoleProcessList([Out] uint[] programs, uint size);

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint window, string text, string? title, uint kind);
}
