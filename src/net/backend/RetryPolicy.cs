/// <summary>How often a request is tried, and how long each try may take. The default value stands for <see cref="ZOZ_DEFAULT"/>.</summary>
public readonly struct RetryPolicy : IEquatable<RetryPolicy>
{
    public const float DEFAULT_TIMEOUT = 20;

    // Doubling must end somewhere, or an unlimited policy would overflow into a storm of requests.
    private const int MostMilliseconds = 3_600_000;
    private const int NoTimeout = -1;

    /// <summary>Seconds for each try; negative means no limit.</summary>
    public static readonly float[] NO_TIME_OUT = [-1];
    public static readonly float[] DEFAULT_TIME_OUT = [20, 40, 60];
    public static readonly float[] NO_TIME_OUT_3_RETRIES = [-1, -1, -1];

    public readonly bool IsInitialized;
    public readonly float[]? retryTimeouts;

    /// <summary>−1 is no limit.</summary>
    public readonly int maxRetries;

    /// <summary>Doubles with each failure; 0 stands for <see cref="DEFAULT_TIMEOUT"/> at every try.</summary>
    public readonly float baseTimeoutInSecs;

    /// <summary>Doubles with each failure, the first included.</summary>
    public readonly float baseRetryDelayInSecs;

    public RetryPolicy(float[]? retryTimeouts)
    {
        this.retryTimeouts = [.. retryTimeouts ?? DEFAULT_TIME_OUT];
        IsInitialized = true;
    }

    public RetryPolicy(int maxRetries, float baseTimeoutInSecs, float baseRetryDelayInSecs)
    {
        this.maxRetries = maxRetries;
        this.baseTimeoutInSecs = baseTimeoutInSecs;
        this.baseRetryDelayInSecs = baseRetryDelayInSecs;
        IsInitialized = true;
    }

    public static RetryPolicy ZOZ_DEFAULT => new(DEFAULT_TIME_OUT);

    public static RetryPolicy ZOZ_NOTIMEOUT => new(NO_TIME_OUT);

    public static RetryPolicy ZOZ_NOTIMEOUT_3_RETRIES => new(NO_TIME_OUT_3_RETRIES);

    public static bool operator ==(RetryPolicy left, RetryPolicy right) => left.Equals(right);

    public static bool operator !=(RetryPolicy left, RetryPolicy right) => !left.Equals(right);

    /// <summary>For the try that follows so many failures; −1 is no limit.</summary>
    public int GetTimeoutInMilliSecs(int failures)
    {
        if (retryTimeouts != null)
            return GetTimeoutInSecs(failures) is >= 0 and < float.PositiveInfinity and var seconds ? ToMilliseconds(seconds) : NoTimeout;
        return baseTimeoutInSecs switch
        {
            < 0 => NoTimeout,
            0 => ToMilliseconds(DEFAULT_TIMEOUT),
            _ => Doubled(baseTimeoutInSecs, failures),
        };
    }

    public float GetTimeoutInSecs(int failures)
    {
        if (retryTimeouts == null)
            return GetTimeoutInMilliSecs(failures) / 1000f;
        return retryTimeouts.Length == 0 ? DEFAULT_TIMEOUT : retryTimeouts[failures];
    }

    public int GetRetryDelayInMilliSecs(int failures) => failures == 0 || retryTimeouts != null ? 0 : Doubled(baseRetryDelayInSecs, failures);

    public bool CanRetry(int failures) =>
        retryTimeouts != null ? failures < retryTimeouts.Length : maxRetries == -1 || maxRetries >= failures;

    public int GetMaxRetryCount() => retryTimeouts?.Length ?? maxRetries;

    public bool Equals(RetryPolicy other) =>
        maxRetries == other.maxRetries && baseRetryDelayInSecs == other.baseRetryDelayInSecs && baseTimeoutInSecs == other.baseTimeoutInSecs
        && (retryTimeouts == other.retryTimeouts
            || retryTimeouts != null && other.retryTimeouts != null && retryTimeouts.AsSpan().SequenceEqual(other.retryTimeouts));

    public override bool Equals(object? obj) => obj is RetryPolicy other && Equals(other);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.Add(maxRetries);
        hash.Add(baseRetryDelayInSecs);
        hash.Add(baseTimeoutInSecs);
        foreach (var timeout in retryTimeouts ?? [])
            hash.Add(timeout);
        return hash.ToHashCode();
    }

    public override string ToString() =>
        $"RetryPolicy: [maxRetries={maxRetries}, baseRetryDelayInSecs={baseRetryDelayInSecs}, baseTimeoutInSecs={baseTimeoutInSecs}, "
        + $"retryTimeouts=[{(retryTimeouts == null ? "null" : string.Concat(retryTimeouts))}]]";

    private static int ToMilliseconds(double seconds) => (int)Math.Min(seconds * 1000, MostMilliseconds);

    private static int Doubled(float seconds, int times) => ToMilliseconds(Math.ScaleB(seconds, times));
}
