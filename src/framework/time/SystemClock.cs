using System.Runtime.InteropServices;

/// <summary>Seconds since the machine was started, the time that it slept included.</summary>
public static partial class SystemClock
{
    private const int BootTime = 7;

    public static double ElapsedRealtime()
    {
        // On Linux the usual clocks stand still while the machine sleeps.
        if (OperatingSystem.IsLinux() && ReadClock(BootTime, out var time) == 0)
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
