using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Takes raylib's complaints into the engine's log.</summary>
internal static unsafe class RaylibLog
{
    /// <summary>Begin what is said where OpenGL is missing or too old. raylib looks for its window right after that, and crashes.</summary>
    private static readonly string[] GraphicsErrors = ["WGL:", "GLX:", "EGL:", "NSGL:"];

    /// <summary>Why the window doesn't open.</summary>
    private static string trouble = "";

    public static void Listen()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    /// <summary>Without a display raylib would go on and crash, and no exception can pass through it, so the program ends here.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        // Whoever wanted the device says so.
        if (message.StartsWith("AUDIO: Failed to initialize playback", StringComparison.Ordinal))
            return;
        if (message.StartsWith("GLFW: Failed to initialize", StringComparison.Ordinal))
            GiveUp();
        if (!message.StartsWith("GLFW: Error", StringComparison.Ordinal) || Raylib.IsWindowReady())
        {
            Log.Warning(message);
            return;
        }
        trouble = message[(message.IndexOf("Description: ", StringComparison.Ordinal) + "Description: ".Length)..];
        if (Array.Exists(GraphicsErrors, error => trouble.StartsWith(error, StringComparison.Ordinal)))
            GiveUp("The game needs a graphics driver with OpenGL 3.3. ");
    }

    private static void GiveUp(string reason = "")
    {
        LastWords.Say($"No window can be opened. {reason}{trouble}");
        Environment.Exit(1);
    }
}
