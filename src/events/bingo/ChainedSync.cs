/// <summary>What a chain of events asks of an event that can be one of its days.</summary>
public interface IChainedSyncService
{
    bool IsEventAlreadyTriggered(string eventId);

    bool IsEventPartOfCompletedList(string? eventId);

    bool HasCurrentEventExpired();

    string? GetCurrentEventId { get; }
}

public interface IChainedEventsSyncService;
