using System.Collections;

namespace Engine;

/// <summary>A running routine of a component; yield it to wait for its end.</summary>
public sealed class Routine : Wait
{
    private readonly Stack<IEnumerator> calls = new();
    private object? waitsFor;

    internal Routine(IEnumerator steps) => calls.Push(steps);

    private int lastFrame;

    public bool IsRunning { get; private set; } = true;

    public override bool KeepsWaiting => IsRunning;

    /// <summary>When the routine wants to go on: with the frame, after drawing, or at a fixed step.</summary>
    private FrameMoment Moment => waitsFor switch
    {
        WaitForEndOfFrame => FrameMoment.EndOfFrame,
        WaitForFixedStep => FrameMoment.FixedStep,
        _ => FrameMoment.Step,
    };

    public void Stop()
    {
        IsRunning = false;
        foreach (var call in calls)
            (call as IDisposable)?.Dispose();
        calls.Clear();
    }

    /// <summary>One turn a frame, whatever part of the frame started it; after drawing it may have a second.</summary>
    internal bool IsDue(FrameMoment moment) => IsRunning && Moment == moment && (moment != FrameMoment.Step || lastFrame != Clock.Frame);

    internal void Advance()
    {
        lastFrame = Clock.Frame;
        if (waitsFor is Wait { KeepsWaiting: true })
            return;
        waitsFor = null;
        while (IsRunning && calls.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                if (calls.Count > 0 && calls.Peek() == steps)
                    calls.Pop();
                continue;
            }
            if (steps.Current is IEnumerator nested)
            {
                calls.Push(nested);
                continue;
            }
            waitsFor = steps.Current switch
            {
                float seconds => new WaitForSeconds(seconds),
                var other => other,
            };
            // Time that is over already still takes a frame, or a loop around it would never let go of this one.
            if (waitsFor is Wait and not (WaitForEndOfFrame or WaitForFixedStep) && !((Wait)waitsFor).KeepsWaiting
                && waitsFor is not (WaitForSeconds or WaitForRealSeconds))
                continue;
            return;
        }
        IsRunning = false;
    }
}

internal enum FrameMoment
{
    Step,
    FixedStep,
    EndOfFrame,
}

/// <summary>The routines of one component.</summary>
internal sealed class RoutineRunner(Component owner)
{
    private static readonly List<RoutineRunner> Busy = [];
    private readonly List<Routine> running = [];

    public Routine Start(IEnumerator steps)
    {
        var routine = new Routine(steps);
        if (!owner.GameObject.ActiveInHierarchy)
        {
            Log.Error($"{owner.Name} is inactive, so its routine cannot start", owner);
            routine.Stop();
            return routine;
        }
        Advance(routine);
        if (!routine.IsRunning)
            return routine;
        running.Add(routine);
        if (!Busy.Contains(this))
            Busy.Add(this);
        return routine;
    }

    public void StopAll()
    {
        foreach (var routine in running.ToArray())
            routine.Stop();
    }

    public static void RunAll(FrameMoment moment)
    {
        for (int i = 0, count = Busy.Count; i < count; i++)
            Busy[i].Run(moment);
        if (moment == FrameMoment.EndOfFrame)
            Busy.RemoveAll(static runner => runner.running.Count == 0);
    }

    public static void Clear() => Busy.Clear();

    private void Run(FrameMoment moment)
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i].IsDue(moment))
                Advance(running[i]);
        running.RemoveAll(static routine => !routine.IsRunning);
    }

    private void Advance(Routine routine)
    {
        try
        {
            routine.Advance();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, owner);
            routine.Stop();
        }
    }
}
