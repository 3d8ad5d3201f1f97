using System.Collections;
using LorvaneGame.Network;

/// <summary>Asks the server about relays. Each handler hears the end of its request on the main thread.</summary>
[GameService]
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

public delegate void FriendChallengeHandler(FriendChallengeNetworkService.Response response, FriendChallengeResponseModels? model);

public sealed class FriendChallengeNetworkService : SocialNetworkServiceBase, IFriendChallengeNetworkService
{
    private const string NoObject = "FriendChallengeNetworkService returned a null object or an exception de-serializing response";

    private readonly IIntegratedNetwork network;

    public FriendChallengeNetworkService(IUpdateMgrService updateMgrService, IIntegratedNetwork network) : base(updateMgrService) =>
        (this.network, ServiceName) = (network, nameof(FriendChallengeNetworkService));

    public void GetChallenges(FriendChallengeHandler handler) => Start("DoGetChallenges", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.challenges>().Get(PlayerData.GetPlayerData().userId));

    public void CreateChallenge(IFriendChallengeModel challenge, FriendChallengeHandler handler) => Start("DoCreateChallenge", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.create>().Post(Describe(challenge)));

    public void SendStatusChange(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoSendStatusChange", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.status>().Post(challenge.GetChallengeId(), challenge.GetStatus().ToString(), requestingTuid));

    public void SendProgress(string challengeId, string taskInstanceId, int progress, int wins, string requestingTuid, FriendChallengeHandler handler) =>
        Start("DoSendProgress", (response, model) => handler(WithoutLateness(response), model),
            () => network.Api<lorvane.friend_center.friend_challenge.progress>().Post(challengeId, taskInstanceId, requestingTuid, progress, wins));

    public void ClaimReward(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoClaimReward", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.claim_reward>().Post(challenge.GetChallengeId(), CurrentStreakOf(challenge), requestingTuid));

    public void RewardDisplayed(IFriendChallengeModel challenge, string requestingTuid, FriendChallengeHandler handler) => Start("DoRewardDisplayed", handler,
        () => network.Api<lorvane.friend_center.friend_challenge.reward_displayed>().Post(challenge.GetChallengeId(), CurrentStreakOf(challenge), requestingTuid));

    private static string? CurrentStreakOf(IFriendChallengeModel challenge) => challenge.GetCurrentStreakModel()?.GetStreakInstanceId();

    private static FriendChallengeServerModel Describe(IFriendChallengeModel challenge)
    {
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
        updateMgrService.StartSequence(DoRequest(source, handler, request));

    private IEnumerator DoRequest(string source, FriendChallengeHandler handler, Func<IEndpointExecutor<FriendChallengeResponseModels>> request)
    {
        var whenStopped = new RunAfterCurrentCoroutine(failure =>
            handler(failure == null ? new Response(Result.CANCEL) : new Response(Result.FAILURE, failure.Message), null));
        yield return whenStopped;
        var state = new RequestState<FriendChallengeResponseModels>();
        yield return DoExecuteRequest(request(), state);
        var (response, model) = Read(source, state.response!);
        handler(response, model);
        whenStopped.Cancel();
    }

    private static (Response Response, FriendChallengeResponseModels? Model) Read(string source, IEndpointResponse<FriendChallengeResponseModels> reply)
    {
        if (!reply.Success)
        {
            HOKU.Error("FriendChallengeNetworkService network error", HOKU.Topic.FRIEND_CHALLENGE, source);
            return (new Response(Result.FAILURE, FriendChallengeStatusChangeReponse.NETWORK_ERROR), null);
        }
        if (reply.response is not { } model)
        {
            HOKU.Error(NoObject, HOKU.Topic.FRIEND_CHALLENGE, source);
            return (new Response(Result.SUCCESS, "null object returned"), null);
        }
        if (string.IsNullOrEmpty(model.error))
            return (new Response(Result.SUCCESS), model);
        HOKU.Error("FriendChallengeNetworkService server returned an error", HOKU.Topic.FRIEND_CHALLENGE, source, model.error);
        return (new Response(Result.SUCCESS, $"{SERVER_SIDE_ERROR}:{model.error}"), model);
    }

    public enum Result
    {
        SUCCESS = 0,
        FAILURE = 1,
        CANCEL = 2,
        INVALID_ACCESS_TOKEN = 3,
    }

    /// <summary>Success means that an answer came; the server agreed only if there is no error either.</summary>
    public sealed record Response(Result networkResult, string error = "");
}
