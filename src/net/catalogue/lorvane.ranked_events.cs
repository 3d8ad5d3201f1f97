namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class ranked_events
    {
        public class claim_reward : Endpoint
        {
            public override string Url => "ranked_events/claim_reward";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? eventId, string? rewardType, string? rewardSubtype,
                bool checkingNotClaiming, int rewardAmount, long clientMsFromEpoch) => Posting<PostResponse>(new
            {
                tuid, eventId, rewardType, rewardSubtype, checkingNotClaiming, rewardAmount, clientMsFromEpoch,
            });

            public struct PostResponse
            {
                public bool canClaim;
                public int finalRank;
                public string? error;
                public string? eventId;
            }
        }

        public class log_score : Endpoint
        {
            public override string Url => "ranked_events/log_score";

            public IEndpointExecutor<RankedEventPlayerModel> Post(string? tuid, string? eventId, int score, long clientMsFromEpoch) =>
                Posting<RankedEventPlayerModel>(new { tuid, eventId, score, clientMsFromEpoch });

            public struct RankedEventPlayerModel
            {
                public string? playerId;
                public string? fbId;
                public string? picId;

                [WrittenByPlayers]
                public string? displayName;
                public string? error;
                public int score;
                public int rank;
            }
        }

        public class rank : Endpoint
        {
            public override string Url => "ranked_events/rank";

            public IEndpointExecutor<RankedEventPlayerModel> Get(string? tuid, string? eventId) =>
                Getting<RankedEventPlayerModel>(new() { { "tuid", tuid }, { "eventId", eventId } });

            public struct RankedEventPlayerModel
            {
                public string? playerId;
                public string? fbId;
                public string? picId;

                [WrittenByPlayers]
                public string? displayName;
                public string? error;
                public int score;
                public int rank;
            }
        }

        public class rankings : Endpoint
        {
            public override string Url => "ranked_events/rankings";

            public IEndpointExecutor<RankedEventRankingsModel> Get(string? tuid, string? eventId) =>
                Getting<RankedEventRankingsModel>(new() { { "tuid", tuid }, { "eventId", eventId } });
        }
    }
}
