using System.Text.Json;
using static EventState;

/// <summary>What the server keeps of the player's chain of events.</summary>
public sealed class ChainedEventsSyncService : SyncDataPlayerNamespace, IChainedEventsSyncService
{
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    private static ChainedEventsSyncService? inst;

    public SyncPrimitiveData<string> currentEventId = new();
    public SyncPrimitiveData<string> serializedEventProgressData = new();
    public SyncIntData currRewardIndex = new();
    public SyncListData allActivatedEventsList = new();

    public static ChainedEventsSyncService Inst => Loaded(ref inst);

    public string? GetCurrentEventId => currentEventId.Data;

    public int GetRewardIndex => currRewardIndex.Data;

    private OrderedDictionary<string, EventStateData> Events => GetEventProgressData()?.eventsProgressMap ?? [];

    public void InitializeNewEvent(string eventId, IEnumerable<ChainedEventV2Config.ChainedEventConfigData> eventsData)
    {
        currentEventId.Data = eventId;
        allActivatedEventsList.Add(new ChainedEventsListData(eventId));
        var progress = new ChainedEventsProgressData();
        foreach (var one in eventsData)
            progress.eventsProgressMap[one.eventId] = new EventStateData(NOT_STARTED, one.eventType);
        SaveEventProgressData(progress);
    }

    public bool HasCurrentActiveEventForConfig(string eventId) => HasCurrentActiveEvent() && GetCurrentEventId == eventId;

    public bool HasCurrentActiveEvent() => !string.IsNullOrEmpty(GetCurrentEventId);

    public bool IsEventAlreadyActivatedBefore(string eventId) => StreakSyncData.IsIn(allActivatedEventsList, eventId);

    public bool IsEventAlreadyTriggered(string eventId) => IsEventAlreadyActivatedBefore(eventId);

    // A chain is never a day of another one.
    bool IChainedSyncService.IsEventPartOfCompletedList(string? eventId) => false;

    bool IChainedSyncService.HasCurrentEventExpired() => false;

    public string? GetCurrToTargetProgressionStatus() => GetEventProgressData() != null ? $"{GetCompletedEventsCount()} / {GetTotalChainedEventsCount()}" : null;

    public bool IsAnyChainedEventInProgress() => GetInProgressEventsCount() > 0;

    public ChainedEventType GetInProgressEventType() => GetInProgressEventToTypeAsTuple()?.Type ?? ChainedEventType.None;

    public string GetInProgressEventId() => GetInProgressEventToTypeAsTuple()?.Id ?? "";

    public (string Id, ChainedEventType Type)? GetInProgressEventToTypeAsTuple() => InState(IN_PROGRESS) is [var first, ..] ? first : null;

    public List<(string Id, ChainedEventType Type)> GetAllCompletedEventInfoAsTuple() => InState(COMPLETED);

    public int GetCompletedEventsCount() => InState(COMPLETED).Count;

    public int GetTotalChainedEventsCount() => Events.Count;

    public int GetFailedEventsCount() => InState(FAILED).Count;

    public int GetInProgressEventsCount() => InState(IN_PROGRESS).Count;

    public EventStateData? GetEventStateDataForChainedEventId(string eventId) => Events.GetValueOrDefault(eventId);

    public int GetTotalEventsRemainingOrInProgress() => Events.Values.Count(static one => !one.IsOver);

    /// <summary>The kinds of the running chain's events, in their order.</summary>
    public List<ChainedEventType> GetEventTypes() => [.. Events.Values.Select(static one => one.eventType)];

    public void IncrementRewardIndex()
    {
        currRewardIndex.ApplyDelta(1);
        Flush(null);
    }

    public void ResetEventData()
    {
        currentEventId.Data = "";
        serializedEventProgressData.Data = "";
        currRewardIndex.ApplyDelta(-GetRewardIndex);
        Flush(null);
    }

    public ChainedEventsProgressData? GetEventProgressData()
    {
        if (serializedEventProgressData.Data is not { Length: > 0 } text)
            return null;
        try
        {
            if (JsonSerializer.Deserialize<ChainedEventsProgressData>(text, WithFields) is { } data)
                return data;
        }
        catch (JsonException)
        {
        }
        HOKU.Error(" ChainedEventsSyncService => Failed To Deserialize Json Object for string ", HOKU.Topic.CHAINED_EVENT, text);
        return null;
    }

    public void SaveEventProgressData(ChainedEventsProgressData? eventData)
    {
        if (eventData == null)
            return;
        serializedEventProgressData.Data = JsonSerializer.Serialize(eventData, WithFields);
        Flush(null);
    }

    public string DEBUG_ConvertSyncDataToString()
    {
        var text = $" ======= Current Event Id ======= {GetCurrentEventId}\n\n\n";
        return GetEventProgressData() is { } data
            ? $"{text} === Chained Events List === \n{string.Concat(data.eventsProgressMap.Select(static one => $"   {one.Key} ====> {one.Value.eventState}\n"))}"
            : text;
    }

    private List<(string Id, ChainedEventType Type)> InState(EventState state) =>
        [.. Events.Where(one => one.Value.eventState == state).Select(static one => (one.Key, one.Value.eventType))];
}

/// <summary>A chain that the player had.</summary>
public sealed class ChainedEventsListData : StreakSyncData
{
    public ChainedEventsListData()
    {
    }

    public ChainedEventsListData(string eventId) : base(eventId)
    {
    }
}
