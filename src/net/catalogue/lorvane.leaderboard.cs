namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class leaderboard
    {
        public class V2 : Endpoint
        {
            public override string Url => "leaderboard/V2/{0}";

            public IEndpointExecutor<LeaderboardServerPlayer[]> GetAllPlayers(string eventGroupId, string playerId, string? leagueId)
            {
                QueryParams query = new() { { "playerId", Validation.CheckString(playerId, nameof(playerId)) } };
                query.AddUnlessEmpty("league", leagueId);
                return Getting<LeaderboardServerPlayer[]>(query, Validation.CheckString(eventGroupId, nameof(eventGroupId)));
            }
        }
    }
}
