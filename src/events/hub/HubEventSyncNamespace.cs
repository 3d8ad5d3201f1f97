/// <summary>What the server keeps of a kind of event of which the player has one at a time: the running one, and all before it.</summary>
public abstract class HubEventSyncNamespace : SyncDataPlayerNamespace, IHubEventSyncService
{
    public SyncListData allActivatedEventsList = new();
    public SyncListData allCompletedEventsList = new();
    public SyncPrimitiveData<string> currentEventId = new();
    public SyncPrimitiveData<string> eventEndTime = new();

    /// <summary>Hours; below 1 the end came with the invitation.</summary>
    public SyncPrimitiveData<int> dynamicExpirationDuration = new();
    public SyncPrimitiveData<string> guid = new();

    public string? GetCurrentEventId => currentEventId.Data;

    public string GetCurrentEventEndTime => eventEndTime.Data ?? "";

    public int GetDynamicExpirationDuration => dynamicExpirationDuration.Data;

    public bool HasCurrentActiveEvent() => !string.IsNullOrEmpty(GetCurrentEventId);

    public bool HasCurrentActiveEventForConfig(string eventId) => (GetCurrentEventId ?? "") == eventId;

    public bool IsEventAlreadyTriggered(string eventId) => StreakSyncData.IsIn(allActivatedEventsList, eventId);

    public bool IsEventPartOfCompletedList(string? eventId) => StreakSyncData.IsIn(allCompletedEventsList, eventId);

    /// <summary>An end that cannot be read has passed.</summary>
    public bool HasCurrentEventExpired() => !string.IsNullOrEmpty(eventEndTime.Data) && CurrentTime.Now() > GetCurrentEventEndTimeUTC();

    public DateTime GetCurrentEventEndTimeUTC() => TimeUtils.GetDateTimeFromString(
        eventEndTime.Data, GetDynamicExpirationDuration > 0 ? TimeUtils.DefaultTimeZone.UTC : TimeUtils.DefaultTimeZone.Pacific);

    public void CheckAndAddCurrentEventToCompletedList()
    {
        if (!HasCurrentActiveEvent() || IsEventPartOfCompletedList(GetCurrentEventId))
            return;
        allCompletedEventsList.Add(new StreakSyncData(GetCurrentEventId!));
        Flush();
    }

    public string GetGuidForAnalytics(bool forceClear)
    {
        if (forceClear || string.IsNullOrEmpty(guid.Data))
            guid.Data = Guid.NewGuid().ToString();
        return guid.Data!;
    }

    public abstract void ResetEventData();
}
