using System.Diagnostics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Holds the frame rate. Where the display sets the right beat, the frame waits for it; where it doesn't, the clock decides.
/// Input is polled meanwhile, since a press and a release that arrive together would cancel each other out.
/// </summary>
internal sealed class FramePacer(Action poll)
{
    private const int EarlyFramesAllowed = 5;

    private long frameStart = Stopwatch.GetTimestamp();
    private long due = Stopwatch.GetTimestamp();
    private long swapStart;
    private long swapped;
    private long period;
    private int earlyFrames;

    /// <summary>Waits until the next frame may begin and returns the seconds since the last beginning.</summary>
    public float WaitForFrame()
    {
        TakeRate();
        // Half of what is left before the display's next beat, so that a longer frame still gets there in time.
        var work = swapStart - frameStart;
        WaitUntil(earlyFrames > EarlyFramesAllowed ? due : swapped + (period - work) / 2);
        var now = Stopwatch.GetTimestamp();
        due = Math.Max(due + period, now);
        var seconds = (float)((now - frameStart) / (double)Stopwatch.Frequency);
        frameStart = now;
        return seconds;
    }

    public void BeginSwap() => swapStart = Stopwatch.GetTimestamp();

    public void EndSwap()
    {
        var now = Stopwatch.GetTimestamp();
        if (earlyFrames <= EarlyFramesAllowed)
            earlyFrames = now - swapped < period * 0.9 ? earlyFrames + 1 : 0;
        swapped = now;
    }

    private void TakeRate()
    {
        var rate = Clock.FollowsDisplay ? ReadDisplayRate() : 0;
        var wanted = Stopwatch.Frequency / Math.Clamp(rate > 0 ? rate : Clock.TargetFrameRate, 1, 1000);
        if (wanted != period)
            (period, earlyFrames) = (wanted, 0);
    }

    /// <summary>0 where it isn't known, as on virtual displays.</summary>
    private static int ReadDisplayRate() => Display.Awake is { } monitor ? Raylib.GetMonitorRefreshRate(monitor) : 0;

    private void WaitUntil(long time)
    {
        while (Stopwatch.GetTimestamp() < time)
        {
            Thread.Sleep(1);
            poll();
        }
    }
}
