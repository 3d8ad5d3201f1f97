public enum EventState
{
    NOT_STARTED = 0,
    IN_PROGRESS = 1,
    COMPLETED = 2,
    FAILED = 3,
}

public sealed class EventStateData(EventState eventState, ChainedEventType eventType)
{
    public EventState eventState = eventState;
    public ChainedEventType eventType = eventType;

    internal bool IsOver => eventState is EventState.COMPLETED or EventState.FAILED;
}

/// <summary>The events of a chain by their ids, in its order.</summary>
public sealed class ChainedEventsProgressData
{
    public OrderedDictionary<string, EventStateData> eventsProgressMap = [];
}
