using System.Runtime.InteropServices;

/// <summary>Seconds since the machine was started, the time that it slept included.</summary>
public static partial class SystemClock
{
    /// <summary>Called boot time on Linux, and monotonic on a Mac.</summary>
    private static readonly int SleeplessClock = OperatingSystem.IsMacOS() ? 6 : 7;

    public static double ElapsedRealtime()
    {
        // Only on Windows the usual clock goes on while the machine sleeps.
        if (!OperatingSystem.IsWindows() && ReadClock(SleeplessClock, out var time) == 0)
            return time.Seconds + time.Nanoseconds * 1e-9;
        return Environment.TickCount64 / 1000.0;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Time
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
