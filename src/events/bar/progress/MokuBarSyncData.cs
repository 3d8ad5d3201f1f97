/*
 * Holds the saved state of the bar event: its id, end time, tutorial flag, the list of events once
 * activated, and the progress as a JSON string. An event starts with
 * InitializeNewEventAndAddToActivatedList, which stores empty progress. After that, services read
 * a fresh copy, change it and save it back whole. ResetEventData ends the event, and reading
 * progress then gives null until a new one starts.
 */
using System.Text.Json;

public class MokuBarEventData : SyncClassBaseData
{
    public SyncPrimitiveData<string> eventId = new();

    public MokuBarEventData()
    {
    }

    public MokuBarEventData(string id) => eventId.Data = id;
}

/// <summary>Who sits at the bar, who was served, and what lies in the cooler.</summary>
public sealed class EventProgressData
{
    public List<CustomerStorageData> activeCustomers = [];
    public List<CustomerStorageData> rewardedCustomers = [];
    /// <summary>
    /// Keyed by the name of the IngredientType, so renaming a member of that enum cuts it off from
    /// saved fruit.
    /// </summary>
    public Dictionary<string, InventoryStorageData> inventoryMap = [];
    public bool isFinalRewardPaid;
}

public sealed class CustomerStorageData
{
    public string customerId = "";

    /// <summary>The seat from 1 on, or -1 for who was served.</summary>
    public int positionInQueue;
}

public sealed class InventoryStorageData
{
    public string ingredientType = "";
    /// <summary>
    /// What is left now; it falls when drinks are served.
    /// </summary>
    public int currentCount;
    /// <summary>
    /// All that was ever added in this event; serving drinks doesn't lower it.
    /// </summary>
    public int totalCount;
}

public interface IMokuBarSyncData
{
    void InitializeNewEventAndAddToActivatedList(string eventId, string eventTime);

    string? GetCurrentActiveEvent();

    bool HasTutorialShownForCurrentEvent();

    void SetTutorialShownForCurrentEvent();

    bool IsEventAlreadyActivatedBefore(string eventId);

    bool HasCurrentEventExpired();

    void ResetEventData();

    /// <summary>A copy that counts once it is saved.</summary>
    EventProgressData? GetEventProgressData();

    void SaveEventProgressData(EventProgressData? data);
}

public sealed class MokuBarSyncData : SyncDataPlayerNamespace, IMokuBarSyncData
{
    /// <summary>
    /// The progress classes use public fields, which System.Text.Json skips by default. Without
    /// this option the fruit and guests would neither be written nor read.
    /// </summary>
    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    private static MokuBarSyncData? inst;

    public SyncPrimitiveData<string> currentEventId = new();
    public SyncPrimitiveData<string> eventEndTime = new();
    public SyncPrimitiveData<string> serializedEventProgressData = new();
    public SyncPrimitiveData<bool> currEventTutorialShown = new();
    public SyncListData allActivatedEventsList = new();

    public static MokuBarSyncData Inst => Loaded(ref inst);

    public void InitializeNewEventAndAddToActivatedList(string eventId, string eventTime)
    {
        (currentEventId.Data, eventEndTime.Data, currEventTutorialShown.Data) = (eventId, eventTime, false);
        allActivatedEventsList.Add(new MokuBarEventData(eventId));
        // Runs last because it also flushes, so the id, end time and list entry are already set by
        // then.
        SaveEventProgressData(new EventProgressData());
    }

    /// <summary>
    /// ResetEventData leaves an empty id, which is given out as null, so callers need only one test
    /// for no event.
    /// </summary>
    public string? GetCurrentActiveEvent() => currentEventId.Data is { Length: > 0 } id ? id : null;

    public bool HasTutorialShownForCurrentEvent() => currEventTutorialShown.Data;

    public void SetTutorialShownForCurrentEvent()
    {
        currEventTutorialShown.Data = true;
        Flush(null);
    }

    /// <summary>
    /// Looks through the activated list, which ResetEventData doesn't clear, so a finished event is
    /// still found.
    /// </summary>
    public bool IsEventAlreadyActivatedBefore(string eventId) =>
        allActivatedEventsList.dict.Keys.Select(key => allActivatedEventsList.dict[key]).OfType<MokuBarEventData>().Any(one => one.eventId.Data == eventId);

    /// <summary>
    /// Without an end time the event counts as not expired. The exact end moment doesn't count as
    /// expired either; it has to have passed.
    /// </summary>
    public bool HasCurrentEventExpired() =>
        eventEndTime.Data is { Length: > 0 } end && CurrentTime.Now() > TimeUtils.GetDateTimeFromString(end, TimeUtils.DefaultTimeZone.Pacific, TimeUtils.DefaultTime.Min);

    public void ResetEventData()
    {
        (currentEventId.Data, eventEndTime.Data, serializedEventProgressData.Data, currEventTutorialShown.Data) = ("", "", "", false);
        Flush(null);
    }

    /// <summary>
    /// Each call parses the string again, so two callers never share an object and changes are lost
    /// unless saved. Null comes back for an empty string, for broken JSON and for the JSON text
    /// "null", each time with a logged error.
    /// </summary>
    public EventProgressData? GetEventProgressData()
    {
        if (string.IsNullOrEmpty(serializedEventProgressData.Data))
        {
            HOKU.Error(" MokuBarSyncData =>  EventProgressData is null and failed to initialze ", HOKU.Topic.MOKU_BAR);
            return null;
        }
        try
        {
            if (JsonSerializer.Deserialize<EventProgressData>(serializedEventProgressData.Data, WithFields) is { } read)
                return read;
        }
        catch (JsonException)
        {
            // Told below.
        }
        HOKU.Error(" MokuBarSyncData => Failed To Deserialize Json Object for string ", HOKU.Topic.MOKU_BAR, serializedEventProgressData.Data);
        return null;
    }

    public void SaveEventProgressData(EventProgressData? data)
    {
        // Null is ignored, so a failed read that is passed straight back can't wipe the stored
        // progress.
        if (data == null)
            return;
        serializedEventProgressData.Data = JsonSerializer.Serialize(data, WithFields);
        Flush(null);
    }
}
