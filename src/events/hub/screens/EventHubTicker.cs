using System.Collections;

/// <summary>Calls its listeners once a frame. Without any it rests.</summary>
public interface IEventHubTicker
{
    void SubscribeToTickedAction(Action action);

    void UnsubscribeToTickedAction(Action action);

    bool IsTicking { get; }
}

public sealed class EventHubTicker(IUpdateMgrService updateMgr) : IEventHubTicker
{
    private CoroutineHandle? _tickCoro;

    private event Action? Ticked;

    public bool IsTicking { get; private set; }

    /// <summary>The first listener is called at once.</summary>
    public void SubscribeToTickedAction(Action action)
    {
        if (Ticked?.GetInvocationList().Contains(action) != true)
            Ticked += action;
        if (IsTicking)
            return;
        IsTicking = true;
        _tickCoro = updateMgr.StartSequence(Tick());
    }

    public void UnsubscribeToTickedAction(Action action)
    {
        Ticked -= action;
        if (!IsTicking || Ticked != null)
            return;
        _tickCoro?.StopIncludingAllWaitHandles();
        _tickCoro = null;
        IsTicking = false;
    }

    private IEnumerator Tick()
    {
        while (true)
        {
            Ticked?.Invoke();
            yield return null;
        }
    }
}
