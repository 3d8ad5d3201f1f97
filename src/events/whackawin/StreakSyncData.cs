/// <summary>One event in a list of those that the player had.</summary>
public class StreakSyncData : SyncClassBaseData
{
    public SyncPrimitiveData<string> eventId = new();

    public StreakSyncData()
    {
    }

    public StreakSyncData(string eventId) => this.eventId.Data = eventId;

    /// <summary>A record without an id stands for no event.</summary>
    public static bool IsIn(SyncListData list, string? eventId) =>
        !string.IsNullOrEmpty(eventId) && list.dict.Keys.Exists(key => (list.dict[key] as StreakSyncData)?.eventId.Data == eventId);
}
