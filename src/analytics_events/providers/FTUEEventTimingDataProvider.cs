/// <summary>How long the player takes for the steps of the first session.</summary>
public interface IFTUEEventTimingDataProvider
{
    double SecondsSinceLastStep { get; }

    double SecondsSinceFirstStep { get; }

    float RealTimeSinceStartup { get; }
}

public sealed class FTUEEventTimingDataProvider : IFTUEEventTimingDataProvider
{
    /// <summary>
    /// MinValue stands for no step recorded yet. The fields are static, so every instance and the
    /// static getters share one timing.
    /// </summary>
    private static DateTime ftueStepTime = DateTime.MinValue;
    private static TimeSpan cumulativeStepTime;
    private static TimeSpan lastSpan;
    private static float? lastRealTimeSinceStartup;

    /// <summary>Tests have their own time.</summary>
    internal static Func<DateTime> UtcNow { get; set; } = static () => DateTime.UtcNow;

    double IFTUEEventTimingDataProvider.SecondsSinceLastStep => GetSecondsSinceLastStep();

    double IFTUEEventTimingDataProvider.SecondsSinceFirstStep => GetSecondsSinceFirstStep();

    float IFTUEEventTimingDataProvider.RealTimeSinceStartup => GetRealTimeSinceStartup();

    public static double GetSecondsSinceLastStep() => lastSpan.TotalSeconds;

    public static double GetSecondsSinceFirstStep() => cumulativeStepTime.TotalSeconds;

    /// <summary>
    /// Zero until a step has been recorded.
    /// </summary>
    public static float GetRealTimeSinceStartup() => lastRealTimeSinceStartup ?? 0;

    /// <summary>
    /// Must run before the event of a step is read: the getters return only what was stored here
    /// and measure nothing themselves.
    /// </summary>
    public static void RecordNewStepSpan()
    {
        // Only a clear false stops the recording. Without an experiment instance the comparison is
        // null == false, which does not hold, so the step counts.
        if (AnalyticsMigrationExperiment.Inst?.ShouldIncrementFTUEEventTimingData() == false)
            return;
        var now = UtcNow();
        // A first step has nothing before it and gets a span of zero. Steps at 10:00:00, 10:00:04
        // and 10:00:09 give spans of 0, 4 and 5 seconds and sums of 0, 4 and 9.
        lastSpan = ftueStepTime == DateTime.MinValue ? TimeSpan.Zero : now - ftueStepTime;
        ftueStepTime = now;
        cumulativeStepTime += lastSpan;
        lastRealTimeSinceStartup = (float)Clock.RealTime;
    }

    /// <summary>The next step is a first one again.</summary>
    public static void Cleanup()
    {
        ftueStepTime = DateTime.MinValue;
        lastSpan = cumulativeStepTime = TimeSpan.Zero;
    }
}
