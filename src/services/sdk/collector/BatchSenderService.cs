using System.Collections;

namespace Brontal.Analytics;

/// <summary>Sends batches, each a few times if it must. What doesn't arrive stays stored, and is sent another time.</summary>
public sealed class BatchSenderService(NetworkReachabilityProvider reachability, CollectorRestApi collector, IBackgroundWork work, AnalyticsRemoteConfig config)
{
    private readonly RetryEngine retries = new(new RetryPolicy(BackOffStrategies.Exponential)
    {
        BaseDelay = TimeSpan.FromSeconds(config.SendEventsRetryBaseDelay),
        MaxDelay = TimeSpan.FromSeconds(config.SendEventsRetryMaxDelay),
        MaxRetries = config.SendEventsRetryMaxRetries,
        FastFirst = true,
    });

    /// <summary>Nothing is sent while this is set.</summary>
    public bool IsForcedOffline { get; set; }

    /// <summary>From any thread; success is told on the main thread.</summary>
    public void SendBatch(byte[] batch, Action onSuccess)
    {
        if (!IsForcedOffline && reachability.IsNetworkReachable())
            work.ExecuteInMainThreadCoroutine(retries.RunRoutine(tell => Send(batch, tell, onSuccess)));
    }

    private IEnumerator Send(byte[] batch, Action<RoutineResult> tell, Action onSuccess) => collector.SendBatchEvents(batch, result =>
    {
        tell(result);
        if (result == RoutineResult.OK)
            onSuccess();
    });
}
