public interface IRankedEventPlayerModel
{
    string GetPlayerId();

    string GetDisplayName();

    string GetFbId();

    string GetPicId();

    string GetError();

    int GetScore();

    int GetRank();
}

/// <summary>Somebody in a race.</summary>
public class RankedEventPlayerModel : ZOZMetaDataModel, IRankedEventPlayerModel
{
    public string playerId = "";
    public string fbId = "";
    public string picId = "";

    [WrittenByPlayers]
    public string displayName = "";
    public string error = "";
    public int score;
    public int rank;

    public string GetPlayerId() => playerId;

    public string GetDisplayName() => string.IsNullOrEmpty(displayName) ? Text.Inst.TranslateIfContains("guest") : displayName;

    public string GetFbId() => fbId;

    public string GetPicId() => picId;

    public string GetError() => error;

    public int GetScore() => score;

    public int GetRank() => rank;
}

public interface IRankedEventRankingsModel
{
    void Update(float[]? retryData = null);

    void SetEvent(string eventId);

    /// <summary>False while the last answer is that of a race which was looked at before.</summary>
    bool IsOfEvent { get; }

    List<IRankedEventPlayerModel> GetRankings();

    event Action<bool>? OnUpdateFinished;
}

/// <summary>All who take part in a race, the best first.</summary>
public partial class RankedEventRankingsModel : UpdatableModel<RankedEventRankingsModel>, IRankedEventRankingsModel
{
    public RankedEventPlayerModel[]? rankings;

    private readonly IIntegratedNetwork? network;
    private List<IRankedEventPlayerModel>? rankingsAsList;
    private string _eventId = "";
    private string askedEventId = "";

    /// <summary>An answer of the server.</summary>
    public RankedEventRankingsModel()
    {
    }

    public RankedEventRankingsModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    public static RankedEventRankingsModel Inst => Locator.Inst.GetRequiredService<RankedEventRankingsModel>();

    public bool IsOfEvent => askedEventId == _eventId;

    public void SetEvent(string eventId) => _eventId = eventId;

    public List<IRankedEventPlayerModel> GetRankings() => rankingsAsList ??= [.. modelData?.rankings ?? []];

    protected override bool CanUpdate() => _eventId != "";

    protected override void OnUpdate(bool result, RankedEventRankingsModel? model)
    {
        rankingsAsList = null;
        modelData ??= new RankedEventRankingsModel();
    }

    protected override IEndpointExecutor<RankedEventRankingsModel> GetEndpointExecutor() =>
        network!.Api<lorvane.ranked_events.rankings>().Get(PlayerData.GetPlayerData().userId ?? "", askedEventId = _eventId);
}
