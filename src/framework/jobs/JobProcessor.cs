namespace Kivu.Utils.Threading;

/// <summary>One pool: threads that take the first due job of a common queue. A failing job is logged and ends no thread.</summary>
public sealed class JobProcessor : IDisposable
{
    /// <summary>How long a thread rests, in milliseconds, while nothing but delayed jobs is left to finish.</summary>
    private const int DrainPause = 10;

    private readonly ThreadSafePriorityQueue<Job> jobQueue = new();
    private readonly AutoManualResetEvent[] wakeSignals;
    private readonly ISyncContext? syncContext;
    private readonly Lock gate = new();
    private volatile bool terminate;

    public JobProcessor(string processorId, ISyncContext? syncContext, int processingThreads = 1)
    {
        if (processingThreads < 1)
            throw new ArgumentException("Cannot create job processor with less than 1 thread");
        this.syncContext = syncContext;
        wakeSignals = [.. Enumerable.Range(0, processingThreads).Select(static _ => new AutoManualResetEvent())];
        for (var i = 0; i < processingThreads; i++)
        {
            var wakeSignal = wakeSignals[i];
            ThreadHelper.StartProcessingThread($"{processorId} thread {i}", () => Process(wakeSignal));
        }
    }

    /// <summary>Refuses once the pool is ending.</summary>
    public bool Enqueue(Job job)
    {
        // Under the same lock as the end, so that no job is taken which nobody would run.
        lock (gate)
        {
            if (terminate)
                return false;
            jobQueue.Enqueue(job);
        }
        foreach (var wakeSignal in wakeSignals)
            wakeSignal.Set();
        return true;
    }

    /// <summary>Lets the threads finish what is queued, without waiting for them.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            if (terminate)
                return;
            terminate = true;
        }
        foreach (var wakeSignal in wakeSignals)
        {
            wakeSignal.AutoResetEnabled = false;
            wakeSignal.Set();
        }
    }

    private void Process(AutoManualResetEvent wakeSignal)
    {
        while (!terminate || jobQueue.Count > 0)
        {
            if (jobQueue.Dequeue() is not { } job)
                wakeSignal.WaitOne();
            else if (job.WaitTimeRemaining() is > 0 and var remaining)
            {
                jobQueue.Enqueue(job);
                if (terminate)
                    Thread.Sleep(Math.Min(remaining, DrainPause));
                else
                    wakeSignal.WaitOne(remaining);
            }
            else
                Run(job);
        }
        wakeSignal.Dispose();
    }

    private void Run(Job job)
    {
        try
        {
            job.Execute();
            if (job.NeedsPostProcessing)
                syncContext?.PostToMainThread(job.PostProcessOnMainThread);
        }
        catch (Exception exception)
        {
            var thread = Thread.CurrentThread.Name is { } name ? $"On thread \"{name}\": " : "";
            Log.Exception(new Exception(thread + ExtraInfo(job), exception));
        }
    }

    private static string ExtraInfo(Job job)
    {
        try
        {
            return job.GetExtraExceptionInfo() ?? "";
        }
        catch (Exception)
        {
            return "";
        }
    }

    /// <summary>Brings the follow-up of a job to the main thread.</summary>
    public interface ISyncContext
    {
        void PostToMainThread(Action action);
    }
}
