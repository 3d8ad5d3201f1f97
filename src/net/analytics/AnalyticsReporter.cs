/*
 * Events pass from ReportEvent into a queue, from which a QueueProcessor takes batches at the
 * controller's pace and gives them to Post. Post hands each batch to the report handler and
 * retries when that throws; its result decides whether the batch leaves the queue. StartProcessing
 * must come before ReportEvent, since the processor field doubles as the on/off switch. Reporters
 * with the same name share one queue, and its Owner is the processor that empties it.
 */
namespace Halcyra.Analytics;

/// <summary>Gathers events from any thread and posts them in batches. Events that come while it is off are dropped.</summary>
public class AnalyticsReporter(IController<IDictionary<string, object?>> controller, AnalyticsReporter.IReportHandler reportHandler,
    RetryPolicy retryPolicy, string? reporterName) : IAnalyticsReporter, IDisposable
{
    private const int MostLoggedFailures = 10;

    /// <summary>
    /// Keyed by the name as passed in, not by the "noname" fallback, so reporters without a name do
    /// not end up sharing a queue.
    /// </summary>
    private readonly ThreadSafeQueue<IDictionary<string, object?>> queue = ThreadSafeQueue<IDictionary<string, object?>>.Create(reporterName);
    private QueueProcessor<IDictionary<string, object?>>? processor;
    /// <summary>
    /// Counts across batches, unlike the counter in Post, and falls back to 0 once the handler
    /// returns without throwing.
    /// </summary>
    private int failuresInSuccession;

    public interface IReportHandler
    {
        bool IsReady { get; }

        /// <summary>The events stand under "data", in their order.</summary>
        Task<CallbackResult> PostRequest(IDictionary<string, IDictionary<string, object?>[]> data, CancellationToken cancellationToken);
    }

    public string ReporterName { get; } = reporterName ?? "noname";

    public bool IsProcessing => processor != null;

    /// <summary>
    /// False after StopProcessing even if events still wait in the queue.
    /// </summary>
    public bool HasPendingEvents => IsProcessing && queue.Count > 0;

    public void ReportEvent(IDictionary<string, object?> evt)
    {
        if (IsProcessing)
            queue.Enqueue(evt);
    }

    public void ImmediatelySendPendingAnalyticEvents()
    {
        if (!IsProcessing)
            return;
        // The mode is set before the wake, so that the woken loop already plans without rests. If
        // a batch is under way, the wake is kept and cuts short the rest after it.
        controller.EnableFlushAllMode();
        processor?.WakeNow();
    }

    public void StartProcessing()
    {
        if (IsProcessing)
            return;
        // Another reporter of the same name may be emptying this queue. Its processor is stopped
        // first, so that two loops do not start sending the same first items.
        if (queue.Owner != null)
        {
            Log.Warning("Changing ownership of queue and queueprocessor");
            queue.Owner.Stop();
        }
        queue.Owner = processor = new(queue, controller, Post);
        processor.Start();
    }

    /// <summary>What still waits stays for whoever starts next.</summary>
    public void StopProcessing()
    {
        if (processor == null)
            return;
        processor.Stop();
        // A reporter that started later may have taken the queue over, and its ownership must
        // survive this stop.
        if (queue.Owner == processor)
            queue.Owner = null;
        processor = null;
    }

    public void Dispose()
    {
        StopProcessing();
        GC.SuppressFinalize(this);
    }

    private async Task<CallbackResult> Post(IDictionary<string, object?>[] events, CancellationToken cancel)
    {
        // Abandoned leaves the events queued, and the processor asks again after its normal rest.
        if (!reportHandler.IsReady)
            return CallbackResult.Abandoned;
        var report = new Dictionary<string, IDictionary<string, object?>[]> { ["data"] = events };
        for (var failures = 0; !cancel.IsCancellationRequested;)
        {
            try
            {
                var result = await reportHandler.PostRequest(report, cancel);
                failuresInSuccession = 0;
                return result;
            }
            catch (OperationCanceledException)
            {
                // A cancellation is neither logged nor counted as a failure, and the batch stays
                // queued.
                return CallbackResult.Abandoned;
            }
            catch (Exception error)
            {
                // The old value is compared, so failures 1 to 10 in a row are logged and the 11th
                // is silent.
                if (failuresInSuccession++ < MostLoggedFailures)
                    Log.Exception(new InvalidOperationException("Failed to post analytics to handler", error));
                // Counted before the question, so the first failure asks CanRetry(1).
                // AbortProcessing keeps the batch but makes the processor take its long pause.
                if (!retryPolicy.CanRetry(++failures))
                    return CallbackResult.AbortProcessing;
            }
            await Turns.Wait(retryPolicy.GetRetryDelayInMilliSecs(failures) / 1000.0, () => cancel.IsCancellationRequested);
        }
        return CallbackResult.Abandoned;
    }
}

/// <summary>Posts to the collector that the index service names.</summary>
public sealed class HalcyraAnalyticsService(int maxItemsToProcessInOneBatch, int sleepTimeWhenThereAreNoPendingEventstoProcessInMilliseconds,
    int sleepTimeWhenThereArePendingEventsToProcessInMilliseconds, INetwork network, IIndexManager indexManager, string endpointKey,
    RetryPolicy retryPolicy, string reporterName)
    : AnalyticsReporter(
        new AnalyticsReporterController(new AnalyticsReporterController.Config(maxItemsToProcessInOneBatch,
            sleepTimeWhenThereAreNoPendingEventstoProcessInMilliseconds, sleepTimeWhenThereArePendingEventsToProcessInMilliseconds)),
        new HalcyraAnalyticsReportHandler(network, indexManager, endpointKey, retryPolicy), retryPolicy, reporterName);
