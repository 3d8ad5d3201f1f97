/// <summary>
/// Sends the claim of a campaign's rewards to the server and turns a reply into one callback, with
/// the answer or with null. SendRequest reports each stage to analytics under the campaign id. An
/// answer that gets through isn't yet a success: the claim process still asks it whether it
/// succeeded or was claimed before.
/// </summary>
public interface IDeeplinkServerRewardClaimPOST
{
    /// <summary>Calls back without an answer when there is none, or when the server refuses.</summary>
    void SendRequest(string id, List<IRewardItem> rewardItems, Action<lorvane.reward.claim.IPostResponse?, List<IRewardItem>> callback);
}

public sealed class DeeplinkServerRewardClaimPOST : IDeeplinkServerRewardClaimPOST
{
    private readonly DeeplinkServerAnalytics _analytics = new();

    public void SendRequest(string id, List<IRewardItem> rewardItems, Action<lorvane.reward.claim.IPostResponse?, List<IRewardItem>> callback)
    {
        _analytics.SendNetworkRequestSentEvent(id);
        Services.Of<IIntegratedNetwork>().Api<lorvane.reward.claim>().Post(PlayerData.GetPlayerData()?.userId ?? "", id, rewardItems).Call(reply =>
        {
            var answer = reply.Success ? reply.response : null;
            // Reported before the answer is checked for an error, so one claim can report both
            // request_finished and request_error.
            if (answer != null)
                _analytics.SendRequestCompleteEvent(id, answer.messageKey);
            var error = !reply.Success ? reply.Exception?.Message
                : answer == null ? "could not deserialize post response"
                : answer.WasError() ? "error from server"
                : null;
            // Success is asked here too, because a failed reply without an exception also leaves
            // the error null.
            if (reply.Success && error == null)
            {
                callback(answer, rewardItems);
                return;
            }
            HOKU.Error("DeeplinkServer - ClaimReward failed", HOKU.Topic.DEEP_LINK, error);
            _analytics.SendNetworkRequestFailedEvent(id, error);
            callback(null, rewardItems);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }
}

/// <summary>For whoever tries links out: the server forgets what the player has claimed, if it is one that allows this.</summary>
public sealed class DeeplinkServerRewardClearPOST
{
    public void SendRequest() =>
        Services.Of<IIntegratedNetwork>().Api<lorvane.reward.claim.clearClaims>().Post(PlayerData.GetPlayerData().userId!).Call(null, RetryPolicy.ZOZ_NOTIMEOUT);
}
