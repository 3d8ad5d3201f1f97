namespace Halcyra.Analytics;

/// <summary>How often a batch of events is posted, and how long to wait in between. −1 retries is no limit.</summary>
public sealed class RetryPolicy(int maxRetries, float baseRetryDelayInSecs)
{
    private readonly global::RetryPolicy policy = new(maxRetries, 0, baseRetryDelayInSecs);

    public bool CanRetry(int failures) => policy.CanRetry(failures);

    public int GetRetryDelayInMilliSecs(int failures) => policy.GetRetryDelayInMilliSecs(failures);
}
