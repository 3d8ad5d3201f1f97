/// <summary>Asks the server about relays. Each handler hears the end of its request on the main thread.</summary>
public interface IFriendChallengeNetworkService
{
    void GetChallenges(FriendChallengeHandler handler);

    void CreateChallenge(IFriendChallengeModel challenge, FriendChallengeHandler handler);

    void SendStatusChange(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler);

    /// <summary>Progress and wins are totals.</summary>
    void SendProgress(string challengeId, string taskInstanceId, int progress, int wins, string requestingTuid, FriendChallengeHandler handler);

    void ClaimReward(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler);

    void RewardDisplayed(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler);
}

/// <summary>
/// The model is nullable, so a handler must check it before it reads any relay.
/// </summary>
public delegate void FriendChallengeHandler(FriendChallengeNetworkService.Response response, FriendChallengeResponseModels? model);

/// <summary>
/// Each public method wraps its endpoint call in a lambda and gives it to Start, which passes it to
/// the inherited Ask. What the lambda reads from the challenge is therefore read when the lambda
/// runs, so a challenge that changes before that is sent with its new values.
/// </summary>
public sealed class FriendChallengeNetworkService : SocialNetworkServiceBase, IFriendChallengeNetworkService
{
    private readonly IIntegratedNetwork network;

    /// <summary>
    /// The base constructor runs before this tuple assignment, so it can't see network or
    /// ServiceName yet.
    /// </summary>
    public FriendChallengeNetworkService(IUpdateMgrService updateMgrService, IIntegratedNetwork network) : base(updateMgrService) =>
        (this.network, ServiceName) = (network, nameof(FriendChallengeNetworkService));

    protected override HOKU.Topic Topic => HOKU.Topic.FRIEND_CHALLENGE;

    public void GetChallenges(FriendChallengeHandler handler) => Start("DoGetChallenges", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.challenges>().Get(PlayerData.GetPlayerData().userId));

    public void CreateChallenge(IFriendChallengeModel challenge, FriendChallengeHandler handler) => Start("DoCreateChallenge", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.create>().Post(Describe(challenge)));

    /// <summary>
    /// The status goes out by its enum name, so renaming a member changes what the server receives.
    /// </summary>
    public void SendStatusChange(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoSendStatusChange", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.status>().Post(challenge.GetChallengeId(), challenge.GetStatus().ToString(), requestingTuid));

    /// <summary>
    /// The handler is wrapped so that an error for an invalid status arrives as an empty error,
    /// while the model and other errors pass unchanged. Post takes requestingTuid before the two
    /// totals, unlike this method; progress and wins are both int, so swapping them would still
    /// compile.
    /// </summary>
    public void SendProgress(string challengeId, string taskInstanceId, int progress, int wins, string requestingTuid, FriendChallengeHandler handler) =>
        Start("DoSendProgress", (response, model) => handler(WithoutLateness(response), model),
            () => network.Api<lorvane.friend_center.friend_challenge.progress>().Post(challengeId, taskInstanceId, requestingTuid, progress, wins));

    /// <summary>
    /// Names the reward by the relay and its current streak; without a current streak the streak id
    /// goes out as null.
    /// </summary>
    public void ClaimReward(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoClaimReward", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.claim_reward>().Post(challenge.GetChallengeId(), CurrentStreakOf(challenge), requestingTuid));

    public void RewardDisplayed(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoRewardDisplayed", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.reward_displayed>().Post(challenge.GetChallengeId(), CurrentStreakOf(challenge), requestingTuid));

    /// <summary>
    /// Gives the same text whatever the exception was, so the cause can't be told from it.
    /// </summary>
    protected override string NameNetworkError(Exception? exception) => FriendChallengeStatusChangeReponse.NETWORK_ERROR;

    private static string? CurrentStreakOf(IFriendChallengeModel challenge) => challenge.GetCurrentStreakModel()?.GetStreakInstanceId();

    /// <summary>
    /// Fills the model for a new relay. Both streak models stay null here.
    /// </summary>
    private static FriendChallengeServerModel Describe(IFriendChallengeModel challenge)
    {
        // The ticks come from a second interface, so the challenge must implement
        // IFriendChallengeModelForServer as well; otherwise the cast throws while the request is
        // being built.
        var times = (IFriendChallengeModelForServer)challenge;
        return new FriendChallengeServerModel
        {
            challengeId = challenge.GetChallengeId(), creatorTuid = challenge.GetCreatorTuid(), friendTuid = challenge.GetFriendTuid(),
            requestedTimeInTicks = times.GetRequestedTimeTicks(), endTimeInTicks = times.GetEndTimeTicks(),
            friendChallengeStatus = challenge.GetStatus().ToString(), modelVersion = challenge.GetModelVersion(),
        };
    }

    /// <summary>Progress that comes after the end of a relay isn't needed any more.</summary>
    private static Response WithoutLateness(Response response) =>
        response.error == FriendChallengeStatusChangeReponse.ERROR_INVALID_STATUS ? response with { error = "" } : response;

    private void Start(string source, FriendChallengeHandler handler, Func<IEndpointExecutor<FriendChallengeResponseModels>> request) =>
        Ask(source, (response, model) => handler(response, model), request);
}
