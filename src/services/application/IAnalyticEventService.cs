public delegate void AnalyticEventDelegate(IAnalyticEvent analyticEvent);

/// <summary>Hands the older application's events to whoever listens. Extenders hear an event first and may add to it.</summary>
public interface IAnalyticEventService
{
    event AnalyticEventDelegate AllEvents;

    event AnalyticEventDelegate AllExtenders;

    void RegisterExtender(AnalyticEventClass eventClass, AnalyticEventDelegate extender);

    void UnregisterExtender(AnalyticEventClass eventClass, AnalyticEventDelegate extender);

    void RegisterForClassEvents(AnalyticEventClass eventClass, AnalyticEventDelegate eventListener);

    void UnregisterForClassEvents(AnalyticEventClass eventClass, AnalyticEventDelegate eventListener);

    /// <summary>From any thread.</summary>
    void Publish(IAnalyticEvent analyticEvent);

    /// <summary>Whether there was anything to send.</summary>
    bool ImmediatelySendPendingAnalyticEvents(int maxEventsToSend);
}
