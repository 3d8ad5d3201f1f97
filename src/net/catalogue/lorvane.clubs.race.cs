namespace LorvaneGame.Network;

public static partial class lorvane
{
    public partial class clubs
    {
        public static class race
        {
            public class get : Endpoint
            {
                public override string Url => "club_race";

                public IEndpointExecutor<ClubRaceNetworkResponse> Get() => Getting<ClubRaceNetworkResponse>();
            }

            public class post_qualification : Endpoint
            {
                public override string Url => "club_race/qualification";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId });
            }

            public class post_play_used : Endpoint
            {
                public override string Url => "club_race/play_used";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, ClubRaceGameType gameType) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, gameType });
            }

            public class post_stars_earned_qualification : Endpoint
            {
                public override string Url => "club_race/stars_earned_qualification";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, int starsEarned) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, starsEarned });
            }

            public class post_stars_earned_towards_travel : Endpoint
            {
                public override string Url => "club_race/stars_earned_travel";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, int starsEarned, bool encounterGame,
                    float encounterBonus) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, starsEarned, encounterGame, encounterBonus });
            }

            public class post_stars_earned_towards_attack : Endpoint
            {
                public override string Url => "club_race/stars_earned_attack";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, int starsEarned, bool encounterGame,
                    float encounterBonus) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, starsEarned, encounterGame, encounterBonus });
            }

            public class post_stars_earned_towards_repair : Endpoint
            {
                public override string Url => "club_race/stars_earned_repair";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, int starsEarned, bool encounterGame,
                    float encounterBonus) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, starsEarned, encounterGame, encounterBonus });
            }

            public class post_stars_earned_towards_shield_progress : Endpoint
            {
                public override string Url => "club_race/stars_earned_shield_progress";

                public IEndpointExecutor<ClubRaceNetworkResponse> Post(string? eventId, string? shieldId, int starsEarned,
                    bool encounterGame, float encounterBonus) =>
                    Posting<ClubRaceNetworkResponse>(new { eventId, shieldId, starsEarned, encounterGame, encounterBonus });
            }

            public class collect_reward : Endpoint
            {
                public override string Url => "club_race/collect_reward";

                public IEndpointExecutor<ClubRaceNetworkRewardResponse> CollectReward(string? eventId) =>
                    Posting<ClubRaceNetworkRewardResponse>(new { eventId });
            }
        }

        public static class race_deprecated
        {
            public class prototype : Endpoint
            {
                public override string Url => "debug/club_race/prototype";

                public IEndpointExecutor<ClubRace> Post(string? action, string? data, string? clubId) =>
                    Posting<ClubRace>(new { action, data, clubId });
            }
        }
    }
}
