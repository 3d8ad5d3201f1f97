using Raylib_cs;

namespace Engine;

/// <summary>The display that shows the window.</summary>
internal static class Display
{
    /// <summary>
    /// raylib's number for it; null after it was unplugged, and while it sleeps. It has no width then: raylib would crash over its rate, and
    /// complain each time.
    /// </summary>
    public static int? Awake
    {
        get
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.Error);
            var monitor = Raylib.GetCurrentMonitor();
            var isAwake = Raylib.GetMonitorWidth(monitor) > 0;
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            return isAwake ? monitor : null;
        }
    }
}
