using System.Collections;

namespace Vexo.Api;

/// <summary>Calls code a while later, whatever scene is there by then.</summary>
public interface IDispatchService
{
    /// <summary>Called in the frame after it falls due.</summary>
    void AddCallback(Action action, float waitTime);

    void AddCallback(Func<IEnumerator> coroutine, float waitTime);

    /// <summary>Takes back whatever waits to call the same.</summary>
    void Remove(Delegate callback);

    void Clear();

    /// <summary>Counted, as a timer's.</summary>
    void Suspend();

    void Resume();

    bool Suspended { get; }
}

public sealed class DispatchService : IDispatchService
{
    private readonly TimerEventService timers = new("dispatcher");
    private readonly List<(Delegate Callback, ITimerEventItem Item)> waiting = [];

    public bool Suspended => timers.Suspended;

    public void AddCallback(Action action, float waitTime) => Schedule(action, () => Call(action), waitTime);

    public void AddCallback(Func<IEnumerator> coroutine, float waitTime) => Schedule(coroutine, coroutine, waitTime);

    public void Remove(Delegate callback)
    {
        foreach (var (_, item) in waiting.Where(entry => entry.Callback == callback))
            timers.Remove(item);
        waiting.RemoveAll(entry => entry.Callback == callback);
    }

    public void Clear()
    {
        timers.Clear();
        waiting.Clear();
    }

    public void Suspend() => timers.Suspend();

    public void Resume() => timers.Resume();

    private void Schedule(Delegate callback, Func<IEnumerator> routine, float waitTime)
    {
        ITimerEventItem? item = null;
        item = timers.Add(() =>
        {
            waiting.RemoveAll(entry => entry.Item == item);
            return routine();
        }, TimeSpan.FromSeconds(waitTime));
        waiting.Add((callback, item));
    }

    private static IEnumerator Call(Action action)
    {
        yield return null;
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Warning($"Dispatch Item Exception: {exception}");
        }
    }
}
