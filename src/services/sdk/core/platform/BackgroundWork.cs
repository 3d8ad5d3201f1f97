using System.Collections;
using System.Collections.Concurrent;

namespace Brontal;

/// <summary>The one worker of the SDK: it runs jobs beside the game, strictly one after the other, each for a limited time.</summary>
public interface IBackgroundWork
{
    /// <param name="work">Hears through its token when its time is up.</param>
    /// <param name="onComplete">Runs on the main thread, however the job ended.</param>
    /// <param name="maxTimeMilliseconds">0 for the usual limit.</param>
    void ScheduleBackgroundWork(
        string? identifier, Action<CancellationToken> work, Action? onComplete = null, Action? onTimeExceeded = null, int maxTimeMilliseconds = 0);

    /// <summary>At once on the main thread, else within its next frame.</summary>
    void ExecuteInMainThread(Action action);

    void ExecuteInMainThreadCoroutine(IEnumerator routine);

    bool IsMainThread { get; }

    /// <summary>Drops what waits, and waits for what runs.</summary>
    void GracefulShutdown();
}

/// <summary>
/// Jobs wait until the platform is enabled. One that doesn't heed its limit is left to itself: the next begins beside it, and nobody hears
/// how it ends.
/// </summary>
public sealed class BackgroundWork : AbstractServiceBehaviour, IBackgroundWork
{
    public const int TIMEOUT_JOB_MILLISECONDS = 10000;

    private const int GRACEFUL_SHUTDOWN_MAX_SECONDS = 15;

    /// <summary>For a job that heeds its limit.</summary>
    private const int MillisecondsToEnd = 100;
    private const string Tag = "[BACKGROUND] ";

    private readonly BlockingCollection<Job> pendingJobs = [];
    private readonly Thread workerThread;
    private CancellationTokenSource? running;
    private volatile bool isShuttingDown;
    private bool isStarted;

    public BackgroundWork(IEngineFacade engineFacade) : base(engineFacade) =>
        workerThread = new Thread(RunJobs) { IsBackground = true, Name = "Mirandel-WorkerThread" };

    public override int Priority => 10000;

    public bool IsMainThread => MainThread.IsCurrent;

    public override void Start()
    {
        isStarted = true;
        workerThread.Start();
    }

    public override void OnPauseChanged(bool paused)
    {
        if (!paused && isStarted && !workerThread.IsAlive)
            ZBLogger.LogError(Tag + "This is serious. Background thread is dead.");
    }

    public void ScheduleBackgroundWork(
        string? identifier, Action<CancellationToken> work, Action? onComplete = null, Action? onTimeExceeded = null, int maxTimeMilliseconds = 0)
    {
        if (!pendingJobs.IsAddingCompleted)
            pendingJobs.Add(new Job(identifier, work, onComplete, onTimeExceeded, maxTimeMilliseconds > 0 ? maxTimeMilliseconds : TIMEOUT_JOB_MILLISECONDS));
    }

    public void ExecuteInMainThread(Action action)
    {
        if (MainThread.IsCurrent)
            action();
        else
            MainThread.Post(() => RunOnMainThread(action));
    }

    public void ExecuteInMainThreadCoroutine(IEnumerator routine) => ExecuteInMainThread(() => EngineFacade.StartRoutine(routine));

    /// <summary>Lets the worker do what still waits, but not for longer than this.</summary>
    public void Finish(TimeSpan patience)
    {
        pendingJobs.CompleteAdding();
        if (isStarted)
            workerThread.Join(patience);
    }

    public void GracefulShutdown()
    {
        isShuttingDown = true;
        running?.Cancel();
        Finish(TimeSpan.FromSeconds(GRACEFUL_SHUTDOWN_MAX_SECONDS));
        if (workerThread.IsAlive)
            ZBLogger.LogError(Tag + "Worker Thread is still alive. This is serious.");
    }

    private static void RunOnMainThread(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            ZBLogger.LogWarning($"{Tag}Exception executing work on main thread: {exception}");
        }
    }

    private static void Complain(Job job, Exception exception) =>
        ZBLogger.LogError($"{Tag}Exception while running job with id :  {job.Identifier} \n {exception}");

    private void RunJobs()
    {
        foreach (var job in pendingJobs.GetConsumingEnumerable())
        {
            if (isShuttingDown)
                return;
            try
            {
                Run(job);
            }
            catch (Exception exception)
            {
                Complain(job, exception);
            }
        }
    }

    private void Run(Job job)
    {
        var limit = running = new CancellationTokenSource(job.MaxTimeMilliseconds);
        var work = Task.Run(() => job.Work(limit.Token));
        try
        {
            if (!work.Wait(job.MaxTimeMilliseconds + MillisecondsToEnd))
            {
                ZBLogger.LogError($"{Tag}Timed out abort job with id:  {job.Identifier}");
                job.OnTimeExceeded?.Invoke();
            }
        }
        catch (AggregateException failure) when (failure.InnerException is OperationCanceledException)
        {
            ZBLogger.LogError($"{Tag}Timed out gracefully job with id:  {job.Identifier}");
            job.OnTimeExceeded?.Invoke();
        }
        catch (AggregateException failure)
        {
            Complain(job, failure.InnerException!);
        }
        if (job.Completion != null)
            ExecuteInMainThread(job.Completion);
    }

    private sealed record Job(string? Identifier, Action<CancellationToken> Work, Action? Completion, Action? OnTimeExceeded, int MaxTimeMilliseconds);
}
