/// <summary>
/// Passes analytic events, from a service or from direct calls to PublishAnalyticEvent, to the
/// listeners of PublishedEvent. Without a listener they wait in a queue, which is emptied to the
/// next one that subscribes. Dispose leaves the service and discards what still waits.
/// </summary>
public interface IAnalyticEventSource
{
    event Action<IAnalyticEvent> PublishedEvent;
}

public interface IAnalyticEventBuffer
{
    int BufferedEventCount { get; }

    void PublishAnalyticEvent(IAnalyticEvent analyticEvent);
}

/// <summary>Hands events on, and keeps them while nobody listens.</summary>
public sealed class AnalyticEventBuffer : IAnalyticEventBuffer, IAnalyticEventSource, IDisposable
{
    private readonly Queue<IAnalyticEvent> _queue = [];
    private Action<IAnalyticEvent>? _eventHandlers;

    public AnalyticEventBuffer(IAnalyticEventService? service = null)
    {
        AnalyticEventService = service;
        if (service != null)
            service.AllEvents += PublishAnalyticEvent;
    }

    /// <summary>Whoever listens first gets what has been kept, the oldest first.</summary>
    public event Action<IAnalyticEvent> PublishedEvent
    {
        add
        {
            _eventHandlers += value;
            // The handlers are read anew for each kept event: a listener that unsubscribes while
            // it handles one ends the loop, and the rest stays in the queue.
            while (_eventHandlers != null && _queue.TryDequeue(out var kept))
                _eventHandlers(kept);
        }
        remove => _eventHandlers -= value;
    }

    public IAnalyticEventService? AnalyticEventService { get; private set; }

    public int BufferedEventCount => _queue.Count;

    public void PublishAnalyticEvent(IAnalyticEvent analyticEvent)
    {
        if (_eventHandlers == null)
            _queue.Enqueue(analyticEvent);
        else
            _eventHandlers(analyticEvent);
    }

    public void Dispose()
    {
        if (AnalyticEventService != null)
            AnalyticEventService.AllEvents -= PublishAnalyticEvent;
        AnalyticEventService = null;
        _eventHandlers = null;
        _queue.Clear();
    }
}
