namespace Brontal;

public enum BackOffStrategies
{
    Exponential = 0,
    Fixed = 1,
    Polinomial = 2,
    Linear = 3,
}

/// <summary>Whether something that failed may be tried again, and after how long. Tries count from 0.</summary>
public sealed record RetryPolicy(BackOffStrategies Strategy)
{
    /// <summary>In all, one more attempt than this is made; 0 is no limit.</summary>
    public int MaxRetries { get; init; }

    public TimeSpan BaseDelay { get; init; } = TimeSpan.FromSeconds(1);

    public TimeSpan MaxDelay { get; init; } = TimeSpan.MaxValue;

    public float ScaleFactor { get; init; } = 1;

    /// <summary>By which part of itself a delay may grow by chance.</summary>
    public double JitterFactor { get; init; }

    /// <summary>The first retry follows at once.</summary>
    public bool FastFirst { get; init; }

    /// <summary>Of the polynomial.</summary>
    public int Exponent { get; init; }

    /// <summary>The fixed delays. The last one stays, and is the only one that isn't scaled.</summary>
    public TimeSpan[] Sequence { get; init; } = [];

    /// <summary>Failures of other types are not worth a retry.</summary>
    public Type[] ExceptionsToHandle { get; init; } = [];

    public bool ShouldRetry(int numRetry) => numRetry >= 0 && (MaxRetries == 0 || numRetry < MaxRetries);

    public bool ShouldRetry(int numRetry, Exception exception) =>
        ShouldRetry(numRetry) && Array.Exists(ExceptionsToHandle, type => type.IsInstanceOfType(exception));

    public TimeSpan DelayTime(int numRetry)
    {
        if (numRetry < 0 || numRetry == 0 && FastFirst)
            return TimeSpan.Zero;
        var delay = GenerateDelay(numRetry);
        if (JitterFactor != 0)
            delay = Math.Truncate(delay * (1 + JitterFactor * (1 - Random.Shared.NextDouble())));
        return delay < MaxDelay.Ticks ? TimeSpan.FromTicks((long)delay) : MaxDelay;
    }

    /// <summary>In ticks.</summary>
    private double GenerateDelay(int numRetry) => Strategy switch
    {
        BackOffStrategies.Exponential => Math.Round(Math.Exp(numRetry) * BaseDelay.Ticks * ScaleFactor),
        BackOffStrategies.Fixed => numRetry < Sequence.Length ? Math.Round(Sequence[numRetry].Ticks * ScaleFactor) : Sequence[^1].Ticks,
        // Only the seconds beside whole minutes count.
        BackOffStrategies.Polinomial => Math.Round(Math.Pow(numRetry * BaseDelay.Seconds, Exponent) * TimeSpan.TicksPerSecond * ScaleFactor),
        BackOffStrategies.Linear => (double)BaseDelay.Ticks * (numRetry + 1),
        _ => throw new InvalidOperationException($"There is no strategy {Strategy}"),
    };
}
