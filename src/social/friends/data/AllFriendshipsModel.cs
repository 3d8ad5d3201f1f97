public interface IFriendCenterFriendshipsUpdater
{
    /// <summary>The callback gets an error, empty when all went well.</summary>
    void Update(Action<string>? callback);

    List<ILorvaneFriendshipModel> GetLatestFriendshipEntries();

    long GetLastCoinRequestMillisTime();

    long GetLastCoinClaimMillisTime();
}

/// <summary>All friendships of the player as the server last told them.</summary>
public sealed class AllFriendshipsModel : UpdatableModel<AllFriendshipsModel>, IFriendCenterFriendshipsUpdater
{
    private const string Failed = "failed_friendships_update";

    public DatastoreFriendshipModel[]? friendships;
    public long lastCoinRequestMillisTime;
    public long lastCoinClaimMillisTime;

    /// <summary>Otherwise the friendships of an earlier answer still hold.</summary>
    public bool didUpdate;

    private readonly IIntegratedNetwork? network;
    private AllFriendshipsModel? lastAnswer;
    private List<ILorvaneFriendshipModel>? entries;
    private Action<string>? onUpdated;

    /// <summary>An answer of the server.</summary>
    public AllFriendshipsModel()
    {
    }

    public AllFriendshipsModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    /// <summary>While a request runs, only who asked last hears of its end.</summary>
    public void Update(Action<string>? callback)
    {
        onUpdated = callback;
        Update((float[]?)null);
    }

    public List<ILorvaneFriendshipModel> GetLatestFriendshipEntries() => entries ??= [.. modelData?.friendships ?? []];

    public long GetLastCoinRequestMillisTime() => modelData?.lastCoinRequestMillisTime ?? 0;

    public long GetLastCoinClaimMillisTime() => modelData?.lastCoinClaimMillisTime ?? 0;

    protected override bool CanUpdate() => true;

    protected override IEndpointExecutor<AllFriendshipsModel> GetEndpointExecutor() =>
        network!.Api<lorvane.friend_center.friendships>().Get(PlayerData.GetPlayerData().userId ?? "", null);

    protected override void OnUpdate(bool result, AllFriendshipsModel? model)
    {
        if (model is { didUpdate: true })
            entries = null;
        var error = model == null ? Failed : "";
        modelData = lastAnswer = model ?? lastAnswer ?? new AllFriendshipsModel();
        var callback = onUpdated;
        onUpdated = null;
        callback?.Invoke(error);
    }
}
