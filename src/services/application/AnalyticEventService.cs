using System.Collections.Concurrent;

/// <summary>Delivers one event a frame, unless somebody cannot wait. A listener that fails keeps no other from hearing.</summary>
public class AnalyticEventService : IAnalyticEventService
{
    private readonly Dictionary<AnalyticEventClass, List<AnalyticEventDelegate>> eventListeners = [];
    private readonly ConcurrentQueue<IAnalyticEvent> analyticEventQueue = new();
    private readonly Dictionary<AnalyticEventClass, List<AnalyticEventDelegate>> classExtenderLookup = [];
    private bool isRunning;

    public event AnalyticEventDelegate? AllEvents;

    public event AnalyticEventDelegate? AllExtenders;

    public void RegisterExtender(AnalyticEventClass eventClass, AnalyticEventDelegate extender) =>
        Add(classExtenderLookup, eventClass, Validation.CheckNotNull(extender, nameof(extender)));

    public void UnregisterExtender(AnalyticEventClass eventClass, AnalyticEventDelegate extender) =>
        classExtenderLookup.GetValueOrDefault(eventClass)?.Remove(extender);

    public void RegisterForClassEvents(AnalyticEventClass eventClass, AnalyticEventDelegate eventListener) =>
        Add(eventListeners, eventClass, Validation.CheckNotNull(eventListener, nameof(eventListener)));

    public void UnregisterForClassEvents(AnalyticEventClass eventClass, AnalyticEventDelegate eventListener) =>
        eventListeners.GetValueOrDefault(eventClass)?.Remove(eventListener);

    public virtual void Publish(IAnalyticEvent analyticEvent) =>
        analyticEventQueue.Enqueue(Validation.CheckNotNull(analyticEvent, nameof(analyticEvent)));

    public bool ImmediatelySendPendingAnalyticEvents(int maxEventsToSend)
    {
        var sent = 0;
        while (sent < maxEventsToSend && SendNextEvent())
            sent++;
        return sent > 0;
    }

    /// <summary>From the next frame on, events are delivered.</summary>
    public void OnStart()
    {
        if (isRunning)
            return;
        isRunning = true;
        _ = SendEachFrame();
    }

    public void OnStop() => isRunning = false;

    private static void Add(Dictionary<AnalyticEventClass, List<AnalyticEventDelegate>> lookup, AnalyticEventClass eventClass,
        AnalyticEventDelegate listener)
    {
        if (!lookup.TryGetValue(eventClass, out var listeners))
            lookup[eventClass] = listeners = [];
        listeners.Add(listener);
    }

    private async Task SendEachFrame()
    {
        while (isRunning)
        {
            await Turns.Next();
            SendNextEvent();
        }
    }

    private bool SendNextEvent()
    {
        if (!analyticEventQueue.TryDequeue(out var analyticEvent))
            return false;
        analyticEvent.RefreshGuid();
        Tell(AllExtenders?.GetInvocationList(), analyticEvent);
        Tell(classExtenderLookup.GetValueOrDefault(analyticEvent.EventClass), analyticEvent);
        Tell(eventListeners.GetValueOrDefault(analyticEvent.EventClass), analyticEvent);
        Tell(AllEvents?.GetInvocationList(), analyticEvent);
        return true;
    }

    private static void Tell(IEnumerable<Delegate>? listeners, IAnalyticEvent analyticEvent)
    {
        foreach (var listener in listeners?.ToArray() ?? [])
            try
            {
                ((AnalyticEventDelegate)listener)(analyticEvent);
            }
            catch (Exception exception)
            {
                Log.Warning($"Analytic Event Handler Exception: {exception}");
            }
    }
}
