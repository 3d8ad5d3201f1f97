using System.Globalization;
using System.Text;

namespace LorvaneGame.Network;

public static partial class lorvane
{
    /// <summary>Proof of an account travels encoded, never as it was typed.</summary>
    private static string Encoded(string credentials) => Convert.ToBase64String(Encoding.UTF8.GetBytes(credentials));

    public static partial class player
    {
        public class dailybonus : Endpoint
        {
            public override string Url => "player/dailybonus";

            public IEndpointExecutor<DailyBonusModel> Post(DailyBonusModel model) =>
                Posting<DailyBonusModel>(Validation.CheckNotNull(model, nameof(model)), new() { { "ver", "3_X" } });

            public class claim : Endpoint
            {
                public override string Url => "player/dailybonus/claim";

                public IEndpointExecutor<ZOZMetaDataModel> Post(string userId, TimeZoneInfo timeZone, string requestId) => Posting<ZOZMetaDataModel>(new
                {
                    userId = Validation.CheckString(userId, nameof(userId)),
                    timezone = Validation.CheckNotNull(timeZone, nameof(timeZone)).StandardName, requestId,
                });
            }

            public class DailyBonusModel
            {
                public string? uuid;
                public string? lastDailyBonus;
                public string? dailyBonusTimeZone;
                public int dailyBonusStreak;
                public string? overrideDateTime;
                public bool reward;
                public string? error;
                public bool dailyPerkClaimed;
                public bool dailyCoinClaimed;
                public bool dailyAdBonusClaimed;
            }
        }

        public class freecoins : Endpoint
        {
            public override string Url => "player/freecoins";

            public IEndpointExecutor<FreeCoinModel> Post(IEnumerable<FreeCoinTaking> takings) =>
                Posting<FreeCoinModel>(new { takings = takings.Select(static one => new { one.number, one.after, one.taken }) });

            public class FreeCoinModel
            {
                /// <summary>Numbers of takings from a chest that was empty already.</summary>
                public string[] refused = [];

                /// <summary>The last one that was paid, and when, in ticks.</summary>
                public string last = "";
                public long emptied;
            }
        }

        public static class facebook
        {
            public class friends : Endpoint
            {
                public override string Url => "player/facebook/friends";

                public IEndpointExecutor<PlayerModel[]> Get(string[] facebookIds) =>
                    Getting<PlayerModel[]>(new() { { "ids", string.Join(',', Validation.CheckArray(facebookIds, nameof(facebookIds))) } });
            }
        }

        public class leaderboard : Endpoint
        {
            public override string Url => "player/leaderboard/{0}";

            public IEndpointExecutor<LeaderboardServerPlayer> UpdateScoreForPlayer(string eventId, UpdateScoreRequest updateScoreRequest)
            {
                Validation.CheckString(eventId, nameof(eventId));
                return Posting<LeaderboardServerPlayer>(Validation.CheckNotNull(updateScoreRequest, nameof(updateScoreRequest)), null, eventId);
            }

            public IEndpointExecutor<LeaderboardServerPlayer> GetPlayer(string eventId, string playerId)
            {
                Validation.CheckString(eventId, nameof(eventId));
                return Getting<LeaderboardServerPlayer>(new() { { "playerId", Validation.CheckString(playerId, nameof(playerId)) } }, eventId);
            }

            public IEndpointExecutor<LeaderboardServerPlayer[]> GetPlayersRanked(string eventId, int rank) =>
                Getting<LeaderboardServerPlayer[]>(new() { { "rank", rank } }, Validation.CheckString(eventId, nameof(eventId)));

            /// <summary>The form in use; it knows no ranks.</summary>
            public class V2 : Endpoint
            {
                public override string Url => "player/leaderboard/V2/{0}";

                public IEndpointExecutor<LeaderboardServerPlayer> UpdateScoreForPlayer(string eventId, UpdateScoreRequest updateScoreRequest)
                {
                    Validation.CheckString(eventId, nameof(eventId));
                    return Posting<LeaderboardServerPlayer>(Validation.CheckNotNull(updateScoreRequest, nameof(updateScoreRequest)), null, eventId);
                }

                public IEndpointExecutor<LeaderboardServerPlayer> GetPlayer(string eventId, string playerId)
                {
                    Validation.CheckString(eventId, nameof(eventId));
                    return Getting<LeaderboardServerPlayer>(new() { { "playerId", Validation.CheckString(playerId, nameof(playerId)) } }, eventId);
                }
            }
        }

        public class v1 : Endpoint
        {
            public override string Url => "player/v1";

            public IEndpointExecutor<PlayerModel[]> Get(string playerId) =>
                Getting<PlayerModel[]>(new() { { "paramType", "uuid" }, { "paramValue", Validation.CheckString(playerId, nameof(playerId)) } });

            public IEndpointExecutor<PlayerModel> Post(PlayerModel playerModel) => Posting<PlayerModel>(playerModel);

            public static class debug
            {
                public class moving_average : Endpoint
                {
                    public override string Url => "debug/player/v1/moving_average";

                    public IEndpointExecutor<PlayerModel> Post(bool getPlayerData, int debugWindowDaysToAdd, bool resetWindow,
                        string? currentEventGroupId, string? previousEventGroupId, PlayerModel playerModel) => Posting<PlayerModel>(playerModel, new()
                    {
                        { "getPlayerData", getPlayerData },
                        { "debugWindowDaysToAdd", debugWindowDaysToAdd },
                        { "resetWindow", resetWindow },
                        { "currentEventGroup", currentEventGroupId ?? "" },
                        { "previousEventGroup", previousEventGroupId ?? "" },
                    });
                }
            }
        }

        public class v2 : Endpoint
        {
            public override string Url => "player/v2";

            /// <summary>Says all that is known of the player. The time keeps caches on the way from answering.</summary>
            public IEndpointExecutor<PlayerModel[]> Get(Version appVersion, string? hashedUUID, string? legacyFacbookId, string? deviceId,
                IDictionary<string, string>? deviceIdentifiers, DateTime? bustCache)
            {
                QueryParams query = new() { { "appVersion", Validation.CheckNotNull(appVersion, nameof(appVersion)).ToString() } };
                query.AddUnlessEmpty("hashedUUID", hashedUUID?.Trim());
                if (string.IsNullOrEmpty(hashedUUID) && !string.IsNullOrWhiteSpace(legacyFacbookId))
                    query.Add("facebookId", legacyFacbookId);
                query.AddUnlessEmpty("deviceId", deviceId?.Trim());
                foreach (var (name, value) in deviceIdentifiers ?? new Dictionary<string, string>())
                    query.Add(name, value);
                if (bustCache is { } time)
                    query.Add("timestamp", time);
                return Getting<PlayerModel[]>(query);
            }
        }

        public class deleteRequest : Endpoint
        {
            public override string Url => "player/delete_request";

            public IEndpointExecutor<LorvaneWufooDataService.DeleteRequestReponse> Post() => Posting<LorvaneWufooDataService.DeleteRequestReponse>(
                new PostPayload { timestamp = DateTime.Now.Ticks.ToString(CultureInfo.InvariantCulture) });

            public struct PostPayload
            {
                public string? timestamp;
            }
        }
    }
}
