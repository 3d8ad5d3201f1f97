using System.Collections;

/// <summary>
/// One run of a routine: advances it, waits as the yielded values say, and tells when and how it ended. Yield it to wait for its end.
/// The scheduler makes it; see <see cref="IUpdateMgrService"/> for what may be yielded.
/// </summary>
public sealed partial class CoroutineHandle : UpdateMgrYieldInstruction
{
    /// <summary>How many steps without a wait a run may take in one tick.</summary>
    private const int MostStepsAtOnce = 1000;

    private readonly IUpdateMgrService? updateMgr;
    private readonly GameObject? target;
    private readonly bool hasTarget;
    private readonly bool runOnlyWhileActive;
    private IEnumerator? function;
    private CoroutineHandle? waitSequence;

    /// <summary>The routine that this one yielded last. Nobody else can stop it.</summary>
    private CoroutineHandle? ownSteps;
    private float waitTime;
    private bool isWaitingForTime;
    private bool wasEndless;

    // These three are read and written by the main thread and a worker.
    private volatile bool isWaiting;
    private volatile bool stopped;
    private volatile BackgroundRun? backgroundThread;

    internal CoroutineHandle(GameObject? target, IEnumerator? function, SequenceType type, IUpdateMgrService owner, bool runWhileInactive)
    {
        updateMgr = owner ?? throw new InvalidOperationException("owner parameter can not be null");
        this.target = target;
        // An object that goes at the end of this frame still binds what it starts.
        hasTarget = target.Exists() || target is { ActiveInHierarchy: true };
        runOnlyWhileActive = hasTarget && !runWhileInactive;
        this.function = function;
        Type = type;
        stopped = function == null;
    }

    private CoroutineHandle() => stopped = true;

    /// <summary>A run that is over: the answer of whoever has nothing left to do.</summary>
    public static CoroutineHandle COMPLETEDCOROUTINE => LazySingletons.CompletedCoroutineInstance;

    public bool IsDone => stopped;

    public override bool KeepsWaiting => !stopped;

    internal SequenceType Type { get; }

    /// <summary>Whether the routine has not come to its end yet.</summary>
    internal bool HasMoreSteps => function != null;

    internal CoroutineHandle? WaitSequence => waitSequence;

    internal bool IsOnBackgroundThread => backgroundThread != null;

    /// <summary>The first step, inside the call that starts the run.</summary>
    internal void Start() => Advance(0);

    /// <summary>One tick of the list that the run is on.</summary>
    public void Update(float deltaTime)
    {
        if (stopped)
            return;
        if (hasTarget && backgroundThread == null && !target.Exists())
            Stop();
        else
            Advance(deltaTime);
    }

    /// <summary>Another run is waited for.</summary>
    public override bool ProcessFromMainThread(CoroutineHandle coro)
    {
        if (stopped)
            return false;
        coro.waitSequence = this;
        coro.isWaiting = true;
        return true;
    }

    public override bool ProcessFromBackgroundThread(CoroutineHandle coro) => ProcessFromMainThread(coro);

    /// <summary>Lets a stopped run go on, on the main thread. Its stop handlers have been called and stay away.</summary>
    internal void Resume()
    {
        backgroundThread = null;
        exception = null;
        stopped = false;
    }

    private void Advance(float deltaTime)
    {
        if (stopped || runOnlyWhileActive && backgroundThread == null && !target!.ActiveInHierarchy)
            return;
        AdvanceWaitConditions(deltaTime);
        if (!isWaiting)
            AdvanceAndFinish();
    }

    private void AdvanceWaitConditions(float deltaTime)
    {
        if (!isWaiting)
            return;
        if (isWaitingForTime)
        {
            waitTime -= deltaTime;
            if (waitTime > 0)
                return;
            // What was waited too long shortens the next wait, within reason.
            waitTime = MathF.Max(waitTime, -Clock.MaxDelta);
            isWaitingForTime = false;
            isWaiting = false;
        }
        else if (waitSequence is { stopped: true })
        {
            waitSequence = null;
            isWaiting = false;
        }
    }

    private void AdvanceAndFinish()
    {
        if (!AdvanceSequenceAndCheckIfFinished())
            return;
        function = null;
        Stop();
    }

    private bool AdvanceSequenceAndCheckIfFinished()
    {
        try
        {
            for (var steps = 1; function!.MoveNext(); steps++)
                if (ProcessMoveResult(function.Current) || steps == MostStepsAtOnce && LetGo())
                    return false;
        }
        catch (Exception exception)
        {
            HandleAdvanceSequenceException(exception);
        }
        return true;
    }

    /// <summary>A loop whose waits have become nothing, as by a setting, goes on with the next tick: else the game would stand still.</summary>
    private bool LetGo()
    {
        if (!wasEndless)
            Log.Error($"{function} took {MostStepsAtOnce} steps without a wait");
        return wasEndless = true;
    }

    /// <summary>Answers whether the yielded value makes the run wait.</summary>
    private bool ProcessMoveResult(object? value)
    {
        if (backgroundThread is { } run)
            return ProcessMoveResultOnBackgroundThread(run, value);
        switch (value)
        {
            case null:
                return true;
            case float seconds:
                waitTime += seconds;
                return isWaiting = isWaitingForTime = waitTime > 0;
            case IEnumerator steps:
                ownSteps = updateMgr!.StartSequence(target, steps, Type, true, !runOnlyWhileActive);
                return ownSteps.ProcessFromMainThread(this);
            case UpdateMgrYieldInstruction instruction:
                return instruction.ProcessFromMainThread(this);
            case Wait wait:
                WaitFor(wait);
                return true;
            default:
                return false;
        }
    }

    private void WaitFor(Wait wait)
    {
        isWaiting = true;
        var goesOnAtOnce = wait is WaitForEndOfFrame or WaitForFixedStep;
        updateMgr!.ProcessYieldInstruction(wait, () =>
        {
            isWaiting = false;
            if (goesOnAtOnce && !stopped)
                AdvanceAndFinish();
        });
    }

    private static class LazySingletons
    {
        public static readonly CoroutineHandle CompletedCoroutineInstance = new();
    }
}
