namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class clubLeagues
    {
        public class seasonStatus : Endpoint
        {
            public override string Url => "clubLeagues/seasonStatus";

            public IEndpointExecutor<ClubLeaguesSeasonStatusModel> Get(string? clubId, string? eventGroupId,
                bool shouldGetRanks) => Getting<ClubLeaguesSeasonStatusModel>(new()
            {
                { "clubId", clubId },
                { "eventGroupId", eventGroupId },
                { "getRankings", shouldGetRanks ? "true" : "false" },
            });
        }
    }
}
