namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class leaderboards
    {
        public class player_recent_unrewarded_leaderboards : Endpoint
        {
            public override string Url => "generic_leaderboard/player/recent_unrewarded_leaderboards";

            public IEndpointExecutor<GetResponse> GetRecentUnrewardedPlayerLeaderboards(string? tuid, List<string> leaderboardIds) =>
                Getting<GetResponse>(new() { { "tuid", tuid }, { "leaderboardIds", string.Join(',', leaderboardIds) } });

            public class GetResponse : ZOZMetaDataModel
            {
                public List<UnrewardedPlayerLeaderboardModel>? unrewardedLeaderboards;
            }
        }

        public class player_rankings : Endpoint
        {
            public override string Url => "generic_leaderboard/player/ranks";

            public IEndpointExecutor<GetResponse> GetPlayerLeaderboardRanks(string? tuid, string? leaderboardId, string? eventId,
                string? themeId) => Getting<GetResponse>(new()
            {
                { "tuid", tuid },
                { "eventId", eventId },
                { "themeId", themeId },
                { "leaderboardId", leaderboardId },
            });

            public class GetResponse : ZOZMetaDataModel
            {
                public string? error;
                public List<GenericLeaderboardPlayerModel>? rankings;
            }
        }

        public class player_rank : Endpoint
        {
            public override string Url => "generic_leaderboard/player/rank";

            public IEndpointExecutor<GetResponse> GetPlayerLeaderboardRank(string? tuid, string? leaderboardId, string? eventId,
                string? themeId) => Getting<GetResponse>(new()
            {
                { "tuid", tuid },
                { "eventId", eventId },
                { "themeId", themeId },
                { "leaderboardId", leaderboardId },
            });

            public class GetResponse : ZOZMetaDataModel
            {
                public int rank;
                public int score;
                public int league;
                public int bucket;
            }
        }

        public class add_score_to_player : Endpoint
        {
            public override string Url => "generic_leaderboard/player/add_score";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? leaderboardId, string? eventId, string? themeId,
                string? clubId, string? displayName, string? picId, string? fbId, List<ScoreEntry> scoreEntries) =>
                Posting<PostResponse>(new
            {
                scoreEntries, tuid, leaderboardId, eventId, themeId, clubId, displayName, picId, fbId, clientTotalScore = 0,
            });

            public class ScoreEntry
            {
                public string? guid;
                public int score;
            }

            public class PostResponse
            {
                public int rank;
                public List<string>? processedGuids;
            }
        }

        public class claim_reward_player_lb : Endpoint
        {
            public override string Url => "generic_leaderboard/player/claim_reward";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? clubId, string? leaderboardId, string? eventId,
                List<string> rewardTypes, List<string> rewardSubtypes, List<int> rewardAmounts, int newLeagueNum) =>
                Posting<PostResponse>(new
            {
                tuid, leaderboardId, eventId, clubId, rewardTypes, rewardSubtypes, rewardAmounts, newLeagueNum,
            });

            public class PostResponse
            {
                public string? error;
            }
        }
    }
}
