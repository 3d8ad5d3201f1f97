using System.Collections;

/// <summary>
/// One phase: its steps run strictly one after the other. A step that fails ends alone; a step that cannot even be made ends the phase.
/// </summary>
public sealed class Startup(IUpdateMgrService updateMgrService, IFlowTrackerService flowTracker, params Func<IStartupStep>[] steps)
{
    private static readonly Color FlowColor = new(1, 0.75f, 1, 1);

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
        while (steps.TryDequeue(out var provider))
        {
            if (RunStepWithTracking(provider, bridge) is { IsDone: false } running)
                yield return running;
            // The welcome picture must not stand still.
            if (Clock.IsFrameSpent)
                yield return null;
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
