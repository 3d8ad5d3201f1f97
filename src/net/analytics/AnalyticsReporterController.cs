/*
 * Plans each step of a QueueProcessor from the queue's length, the configured limits and a flush
 * flag. The processor calls Initialize once when it starts, then Update before each batch. Update
 * only counts items; taking and removing them is the processor's work.
 */
namespace Halcyra.Analytics;

/// <summary>Paces a queue: how many items go next, and how long to rest after them.</summary>
public interface IController<T>
{
    void Initialize(IThreadSafeQueue<T> queue);

    ControllerResult Update();

    /// <summary>Sends without rests until the queue is empty.</summary>
    void EnableFlushAllMode();
}

/// <summary>
/// With 0 items the processor posts nothing and just rests.
/// </summary>
public readonly record struct ControllerResult(int SleepTimeInMilliseconds, int NumberOfItemsToProcess);

public sealed class AnalyticsReporterController(AnalyticsReporterController.IConfiguration config) : IController<IDictionary<string, object?>>
{
    private IThreadSafeQueue<IDictionary<string, object?>>? queue;
    private bool flushAllMode;

    public interface IConfiguration
    {
        int MaxItemsToProcessInOneBatch { get; }

        int SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds { get; }

        int SleepTimeWhenThereArePendingEventsToProcessInMilliseconds { get; }
    }

    public void Initialize(IThreadSafeQueue<IDictionary<string, object?>> queue) => this.queue = queue;

    public void EnableFlushAllMode() => flushAllMode = true;

    public ControllerResult Update()
    {
        // Read once, so that batch size and rest follow from the same count even while other
        // threads add events.
        var waiting = (queue ?? throw new NotInitializedException()).Count;
        var batch = Math.Min(waiting, config.MaxItemsToProcessInOneBatch);
        // Flush mode ends here, when an update finds nothing waiting, and not right after the last
        // batch is planned.
        if (waiting == 0)
            flushAllMode = false;
        // With a maximum of 20 and 50 waiting, 20 go and the pending rest follows. With 20
        // waiting, the batch covers them all and the other rest applies.
        var rest = flushAllMode ? 0
            : batch < waiting ? config.SleepTimeWhenThereArePendingEventsToProcessInMilliseconds
            : config.SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds;
        return new ControllerResult(Math.Max(rest, 0), batch);
    }

    public sealed record Config(int MaxItemsToProcessInOneBatch, int SleepTimeWhenThereAreNoPendingEventsToProcessInMilliseconds,
        int SleepTimeWhenThereArePendingEventsToProcessInMilliseconds) : IConfiguration;

    public sealed class NotInitializedException : Exception;
}
