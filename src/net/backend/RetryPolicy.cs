/// <summary>How often a request is tried, and how long each try may take. The default value stands for <see cref="ZOZ_DEFAULT"/>.</summary>
[NotBuilt]
public readonly partial struct RetryPolicy
{
    public const float DEFAULT_TIMEOUT = 20;

    /// <summary>Seconds for each try; negative means no limit.</summary>
    public static readonly float[] NO_TIME_OUT = [-1];
    public static readonly float[] DEFAULT_TIME_OUT = [20, 40, 60];
    public static readonly float[] NO_TIME_OUT_3_RETRIES = [-1, -1, -1];

    public readonly bool IsInitialized;
    public readonly float[]? retryTimeouts;

    /// <summary>−1 is no limit.</summary>
    public readonly int maxRetries;
    public readonly float baseTimeoutInSecs;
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
}
