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

/// <summary>The player's running chain, with the state of each of its events.</summary>
public interface IChainedEventsSyncService : IHubEventSyncService
{
    void InitializeNewEvent(string eventId, IEnumerable<ChainedEventV2Config.ChainedEventConfigData> eventsData);

    bool IsEventAlreadyActivatedBefore(string eventId);

    /// <summary>Such as "1 / 5"; null without a chain.</summary>
    string? GetCurrToTargetProgressionStatus();

    bool IsAnyChainedEventInProgress();

    ChainedEventType GetInProgressEventType();

    string GetInProgressEventId();

    (string Id, ChainedEventType Type)? GetInProgressEventToTypeAsTuple();

    List<(string Id, ChainedEventType Type)> GetAllCompletedEventInfoAsTuple();

    int GetCompletedEventsCount();

    int GetTotalChainedEventsCount();

    int GetFailedEventsCount();

    int GetInProgressEventsCount();

    EventStateData? GetEventStateDataForChainedEventId(string eventId);

    int GetTotalEventsRemainingOrInProgress();

    /// <summary>Another chest is paid.</summary>
    void IncrementRewardIndex();

    /// <summary>A fresh copy each time; changes count only once they are saved.</summary>
    ChainedEventsProgressData? GetEventProgressData();

    void SaveEventProgressData(ChainedEventsProgressData? eventData);

    /// <summary>As many chests as were paid.</summary>
    int GetRewardIndex { get; }
}
