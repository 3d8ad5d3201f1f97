namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class seasonalEvent
    {
        public class claimReward : Endpoint
        {
            public override string Url => "seasonalEvent/claimReward";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? eventId, List<string> rewardTypes,
                List<string> rewardSubTypes, List<int> rewardAmounts, int milestoneIndex) =>
                Posting<PostResponse>(new { tuid, eventId, rewardTypes, rewardSubTypes, rewardAmounts, milestoneIndex });

            public struct PostResponse
            {
                public string? error;
            }
        }

        public class eventStatus : Endpoint
        {
            public override string Url => "seasonalEvent/eventStatus";

            public IEndpointExecutor<SeasonalEventStatusModel> Get(string? tuid, string? eventId) =>
                Getting<SeasonalEventStatusModel>(new() { { "tuid", tuid }, { "eventId", eventId } });
        }
    }
}
