/*
 * Folds each frame into running figures in constant room; FpsRecorderServiceBehaviour starts
 * afresh by assigning default.
 */
namespace Brontal.Analytics;

/// <summary>Frames a second, with the running mean and variance of Welford.</summary>
internal struct FrameStatistics
{
    private double mean;
    private double squares;
    private int missed;

    public int Count { get; private set; }

    /// <summary>Of all frames together.</summary>
    public float Seconds { get; private set; }

    public float High { get; private set; }

    public float Low { get; private set; }

    public readonly float Average => (float)mean;

    /// <summary>
    /// Needs two frames: with one, 0 / 0 gives NaN.
    /// </summary>
    public readonly float Deviation => (float)Math.Sqrt(squares / (Count - 1));

    public readonly float MissedPart => (float)missed / Count;

    public void Add(float seconds)
    {
        var rate = 1 / seconds;
        Count++;
        Seconds += seconds;
        if (seconds > 1f / Clock.TargetFrameRate)
            missed++;
        High = Math.Max(High, rate);
        Low = Count == 1 ? rate : Math.Min(Low, rate);
        // The old and the new mean are both needed. Rates 60, 30: mean 60, then 45; squares (30 -
        // 60) * (30 - 45) = 450; deviation about 21.2.
        var before = mean;
        mean += (rate - mean) / Count;
        squares += (rate - before) * (rate - mean);
    }
}
