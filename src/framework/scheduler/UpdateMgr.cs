/*
 * Runs coroutines in lists, one per SequenceType, which an updater component ticks: RealTime and
 * Normal in the update, LateUpdate late in the frame. A new run takes its start at once unless
 * told otherwise and enters its list only if it is not done by then. A pass ticks what was listed
 * when it began and then drops the runs that are done. The constructor hooks the updater and
 * starts a worker pool; Dispose ends the runs, stops the pool and lets the updater go.
 */
using System.Collections;
using Kivu.Utils.Threading;

/// <summary>The frame scheduler, on which nearly all of the game's logic runs; see <see cref="IUpdateMgrService"/>.</summary>
public sealed partial class UpdateMgr : IUpdateMgrService, JobProcessor.ISyncContext, IDisposable
{
    private const int WorkerThreads = 2;

    /// <summary>
    /// Counts up across the schedulers of the process, so that each pool has its own name:
    /// "UpdateMgr1", then "UpdateMgr2".
    /// </summary>
    private static int lastThreadPoolIndex;

    /// <summary>
    /// Indexed by the number of the SequenceType, so the types in use must lie from 0 to below Max.
    /// </summary>
    private readonly Sequence[] sequences = [.. Enumerable.Range(0, (int)SequenceType.Max).Select(static _ => new Sequence())];
    private readonly IJobManagerService jobManager;
    private readonly IRealTimeService realTime;
    private IUpdater? updater;
    private bool alreadyDestroyed;

    public UpdateMgr(IJobManagerService? jobManager, IRealTimeService realTime)
    {
        if (QuitDetector.IsQuitting)
            throw new InvalidOperationException("Tried to create UpdateMgr during game shutdown (which is not allowed)");
        this.realTime = realTime;
        ThreadPoolId = $"UpdateMgr{Interlocked.Increment(ref lastThreadPoolIndex)}";
        // Checked before the updater is created, so that a missing job manager leaves no game
        // object behind.
        this.jobManager = jobManager ?? throw new ServiceNotAvailableException($"Service '{typeof(IJobManagerService).FullName}' Not Provided");
        updater = UpdateMgrUpdater.Create();
        updater.OnUpdate += UpdateLists;
        updater.OnLateUpdate += UpdateLateList;
        jobManager.StartThreadPool(ThreadPoolId, WorkerThreads, this);
    }

    public static IUpdateMgrService Inst => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    public event Action? onDestroy;

    public string ThreadPoolId { get; }

    /// <summary>
    /// With UseRealTimeForYieldSeconds the run goes to the RealTime list, which is ticked even
    /// while Clock.Scale is 0.
    /// </summary>
    public CoroutineHandle StartCoroutine(IEnumerator function, CoroutineOptions options = CoroutineOptions.Default) =>
        StartSequence(null, function,
            options.HasFlag(CoroutineOptions.UseRealTimeForYieldSeconds) ? SequenceType.RealTime : SequenceType.Normal,
            !options.HasFlag(CoroutineOptions.WaitOneFrameBeforeStarting));

    public CoroutineHandle StartSequence(IEnumerator function, SequenceType type = SequenceType.Normal, bool syncStart = true) =>
        StartSequence(null, function, type, syncStart);

    public CoroutineHandle StartSequence(GameObject? target, IEnumerator function, SequenceType type = SequenceType.Normal, bool syncStart = true,
        bool runWhileInactive = false)
    {
        Validation.CheckNotNull(function, nameof(function));
        var handle = new CoroutineHandle(target, function, type, this, runWhileInactive);
        if (syncStart)
            handle.Start();
        if (!handle.IsDone)
            sequences[(int)type].Add(handle);
        return handle;
    }

    public void StartSequence(ref CoroutineHandle? coroutineHandle, IEnumerator function, SequenceType type = SequenceType.Normal,
        bool syncStart = true) => StartSequence(ref coroutineHandle, null, function, type, syncStart);

    public void StartSequence(ref CoroutineHandle? coroutineHandle, GameObject? target, IEnumerator function,
        SequenceType type = SequenceType.Normal, bool syncStart = true, bool runWhileInactive = false)
    {
        // The old run is stopped before the new one starts, so that the two don't overlap. During
        // a synchronous start the variable still holds the old handle; it changes when
        // StartSequence returns.
        coroutineHandle?.StopIncludingAllWaitHandles();
        coroutineHandle = StartSequence(target, function, type, syncStart, runWhileInactive);
    }

    public CoroutineHandle DelayedCall(float delayInSeconds, Action action)
    {
        return StartSequence(CallLater());

        IEnumerator CallLater()
        {
            // The run is in the Normal list, so a pause with Clock.Scale at 0 holds up the delay
            // as well.
            yield return delayInSeconds;
            action();
        }
    }

