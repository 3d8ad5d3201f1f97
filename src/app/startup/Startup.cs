using System.Collections;
using System.Diagnostics;

/// <summary>
/// One phase: its steps run strictly one after the other. A step that fails ends alone; a step that cannot even be made ends the phase.
/// </summary>
public sealed class Startup(IUpdateMgrService updateMgrService, IFlowTrackerService flowTracker, params Func<IStartupStep>[] steps)
{
    private static readonly Color FlowColor = new(1, 0.75f, 1, 1);

    /// <summary>The steps may work so long in a frame that others have filled. Most take far less, and a frame for each of them would be felt.</summary>
    private static readonly TimeSpan LeastShare = TimeSpan.FromMilliseconds(6);

    private readonly Queue<Func<IStartupStep>> steps = new(steps);
    private readonly Stack<IStartupStep> stepsWaitingToComplete = [];

    /// <summary>Whether the steps that went on in the background are through as well.</summary>
    public bool AreAllStepsCompleted
    {
        get
        {
            if (steps.Count > 0)
                return false;
            while (stepsWaitingToComplete.TryPeek(out var step) && step.IsCompleted)
                stepsWaitingToComplete.Pop();
            return stepsWaitingToComplete.Count == 0;
        }
    }

    public IEnumerator RunStartup(IStartupServiceBridge bridge)
    {
        var (frame, start) = (Clock.Frame, Stopwatch.GetTimestamp());
        while (steps.TryDequeue(out var provider))
        {
            if (RunStepWithTracking(provider, bridge) is { IsDone: false } running)
                yield return running;
            // The welcome picture must not stand still.
            if (Clock.IsFrameSpent && frame == Clock.Frame && Stopwatch.GetElapsedTime(start) > LeastShare)
                yield return null;
            if (frame != Clock.Frame)
                (frame, start) = (Clock.Frame, Stopwatch.GetTimestamp());
        }
    }

    private CoroutineHandle RunStepWithTracking(Func<IStartupStep> provider, IStartupServiceBridge bridge)
    {
        var step = provider();
        var name = step.ToString()!;
        flowTracker.LogBegin(name, FlowColor);
        var handle = updateMgrService.StartSequence(step.RunStep(bridge), SequenceType.RealTime);
        handle.onStoppedWithExceptionInfo += failure =>
        {
            if (failure == null)
                flowTracker.LogSuccess(name);
            else
                flowTracker.LogFail(name, failure.ToString());
        };
        if (!step.IsCompleted)
            stepsWaitingToComplete.Push(step);
        return handle;
    }
}
