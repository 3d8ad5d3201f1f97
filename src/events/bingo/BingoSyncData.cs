public interface IBaseBingoSyncDataService : IHubEventSyncService
{
    string GetCurrentEventEndTime { get; }

    int GetDynamicExpirationDuration { get; }
}

[GameService]
public interface IBingoSyncDataService : IBaseBingoSyncDataService;

[GameService]
public interface IBingoV2SyncDataService : IBaseBingoSyncDataService;

[NotBuilt]
public partial class BingoSyncDataService : SyncDataPlayerNamespace, IBingoSyncDataService
{
    private static BingoSyncDataService? inst;

    public static BingoSyncDataService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;

    public bool HasCurrentActiveEventForConfig(string eventId) => false;

    public bool IsEventAlreadyTriggered(string eventId) => false;

    public bool HasCurrentActiveEvent() => false;

    public string? GetCurrentEventId => null;

    public bool IsEventPartOfCompletedList(string? eventId) => false;

    public bool HasCurrentEventExpired() => false;

    public void ResetEventData()
    {
    }
}

[NotBuilt]
public partial class BingoV2SyncDataService : SyncDataPlayerNamespace, IBingoV2SyncDataService
{
    private static BingoV2SyncDataService? inst;

    public static BingoV2SyncDataService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;

    public bool HasCurrentActiveEventForConfig(string eventId) => false;

    public bool IsEventAlreadyTriggered(string eventId) => false;

    public bool HasCurrentActiveEvent() => false;

    public string? GetCurrentEventId => null;

    public bool IsEventPartOfCompletedList(string? eventId) => false;

    public bool HasCurrentEventExpired() => false;

    public void ResetEventData()
    {
    }
}

[NotBuilt]
public partial class ChainedEventsSyncService : SyncDataPlayerNamespace, IChainedEventsSyncService
{
    private static ChainedEventsSyncService? inst;

    public static ChainedEventsSyncService Inst => Loaded(ref inst);

    /// <summary>The kinds of the running chain's events, in their order.</summary>
    public List<ChainedEventType> GetEventTypes() => [];

    public string GetInProgressEventId() => "";

    public bool HasCurrentActiveEventForConfig(string eventId) => false;

    public bool IsEventAlreadyTriggered(string eventId) => false;

    public bool HasCurrentActiveEvent() => false;

    public string? GetCurrentEventId => null;

    public bool IsEventPartOfCompletedList(string? eventId) => false;

    public bool HasCurrentEventExpired() => false;

    public void ResetEventData()
    {
    }
}
