using System.Collections;
using System.Diagnostics;

namespace Engine;

/// <summary>The clocks of the frame loop. Scaled time stands still while <see cref="Scale"/> is 0; real time never does.</summary>
public static class Clock
{
    /// <summary>No frame counts for more than this, however long it took.</summary>
    public const float MaxDelta = 1f / 3;

    public const float FixedStep = 0.02f;

    /// <summary>In frames.</summary>
    private const int Patience = 10;

    private static float scale = 1;
    private static long frameStart;

    /// <summary>Scaled seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    /// <summary>The scaled frame time, evened out over some frames.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Time { get; private set; }

    public static double RealTime { get; private set; }

    public static int Frame { get; private set; }

    public static float Scale
    {
        get => scale;
        set => scale = MathF.Max(0, value);
    }

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Has every beat of the display show a frame, whatever the target.</summary>
    public static bool FollowsDisplay { get; set; }

    /// <summary>How long a frame may work before it leaves to the next one what can wait. Where nobody watches, nothing has to.</summary>
    public static TimeSpan Budget { get; set; } = TimeSpan.MaxValue;

    /// <summary>Asked by long work at places where it can pause.</summary>
    public static bool IsFrameSpent => Stopwatch.GetElapsedTime(frameStart) > Budget;

    /// <summary>Waits for a frame that has time left, but not for ever: others may take all of it in every frame.</summary>
    public static IEnumerator WaitForTime()
    {
        for (var frames = 0; frames < Patience && IsFrameSpent; frames++)
            yield return null;
    }

    internal static void Reset()
    {
        Budget = TimeSpan.MaxValue;
        (Delta, RealDelta, SmoothDelta, Time, RealTime, Frame, scale) = (0, 0, 0, 0, 0, 0, 1);
        (TargetFrameRate, FollowsDisplay) = (60, false);
    }

    /// <summary>Goes on by a time in which there were no frames.</summary>
    internal static void Skip(float seconds) => RealTime += seconds;

    internal static void Advance(float realDelta)
    {
        frameStart = Stopwatch.GetTimestamp();
        Frame++;
        RealDelta = realDelta;
        RealTime += realDelta;
        Delta = MathF.Min(realDelta, MaxDelta) * scale;
        Time += Delta;
        SmoothDelta = SmoothDelta == 0 ? Delta : float.Lerp(SmoothDelta, Delta, 0.2f);
    }
}
