namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class playerProfile
    {
        public static class stats
        {
            public class get : Endpoint
            {
                public override string Url => "player_profile/event_stats";

                public IEndpointExecutor<PlayerProfileEventStatNetworkResponse> Get(string? tuid) =>
                    Getting<PlayerProfileEventStatNetworkResponse>(new() { { "tuid", tuid } });
            }
        }
    }
}
