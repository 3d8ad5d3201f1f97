namespace Halcyra.Analytics;

public enum CallbackResult
{
    /// <summary>Delivered.</summary>
    Completed,

    /// <summary>Not delivered; the items stay for the next time.</summary>
    Abandoned,

    /// <summary>There is no point in going on at once.</summary>
    AbortProcessing,
}

/// <summary>
/// Hands out a queue in batches, at the pace of its controller. It lives between the frames of the main thread, so that batches and
/// their answers need no locks.
/// </summary>
internal sealed class QueueProcessor<T>(ThreadSafeQueue<T> queue, IController<T> controller, Func<T[], CancellationToken, Task<CallbackResult>> process)
{
    // After it gave up, it tries again later: else the queue would only grow.
    private const int PauseAfterAbort = 300_000;

    private readonly CancellationTokenSource stop = new();
    private readonly SemaphoreSlim wake = new(0);

    public void Start()
    {
        controller.Initialize(queue);
        _ = Run();
    }

    public void Stop() => stop.Cancel();

    public void WakeNow()
    {
        if (wake.CurrentCount == 0)
            wake.Release();
    }

    private async Task Run()
    {
        while (!stop.IsCancellationRequested)
        {
            var rest = PauseAfterAbort;
            try
            {
                rest = await ProcessBatch();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
            await Turns.Next();
            try
            {
                await wake.WaitAsync(Math.Max(rest, 0), stop.Token);
            }
            catch (OperationCanceledException)
            {
                return;
            }
        }
    }

    /// <summary>Returns the time to rest.</summary>
    private async Task<int> ProcessBatch()
    {
        var plan = controller.Update();
        if (plan.NumberOfItemsToProcess <= 0)
            return plan.SleepTimeInMilliseconds;
        var batch = queue.Peek(plan.NumberOfItemsToProcess);
        var result = await Process(batch);
        if (result == CallbackResult.Completed)
            queue.Remove(batch);
        return result == CallbackResult.AbortProcessing ? PauseAfterAbort : plan.SleepTimeInMilliseconds;
    }

    private async Task<CallbackResult> Process(T[] batch)
    {
        try
        {
            return await process(batch, stop.Token);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Log.Error("Aborting QueueProcessor due to exception in ProcessItems callback");
            return CallbackResult.AbortProcessing;
        }
    }
}
