public interface ISeasonalEventStatusModel
{
    bool IsUpdating { get; }

    bool FinishedInFailure { get; }

    bool HasBeenUpdated { get; }

    string EventId { get; }

    int LastTierClaimed { get; }

    void Update(float[]? retryData = null);

    void SetEventRequestParam(string eventId);

    void IncrementLastTierClaimedLocally();

    event Action<bool> OnUpdateFinished;
}

/// <summary>The rewards that the server has paid in one event. The same class asks and holds the answer.</summary>
public class SeasonalEventStatusModel : UpdatableModel<SeasonalEventStatusModel>, ISeasonalEventStatusModel
{
    private const string TooEarly = "Something trying to access SE status model before it was updated";

    [NotStored]
    public string eventIdToRequestStatusOf = "";

    [NotStored]
    public IIntegratedNetwork? network;

    public string? tuid;
    public string? eventId;

    /// <summary>-1 for none.</summary>
    public int lastTierClaimed;

    public SeasonalEventStatusModel()
    {
    }

    public SeasonalEventStatusModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    public string EventId => Answer?.eventId ?? "";

    public int LastTierClaimed => Answer?.lastTierClaimed ?? -1;

    private SeasonalEventStatusModel? Answer
    {
        get
        {
            if (modelData == null)
                HOKU.Error(TooEarly, HOKU.Topic.SEASONAL_EVENT);
            return modelData;
        }
    }

    public void SetEventRequestParam(string eventId) => eventIdToRequestStatusOf = eventId;

    public void IncrementLastTierClaimedLocally()
    {
        if (modelData != null)
            modelData.lastTierClaimed++;
    }

    protected override bool CanUpdate() => eventIdToRequestStatusOf.Length > 0;

    /// <summary>After a failure an empty answer stands in, so that nobody waits for another one.</summary>
    protected override void OnUpdate(bool result, SeasonalEventStatusModel? model) => modelData ??= new SeasonalEventStatusModel { lastTierClaimed = -1 };

    protected override IEndpointExecutor<SeasonalEventStatusModel> GetEndpointExecutor() =>
        network!.Api<LorvaneGame.Network.lorvane.seasonalEvent.eventStatus>().Get(PlayerData.GetPlayerData().userId, eventIdToRequestStatusOf);
}
