[GameService]
public interface IChainedEventAnalytics;

[GameService]
public interface IChainedEventMapIndicatorController
{
    string GetEventIconUrlForActiveEvent();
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
