public interface ISeasonalEventClaimReward
{
    void SendRequest(string eventId, List<string> rewardTypes, List<string> rewardSubTypes, List<int> rewardAmounts, int milestoneIndex, Action<bool> callback);
}

/// <summary>Asks the server to pay a milestone. Asked again for the same one it only repeats its answer.</summary>
public sealed class SeasonalEventClaimReward(IIntegratedNetwork network) : ISeasonalEventClaimReward
{
    public void SendRequest(string eventId, List<string> rewardTypes, List<string> rewardSubTypes, List<int> rewardAmounts, int milestoneIndex, Action<bool> callback) =>
        network.Api<lorvane.seasonalEvent.claimReward>()
            .Post(PlayerData.GetPlayerData()?.userId ?? "", eventId, rewardTypes, rewardSubTypes, rewardAmounts, milestoneIndex).Call(reply =>
            {
                var error = reply.Success ? reply.response.error : reply.Exception?.Message ?? "failed";
                if (!string.IsNullOrEmpty(error))
                    HOKU.Error("SeasonalEvent - ClaimReward failed: {info1}", HOKU.Topic.SEASONAL_EVENT, error);
                callback(string.IsNullOrEmpty(error));
            }, new RetryPolicy(maxRetries: 2, baseTimeoutInSecs: 8, baseRetryDelayInSecs: 1));
}
