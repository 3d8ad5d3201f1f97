using System.Collections;
using Kivu.Utils.Threading;

public sealed partial class CoroutineHandle
{
    /// <summary>How long a worker rests when its routine yields nothing, in milliseconds.</summary>
    private const int BackgroundFrame = 17;

    /// <summary>How often a worker looks whether what it waits for is over, in milliseconds.</summary>
    private const int BackgroundPoll = 4;

    /// <summary>Answers whether a pool has taken the run; from then on the main thread's list passes it over.</summary>
    internal bool EnterBackgroundThread(int priority, string? pool)
    {
        var run = new BackgroundRun(this, Locator.Inst.GetRequiredService<IJobManagerService>(), pool ?? updateMgr!.ThreadPoolId, priority);
        // Set before the pool has it, since a worker may begin at once.
        backgroundThread = run;
        if (run.Enqueue())
            return true;
        backgroundThread = null;
        return false;
    }

    /// <summary>The next tick on the main thread goes on.</summary>
    internal bool LeaveBackgroundThread()
    {
        backgroundThread = null;
        return true;
    }

    private void StepOnBackgroundThread(BackgroundRun run)
    {
        Update(0);
        if (backgroundThread != run)
            return;
        if (isWaiting)
            run.Rest(BackgroundPoll);
        if (!stopped && run.Enqueue())
            return;
        backgroundThread = null;
        Stop();
    }

    private bool ProcessMoveResultOnBackgroundThread(BackgroundRun run, object? value)
    {
        switch (value)
        {
            case null:
                run.Rest(BackgroundFrame);
                return true;
            case float seconds:
                run.Rest((int)(seconds * 1000));
                return true;
            case UpdateMgrYieldInstruction instruction:
                return instruction.ProcessFromBackgroundThread(this);
            case IEnumerator or Wait:
                isWaiting = true;
                updateMgr!.StartSequenceFromThread(WaitOnMainThread(value), Type);
                return true;
            default:
                return false;
        }
    }

    private IEnumerator WaitOnMainThread(object value)
    {
        yield return value;
        isWaiting = false;
    }

    /// <summary>One stay of a run in a worker pool.</summary>
    private sealed class BackgroundRun
    {
        private readonly IJobManagerService jobManager;
        private readonly string pool;
        private readonly Job job;

        public BackgroundRun(CoroutineHandle handle, IJobManagerService jobManager, string pool, int priority)
        {
            this.jobManager = jobManager;
            this.pool = pool;
            job = Jobs.Create(handle.StepOnBackgroundThread, this, priority);
        }

        public bool Enqueue() => jobManager.EnqueueToPool(pool, job);

        public void Rest(int milliseconds)
        {
            job.CountFromNow();
            job.Wait(milliseconds);
        }
    }
}
