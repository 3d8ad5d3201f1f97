public interface IRankedEventClaimReward
{
    void SendRequest(string eventId, bool isCheckingNotClaiming, string rewardType, string rewardSubType, int rewardAmount,
        Action<RankedEventClaimReward.PostResponse?> callback);
}

/// <summary>Asks for the reward of a race that is over, or only whether there is one.</summary>
public sealed class RankedEventClaimReward : IRankedEventClaimReward
{
    public const string CHECKING_REWARD_TYPE = "";
    public const int CHECKING_REWARD_AMOUNT = 0;

    /// <summary>After these answers nothing more is to be had.</summary>
    private static readonly string[] FinalErrors = ["no_record", "already_claimed"];

    public void SendRequest(string eventId, bool isCheckingNotClaiming, string rewardType, string rewardSubType, int rewardAmount,
        Action<PostResponse?> callback) =>
        Services.Of<IIntegratedNetwork>().Api<lorvane.ranked_events.claim_reward>()
            .Post(PlayerData.GetPlayerData().userId ?? "", eventId, rewardType, rewardSubType, isCheckingNotClaiming, rewardAmount, 0).Call(reply =>
            {
                var error = reply.Success ? reply.response.error : reply.Exception?.Message;
                var isGranted = reply.Success && string.IsNullOrEmpty(error);
                if (isGranted ? !isCheckingNotClaiming : FinalErrors.Contains(error))
                    GoalSpecialEventData.MarkRankedEventRewarded(eventId);
                if (!isGranted)
                    HOKU.Error("RankedEvents - ClaimReward failed: {info1}", HOKU.Topic.RANKED_EVENTS, error);
                callback(isGranted ? PostResponse.From(reply.response) : null);
            }, RetryPolicy.ZOZ_NOTIMEOUT);

    /// <summary>What the server answers.</summary>
    public class PostResponse : ZOZMetaDataModel
    {
        public bool canClaim;
        public int finalRank;
        public string error = "";
        public string eventId = "";

        internal static PostResponse From(lorvane.ranked_events.claim_reward.PostResponse reply) =>
            new() { canClaim = reply.canClaim, finalRank = reply.finalRank, error = reply.error ?? "", eventId = reply.eventId ?? "" };
    }
}
