/// <summary>
/// Fetches player profiles by id and reports them through a callback. Fetch stores the ids and the
/// callback and then calls Update on the base class, for which CanUpdate, GetEndpointExecutor and
/// OnUpdate supply the condition, the request and the handling of the result. FriendProfilesModel
/// plays two parts: built with a network it asks, built without arguments it holds an answer's
/// profiles.
/// </summary>
public interface IFriendCenterProfilesUpdateResponse
{
    /// <summary>Empty when all went well.</summary>
    string Error { get; }

    List<IFriendCenterProfileModel> FetchedProfiles { get; }
}

public sealed record FriendCenterProfilesUpdateResponse(string Error, List<IFriendCenterProfileModel> FetchedProfiles) : IFriendCenterProfilesUpdateResponse;

public interface IGetFriendCenterProfiles
{
    void Fetch(string[] idsToFetch, Action<IFriendCenterProfilesUpdateResponse>? callback);
}

/// <summary>Profiles of players, asked for by their ids: one object for one question.</summary>
public sealed class FriendProfilesModel : UpdatableModel<FriendProfilesModel>, IGetFriendCenterProfiles
{
    private const string Failed = "failed_profiles_update";

    public DatastoreFriendProfileModel[]? profiles;

    /// <summary>
    /// Null in an object that merely holds an answer; such an object can't fetch.
    /// </summary>
    private readonly IIntegratedNetwork? network;
    private string[] ids = [];
    private Action<IFriendCenterProfilesUpdateResponse>? onFetched;

    /// <summary>An answer of the server.</summary>
    public FriendProfilesModel()
    {
    }

    public FriendProfilesModel(IIntegratedNetwork network, ILorvaneLoggerWrapper logger) : base(logger) => this.network = network;

    public void Fetch(string[] idsToFetch, Action<IFriendCenterProfilesUpdateResponse>? callback)
    {
        if (idsToFetch.Length == 0)
            throw new InvalidOperationException("you can not call Fetch with no idstoFetch");
        (ids, onFetched) = (idsToFetch, callback);
        Update();
    }

    /// <summary>
    /// Ids arrive only through Fetch, so an update started before it has nothing to ask for.
    /// </summary>
    protected override bool CanUpdate() => ids.Length > 0;

    protected override IEndpointExecutor<FriendProfilesModel> GetEndpointExecutor() => network!.Api<lorvane.friend_center.profiles>().Get(ids);

    protected override void OnUpdate(bool result, FriendProfilesModel? model)
    {
        // After a failure there may be no data at all. The empty model lets the response below
        // carry an empty list instead of null.
        modelData ??= new FriendProfilesModel();
        var callback = onFetched;
        // Cleared before the call, so the callback runs once per Fetch and may itself start
        // another without its new callback being wiped.
        onFetched = null;
        // Success is judged by whether a model came. A missing one gives the error text, and
        // missing profiles become an empty list.
        callback?.Invoke(new FriendCenterProfilesUpdateResponse(model == null ? Failed : "", [.. modelData.profiles ?? []]));
    }
}
