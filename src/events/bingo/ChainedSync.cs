/// <summary>What a chain of events asks of an event that can be one of its days.</summary>
public interface IChainedSyncService
{
    bool IsEventAlreadyTriggered(string eventId);

    bool IsEventPartOfCompletedList(string? eventId);

    bool HasCurrentEventExpired();

    string? GetCurrentEventId { get; }
}

/// <summary>What the event hub asks of an event that keeps its own record of the player.</summary>
public interface IHubEventSyncService : IChainedSyncService
{
    bool HasCurrentActiveEvent();

    bool HasCurrentActiveEventForConfig(string eventId);

    void ResetEventData();
}

public interface IChainedEventsSyncService : IHubEventSyncService;