    public CoroutineHandle? ResumeSequence(CoroutineHandle? handle, bool alsoResumeAnythingTheSequenceWasWaitingFor = true)
    {
        if (handle is not { HasMoreSteps: true })
            return null;
        var resumed = new HashSet<CoroutineHandle>();
        // Follows the chain of waits: if A waits for B and B for C, all three are looked at, and
        // those that are done but have steps left are resumed. The set ends the loop if the chain
        // leads back to a run already seen.
        for (var next = handle; next is { HasMoreSteps: true } && resumed.Add(next); next = next.WaitSequence)
        {
            if (next.IsDone)
            {
                next.Resume();
                sequences[(int)next.Type].AddIfAbsent(next);
            }
            if (!alsoResumeAnythingTheSequenceWasWaitingFor)
                break;
        }
        return handle;
    }

    /// <summary>
    /// Once the updater is released this does nothing, and onCompleted is not called.
    /// </summary>
    public void ProcessYieldInstruction(Wait instruction, Action onCompleted) => updater?.ProcessYieldInstruction(instruction, onCompleted);

    /// <summary>Stops every run, its handlers being told of an <see cref="UpdateManagerShutdownException"/>, and the worker pool.</summary>
    public void Dispose()
    {
        if (!alreadyDestroyed)
        {
            // Set first, so that a Dispose called from a stop handler does not begin the tear-down
            // again.
            alreadyDestroyed = true;
            // What workers have queued is started first, so that AbortAll reaches it too and its
            // handlers learn the reason.
            StartPendingFromThread();
            var reason = new UpdateManagerShutdownException();
            foreach (var sequence in sequences)
                sequence.AbortAll(reason);
            foreach (var sequence in sequences)
                sequence.RemoveStopped();
            jobManager.StopThreadPool(ThreadPoolId);
            onDestroy?.Invoke();
            ReleaseUpdater();
        }
        for (var i = 0; i < sequences.Length; i++)
            if (sequences[i].Count > 0)
                Log.Error("UpdateMgr Post Dispose sequence still has coro references (this will cause memory leads upon restart)"
                    + $" -- seq[{i}].count = {sequences[i].Count}");
    }

    private void UpdateLists()
    {
        sequences[(int)SequenceType.RealTime].Update(realTime.DeltaTime);
        if (Clock.Scale > 0)
            sequences[(int)SequenceType.Normal].Update(Clock.Delta);
        // Comes after the lists, so a run queued by a worker starts in this frame but gets its
        // first tick from a later pass.
        StartPendingFromThread();
    }

    private void UpdateLateList()
    {
        sequences[(int)SequenceType.LateUpdate].Update(Clock.Delta);
        StartPendingFromThread();
    }

    private void ReleaseUpdater()
    {
        if (updater == null)
            return;
        // Unhooked before it is disposed, so that it can't tick a scheduler that is gone. The null
        // marks it as released.
        updater.OnUpdate -= UpdateLists;
        updater.OnLateUpdate -= UpdateLateList;
        updater.Dispose();
        updater = null;
    }

    /// <summary>What calls the scheduler every frame and waits for the engine.</summary>
    public interface IUpdater : IDisposable
    {
        event Action? OnUpdate;

        event Action? OnLateUpdate;

        void ProcessYieldInstruction(Wait instruction, Action onComplete);
    }

    /// <summary>The runs of one list, in the order in which they were added.</summary>
    private sealed class Sequence
    {
        private readonly List<CoroutineHandle> functions = [];

        public int Count => functions.Count;

        public void Add(CoroutineHandle handle) => functions.Add(handle);

        /// <summary>A run that was stopped since the last pass is still listed.</summary>
        public void AddIfAbsent(CoroutineHandle handle)
        {
            if (!functions.Contains(handle))
                functions.Add(handle);
        }

        /// <summary>Ticks what is listed now; what is added meanwhile waits for the next pass.</summary>
        public void Update(float deltaTime)
        {
            var anyStopped = false;
            // The list only shrinks during a pass when a tick tears the scheduler down.
            for (int i = 0, count = functions.Count; i < count && i < functions.Count; i++)
            {
                var handle = functions[i];
                // A run on a worker thread keeps its place in the list but is not ticked, or two
                // threads could step the same routine.
                if (!handle.IsOnBackgroundThread)
                    handle.Update(deltaTime);
                anyStopped |= handle.IsDone;
            }
            // Removed after the loop, since taking a run out inside it would shift the indexes and
            // skip the next one.
            if (anyStopped)
                RemoveStopped();
        }

        public void AbortAll(Exception reason)
        {
            // Walks a copy, because a stop handler may start another run and so change the list.
            foreach (var handle in functions.ToArray())
                handle.Abort(reason);
        }

        public void RemoveStopped() => functions.RemoveAll(static handle => handle.IsDone);
    }
}
