using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Tests.Road;

namespace Bench;

/// <summary>What the frames cost while something goes on. Where the system tells it, only the time that the processor gave to this thread counts.</summary>
internal static partial class FrameReport
{
    private const int ThisThread = 3;

    public static void Of(string what, RoadPlayer player, Func<bool> isOver)
    {
        var costs = new List<double>();
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        do
        {
            var start = Milliseconds();
            player.Step();
            costs.Add(Milliseconds() - start);
        }
        while (!isOver());
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        costs.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{what,-12}{costs.Count,5} frames   {costs.Average(),6:F2} ms each   1 in 100 above {costs[^(costs.Count / 100 + 1)]:F1}   slowest {costs[^1]:F1} ms   {allocated / costs.Count,8:n0} bytes each"));
    }

    /// <summary>A clock that shows only this thread's work, if the system has one.</summary>
    public static double Milliseconds()
    {
        if (!OperatingSystem.IsLinux())
            return Stopwatch.GetTimestamp() * 1000d / Stopwatch.Frequency;
        _ = ReadClock(ThisThread, out var time);
        return time.Seconds * 1000d + time.Nanoseconds / 1e6;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    [StructLayout(LayoutKind.Sequential)]
    private struct Time
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
