/// <summary>Hands the older application's events to whoever listens.</summary>
[GameService]
public interface IAnalyticEventService
{
    event Action<IAnalyticEvent> AllEvents;

    void Publish(IAnalyticEvent analyticEvent);

    bool ImmediatelySendPendingAnalyticEvents(int maxEventsToSend);
}
