/*
 * Keeps pools of worker threads under string names, each run by its own JobProcessor.
 * EnqueueToPool finds the pool and passes the job on, while StopThreadPool takes the pool out of
 * the dictionary before ending it, so later jobs for that name are refused. Dispose stops what is
 * left through Cleanup, and only once.
 */
using System.Collections.Concurrent;

namespace Kivu.Utils.Threading;

public class JobManagerService : IJobManagerService, IDisposable
{
    // Workers look pools up while the main thread starts and stops them.
    private readonly ConcurrentDictionary<string, JobProcessor> jobProcessors = new();
    private bool alreadyDisposed;

    public void StartThreadPool(string poolId, int threads, JobProcessor.ISyncContext? syncContext)
    {
        if (jobProcessors.ContainsKey(poolId))
            return;
        Log.Info($"Starting thread pool: {poolId}");
        jobProcessors[poolId] = new JobProcessor(poolId, syncContext, threads);
    }

    public void StopThreadPool(string? poolId)
    {
        // TryRemove gives the processor to one caller only, so stopping an unknown or already
        // stopped pool does nothing.
        if (poolId == null || !jobProcessors.TryRemove(poolId, out var processor))
            return;
        Log.Info($"Stopping thread pool: {poolId}");
        processor.Dispose();
    }

    public bool EnqueueToPool(string? poolId, Job job)
    {
        if (poolId != null && jobProcessors.TryGetValue(poolId, out var processor))
            return processor.Enqueue(job);
        Log.Warning($"Unable to enqueue job because pool \"{poolId ?? "(null)"}\" doesn't exist!");
        return false;
    }

    public void Dispose()
    {
        if (alreadyDisposed)
            return;
        alreadyDisposed = true;
        Cleanup();
    }

    public virtual void Cleanup()
    {
        // Keys is a snapshot, so removing pools inside the loop is allowed.
        foreach (var poolId in jobProcessors.Keys)
            StopThreadPool(poolId);
    }
}
