namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class club_seasonal_event
    {
        public class club_status : Endpoint
        {
            public override string Url => "club_seasonal_event/club_status";

            public IEndpointExecutor<GetResponse> Get(string? eventId, string? clubId, long dailyContributorStartTimeFromEpoch,
                long dailyContributorEndTimeFromEpoch) => Getting<GetResponse>(new()
            {
                { "eventId", eventId },
                { "clubId", clubId },
                { "dailyContributorStartTimeFromEpoch", dailyContributorStartTimeFromEpoch },
                { "dailyContributorEndTimeFromEpoch", dailyContributorEndTimeFromEpoch },
            });

            public class GetResponse : ZOZMetaDataModel
            {
                public int clubScore;
                public List<string>? dailyContributors;
            }
        }

        public class post_score : Endpoint
        {
            public override string Url => "club_seasonal_event/post_score";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? levelSessionId, string? eventId, string? clubId, int score,
                int clientTotalScore, long dailyContributorStartTimeFromEpoch, long dailyContributorEndTimeFromEpoch,
                long clientMsFromEpoch, int membersRequiredForDailyContribution, int dailyContributinBonusPoints) =>
                Posting<PostResponse>(new
            {
                tuid, levelSessionId, eventId, clubId, dailyContributorStartTimeFromEpoch, dailyContributorEndTimeFromEpoch,
                clientMsFromEpoch, score, clientTotalScore, membersRequiredForDailyContribution, dailyContributinBonusPoints,
            });

            public class PostResponse
            {
                public string? error;
                public int clubScore;
                public List<string>? dailyContributors;
            }
        }

        public class player_rankings : Endpoint
        {
            public override string Url => "club_seasonal_event/player/leaderboard";

            public IEndpointExecutor<GetResponse> Get(string? clubId, string? eventId) =>
                Getting<GetResponse>(new() { { "clubId", clubId }, { "eventId", eventId } });

            public class GetResponse : ZOZMetaDataModel
            {
                public ClubSeasonalEventPlayerRank[]? playerRankings;
            }
        }
    }
}
